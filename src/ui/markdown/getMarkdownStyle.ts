/*
 * Builds the style sheet for drawn markdown from the theme's text colour and its dark flag. Blocks
 * set colour and size, while strong, em, del and link set only what differs, because a nested Text
 * takes the rest from the Text around it.
 */
import { StyleSheet } from 'react-native'
import { getContrastColor } from '#/ui/theme/colors'
import type { Theme } from '#/ui/theme/generateTheme'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

/**
 * The line grey serves for rules, frames, list marks and the table's header, the code grey only
 * for inline code.
 */
const greys = {
  light: { line: '#d4d4d4', code: '#e5e5e5' },
  dark: { line: '#404040', code: '#525252' },
}

export const getMarkdownStyle = ({ isDark, textColor }: Pick<Theme, 'isDark' | 'textColor'>) => {
  const { line, code } = isDark ? greys.dark : greys.light
  // Text on a grey ground takes its colour from getContrastColor, so the greys can change without
  // making it unreadable. The last table row makes its border transparent and keeps the width, so
  // all rows stay equally high.
  return StyleSheet.create({
    blocks: { flexShrink: 1, gap: THEME_SPACING_2 },
    text: { color: textColor, fontSize: 10 },
    heading: { color: textColor, fontWeight: '200' },
    heading1: { fontSize: 32 },
    heading2: { fontSize: 24 },
    heading3: { fontSize: 18 },
    heading4: { fontSize: 16 },
    heading5: { fontSize: 13 },
    heading6: { fontSize: 11 },
    strong: { fontWeight: 'bold' },
    em: { fontStyle: 'italic' },
    del: { textDecorationLine: 'line-through' },
    link: { textDecorationLine: 'underline' },
    inlineCode: { backgroundColor: code, color: getContrastColor(code), fontSize: 12 },
    codeBlock: { color: textColor, fontSize: 10, fontWeight: '500' },
    listItem: { flexDirection: 'row' },
    listItemNumber: { color: line, fontSize: 10, fontWeight: 'bold' },
    listItemBullet: { color: line, fontSize: 10 },
    blockQuoteSection: { flexDirection: 'row' },
    blockQuoteSectionBar: { width: 3, marginRight: 15, backgroundColor: line },
    hr: { height: 1, backgroundColor: line },
    table: { borderWidth: 1, borderRadius: 3, borderColor: line },
    tableHeader: { flexDirection: 'row', backgroundColor: line },
    tableHeaderCell: { flex: 1, padding: 5, color: getContrastColor(line), fontSize: 10, fontWeight: 'bold' },
    tableRow: { flexDirection: 'row', borderBottomWidth: 1, borderColor: textColor },
    tableRowLast: { borderColor: 'transparent' },
    tableRowCell: { flex: 1, padding: 5, color: textColor, fontSize: 10 },
    image: { width: 320, height: 320, maxWidth: '100%' },
    video: { width: 300, height: 300, maxWidth: '100%' },
  })
}

/**
 * Derived from the function, so a style that is renamed or removed here becomes a compile error
 * where the rules use it by name.
 */
export type MarkdownStyle = ReturnType<typeof getMarkdownStyle>
