/*
 * Checks which advice each error leads to, by looking for a fragment of the message or for a
 * support address from the settings.
 */
import { beforeAll, expect, test } from 'vitest'
import { AuthenticationError, FailedToFetch, HttpError, ServerUnavailableError } from '#/api/errors'
import { initTranslator } from '#/i18n/app'
import { settings } from '#/settings'
import { getErrorMessage } from './getErrorMessage'

// The expected fragments are English, so the translator has to be ready in that language before
// the first case runs.
beforeAll(() => initTranslator('en-GB'))

test.each([
  [new FailedToFetch(new TypeError()), 'check your network'],
  [new AuthenticationError({ status: 401 }), 'password is incorrect'],
  [new ServerUnavailableError({ status: 504 }), 'try again later'],
  [new HttpError({ status: 500 }), settings.supportEmail],
  ['anything', settings.supportEmail],
])('%s says what to do', (error, advice) => {
  expect(getErrorMessage(error, 'pro', null)).toContain(advice)
})

test('the edition of the data firm has its own support', () => {
  expect(getErrorMessage(null, 'pro', 'tallyx_pro_hub')).toContain(settings.dataFirmSupportEmail)
})
