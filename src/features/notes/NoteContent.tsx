import type { SerializedRichText } from '#/ui/richtext/codec'
import { RichText } from './richText/RichText'
import { onParseRichTextModel } from './richText/richTextModel'

export const NoteContent = ({ content }: { content?: SerializedRichText | null }) =>
  content ? <RichText value={onParseRichTextModel(content)} /> : null
