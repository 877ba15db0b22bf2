/*
 * Checks that tokens and patient ids are gone from a crash report before it is sent. The mocked
 * `init` only keeps the options it is given, so the test can call `beforeSend` itself, with
 * secrets placed in the message, the exception, the request and the breadcrumbs.
 */
import type { ReactNativeOptions } from '@sentry/react-native'
import { expect, test, vi } from 'vitest'
import { startCrashReporting } from './crashReporting'

/**
 * Vitest moves `vi.mock` above the imports, so what its factory uses has to be hoisted as well.
 */
const given = vi.hoisted(() => ({ options: {} as ReactNativeOptions }))
vi.mock('@sentry/react-native', () => ({
  init: (options: ReactNativeOptions) => {
    given.options = options
  },
}))

test('a report carries no token and names no patient, wherever the address stands', async () => {
  startCrashReporting('https://reports.example')
  const report = await given.options.beforeSend?.(
    {
      type: undefined,
      message: 'Cannot load https://club.example/files/1?jwt=SECRET',
      exception: {
        values: [{ value: 'Error HTTP 404 - [GET] /medical/account-subscriptions/a/treatments/list/PATIENT' }],
      },
      request: { url: 'https://club.example/files/1?v=1&jwt=SECRET', query_string: 'jwt=SECRET' },
      breadcrumbs: [
        { type: 'http', data: { url: 'https://club.example/files/1', 'http.query': 'jwt=SECRET&v=1' } },
        {
          type: 'http',
          data: { url: 'https://club.example/product/account-subscriptions/a/rehab-plan/users/PATIENT' },
        },
      ],
    },
    {},
  )
  expect(JSON.stringify(report)).not.toMatch(/SECRET|PATIENT/)
  // Only the token's value goes: 'jwt=SECRET&v=1' becomes 'jwt=***&v=1', and the rest stays
  // readable.
  expect(report?.breadcrumbs?.[0].data).toEqual({ url: 'https://club.example/files/1', 'http.query': 'jwt=***&v=1' })
})
