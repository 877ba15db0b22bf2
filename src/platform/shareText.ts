import { Share } from 'react-native'

/** Opens the share sheet; the title is also a mail's subject. Rejects when the sheet can't be shown. */
export const shareText = async (title: string, message: string): Promise<void> => {
  await Share.share({ title, message }, { subject: title, dialogTitle: title })
}
