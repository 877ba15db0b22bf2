/*
 * Fetches a file into memory piece by piece and returns it as one Blob. A failed status or an
 * aborted signal rejects.
 */
import { getError } from '#/api/errors'
import type { downloadFile as DownloadFile } from './downloadFile'

export const downloadFile: typeof DownloadFile = async (address, { signal, onProgress }) => {
  const answer = await fetch(address, { signal })
  if (!answer.ok) throw getError(answer)
  const pieces: Uint8Array<ArrayBuffer>[] = []
  const reader = answer.body?.getReader()
  // Ends when `read` brings no value, or at once when the answer has no body, which gives an empty
  // Blob.
  for (let piece = await reader?.read(); piece?.value; piece = await reader?.read()) {
    onProgress()
    pieces.push(piece.value)
  }
  return new Blob(pieces)
}
