import type { ViewStyle } from 'react-native'

// Fragments to combine with a view's own styles.

export const CENTER_ROW = { flexDirection: 'row', alignItems: 'center' } as const satisfies ViewStyle
export const FLEX_CENTER_ROW = CENTER_ROW
export const SB_ROW = { ...CENTER_ROW, justifyContent: 'space-between' } as const satisfies ViewStyle
export const ROW_FLOW = { ...CENTER_ROW, flexWrap: 'wrap' } as const satisfies ViewStyle
export const FLEX_END_ROW = { ...CENTER_ROW, justifyContent: 'flex-end' } as const satisfies ViewStyle
export const FULLY_CENTER = { alignItems: 'center', justifyContent: 'center' } as const satisfies ViewStyle

export const FLEX1 = { flex: 1 } as const satisfies ViewStyle
export const W100 = { width: '100%' } as const satisfies ViewStyle
export const H100 = { height: '100%' } as const satisfies ViewStyle

const rotate = (degrees: number): ViewStyle => ({ transform: [{ rotate: `${degrees}deg` }] })

export const ROTATE_90 = rotate(90)
export const ROTATE_REVERSE_90 = rotate(-90)
export const ROTATE_180 = rotate(180)
export const ROTATE_REVERSE_180 = rotate(-180)
export const ROTATE_360 = rotate(360)
export const ROTATE_REVERSE_360 = rotate(-360)
