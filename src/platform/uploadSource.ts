import { File } from 'expo-file-system'

/** Reads a file piece by piece, so that a long video needs no memory of its size. */
export const openUploadSource = async (uri: string) => {
  const handle = new File(uri).open()
  return {
    size: handle.size ?? 0,
    slice: async (start: number, end: number) => {
      handle.offset = start
      const bytes = handle.readBytes(end - start)
      return { value: Object.assign(bytes, { size: bytes.length }), done: end >= (handle.size ?? 0) }
    },
    close: () => handle.close(),
  }
}
