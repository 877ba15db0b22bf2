/*
 * Turns markdown into native views a moment after mounting and shows a skeleton until then. An
 * effect starts a timer; when it fires, the text is parsed, drawn by the rules and kept in state
 * as a finished tree. A change of text or theme discards that tree and starts again.
 */
import { lexer } from 'marked'
import { type ReactNode, useEffect, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { onPressExternalLink } from '#/ui/components/onPressExternalLink'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { decodeUnicodeEmoji } from '#/ui/richtext/codec'
import type { Theme } from '#/ui/theme/generateTheme'
import { kvColor } from '#/ui/theme/kvColor'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { drawNodes, getMarkdownRyles } from './getMarkdownRyles'
import { getMarkdownStyle } from './getMarkdownStyle'

type Props = {
  /** Markdown; a list of texts is joined. */
  content: string | string[]
  style?: StyleProp<ViewStyle>
  /** Of what stands in its place until the text is drawn. */
  placeholderStyle?: StyleProp<ViewStyle>
}

/** A window opens before its long text is drawn. */
const drawDelay = 100

/**
 * Parsing and the rules both run inside the try, so an error in either gives the red message. An
 * error that a drawn component throws later, while React renders it, isn't caught here.
 */
const draw = (text: string, theme: Pick<Theme, 'isDark' | 'textColor'>) => {
  try {
    const styles = getMarkdownStyle(theme)
    const rules = getMarkdownRyles(styles, onPressExternalLink)
    return <View style={styles.blocks}>{drawNodes(rules, lexer(decodeUnicodeEmoji(text)))}</View>
  } catch {
    return (
      <Typography fontSize={10} color={kvColor.red.main}>
        {translate('markdown.error_render')}
      </Typography>
    )
  }
}

export const MardownViewer = ({ content, style, placeholderStyle }: Props) => {
  const { isDark, textColor, background } = useTheme()
  // One string, whichever form came in. The effect compares it by value, so a new array with the
  // same texts doesn't cause a redraw.
  const text = [content].flat().join('')
  const [drawn, setDrawn] = useState<ReactNode>(null)
  useEffect(() => {
    const timer = setTimeout(() => setDrawn(draw(text, { isDark, textColor })), drawDelay)
    return () => {
      // Without this a timer from the old text could still fire and replace the new one.
      clearTimeout(timer)
      // Brings the skeleton back until the new text is drawn.
      setDrawn(null)
    }
  }, [text, isDark, textColor])
  if (!drawn) return <Skeleton style={placeholderStyle} />
  return <View style={[styles.text, { backgroundColor: background.paper }, style]}>{drawn}</View>
}

const styles = StyleSheet.create({ text: { padding: THEME_SPACING_2 } })
