import { decodeRichText, encodeRichText, type RichTextNode, type RichTextSize, type SerializedRichText } from './codec'

/** A stored text, read to be drawn. Text from before there was rich text is one paragraph. */
export type RichTextModel = RichTextNode[]

export const onParseRichTextModel = (stored?: SerializedRichText | null): RichTextModel => decodeRichText(stored)

/** Writes the editor's document as it is stored, and adds its tags to the set. Throws when it can't be read. */
export const encodeDocument = (document: string, tags?: Set<string>): SerializedRichText =>
  document ? encodeRichText(JSON.parse(document), tags) : ''

/** The same, but what can't be read counts as empty. */
export const onEncodeRichText = (document: string, tags?: Set<string>): SerializedRichText => {
  try {
    return encodeDocument(document, tags)
  } catch {
    return ''
  }
}

const textSizes: Partial<Record<RichTextSize, number>> = { small: 9, large: 16, huge: 20 }

/** None for the size of the text around it. */
export const getTextSize = (size?: RichTextSize) => size && textSizes[size]
