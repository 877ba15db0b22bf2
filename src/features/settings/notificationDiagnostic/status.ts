/** Null for a test that hasn't run. */
export type DiagnosticStatus = 'progress' | 'success' | 'error' | null

export const computeStepStatus = (isLoading: boolean | undefined, value: boolean | null): DiagnosticStatus => {
  if (isLoading) return 'progress'
  if (value) return 'success'
  return value === false ? 'error' : null
}

/** A registration that couldn't be renewed does no harm as long as notifications arrive. */
export const computeGlobalDiagnResult = (
  isBusy: boolean,
  isDeviceCompatible: boolean,
  isNetworkConnected: boolean,
  hasGrantedPermissions: boolean | null,
  hasRetreivedPushToken: boolean | null,
  hasSentTestNotifications: boolean | null,
  hasReceiveTestNotifications: boolean | null,
) => {
  if (isBusy) return 'progress'
  const isWorking =
    isDeviceCompatible &&
    isNetworkConnected &&
    hasGrantedPermissions &&
    hasRetreivedPushToken &&
    hasSentTestNotifications &&
    hasReceiveTestNotifications
  return isWorking ? 'success' : 'error'
}
