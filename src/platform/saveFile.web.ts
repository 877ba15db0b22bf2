/*
 * Saves content as a download, through a temporary address and a click on a link that never joins
 * the page.
 */
import type { saveFile as SaveFile } from './saveFile'

/**
 * atob gives one character per byte: "AQI=" becomes 1 and 2.
 */
const toBytes = (base64: string) => Uint8Array.from(atob(base64), (character) => character.charCodeAt(0))

export const saveFile: typeof SaveFile = async ({ name, content, encoding, mimeType }) => {
  const data = typeof content === 'string' && encoding === 'base64' ? toBytes(content) : content
  const link = document.createElement('a')
  link.href = URL.createObjectURL(new Blob([data], { type: mimeType ?? undefined }))
  link.download = name
  link.click()
  // The browser reads the address after the click.
  setTimeout(() => URL.revokeObjectURL(link.href), 1000)
  return true
}
