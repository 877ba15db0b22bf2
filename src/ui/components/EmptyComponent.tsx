/*
 * Tells the user that there is nothing to show, in a flat card with centred lines: a title, a
 * subtitle and whatever children the caller adds. A missing or empty title becomes the translated
 * "no data" text, so only `hideTitle` removes that line.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Card, type CardProps } from './Card'
import { Stack } from './Stack'
import { Typography, type TypographyProps } from './Typography'

export type EmptyComponentProps = {
  title?: string | null
  hideTitle?: boolean
  subTitle?: string | null
  children?: ReactNode
  titleProps?: TypographyProps
  style?: StyleProp<ViewStyle>
  /**
   * Spread after the card's own settings, so it can bring back shadow or padding. A `style` in
   * here replaces the `style` prop instead of joining it.
   */
  cardProps?: CardProps
}

export const EmptyComponent = ({
  title,
  hideTitle,
  subTitle,
  children,
  titleProps,
  style,
  cardProps,
}: EmptyComponentProps) => (
  <Card hideElevation disabledPadding style={[styles.card, style]} {...cardProps}>
    <View style={styles.content} testID="empty-component">
      <Stack spacing={2} style={styles.lines} childrensStyle={styles.line}>
        {!hideTitle && (
          <Typography bold textAlign="center" {...titleProps}>
            {title || translate('no_data')}
          </Typography>
        )}
        {subTitle ? <Typography textAlign="center">{subTitle}</Typography> : null}
        {children}
      </Stack>
    </View>
  </Card>
)

const styles = StyleSheet.create({
  card: { position: 'relative' },
  content: { alignItems: 'center', padding: 26 },
  lines: { alignItems: 'center' },
  line: { alignItems: 'center' },
})
