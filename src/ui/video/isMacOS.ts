import { computeDeviceInformation } from '#/platform/deviceInformation'

/** The app runs on a Mac, be it as an iPad's app. */
export const isMacOS = () => {
  const { osName, deviceType } = computeDeviceInformation()
  return osName === 'macOS' || ((osName === 'iOS' || osName === 'iPadOS') && deviceType === 'DESKTOP')
}
