import mime from 'mime'
import { readFileSize } from './readFileSize'

type SizedFile = { uri: string; size?: number | null }

/** Asks the file system for the sizes that are missing; null when a file is gone or can't be read. */
export const getFilesWithSize = <File extends SizedFile>(files: File[]): Promise<File[]> =>
  Promise.all(
    files.map(async (file) => (file.size ? file : { ...file, size: await readFileSize(file.uri).catch(() => null) })),
  )

export const getGenericMimeType = (fileName: string | null | undefined): string | null =>
  fileName ? mime.getType(fileName) : null

/** Titles of documents seldom tell the kind of file, which the system needs to open it. */
export const addExtension = (title: string, mimeType: string): string => {
  const extension = getGenericMimeType(title) ? null : mime.getExtension(mimeType)
  return extension ? `${title}.${extension}` : title
}

/** For a picture or video of the device's library, whose name may tell nothing. */
export const getMimeTypeFromImage = (kind: string | null | undefined, fileName: string | null | undefined): string =>
  getGenericMimeType(fileName) ?? (kind === 'video' ? 'video/' : 'image/')

export const getNameFromUri = (uri: string): string => uri.slice(uri.lastIndexOf('/') + 1)
