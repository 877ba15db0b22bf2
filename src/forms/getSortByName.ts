import { foldText } from './convertDiacritics'

/** Orders records by one of their texts, whatever its accents and case. */
export const getSortByName =
  <Key extends string = 'name'>(key = 'name' as Key) =>
  (one: { [Name in Key]?: string | null }, other: { [Name in Key]?: string | null }): number => {
    const [text, otherText] = [foldText(one[key]), foldText(other[key])]
    return text < otherText ? -1 : Number(text > otherText)
  }
