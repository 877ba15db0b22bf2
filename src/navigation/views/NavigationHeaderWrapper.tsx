import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FLEX_END_ROW } from '#/ui/theme/layout'

const buttonSize = 46

type Props = { numberMaxOfButtons?: number; children?: ReactNode }

/** Holds the buttons at a header's right. It keeps their room, so that the title doesn't move when they appear. */
export const NavigationHeaderWrapper = ({ numberMaxOfButtons, children }: Props) => (
  <View style={[FLEX_END_ROW, styles.row, { minWidth: buttonSize * (numberMaxOfButtons || 1) }]}>{children}</View>
)

const styles = StyleSheet.create({ row: { minHeight: buttonSize } })
