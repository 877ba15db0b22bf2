/*
 * Lets the user change the status of an opened report. The options come from the account's
 * statuses, narrowed to the type in the request. A choice is saved through the snapshots store
 * before the page hears of it, so a failed save sends no message.
 */
import { WindowMessageTypes } from '#/api/webViewMessages'
import { useAccountGenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import { usePerfbiSnapshots } from '#/club/performance/PerfbiSnapshotContext'
import { getStatusOptionsOfType } from '#/club/performance/snapshotOptions'
import { noOp } from '#/session/PreferenceManager'
import type { StatusRequest } from '../pageRequests'
import { OpenSelect } from './OpenSelect'
import type { PickerProps } from './pickerProps'

type Props = PickerProps<StatusRequest> & { snapshotId?: string | null }

/** The page is told once the new status is saved. */
export const PerfbiDashboardSnapshotStatusPicker = ({ data, snapshotId, onSendMessageToWebView, onClose }: Props) => {
  const { statusMap, isLoadingStatuses } = useAccountGenericStatuses((store) => ({
    statusMap: store.accountGenericStatuses?.statuses,
    isLoadingStatuses: store.loadingMap.onLazyGetAccountGenericStatuses,
  }))
  // Saves are tracked by snapshot id, so saving another report doesn't show this select as
  // loading.
  const { onChangeSnapshotStatus, isChanging } = usePerfbiSnapshots((store) => ({
    onChangeSnapshotStatus: store.onChangeSnapshotStatus,
    isChanging: store.loadingParallelMap.onChangeSnapshotStatus[snapshotId ?? ''],
  }))
  // Must stay below the hooks, which React needs to run in the same order at each render. Without
  // a snapshotId there is nothing to save to.
  if (!data || !snapshotId) return null
  const save = async (value: string) => {
    // A rejection leaves the function here and is swallowed by the catch of the caller.
    await onChangeSnapshotStatus(snapshotId, value)
    onSendMessageToWebView({ type: WindowMessageTypes.sendGenericStatus, data: { value, ref: data.ref } })
  }
  return (
    <OpenSelect
      options={getStatusOptionsOfType(statusMap, data.type)}
      value={data.value}
      isLoading={Boolean(isLoadingStatuses || isChanging)}
      onClose={onClose}
      // The store tells the failure.
      onChange={(value) => value && save(value).catch(noOp)}
    />
  )
}
