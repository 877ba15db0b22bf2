/*
 * Parses the serialised text of a note on each render and shows it; missing content renders
 * nothing.
 */
import type { SerializedRichText } from '#/ui/richtext/codec'
import { RichText } from '#/ui/richtext/RichText'
import { onParseRichTextModel } from '#/ui/richtext/richTextModel'

export const NoteContent = ({ content }: { content?: SerializedRichText | null }) =>
  content ? <RichText value={onParseRichTextModel(content)} /> : null
