/** The browser keeps a chosen file on the disk until its bytes are sent. */
export const openUploadSource = async (uri: string) => {
  const file = await (await fetch(uri)).blob()
  return {
    size: file.size,
    slice: async (start: number, end: number) => ({ value: file.slice(start, end), done: end >= file.size }),
    close: () => undefined,
  }
}
