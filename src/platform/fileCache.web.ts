/** The browser keeps what it loaded by its own rules. */
export const clearFileCache = async () => undefined
