/*
 * Runs the start-up against a faked Sentry module and looks at what reaches it: which failed
 * actions are reported, and what is left of a token in breadcrumbs and events. The second test
 * reads the init call that startServices() made in the first, so it can't run alone.
 */
import { expect, test, vi } from 'vitest'
import { createStore } from '#/store/engine'
import { startServices } from './startServices'

/**
 * Hoisted above the imports, so that the variable is set before an imported module can read it and
 * the mock factory finds its functions.
 */
const crashes = vi.hoisted(() => {
  process.env.EXPO_PUBLIC_CRASH_REPORT_MAIN = 'https://key@crashes.example/1'
  return { init: vi.fn(), captureException: vi.fn() }
})
vi.mock('@sentry/react-native', () => crashes)

test('a step that throws is reported with its action, a failed request is not', async () => {
  startServices()
  const store = createStore(
    {
      getInitialState: () => ({ count: 0 }),
      actions: {
        onGetProfile: () => {
          throw new TypeError('No profile')
        },
        onSave: { isErrorManaged: true, getPromise: () => Promise.reject(new Error('Error HTTP 500')) },
      },
    },
    {},
  )
  // Neither action sets rejectPromiseOnError. If one of these calls did reject, the test would end
  // before its expectation.
  await store.actions.onSave()
  await store.actions.onGetProfile()
  expect(crashes.captureException.mock.calls).toEqual([
    [new TypeError('No profile'), { tags: { actionName: 'onGetProfile' } }],
  ])
})

test('no token leaves the device in a report', () => {
  const [{ beforeBreadcrumb, beforeSend }] = crashes.init.mock.calls[0]
  const address = 'korvelpro://login?token=abc.def&refresh=ghi&env=qa'
  const event = { exception: { values: [{ value: `Cannot open ${address}` }] } }
  const reported = JSON.stringify([
    beforeBreadcrumb({ category: 'deeplink', message: address }),
    beforeBreadcrumb({ category: 'fetch', data: { url: 'https://club/file?id=1&token=abc.def' } }),
    beforeBreadcrumb({ category: 'console', message: 'Tokens', data: { arguments: [{ jwtToken: 'abc.def' }] } }),
    beforeSend(event),
  ])
  expect(reported).not.toMatch(/abc|ghi/)
  expect(reported).toContain('https://club/file?id=1&token=***')
})
