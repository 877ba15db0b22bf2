/** The first web address of a text. Addresses of other kinds could start a call, or another app. */
export const findWebAddress = (text: string): string | null => text.match(/\bhttps?:\/\/\S+/i)?.[0] ?? null
