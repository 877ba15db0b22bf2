import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { FLEX_CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { Icon } from './Icon'
import { Typography, type TypographyProps } from './Typography'

export type TextWithIconProps = {
  /** Without a text nothing is drawn. */
  text?: string | null
  /** A remark after the text. */
  notice?: string | null
  iconName?: string
  /** Wins over `iconName`. */
  CustomIcon?: ReactNode
  typographyProps?: TypographyProps
  style?: StyleProp<ViewStyle>
}

export const TextWithIcon = ({ text, notice, iconName, CustomIcon, typographyProps, style }: TextWithIconProps) =>
  text ? (
    <View style={[FLEX_CENTER_ROW, styles.row, style]}>
      {CustomIcon || (iconName && <Icon name={iconName} size={18} />)}
      <Typography numberOfLines={2} marginLeft={THEME_SPACING} style={styles.text} {...typographyProps}>
        {text}
        {notice ? <Typography sub> {notice}</Typography> : null}
      </Typography>
    </View>
  ) : null

const styles = StyleSheet.create({
  row: { marginRight: THEME_SPACING },
  // Without it a long text would push itself out of the row in place of wrapping.
  text: { flexShrink: 1 },
})
