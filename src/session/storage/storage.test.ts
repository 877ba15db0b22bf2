/*
 * Tests the storage of session tokens, plain values and push registrations against two stores in
 * memory, one in place of `localStorage` and one in place of `sessionStorage`, which serves as the
 * secure store here. Every test starts with both empty. Tests write into `values` directly to set
 * up what an earlier version or damage left behind, and swap in `refuse` to make a store fail.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { LocalStorage } from './LocalStorage'
import { OfflineStorage } from './OfflineStorage'
import {
  addUnregisteredNotifTokensToLocalStorage,
  getNotifTokensFromLocalStorage,
  getUnregisteredNotifTokensFromLocalStorage,
  isPendingTokenOutdated,
  removeUnregisteredNotifTokensFromStorage,
  saveNotifTokensToLocalStorage,
  type UnregisteredNotifToken,
} from './pushTokens'
import {
  getTokenFromLocalStorage,
  isTokenIsImpersonnated,
  onRemoveTokenFromStorage,
  saveTokenToLocalStorage,
} from './tokenHelpers'

/**
 * A missing key reads as null, as in a browser, while an empty text stays an empty text. `values`
 * is exposed so that a test can compare the whole content of a store.
 */
const memory = () => {
  const values: Record<string, string> = {}
  return {
    values,
    getItem: (key: string) => values[key] ?? null,
    setItem: (key: string, text: string) => {
      values[key] = text
    },
    removeItem: (key: string) => {
      delete values[key]
    },
  }
}
const refuse = () => {
  throw new Error('The store is full')
}

let plain = memory()
let secure = memory()
const logged = vi.fn()

beforeEach(() => {
  plain = memory()
  secure = memory()
  vi.stubGlobal('localStorage', plain)
  // The same object as the global, so both ways to the plain store see the same values.
  vi.stubGlobal('window', { localStorage: plain })
  vi.stubGlobal('sessionStorage', secure)
  logged.mockReset()
  vi.spyOn(console, 'error').mockImplementation(logged)
})

test('tokens lie in the secure store alone; the environment outlives them', async () => {
  await saveTokenToLocalStorage('secret', null, 'qa')
  // Compares the whole store, which shows that no token was written beside the environment.
  expect(plain.values).toEqual({ kvtokenenv: 'qa' })
  expect(await getTokenFromLocalStorage()).toEqual({ token: 'secret', refreshToken: null, env: 'qa' })
  await onRemoveTokenFromStorage()
  expect(await getTokenFromLocalStorage()).toEqual({ token: null, refreshToken: null, env: 'qa' })
})

test('takes over the tokens of earlier versions', async () => {
  // An unknown environment reads as 'prod'.
  Object.assign(plain.values, { kvtoken: 'old', kvrefreshtoken: 'old-refresh', kvtokenenv: 'else' })
  expect(await getTokenFromLocalStorage()).toEqual({ token: 'old', refreshToken: 'old-refresh', env: 'prod' })
  await saveTokenToLocalStorage('new', 'new-refresh', 'prod')
  // Saving also clears the copies that earlier versions left in the plain store.
  expect(plain.values).toEqual({ kvtokenenv: 'prod' })
})

test('a refused secret is kept nowhere, and never logged', async () => {
  Object.assign(plain.values, { kvtoken: 'old' })
  // The old token lies in both stores. It must go even though the new one can't be written, or the
  // app would carry on with a token that was meant to be replaced.
  secure.values.kvtoken = 'old'
  secure.setItem = refuse
  await saveTokenToLocalStorage('secret', 'secret-refresh', 'qa')
  expect([plain.values, secure.values]).toEqual([{ kvtokenenv: 'qa' }, {}])
  // Without this the next check would also pass if nothing had been logged at all.
  expect(logged).toHaveBeenCalled()
  expect(logged.mock.calls.flat().join()).not.toContain('secret')
})

// The name is read from the middle part of the token, in either spelling. An empty name doesn't
// count, and a text that isn't a token gives false instead of an error.
test.each([
  ['', false],
  ['no token', false],
  [`e30.${btoa('{"qlUsername":"support"}')}.x`, true],
  [`e30.${btoa('{"qlUserName":"support"}')}.x`, true],
  [`e30.${btoa('{"qlUserName":""}')}.x`, false],
])('%j stands for a back-office user: %s', (token, expected) => {
  expect(isTokenIsImpersonnated(token)).toBe(expected)
})

