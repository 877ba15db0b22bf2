import { Directory, Paths } from 'expo-file-system'
import { Image } from 'expo-image'
import { clearTransferFiles } from './transferFiles'

/** Where the system's pickers leave copies of what was chosen. */
const pickerFolders = ['DocumentPicker', 'ImagePicker']

/** Deletes what the app keeps of pictures and files. */
export const clearFileCache = async () => {
  for (const name of pickerFolders) {
    const folder = new Directory(Paths.cache, name)
    if (folder.exists) folder.delete()
  }
  await Promise.all([clearTransferFiles(), Image.clearMemoryCache(), Image.clearDiskCache()])
}
