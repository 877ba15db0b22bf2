export type VisualKind = 'pdf' | 'link' | 'video' | 'image' | 'file'

/** The type of live and long videos, which come in pieces. */
const streamType = 'application/x-mpegURL'

export const getVisualKind = (mimeType: string | null | undefined): VisualKind => {
  const kinds = ['pdf', 'link', 'video', 'image'] as const
  return kinds.find((kind) => mimeType?.includes(kind)) ?? (mimeType === streamType ? 'video' : 'file')
}
