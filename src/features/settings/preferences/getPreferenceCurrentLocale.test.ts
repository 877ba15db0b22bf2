/*
 * Pins down which choice a locale leads to: underscores count as dashes, another region falls back
 * to the first choice of its language, and unknown or empty input gives nothing.
 */
import { expect, test } from 'vitest'
import { getLocaleOptions } from '#/i18n/locales'
import { getPreferenceCurrentLocale } from './getPreferenceCurrentLocale'

test.each([
  ['pt_BR', 'pt-BR'],
  ['fr_CA', 'fr-FR'],
  ['en-US', 'en-GB'],
  ['pt', 'pt-PT'],
  ['nl-NL', 'nl-NL'],
  ['sv-SE', undefined],
  ['', undefined],
  [null, undefined],
])('the language of %s', (locale, expected) => {
  expect(getPreferenceCurrentLocale(locale, getLocaleOptions())?.value).toBe(expected)
})
