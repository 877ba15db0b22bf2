import { Directory } from 'expo-file-system'
import type { saveFile as SaveFile } from './saveFile'

const documentsFolder =
  'content://com.android.externalstorage.documents/tree/primary:Documents/document/primary:Documents'

const isCancelled = (failure: unknown) => (failure as { code?: string } | null)?.code === 'ERR_PICKER_CANCELLED'

export const saveFile: typeof SaveFile = async ({ name, content, encoding, mimeType }) => {
  const folder = await Directory.pickDirectoryAsync(documentsFolder).catch((failure) => {
    if (isCancelled(failure)) return null
    throw failure
  })
  folder?.createFile(name, mimeType).write(content, { encoding })
  return folder !== null
}
