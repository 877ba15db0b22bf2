import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'

/** Phones draw the way back themselves, and name it in their language. */
export const headerBack: NativeStackNavigationOptions = {}
