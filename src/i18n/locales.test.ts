/*
 * Pins how locale codes are written in full, which supported locale stands in for them, and what
 * comes back when no code can be read.
 */
import { expect, test, vi } from 'vitest'
import * as device from '#/platform/deviceLocale'
import {
  formatLocaleFull,
  getDeviceLocale,
  getLocale,
  getLocaleFullFromShort,
  getLocaleOptions,
  getSupportedLocale,
  isSupportedLocale,
} from './locales'

// The last two columns differ when a region has no texts: `pt-AO` keeps its spelling but reads
// `pt-PT`, the first Portuguese entry. `FR` is lowercased before the search, while `ZH-Hans-CN`
// has three parts, keeps its capitals, matches no language and reads English.
test.each([
  [undefined, 'en-GB', 'en-GB'],
  ['', 'en-GB', 'en-GB'],
  ['fr_fr', 'fr-FR', 'fr-FR'],
  ['EN-us', 'en-US', 'en-GB'],
  ['fr-CA', 'fr-CA', 'fr-FR'],
  ['FR', 'FR', 'fr-FR'],
  ['pt_BR', 'pt-BR', 'pt-BR'],
  ['pt-AO', 'pt-AO', 'pt-PT'],
  ['zh-Hans-CN', 'zh-Hans-CN', 'zh-CN'],
  ['ZH-Hans-CN', 'ZH-Hans-CN', 'en-GB'],
  ['ar-AE', 'ar-AE', 'en-GB'],
  ['nl', 'nl', 'en-GB'],
  ['sv-SE', 'sv-SE', 'en-GB'],
])('the locale %s is written %s and reads the texts of %s', (locale, full, supported) => {
  expect(formatLocaleFull(locale)).toBe(full)
  expect(getSupportedLocale(locale)).toBe(supported)
})

// `pt` is no key of `FULL_LOCALE`, so it falls to the default locale.
test('languages of records', () => {
  expect([getLocale('fr_FR'), getLocale(undefined)]).toEqual(['fr', 'en'])
  expect([getLocaleFullFromShort('de'), getLocaleFullFromShort('pt')]).toEqual(['de-DE', 'en-GB'])
})

test('three of the offered languages have no texts', () => {
  const untranslated = getLocaleOptions().filter(({ value }) => !isSupportedLocale(value))
  expect(untranslated.map(({ value }) => value)).toEqual(['ar-AE', 'nl-NL', 'el-GR'])
  expect(isSupportedLocale('fr-fr')).toBe(false)
})

test('a device that cannot tell its language reads English', () => {
  vi.spyOn(device, 'readDeviceLocale').mockImplementation(() => {
    throw new Error('no such module')
  })
  expect(getDeviceLocale()).toBe('en-GB')
})
