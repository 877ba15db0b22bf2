import { File, FileMode } from 'expo-file-system'
import { createTransferFile, deleteTransferFile } from './transferFiles'

/**
 * Reads a file piece by piece, so that a long video needs no memory of its size. Each piece is sent from the disk:
 * React Native would turn bytes into text first, which halts the app for seconds.
 */
export const openUploadSource = async (uri: string) => {
  const handle = new File(uri).open(FileMode.ReadOnly)
  const piece = createTransferFile('piece')
  const size = handle.size ?? 0
  return {
    size,
    slice: async (start: number, end: number) => {
      handle.offset = start
      piece.write(handle.readBytes(end - start))
      return { value: { uri: piece.uri, size: end - start }, done: end >= size }
    },
    close: () => {
      handle.close()
      deleteTransferFile(piece)
    },
  }
}
