/** The app's requests, noted by the stand-in for the phones' network. */
export const traffic = { open: 0, failed: [] as string[] }
