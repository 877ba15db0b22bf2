import type { StoredFile } from './FileInput'
import type { PickedFile } from './filePickers'

export type ImageInput =
  | { attachment: { content: string; mimeType?: string; filename: string } | null }
  /** The picture that stays. */
  | { attachmentUrl: string }

/** A picture of a form as the back end takes it. */
export const convertImageToPlayerInput = (image: PickedFile | StoredFile | null | undefined): ImageInput | null => {
  const { base64, mimeType, name, url } = (image ?? {}) as Partial<PickedFile & StoredFile>
  if (base64) return { attachment: { content: base64, mimeType, filename: name ?? '' } }
  return url ? { attachmentUrl: url.split('?')[0] } : null
}
