import type { RefObject } from 'react'
import type { View } from 'react-native'

/** How far the keyboard covers a view that has to end above it. Here the system itself moves what is typed in. */
export const useKeyboardOverlap = (_frame: RefObject<View | null>) => 0
