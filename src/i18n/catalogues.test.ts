/*
 * Compares the JSON text files of the locales with the English ones, and the merged catalogues
 * with those files. A file is read from disk and flattened to a record of key and string;
 * `expectSameShape` then asks for the same keys, no blank text and matching placeholders. App
 * files are checked for each supported locale, toolkit files for `finishedLocales`. Referee files
 * are skipped where a language has no such wording.
 */
import { existsSync, readFileSync } from 'node:fs'
import { describe, expect, test } from 'vitest'
import { mergeTranslationFiles as mergeAppFiles } from './app'
import { flatten, placeholdersOf, type TextTree } from './catalogue'
import agreedTexts from './fixtures/agreedTexts.json'
import { isSupportedLocale, SupportedLocale } from './locales'
import { mergeTranslationFiles } from './toolkit'

/** Locales whose toolkit files are complete: add a locale when its last text is written. */
const finishedLocales: string[] = [
  'en-GB',
  'fr-FR',
  'es-ES',
  'pt-PT',
  'pt-BR',
  'de-DE',
  'it-IT',
  'zh-CN',
  'ko-KR',
  'ja-JP',
]

const toolkitFiles = ['main', 'scouting', 'positions', 'exercise', 'referee', 'validation']
const appFiles = ['app', 'signin', 'app-referee']

/**
 * `filesOf` drops file names ending in `referee` for these, and a test below expects their
 * `app-referee.json` to be absent. Adding that file means taking the locale off this list.
 */
const localesWithoutRefereeWording = ['zh-CN', 'ja-JP', 'ko-KR']

const pathOf = (locale: string, file: string) => `${import.meta.dirname}/${locale}/${file}.json`

const textsOf = (tree: TextTree): Record<string, string> =>
  Object.fromEntries([...flatten(tree)].filter((entry): entry is [string, string] => typeof entry[1] === 'string'))

const readTexts = (locale: string, file: string) => textsOf(JSON.parse(readFileSync(pathOf(locale, file), 'utf8')))

const expectedPlaceholders = (locale: string, key: string, english: string, text: string) => {
  // Its caller knows the number alone, so the other languages write the word for the staff out.
  if (key === 'x_plus_staff_selected' && locale !== 'en-GB') return ['x']
  // Korean counts the games that English leaves in the plural.
  if (key === 'games_to_come.other' && locale === 'ko-KR') return ['count']
  const names = placeholdersOf(english).sort()
  // A singular may write the number as a word, so `count` is no longer wanted when the text lacks
  // it. If the English `.one` text holds `count` and `team`, a text without `count` must still
  // hold `team`.
  const writesTheOne = key.endsWith('.one') && !placeholdersOf(text).includes('count')
  return writesTheOne ? names.filter((name) => name !== 'count') : names
}

const expectSameShape = (locale: string, file: string) => {
  const texts = readTexts(locale, file)
  const english = readTexts('en-GB', file)
  // Sorted, because the order of keys in a file is free; a key too many fails like a missing one.
  expect(Object.keys(texts).sort()).toEqual(Object.keys(english).sort())
  expect(Object.keys(texts).filter((key) => !texts[key].trim())).toEqual([])
  for (const key in texts) {
    expect(placeholdersOf(texts[key]).sort(), key).toEqual(expectedPlaceholders(locale, key, english[key], texts[key]))
  }
}

const filesOf = (files: string[], locale: string) =>
  files.filter((file) => !file.endsWith('referee') || !localesWithoutRefereeWording.includes(locale))

describe.each(Object.values(SupportedLocale).filter(isSupportedLocale))('%s', (locale) => {
  test.each(filesOf(appFiles, locale))('%s has the texts of the app', (file) => expectSameShape(locale, file))

  test('is the language that the app shows', () => {
    expect(mergeAppFiles(locale, false).players).toBe(readTexts(locale, 'app').players)
    expect(existsSync(pathOf(locale, 'app-referee'))).toBe(!localesWithoutRefereeWording.includes(locale))
  })

  test('names the labels that came later', () => {
    // Not sorted, so here the order of the labels must be the English one as well.
    expect(Object.keys(readTexts(locale, 'extra'))).toEqual(Object.keys(readTexts('en-GB', 'extra')))
  })
})

describe.each(finishedLocales)('toolkit %s', (locale) => {
  test.each(filesOf(toolkitFiles, locale))('%s is complete', (file) => expectSameShape(locale, file))

  test('is the language that the screens show', () => {
    const texts = textsOf(mergeTranslationFiles(locale, false))
    // The merged record may hold more keys, but those of `main` and `validation` must come through
    // with their file's text.
    expect(texts).toMatchObject(readTexts(locale, 'main'))
    expect(texts).toMatchObject(readTexts(locale, 'validation'))
  })
})

test('referees get other words, no other texts', () => {
  for (const locale of finishedLocales) {
    // Keys are compared in order and texts are ignored, so a referee file may replace a text but
    // not add a key.
    const [usual, referee] = [false, true].map((isReferee) =>
      Object.keys(textsOf(mergeTranslationFiles(locale, isReferee))),
    )
    expect(referee).toEqual(usual)
  }
})

// Odd spellings and spaces are part of them: they read as in the club's other programs.
describe.each(Object.entries(agreedTexts))('agreed texts of %s', (locale, files) => {
  test.each(Object.entries(files))('%s', (file, agreed) => {
    expect(readTexts(locale, file)).toMatchObject(agreed)
  })
})
