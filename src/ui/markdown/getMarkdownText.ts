import { lexer, type Token } from 'marked'
import { decodeUnicodeEmoji } from '#/ui/richtext/codec'

const read = (tokens: Token[]): string =>
  tokens
    .map((token) => ('tokens' in token && token.tokens ? read(token.tokens) : 'text' in token ? token.text : token.raw))
    .join('')

/** The words alone, as a screen reader says them. */
export const getMarkdownText = (markdown: string) => read(lexer(decodeUnicodeEmoji(markdown))).trim()
