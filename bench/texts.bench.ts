/*
 * Looks up every text of the British catalogue with the app's own translator and with i18next,
 * both fed from merged translation files, and demands that the own one isn't slower.
 */
import { createInstance } from 'i18next'
import { flatten, placeholdersOf } from '#/i18n/catalogue'
import { initTranslator, mergeTranslationFiles, translate } from '#/i18n/toolkit'
import { compare, expectAtMost } from './measure'

const rounds = 20

const tree = mergeTranslationFiles('en-GB', false)
const texts = [...flatten(tree)].filter((entry): entry is [string, string] => typeof entry[1] === 'string')
/**
 * Each placeholder gets the number 7. The options are made beforehand, so that building them isn't
 * timed.
 */
const lookups = texts.map(([key, text]) => ({
  key,
  options: Object.fromEntries(placeholdersOf(text).map((name) => [name, 7])),
}))

const read = (translateKey: (key: string, options: Record<string, number>) => string) => {
  let length = 0
  for (let round = 0; round < rounds; round++)
    for (const { key, options } of lookups) length += translateKey(key, options).length
  return length
}

initTranslator('en-GB')
const library = createInstance()
// With initAsync off, the library is ready as soon as init returns, and the lookups can start
// right after it.
library.init({
  lng: 'en',
  initAsync: false,
  resources: { en: { translation: tree } },
  interpolation: { escapeValue: false },
})

const own = () => read(translate)
const i18next = () => read((key, options) => library.t(key, options))

expectAtMost('texts / i18next', compare(`${rounds * lookups.length} texts`, own, i18next), 1)
