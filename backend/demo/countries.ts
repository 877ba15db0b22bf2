/**
 * Gives the demo's countries their ids, names and flags. An id is 807 plus the place in this list,
 * so FR at index 18 is 825; add new codes at the end, or existing ids shift.
 */
const codes =
  'AR AT AU BE BR CA CH CI CL CM CN CO CZ DE DK EG ES FI FR GB GH GR HR HU IE IN IT JP KR MA MX NG NL NO PL PT RO RS RU SE SK SN TN TR UA US UY VN CR LT ML'.split(
    ' ',
  )
const firstCountryId = 807

/** Competitions and national teams know a country by a number. */
export const toCountryId = (code: string) => String(firstCountryId + codes.indexOf(code))

/**
 * Moves a capital letter to its regional indicator: A, 0x41, becomes 0x1F1E6. Two in a row show as
 * one flag.
 */
const toFlag = (code: string) => String.fromCodePoint(...[...code].map((letter) => 0x1f1a5 + letter.charCodeAt(0)))

export const listCountries = (locale = 'en-GB', wanted = codes) => {
  const names = new Intl.DisplayNames([locale.replace('_', '-')], { type: 'region' })
  return wanted.map((code) => ({
    code,
    kvCountryCode: toCountryId(code),
    parentCode: 'WORLD',
    name: names.of(code) ?? code,
    emoji: toFlag(code),
  }))
}
