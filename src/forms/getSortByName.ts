import type { Maybe } from '#/model/Maybe'
import { foldText } from './convertDiacritics'

/** Whatever their accents and case. */
export const sortByLexicographical = (one: Maybe<string>, other: Maybe<string>): 1 | -1 =>
  foldText(one) > foldText(other) ? 1 : -1

/** Orders records by one of their texts. */
export const getSortByName =
  <Key extends string = 'name'>(key = 'name' as Key) =>
  (one: { [Name in Key]?: string | null }, other: { [Name in Key]?: string | null }) =>
    sortByLexicographical(one[key], other[key])
