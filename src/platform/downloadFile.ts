import { File } from 'expo-file-system'
import { createTransferFile, deleteTransferFile } from './transferFiles'

type Watch = { signal: AbortSignal; onProgress: () => void }

/** Writes it straight to the disk: a film would fill the phone's memory. `saveFile` takes it and deletes it. */
export const downloadFile = async (address: string, watch: Watch): Promise<Blob> => {
  const file = createTransferFile('.download')
  try {
    return await File.downloadFileAsync(address, file, watch)
  } catch (failure) {
    deleteTransferFile(file)
    throw failure
  }
}
