import { Upload, type UploadOptions } from 'tus-js-client'
import type { APIClient } from '#/api/APIClient'
import { getFileChunkInfo } from '#/api/operations'
import { SILENCE_LIMIT } from '#/api/restTransport'
import type { Visibilities } from '#/model/enums'
import { openUploadSource } from '#/platform/uploadSource'

/** The most bytes of one request. Smaller files may travel inside another request. */
export const UPLOAD_CHUNK_SIZE = 10 * 2 ** 20

/** Milliseconds before each new try. */
const retryDelays = [0, 3000, 5000, 10000, 20000]

/** A token that ended on the way, an offset that has moved, an upload that is still locked. */
const passingRefusals = [401, 409, 423]

/** Where the storage keeps what it has got, by the address of the picked file: another try sends only the rest. */
const begunUploads = new Map<string, string>()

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

type Options = Pick<UploadOptions, 'endpoint' | 'metadata'> & { onProgress: (sent: number, total: number) => void }

/** Sends a file in pieces. After a failure or a silence it goes on where the storage has got to. */
const sendFile = async (dao: APIClient, uri: string, { onProgress, ...options }: Options) => {
  const source = await openUploadSource(uri)
  // The client itself closes the file after a success only.
  const openFile = async () => ({ ...source, close: () => undefined })
  let timer: ReturnType<typeof setTimeout> | undefined
  let silences = 0
  let end: () => unknown = () => undefined
  try {
    return await new Promise<string>((resolve, reject) => {
      const waitForProgress = () => {
        clearTimeout(timer)
        timer = setTimeout(() => {
          upload.abort()
          silences += 1
          if (silences > retryDelays.length) reject(new TypeError('No answer in time'))
          else upload.start()
        }, SILENCE_LIMIT)
      }
      const upload = new Upload({ uri } as never, {
        ...options,
        chunkSize: UPLOAD_CHUNK_SIZE,
        retryDelays,
        onShouldRetry: ({ originalResponse }) => {
          const status = originalResponse?.getStatus() ?? 0
          return status < 400 || status >= 500 || passingRefusals.includes(status)
        },
        storeFingerprintForResuming: false,
        uploadUrl: begunUploads.get(uri),
        onUploadUrlAvailable: () => upload.url && begunUploads.set(uri, upload.url),
        fileReader: { openFile },
        onBeforeRequest: async (request) => {
          // The refresh has a limit of its own, and a second start meanwhile would send everything twice.
          clearTimeout(timer)
          // A long film outlives its first token.
          await dao.preHandler()
          if (dao.ended.aborted) throw end()
          request.setHeader('Authorization', `Bearer ${dao.token}`)
          waitForProgress()
        },
        onProgress: (sent, total) => {
          waitForProgress()
          onProgress(sent, total)
        },
        onChunkComplete: () => {
          silences = 0
        },
        onError: reject,
        onSuccess: () => resolve(upload.url?.split('/').pop() ?? ''),
      })
      end = () => {
        const reason = new Error('The session has ended')
        upload.abort()
        reject(reason)
        return reason
      }
      dao.ended.addEventListener('abort', end)
      upload.start()
    })
  } finally {
    clearTimeout(timer)
    dao.ended.removeEventListener('abort', end)
    source.close()
  }
}

/** The file belongs to the client's session: it never goes on in the next one. */
export const uploadToStorageWithChunks = async (
  dao: APIClient,
  uri: string,
  mime: string,
  filename: string,
  fileVisibility: FileVisibility,
  id = 'file',
  onProgress: OnUploadProgress = () => undefined,
): Promise<UploadedFile> => {
  onProgress(id, 'pending', 0, filename)
  const uploadId = await sendFile(dao, uri, {
    endpoint: `${getStorageUri(dao, mime)}/files-chunk/`,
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
