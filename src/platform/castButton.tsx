import type { ComponentType } from 'react'
import type { ViewStyle } from 'react-native'
import { CastButton as SystemCastButton } from 'react-native-google-cast'

/** The system's own button, which lists the receivers; null where nothing can be cast. */
export const CastButton: ComponentType<{ style?: ViewStyle & { tintColor?: string } }> | null = SystemCastButton
