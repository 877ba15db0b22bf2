import { Directory, File, FileMode } from 'expo-file-system'
import type { saveFile as SaveFile } from './saveFile'
import { deleteTransferFile } from './transferFiles'

const documentsFolder =
  'content://com.android.externalstorage.documents/tree/primary:Documents/document/primary:Documents'

const pieceSize = 4 * 2 ** 20

const isCancelled = (failure: unknown) => (failure as { code?: string } | null)?.code === 'ERR_PICKER_CANCELLED'

/**
 * Piece by piece, since the whole may be larger than the memory. Each opens the target anew: the system closes a handle
 * of a chosen folder's file at the next garbage collection.
 */
const copy = async (from: File, to: File) => {
  const source = from.open(FileMode.ReadOnly)
  try {
    for (let piece = source.readBytes(pieceSize); piece.length > 0; piece = source.readBytes(pieceSize)) {
      to.write(piece, { append: true })
      // Touches are answered in between.
      await new Promise((resolve) => setTimeout(resolve))
    }
  } finally {
    source.close()
  }
}

export const saveFile: typeof SaveFile = async ({ name, content, encoding, mimeType }) => {
  try {
    const folder = await Directory.pickDirectoryAsync(documentsFolder).catch((failure) => {
      if (isCancelled(failure)) return null
      throw failure
    })
    if (!folder) return false
    const file = folder.createFile(name, mimeType)
    try {
      if (content instanceof File) await copy(content, file)
      else file.write(content as string, { encoding })
    } catch (failure) {
      // On a full phone, half a film would stand there under the name of the whole.
      file.delete()
      throw failure
    }
    return true
  } finally {
    if (content instanceof File) deleteTransferFile(content)
  }
}
