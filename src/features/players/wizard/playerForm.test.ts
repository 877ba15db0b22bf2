/*
 * Checks the conversions between a stored player, the wizard's form and the input for the back
 * end. The longest test makes a round trip: it reads one player into both halves of the form,
 * converts them back unchanged and expects the same values.
 */
import { expect, test } from 'vitest'
import type { Player } from '../playerRecords'
import {
  convertStateToCreatePlayerInput,
  convertStateToUpdatePlayerInput,
  generatePrincipal,
  getPlayerWizardMainData,
  getPlayerWizardSportiveData,
} from './playerForm'

// New York lies behind UTC, so a birthday read as midnight UTC would turn into 3 March there and
// fail the round trip below.
process.env.TZ = 'America/New_York'

test.each([
  [' Ab   Cd ', 'Ef', 'ab-cd.ef'],
  ['', 'Ef', 'ef'],
  ['Ab', undefined, 'ab'],
  [null, null, ''],
])('%j %j signs in as "%s"', (firstName, lastName, principal) => {
  expect(generatePrincipal(firstName, lastName)).toBe(principal)
})

test('a language that a player can’t have leaves the choice open', () => {
  expect(getPlayerWizardMainData('en-GB').locale).toBe('en-GB')
  expect(getPlayerWizardMainData('pt-BR').locale).toBeNull()
  expect(getPlayerWizardMainData(null).locale).toBeNull()
})

const player: Player = {
  playerId: 'p-9',
  userId: 'u-9',
  principal: 'ana.reyes',
  firstName: 'Ana',
  lastName: 'Reyes',
  hasProfilePicture: true,
  userProfile: { dateOfBirth: '2006-03-04', licenceNumber: '123' },
  footballData: { positionGroupId: '2', positions: [{ positionId: '5' }, { positionId: '3' }], preferredFoot: 'Left' },
}

test('an unchanged player goes back as it came, birthday and picture included', () => {
  const state = {
    mainData: getPlayerWizardMainData('en-GB', player, 'https://club', 'a-1'),
    sportiveData: getPlayerWizardSportiveData('football', player),
  }
  // No password was typed, so an edit carries no credential.
  expect(convertStateToUpdatePlayerInput(state, 'football', 'pro')).toMatchObject({
    user: {
      principal: 'ana.reyes',
      birthDate: '2006-03-04',
      credential: undefined,
      picture: { attachmentUrl: 'https://club/images/account-subscriptions/a-1/users/u-9' },
    },
    positions: [{ positionId: '5' }, { positionId: '3' }],
    preferredFoot: 'Left',
    licenceNumber: '123',
  })
  // The same state, read for football, loses its positions when it is converted for omnisports.
  expect(convertStateToCreatePlayerInput(state, 'omnisports', 'pro')).not.toHaveProperty('positions')
  expect(convertStateToCreatePlayerInput(state, 'handball', 'pro')).toBeNull()
  expect(convertStateToCreatePlayerInput(state, 'football', 'classic')).toBeNull()
})
