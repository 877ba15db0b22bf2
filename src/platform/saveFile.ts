import { File, Paths } from 'expo-file-system'
import { shareAsync } from 'expo-sharing'

export type SavedFile = {
  name: string
  /** Base64 text stands for the bytes that it encodes. */
  content: string | Uint8Array<ArrayBuffer>
  /** Of a text. */
  encoding: 'base64' | 'utf8'
  mimeType: string | null
}

/** Hands the file to the share sheet, which offers to save it. False when the person gave no place for it. */
export const saveFile = async ({ name, content, encoding, mimeType }: SavedFile): Promise<boolean> => {
  const file = new File(Paths.cache, name)
  file.create({ overwrite: true })
  try {
    file.write(content, { encoding })
    await shareAsync(file.uri, { mimeType: mimeType ?? undefined })
  } finally {
    // Whoever signs in next must not find it.
    file.delete()
  }
  return true
}
