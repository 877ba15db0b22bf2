import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { Typography } from './Typography'

export type TextWithTitleProps = {
  title?: string | null
  text?: string | null
  style?: StyleProp<ViewStyle>
  /** In place of `title`. */
  renderTitle?: ReactNode
  /** In place of `text`. */
  renderText?: ReactNode
  /** Follows the value in small type. */
  notice?: string | null
  /** The title stands above the value. */
  lineBreak?: boolean
  disabledTextLinesLimit?: boolean
}

/** A value and its name. Without a value there is nothing to name. */
export const TextWithTitle = ({
  title,
  text,
  style,
  renderTitle,
  renderText,
  notice,
  lineBreak,
  disabledTextLinesLimit,
}: TextWithTitleProps) => {
  if (!text && !renderText) return null
  return (
    <View style={[!lineBreak && styles.row, style]}>
      {renderTitle ??
        (title ? (
          <Typography bold isTruncated style={!lineBreak && styles.title}>
            {title}
          </Typography>
        ) : null)}
      {renderText ?? (
        <View style={styles.text}>
          <Typography numberOfLines={disabledTextLinesLimit ? undefined : 2}>{text}</Typography>
        </View>
      )}
      {notice ? <Typography sub> {notice}</Typography> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  title: { marginRight: THEME_SPACING_2 },
  text: { flexShrink: 1 },
})
