import { Upload } from 'tus-js-client'
import type { APIClient } from '#/api/APIClient'
import { getFileChunkInfo } from '#/api/operations'
import type { Visibilities } from '#/model/enums'
import { openUploadSource } from '#/platform/uploadSource'

/** The most bytes of one request. Smaller files may travel inside another request. */
export const UPLOAD_CHUNK_SIZE = 10 * 2 ** 20

/** Milliseconds before each new try. */
const retryDelays = [0, 3000, 5000, 10000, 20000]

/** Who may read a stored file. */
export type FileVisibility = {
  visibility: Visibilities
  ownershipInformation: { accountSubscriptionId: string | null }
}
export type UploadState = 'pending' | 'done' | 'error'
export type OnUploadProgress = (id: string, state: UploadState, percent: number, filename: string) => void
export type UploadedFile = { id: string; mime: string; url: string }

/** Videos may have a storage of their own. */
const getStorageUri = ({ storageUris, storageUri }: APIClient, mime: string) =>
  storageUris.find(({ mimeTypes }) => mimeTypes?.some((part) => mime.includes(part)))?.uri || storageUri

/** Sends a file in pieces. After a failure it goes on where the storage has got to. */
const sendFile = async (uri: string, options: ConstructorParameters<typeof Upload>[1]) => {
  const source = await openUploadSource(uri)
  // The client itself closes the file after a success only.
  const openFile = async () => ({ ...source, close: () => undefined })
  try {
    return await new Promise<string>((resolve, reject) => {
      const upload = new Upload({ uri } as never, {
        ...options,
        chunkSize: UPLOAD_CHUNK_SIZE,
        retryDelays,
        storeFingerprintForResuming: false,
        fileReader: { openFile },
        onError: reject,
        onSuccess: () => resolve(upload.url?.split('/').pop() ?? ''),
      })
      upload.start()
    })
  } finally {
    source.close()
  }
}

export const uploadToStorageWithChunks = async (
  dao: APIClient,
  token: string | null,
  uri: string,
  mime: string,
  filename: string,
  fileVisibility: FileVisibility,
  id = 'file',
  onProgress: OnUploadProgress = () => undefined,
): Promise<UploadedFile> => {
  onProgress(id, 'pending', 0, filename)
  const uploadId = await sendFile(uri, {
    endpoint: `${getStorageUri(dao, mime)}/files-chunk/`,
    headers: { Authorization: `Bearer ${token}` },
    metadata: {
      filename,
      filetype: mime,
      metadata: JSON.stringify({ fileVisibility, contentType: mime, filename }),
    },
    onProgress: (sent, total) => onProgress(id, 'pending', Math.round((sent / total) * 10000) / 100, filename),
  }).catch((error) => {
    onProgress(id, 'error', 0, filename)
    throw error
  })
  const { url } = await getFileChunkInfo<{ url: string }>(dao, { id: uploadId })
  return { id, mime, url }
}
