import { setStringAsync } from 'expo-clipboard'

/** Copies a text quietly: neither success nor failure is shown. */
export const onCopyToClipboard = (text?: string | null) => {
  if (text) setStringAsync(text).catch(() => undefined)
}
