import { saveFile } from './saveFile'

/** Few browsers have a share sheet; the others save the text as a file. */
export const shareText = async (title: string, message: string): Promise<void> => {
  if (!navigator.share) {
    await saveFile({ name: 'report.txt', content: message, encoding: 'utf8', mimeType: 'text/plain' })
    return
  }
  try {
    await navigator.share({ title, text: message })
  } catch (error) {
    // The person closed the sheet.
    if ((error as Error).name !== 'AbortError') throw error
  }
}
