/** The browser keeps such files itself. */
export const clearTransferFiles = async () => undefined
