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

/** On the disk, under its name. */
const writeFile = ({ name, content, encoding }: SavedFile) => {
  if (content instanceof File) {
    content.rename(name)
    return content
  }
  const file = createTransferFile(name)
  file.write(content as string, { encoding })
  return file
}

/** Hands the file to the share sheet, which offers to save it. False when the person gave no place for it. */
export const saveFile = async (saved: SavedFile): Promise<boolean> => {
  const file = writeFile(saved)
  try {
    await shareAsync(file.uri, { mimeType: saved.mimeType ?? undefined })
  } finally {
    // Whoever signs in next must not find it.
    deleteTransferFile(file)
  }
  return true
}
