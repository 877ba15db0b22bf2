/*
 * Shared style fragments for rows, centring and filling space; each is checked against ViewStyle
 * yet keeps its literal types.
 */
import type { ViewStyle } from 'react-native'

// Fragments to combine with a view's own styles.

export const CENTER_ROW = { flexDirection: 'row', alignItems: 'center' } as const satisfies ViewStyle
/**
 * The same object as CENTER_ROW: it sets no flex of its own.
 */
export const FLEX_CENTER_ROW = CENTER_ROW
export const SB_ROW = { ...CENTER_ROW, justifyContent: 'space-between' } as const satisfies ViewStyle
export const ROW_FLOW = { ...CENTER_ROW, flexWrap: 'wrap' } as const satisfies ViewStyle
export const FLEX_END_ROW = { ...CENTER_ROW, justifyContent: 'flex-end' } as const satisfies ViewStyle
export const FULLY_CENTER = { alignItems: 'center', justifyContent: 'center' } as const satisfies ViewStyle

export const FLEX1 = { flex: 1 } as const satisfies ViewStyle