test('plain values: what is missing or damaged reads as nothing', async () => {
  expect(await LocalStorage.getBoolean('flag')).toBe(false)
  expect(await LocalStorage.setBoolean('flag', true)).toBe(true)
  expect(await LocalStorage.getBoolean('flag')).toBe(true)
  // The empty `id` counts as nothing, so 'new' is stored and then holds against 'newer'. The
  // profile is cut off in the middle, so its parsing fails and gives null.
  Object.assign(plain.values, { id: '', profile: '{"userProfile"' })
  expect(await LocalStorage.getOrSetString('id', 'new')).toBe('new')
  expect(await LocalStorage.getOrSetString('id', 'newer')).toBe('new')
  expect(await OfflineStorage.getOfflineProfile()).toBeNull()

  // From here on both reading and writing throw. `LocalStorage` answers null, also for a flag that
  // reads as false when it is merely missing, while `OfflineStorage` hands back the error of a
  // failed write.
  Object.assign(plain, { getItem: refuse, setItem: refuse })
  expect(await LocalStorage.getBoolean('flag')).toBeNull()
  expect(await LocalStorage.setJSON('list', [])).toBeNull()
  expect(await OfflineStorage.setOfflineJSON('list', [])).toBeInstanceOf(Error)
  expect(await getTokenFromLocalStorage()).toBeNull()
})

/**
 * The user is always the same, so two entries are told apart by `kvToken` and `env`.
 */
const entry = (kvToken: string, env: 'prod' | 'qa' = 'prod'): UnregisteredNotifToken => ({
  pushToken: 'push',
  kvToken,
  userId: 'u-1',
  version: '1',
  env,
  jwtToken: 'jwt',
  refreshJwtToken: 'refresh',
})

test('registrations to delete: changes at the same time all count', async () => {
  plain.values.unregisteredNotificationToken = JSON.stringify([entry('old')])
  // Taken in turn: 'a' is added, its double ignored, 'a' for qa added, 'a' for prod removed, 'b'
  // added, and the unknown one removes nothing. Without the queue the changes would start from the
  // same list and overwrite each other.
  await Promise.all([
    addUnregisteredNotifTokensToLocalStorage(entry('a')),
    addUnregisteredNotifTokensToLocalStorage(entry('a')),
    addUnregisteredNotifTokensToLocalStorage(entry('a', 'qa')),
    removeUnregisteredNotifTokensFromStorage('a', 'u-1', 'prod'),
    addUnregisteredNotifTokensToLocalStorage(entry('b')),
    removeUnregisteredNotifTokensFromStorage('unknown', 'u-1', 'prod'),
  ])
  expect(await getUnregisteredNotifTokensFromLocalStorage()).toEqual([entry('old'), entry('a', 'qa'), entry('b')])
  // The first change moved the old list to the secure store and deleted the plain copy.
  expect(plain.values).toEqual({})
})

// From 1 May to 31 July it is 91 days. One second less counts as 90 full days, which isn't more
// than the limit of 90. An entry without a date never gets too old.
test.each([
  ['2025-05-01T12:00:00Z', '2025-07-31T11:59:59Z', false],
  ['2025-05-01T12:00:00Z', '2025-07-31T12:00:00Z', true],
  [undefined, '2030-01-01T00:00:00Z', false],
])('a deletion due since %s is given up on %s: %s', (date, now, expected) => {
  expect(isPendingTokenOutdated({ date }, new Date(now))).toBe(expected)
})

test('an unreadable registration leads to a new one', async () => {
  expect(await getNotifTokensFromLocalStorage()).toBeNull()
  await saveNotifTokensToLocalStorage('push', 'kv', 'u-1')
  expect(await getNotifTokensFromLocalStorage()).toEqual({
    pushToken: 'push',
    kvToken: 'kv',
    userId: 'u-1',
    version: '1',
  })
  // Damaged text gives an empty record, unlike the null above for a registration that was never
  // stored.
  plain.values.notificationTokens = '{'
  expect(await getNotifTokensFromLocalStorage()).toEqual({ pushToken: null, kvToken: null, userId: null, version: '1' })
})
