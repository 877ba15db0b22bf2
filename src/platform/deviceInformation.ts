/*
 * Gathers the facts about the device into one flat record, read anew on each call.
 */
import * as Device from 'expo-device'
import { Platform } from 'react-native'

/** What support asks about a device; empty when the device doesn't tell. */
export const computeDeviceInformation = () => {
  try {
    // `DeviceType` is a numeric enum, so indexing it with a number gives the name; a missing type
    // is told as 'UNKNOWN'.
    return {
      osName: Device.osName,
      osVersion: Device.osVersion,
      deviceName: Device.deviceName,
      deviceType: Device.DeviceType[Device.deviceType ?? Device.DeviceType.UNKNOWN],
      modelId: Device.modelId,
      modelName: Device.modelName,
      brand: Device.brand,
      designName: Device.designName,
      isDevice: Device.isDevice,
      manufacturer: Device.manufacturer,
      platformOS: Platform.OS,
      platformVersion: Platform.Version,
    }
  } catch {
    return {}
  }
}
