import { Linking } from 'react-native'

/** Leaves the app. Rejects when no other one opens such addresses: nobody can ask Android beforehand. */
export const openAddress = (address: string) => Linking.openURL(address)
