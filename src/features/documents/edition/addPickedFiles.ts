import type { FileExtraData, LocalFile } from '#/club/documents/documentRecords'
import type { PickedFile } from '#/forms/filePickers'
import { isFileAccepted } from '#/forms/uploadRules'

type Options = {
  /** How many local files there may be. */
  room: number
  /** Files that are shown already. */
  shownCount: number
  allowedMimeTypes?: readonly string[]
  defaultExtraData?: FileExtraData
}

/** Takes what fits, and names the rest. */
export const addPickedFiles = (waiting: LocalFile[], picked: PickedFile[], options: Options) => {
  const files = [...waiting]
  const refusedNames: string[] = []
  picked.forEach((file, index) => {
    if (files.length >= options.room || !isFileAccepted(file, options)) refusedNames.push(file.name)
    else {
      const { id, name } = file
      files.push({ id, name, file, extraData: options.defaultExtraData, order: options.shownCount + index })
    }
  })
  return { files, refusedNames }
}
