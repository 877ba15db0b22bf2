import { Directory, File, Paths } from 'expo-file-system'
import { guid } from '#/api/guid'

const folder = new Directory(Paths.cache, 'Transfers')

/** A place for a file on its way to the club or to another app. Each has a folder of its own, so that names never meet. */
export const createTransferFile = (name: string) => {
  const place = new Directory(folder, guid())
  place.create({ intermediates: true })
  return new File(place, name)
}

export const deleteTransferFile = ({ parentDirectory }: File) => {
  if (parentDirectory.exists) parentDirectory.delete()
}

/** What was left when the system ended the app, or somebody his session, in between. */
export const clearTransferFiles = async () => {
  if (folder.exists) folder.delete()
}
