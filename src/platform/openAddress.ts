import { Linking } from 'react-native'

/** Some app on the device opens such addresses. */
export const canOpenAddress = (address: string) => Linking.canOpenURL(address)

/** Leaves the app. */
export const openAddress = (address: string) => Linking.openURL(address)
