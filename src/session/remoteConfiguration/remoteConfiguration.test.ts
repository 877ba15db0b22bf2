/*
 * Runs the real store, queries and client against the back end's own server, which `fetch` reaches
 * without a network. The device is mocked: version 4.9.0 on Android, with alerts and opened
 * addresses collected in `device`. A test writes records with `put`, opens a store and reads its
 * state, on a clock that it moves itself.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { AppProducts } from '#/model/enums'
import { createStore } from '#/store/engine'
import { createServer } from '../../../backend/server'
import { DEFAULT_RITCH_TXT_SVGS } from './ritchTextSvgs'
import { parseStore } from './store'
import { isApplicationMatchingVersion, isApplicationVersionUnderMinVersion } from './versions'

/**
 * Hoisted, because `vi.mock` calls are moved above the rest of the module and their factories use
 * this object.
 */
const device = vi.hoisted(() => ({ alerts: [] as (() => void)[], opened: [] as string[] }))
vi.mock('#/platform/buildFacts', () => ({ buildFacts: { config: { version: '4.9.0' }, update: {} } }))
vi.mock('#/platform/alert', () => ({
  // Keeps the first button's handler, so a test presses 'Ok' by calling the entry.
  alert: (_title: string, _message: string, [{ onPress }]: { onPress: () => void }[]) => device.alerts.push(onPress),
}))
vi.mock('#/platform/openAddress', () => ({ openAddress: async (url: string) => device.opened.push(url) }))
vi.mock('react-native', () => ({ Platform: { OS: 'android' } }))

let club = createServer()
let paths: string[] = []

beforeEach(() => {
  // Months count from zero, so this is noon on 10 May, local time, like the day that the store
  // compares.
  vi.useFakeTimers({ now: new Date(2026, 4, 10, 12) })
  club = createServer()
  paths = []
  // Refills the same object, since the mocks hold on to it; a new one would stay empty.
  Object.assign(device, { alerts: [], opened: [] })
  vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
    paths.push(new URL(url).pathname)
    return club.fetch(new Request(url, options))
  })
})
afterEach(() => {
  vi.useRealTimers()
})

const put = (record: string, fields: object) =>
  club.request(`/parse/${record}`, { method: 'PUT', body: JSON.stringify(fields) })

/**
 * `setActive` plays the part of a display: it hands over new props and then runs the watches,
 * which `onPropsChange` depends on.
 */
const open = (appProduct: AppProducts | null = AppProducts.KorvelProHpt) => {
  const store = createStore(parseStore, { appProduct, isActive: true })
  store.mount()
  const setActive = (isActive: boolean) => {
    store.setProps({ appProduct, isActive })
    store.runWatches()
  }
  return { ...store.actions, setActive, read: () => store.getView().state, getErrors: () => store.getView().errorMap }
}

// Numbers are compared as numbers, so 4.9.0 comes before 4.10.0, although it sorts after it as
// text. Where the count of parts differs, or there is no dot at all, both answers are false.
test.each([
  ['4.9.0', '4.10.0', true, false],
  ['4.10.0', '4.10.0', false, true],
  ['4.10.1', '4.10.0', false, false],
  ['4.10.0B', '4.10.0b', false, true],
  ['4.9', '4.10.0', false, false],
  ['5', '6', false, false],
  ['4', '4', false, false],
  [undefined, '4.10.0', false, false],
])('version %s against %s', (version, other, isUnder, isSame) => {
  expect(isApplicationVersionUnderMinVersion(version, other)).toBe(isUnder)
  expect(isApplicationMatchingVersion(version, other)).toBe(isSame)
})

test('a forced update keeps its alert up, whatever is pressed', async () => {
  // Would force an update on 4.9.0, but the query asks for Android records alone.
  await put('AppUpdater/other', { product: 'korvelprohpt', platform: 'ios', minVersion: '9.0.0', hardUpdate: true })
  const store = open()
  expect(await store.onValidateAppVersion('app-id', 'http://club')).toBe('noUpdate')

  const update = { product: 'korvelprohpt', platform: 'android', minVersion: '4.10.0', storeUrl: 'https://store' }
  await put('AppUpdater/this', update)
  expect(await store.onValidateAppVersion('app-id', 'http://club')).toBe('softUpdate')
  // Twice the delay of the alert, so a soft update really shows none.
  await vi.advanceTimersByTimeAsync(200)
  expect(device.alerts).toHaveLength(0)

  await put('AppUpdater/this', { ...update, hardUpdate: true })
  expect(await store.onValidateAppVersion('app-id', 'http://club')).toBe('hardUpdate')
  await vi.advanceTimersByTimeAsync(100)
  expect(device.alerts).toHaveLength(1)
  // One press opens the store page once and brings the second alert 100 ms later. Nobody presses
  // that one, so `opened` keeps a single entry.
  device.alerts[0]()
  await vi.advanceTimersByTimeAsync(100)
  expect(device.alerts).toHaveLength(2)
  expect(device.opened).toEqual(['https://store'])
})

