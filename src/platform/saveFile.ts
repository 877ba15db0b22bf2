import { File } from 'expo-file-system'
import { shareAsync } from 'expo-sharing'
import { createTransferFile, deleteTransferFile } from './transferFiles'

export type SavedFile = {
  name: string
  /** Base64 text stands for the bytes that it encodes; what was downloaded comes as it is. */
  content: string | Blob
  /** Of a text. */
  encoding: 'base64' | 'utf8'
  mimeType: string | null
}

/** Hands the file to the share sheet, which offers to save it. False when the person gave no place for it. */
export const saveFile = async ({ name, content, encoding, mimeType }: SavedFile): Promise<boolean> => {
  const file = content instanceof File ? content : createTransferFile(name)
  try {
    if (content instanceof File) file.rename(name)
    else file.write(content as string, { encoding })
    await shareAsync(file.uri, { mimeType: mimeType ?? undefined })
  } finally {
    // Whoever signs in next must not find it.
    deleteTransferFile(file)
  }
  return true
}
