/*
 * Runs uploads side by side and records the progress of each by its file's id. A file starts as
 * 'pending', takes the states the upload reports and ends as 'done' or 'error'.
 */
import type { APIClient } from '#/api/APIClient'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { StorageUploadActions, StorageUploadState } from './StorageUploadContext'
import { type UploadState, uploadToStorageWithChunks } from './uploadToStorageWithChunks'

/**
 * Copies the map and replaces one entry, so the other uploads keep theirs. Without a percent the
 * entry gets null, not its former value.
 */
const setProgress = (
  { uploadProgressMap }: StorageUploadState,
  id: string,
  state: UploadState,
  percent: number | null = null,
) => ({ uploadProgressMap: { ...uploadProgressMap, [id]: { state, percent } } })

export const configStorageUpload: StoreConfig<StorageUploadState, { dao: APIClient }, StorageUploadActions> = {
  name: 'StorageUpload',
  getInitialState: () => ({ uploadProgressMap: {} }),
  // Each session has its own client.
  getOwner: ({ dao }) => [dao],
  actions: {
    onUploadFile: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      conflictPolicy: ConflictPolicy.PARALLEL,
      getPromiseId: (file) => file?.id,
      preEffects: ({ s, args: [file] }) => file && setProgress(s, file.id, 'pending'),
      getPromise: async ({ p: { dao }, a, args: [file, visibility] }) => {
        // Thrown inside the async function, so a missing file rejects like a failed upload.
        if (!file) throw new Error('No file')
        const { id, uri, mimeType, name } = file
        return uploadToStorageWithChunks(dao, uri, mimeType ?? '', name, visibility, id, (...progress) => {
          // The first reported value is skipped, since the id comes from the picked file.
          const [, state, percent] = progress
          a.onSetDocumentProgressState(id, state, percent)
        })
      },
      effects: ({ s, args: [{ id }] }) => setProgress(s, id, 'done'),
      errorEffects: ({ s, args: [file] }) => file && setProgress(s, file.id, 'error'),
    },
    onSetDocumentProgressState: ({ s, args }) => setProgress(s, ...args),
  },
}
