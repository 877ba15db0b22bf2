import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { getGenericMimeType } from '#/platform/fileFacts'
import { type SavedFile, saveFile } from '#/platform/saveFile'

export const parseFilenameBlank = (name?: string | null) => name?.replaceAll(' ', '_') || 'KorvelFile'

/** The name without what would lead out of its folder or hide the file: names come from web pages and other people. */
export const getSafeFileName = (name: string) => name.replace(/[\\/\p{Cc}]/gu, '').replace(/^\.+/, '')

/** Lets the person choose where a file goes. True when it was written; a failure is told here. */
export const onSaveOrShareFile = async (
  content: SavedFile['content'],
  fileName: string,
  mimeType?: string | null,
  encoding: 'base64' | 'utf8' = 'base64',
): Promise<boolean> => {
  const file = {
    name: parseFilenameBlank(getSafeFileName(fileName ?? '')),
    content,
    encoding,
    mimeType: mimeType ?? getGenericMimeType(fileName),
  }
  try {
    if (await saveFile(file)) return true
    alert(translate('save_file.save'), translate('save_file.not_granted_or_cancel'))
  } catch {
    alert(translate('save_file.save'), translate('save_file.error_save'))
  }
  return false
}
