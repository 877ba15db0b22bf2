/** A chosen file has an address of the browser's own. */
export const readFileSize = async (uri: string): Promise<number | null> => {
  const answer = await fetch(uri)
  return answer.ok ? (await answer.blob()).size : null
}
