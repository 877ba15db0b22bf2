/*
 * Checks the texts of two translators, the app's and the toolkit's, against the real language
 * files, and the support contacts of the product variants. Both translators keep their chosen
 * locale in module state, so it outlasts a test; the hook before each test sets it back to English
 * for both. One test builds a catalogue of its own with a fake loader to count what is read.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import * as device from '#/platform/deviceLocale'
import { initTranslator as initApp, translate as translateApp } from './app'
import { createCatalogue } from './catalogue'
import {
  getSupportEmail,
  getSupportUrl,
  initTranslator,
  translate,
  translateExercise,
  translateScouting,
} from './toolkit'

const init = (locale: string, isRefereeAccount = false) => {
  initApp(locale, isRefereeAccount)
  // The middle argument is `prevent`; true there would leave the toolkit's locale as it was.
  initTranslator(locale, false, isRefereeAccount)
}

beforeEach(() => init('en-GB'))

test('a count chooses the form, by the same rule in every language', () => {
  const players = () => [0, 1, 7].map((count) => translate('x_players', { count }))
  expect(players()).toEqual(['No player', '1 player', '7 players'])
  expect(translate('available_players', { count: 0 })).toBe('Available players')
  init('fr-FR')
  expect(players()).toEqual(['Aucun joueur', '1 joueur', '7 joueurs'])
})

test('a missing text gives the fallback, else the key', () => {
  expect(translate('no_such_text')).toBe('no_such_text')
  expect(translate('no_such_text', {}, 'Other')).toBe('Other')
  // An empty fallback counts as one, since `translate` uses ?? and not ||.
  expect(translate('no_such_text', {}, '')).toBe('')
  expect(translateScouting('no_such_text')).toBe('scouting.no_such_text')
  expect(translateExercise('no_such_text')).toBe('exercise.no_such_text')
  expect(translateApp('no_such_text')).toBe('no_such_text')
  expect(translateApp('sdk.no_such_text')).toBe('sdk.no_such_text')
})

test('a path that holds several texts gives the key', () => {
  // For such a path `find` gives null, not undefined, so `translate` passes over the fallback.
  expect(translate('game', {}, 'Other')).toBe('game')
  expect(translate('x_players')).toBe('x_players')
  // Silences the log and counts it: the app's translator reports such a path once.
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  expect(translateApp('errors')).toBe('errors')
  expect(log).toHaveBeenCalledOnce()
  log.mockRestore()
})

test('values stand in a text as they are, absent ones as nothing', () => {
  // Braces and $& in a value would change the result if it were scanned again or used as a
  // replacement pattern.
  expect(translate('user_name', { lastName: '{{firstName}}', firstName: '[missing $& %{count}' })).toBe(
    '{{firstName}} [missing $& %{count}',
  )
  expect(translate('user_name', { lastName: null, firstName: 'Ada' })).toBe(' Ada')
  expect(translate('user_name')).toBe(' ')
  expect(translate('x_players', { count: undefined })).toBe('No player')
  expect(translateExercise('exercises_found_count', { count: 3 })).toBe('3 exercises for your search')
})

test('referees read their own wording, and the account after them the usual one', () => {
  const players = () => [translateApp('players'), translate('x_players', { count: 2 }), translate('cancel')]
  init('en-GB', true)
  expect(players()).toEqual(['Referees', '2 referees', 'Cancel'])
  init('en-GB')
  expect(players()).toEqual(['Players', '2 players', 'Cancel'])
  initApp('ko-KR', true)
  expect(translateApp('players')).toBe('선수')
})

test('each set-up leaves the texts of the other translator in place', () => {
  initTranslator('fr-FR')
  initApp('fr-FR')
  expect([translate('cancel'), translateApp('sdk.cancel'), translateApp('delete')]).toEqual([
    'Annuler',
    'Annuler',
    'Supprimer',
  ])
  initTranslator('es-ES', true)
  expect(translate('cancel')).toBe('Annuler')
})

test('a locale is read when it is chosen, English also for what nobody chose', () => {
  // Only the English tree has `other`, so finding it in French shows the fall-back to English.
  const load = vi.fn((locale: string) => ({ title: `Title ${locale}`, ...(locale === 'en-GB' && { other: 'Other' }) }))
  const { choose, find } = createCatalogue(load)
  expect(find('title')).toBe('Title en-GB')
  // Forgets the English read by the first `find`, so the last check sees what came after.
  load.mockClear()
  choose('fr-FR', false)
  choose('fr-FR', false)
  expect([find('title'), find('other')]).toEqual(['Title fr-FR', 'Other'])
  // Choosing the same locale twice reads it once, and English isn't read again.
  expect(load.mock.calls).toEqual([['fr-FR', false]])
})

test('without a locale the device chooses it; a language without texts reads English', () => {
  // The device writes an underscore; 'fr_FR' still has to reach the French texts.
  const device_ = vi.spyOn(device, 'readDeviceLocale').mockReturnValue('fr_FR')
  initTranslator()
  expect(translate('cancel')).toBe('Annuler')
  device_.mockRestore()
  init('nl-NL')
  expect([translate('cancel'), translateApp('players')]).toEqual(['Cancel', 'Players'])
})

test('the data firm answers for its own edition', () => {
  expect(getSupportEmail(null, 'tallyx_pro_hub', true)).toBeNull()
  expect(getSupportEmail(null, 'tallyx_pro_hub')).not.toBe(getSupportEmail(null, null))
  expect(getSupportUrl(null, 'dev')).toBeNull()
  expect(getSupportUrl(null, 'tallyx_pro_hub')).toMatch(/^https:/)
})
