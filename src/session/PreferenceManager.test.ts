/*
 * Checks the preferences at two levels: a manager of its own for defaults and transforms, and the
 * shared `userPreferences` for loading, saving and sign-out. A fake client gives the answer to the
 * load, and `patch` records what would reach the back end. The shared manager outlives each test,
 * so every test that uses it loads it first.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { APIClient } from '#/api/APIClient'
import {
  convertGenericEventTypeToCalendarType,
  generateProfileKeyPref,
  initUserPreferences,
  PreferenceManager,
  stopSavingUserPreferences,
  userPreferences,
} from './PreferenceManager'

/**
 * A token in three parts whose middle one holds the claims; `qlUserName` is what makes the session
 * an impersonated one here.
 */
const impersonation = `e30.${btoa(JSON.stringify({ qlUserName: 'support' }))}.x`

const patch = vi.fn(async (_url: string, _body: unknown): Promise<unknown> => undefined)
const clientThat = (get: () => Promise<unknown>, token = 'token') =>
  ({ baseUri: 'https://club.example', token, get, patch }) as unknown as APIClient
const clientWith = (answer: unknown, token?: string) => clientThat(async () => answer, token)

beforeEach(() => {
  // Clears the recorded calls and also a rejection that was queued but not used.
  patch.mockReset()
  vi.spyOn(console, 'warn').mockImplementation(() => undefined)
})

test('generates a default once, and stores it as the transform gives it', () => {
  const write = vi.fn(async () => undefined)
  const preferences = new PreferenceManager({ nothing: null }, write)
  const withEnd = (list: string[]) => (list.includes('end') ? list : [...list, 'end'])

  // Three ways to store nothing: no value and no default, a stored null, which keeps the default
  // from being asked for, and a default that is itself null.
  expect(preferences.get('missing')).toBeUndefined()
  expect(preferences.get('nothing', null, () => 'default')).toBeNull()
  expect(preferences.get('empty', null, () => null)).toBeNull()
  expect(write).not.toHaveBeenCalled()

  // The first reading generates ['a'], stores ['a', 'end'] and returns it. The second finds that
  // list, and the transform leaves it as it is, so there is one write. A transform that added
  // "end" each time would give a longer list here.
  for (const _reading of [1, 2]) expect(preferences.get('tabs', withEnd, () => ['a'])).toEqual(['a', 'end'])
  expect(write.mock.calls).toEqual([['tabs', ['a', 'end']]])
})

test('writes changes through; a refused one stays in memory', async () => {
  await initUserPreferences(clientWith({ 'web.global.isoFdow': 1 }))
  patch.mockRejectedValueOnce(new Error('refused'))
  await userPreferences.set('web.global.isoFdow', 7)
  expect(patch).toHaveBeenCalledWith('https://club.example/sso/user-preferences/web.global.isoFdow', 7)
  expect(userPreferences.get('web.global.isoFdow')).toBe(7)
})

test.each([
  ['no answer', clientThat(() => Promise.reject(new Error('offline')))],
  ["a proxy's page", clientWith('<html></html>')],
  ['a list', clientWith([])],
  ['nothing', clientWith(null)],
])('after %s nothing is sent that could overwrite what is stored', async (_, dao) => {
  // A successful load comes first, so that there is a saver which the failed load has to take
  // away.
  await initUserPreferences(clientWith({ map: { a: 1 } }))
  await initUserPreferences(dao)
  expect(userPreferences.get('map')).toBeUndefined()
  await userPreferences.set('map', { b: 2 })
  expect(userPreferences.get('map')).toEqual({ b: 2 })
  expect(patch).not.toHaveBeenCalled()
})

test('a back-office user changes nothing of the account', async () => {
  await initUserPreferences(clientWith({}, impersonation))
  await userPreferences.set('key', 'value')
  expect(userPreferences.get('key')).toBe('value')
  expect(patch).not.toHaveBeenCalled()
  await initUserPreferences(clientWith({}))
  expect(userPreferences.readonly).toBe(false)
})

test('a sign-out stops the saving, also that of an answer still on its way', async () => {
  await initUserPreferences(clientWith({ key: 'old' }))
  // Holds the resolver of the pending request, so that the test decides when the answer comes.
  let answer = (_preferences: unknown) => {}
  const late = initUserPreferences(clientThat(() => new Promise((resolve) => (answer = resolve))))
  // Raises `initCount`, by which the waiting load sees that its answer is out of date and installs
  // no saver.
  stopSavingUserPreferences()
  answer({ key: 'late' })
  await late
  await userPreferences.set('key', 'new')
  expect(patch).not.toHaveBeenCalled()
})

test('names a profile by what it has', () => {
  expect(generateProfileKeyPref('u-1', 'player', 'football', null, '')).toBe('u-1_player_football_-_-')
})

test.each([
  ['game', 'gamev2'],
  ['scouting_event', 'scoutingevent'],
  ['another', null],
  ['', null],
])('the calendar knows "%s" as %j', (type, calendarType) => {
  expect(convertGenericEventTypeToCalendarType(type)).toBe(calendarType)
})