test('an update check without an answer ends after five seconds', async () => {
  const store = open()
  await store.onInitParse('app-id', 'http://club')
  // Never answers by itself; it settles only when the query's signal aborts.
  vi.stubGlobal('fetch', (_url: string, { signal }: RequestInit) => {
    return new Promise((_resolve, reject) => signal?.addEventListener('abort', () => reject(signal.reason)))
  })
  // The expectation is attached before the clock moves, so the rejection finds a handler when it
  // comes.
  const check = expect(store.onGetAppUpdater()).rejects.toThrow("[PARSE ERRORED] Couldn't find app updates")
  await vi.advanceTimersByTimeAsync(5000)
  await check
})

test('switches and announcements are read at each connection, and again on a new day', async () => {
  // On Android with this edition one switch and one announcement remain: the others are for iOS,
  // for another product or not visible. `secret` checks that unknown fields are dropped.
  const rows = [
    ['FeatureUpdater/1', { product: 'korvelprohpt', featureId: 'training', isDisabled: true, secret: 1 }],
    ['FeatureUpdater/2', { product: 'korvelprohpt', featureId: 'medical', platform: 'ios' }],
    ['FeatureUpdater/3', { product: 'korveldev', featureId: 'game' }],
    ['PlatformStatus/1', { visible: false, message: 'Hidden' }],
    ['PlatformStatus/2', { visible: true, platforms: ['ios'], message: 'Other phones' }],
    ['PlatformStatus/3', { visible: true, products: ['pro'], status: 'info', message: 'Tonight' }],
  ] as const
  for (const [record, fields] of rows) await put(record, fields)
  const store = open()
  await store.onInitParse('app-id', 'http://club')
  await expect.poll(() => store.read().platformStatus?.message).toBe('Tonight')
  expect(store.read().featureUpdater).toEqual([{ featureId: 'training', isDisabled: true, product: 'korvelprohpt' }])

  paths = []
  store.setActive(false)
  store.setActive(true)
  // Back on the same day: nothing is requested.
  expect(paths).toEqual([])
  vi.setSystemTime(new Date(2026, 4, 11, 0, 5))
  store.setActive(false)
  store.setActive(true)
  await expect.poll(() => store.read().lastFeatureAccessRefreshDate).toBe('2026-05-11')
  // Sorted because the three requests start together and their order doesn't matter.
  expect(paths.sort()).toEqual(['/parse/AppUpdater', '/parse/FeatureUpdater', '/parse/PlatformStatus'])
})

test('links and icons have their own, when the service has none or fails', async () => {
  const store = open()
  expect(store.read().appLinks.map(({ id }) => id)).toEqual(['legalNotice', 'privacy', 'cgu'])
  await store.onInitParse('app-id', 'http://club')
  expect(await store.onLazyGetRitchTextSvgs()).toEqual(DEFAULT_RITCH_TXT_SVGS)
  await put('RitchTextSvg/1', { key: 'run', svg: '<svg/>' })
  // Needs `true`: the default icons from the call before are in the state by now, so an unforced
  // call would send no request.
  expect(await store.onLazyGetRitchTextSvgs(true)).toEqual([{ id: 'run', svg: '<svg/>' }])

  vi.stubGlobal('fetch', async () => new Response('', { status: 500 }))
  await store.onGeAppLinks()
  // A failed load leaves the links as they were and shows in the error map, whereas the icons fall
  // back without any error.
  expect(store.read().appLinks).toHaveLength(3)
  expect(store.getErrors().onGeAppLinks).toBeTruthy()
  expect(await store.onLazyGetRitchTextSvgs(true)).toEqual(DEFAULT_RITCH_TXT_SVGS)
})
