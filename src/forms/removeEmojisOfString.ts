/** Pictographs and flags, and the marks that colour or join them. Among the older symbols a clock is one, a tick isn't. */
const emojis = /(?:(?=\p{Emoji})[\u231a-\u2bff]|[\u{1f000}-\u{1faff}\u{e0020}-\u{e007f}]|\ufe0f|\u20e3)\u200d?/gu

/** The text without emoji characters. */
export const removeEmojisOfString = (text: string) => text.replace(emojis, '')
