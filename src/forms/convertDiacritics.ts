const combiningMarks = /[\u0300-\u036f]/g

/** The text without accents. Local searches and sorts compare texts folded like this, in lower case. */
export function convertDiacritics(text?: string): string
export function convertDiacritics(text: string | null | undefined): string | null
export function convertDiacritics(text: string | null = '') {
  return text === null ? null : text.normalize('NFD').replace(combiningMarks, '')
}

/** What a search compares. */
export const foldText = (text?: string | null) => convertDiacritics(text ?? '').toLowerCase()
