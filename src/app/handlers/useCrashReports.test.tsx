/*
 * Pins what may reach a crash report: a game's title stays in the breadcrumb, while the labels of
 * medical and player screens and the ids of a user and an injury are left out.
 */
import { expect, test } from 'vitest'
import { hideSecrets } from '#/platform/hideSecrets'
import { describeNavigation } from './useCrashReports'

test('crash reports tell where the user was, but nothing of the health of players', () => {
  const open = (name: string, label: string) => describeNavigation({ index: 0, routes: [{ name, params: { label } }] })
  expect(open('Game', 'Home - Away')).toBe('0. Navigate to: Game (Home - Away)')
  expect(open('MedicalAllergy', 'Peanuts')).toBe('0. Navigate to: MedicalAllergy')
  expect(open('PlayerDetails', 'Amadou Diallo')).toBe('0. Navigate to: PlayerDetails')
  // The user's id becomes asterisks and the injury's id goes together with its slash, while the
  // text around the address stays readable.
  expect(hideSecrets('Error 404 /product/account-subscriptions/a/users/u-7/injuries-v2/i-3 again')).toBe(
    'Error 404 /product/account-subscriptions/a/users/***/injuries-v2 again',
  )
})
