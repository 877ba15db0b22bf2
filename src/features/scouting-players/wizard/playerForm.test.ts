/*
 * Checks the conversions between a stored player and the form, and the rule that keeps contract
 * dates in order.
 */
import { expect, test } from 'vitest'
import {
  transformScoutingPlayerToEditable,
  transformScoutingPlayerToInput,
  transformScoutingPlayerToUpdate,
  validateScoutingContract,
} from './playerForm'

test('a player goes through the form and back', () => {
  const form = transformScoutingPlayerToEditable({
    korvelUserId: 'u-1',
    lastName: 'Vidal',
    birthDate: '2001-05-02',
    height: 181,
    weight: 0,
    gender: 'F',
    statusId: 'watch',
    pictureUrl: 'https://club/picture.png?key=1',
    contractHistory: [
      { clubName: 'Old', endDate: '2020-06-30' },
      { clubName: 'New', startDate: '2024-07-01', endDate: '2027-06-30' },
    ],
  })
  // Sorted by end date, latest first: 2027 comes before 2020.
  expect(form.contractHistory?.map(({ clubName }) => clubName)).toEqual(['New', 'Old'])
  const withDrafts = {
    ...form,
    firstName: '  ',
    // What a choice becomes when it is cleared.
    gender: undefined,
    contractHistory: [{ clubName: ' ', endDate: new Date() }, ...(form.contractHistory ?? [])],
  }
  // The contract with a blank club name is gone, the weight of 0 has become null, and gender is
  // sent as null since its key is still there. The status is absent because an update does not
  // carry it.
  expect(transformScoutingPlayerToUpdate(withDrafts)).toEqual({
    firstName: '',
    lastName: 'Vidal',
    birthDate: '2001-05-02',
    gender: null,
    height: 181,
    weight: null,
    pictureUrl: { attachmentUrl: 'https://club/picture.png' },
    additionalPositions: [],
    additionalNationalities: [],
    contractHistory: [
      { clubName: 'New', startDate: '2024-07-01', endDate: '2027-06-30' },
      { clubName: 'Old', endDate: '2020-06-30' },
    ],
  })
  expect(transformScoutingPlayerToInput({ lastName: 'Vidal', statusId: 'watch' })).toMatchObject({ statusId: 'watch' })
})

// In the first case the end changed to 2020-03-01, so the start becomes 2019-03-01; in the second
// the start changed to 2024-06-01, so the end becomes 2025-06-01.
test.each([
  [
    'an end',
    { startDate: '2021-06-01', endDate: '2020-03-01' },
    { startDate: '2021-06-01', endDate: '2022-03-01' },
    '2019-03-01',
    '2020-03-01',
  ],
  [
    'a start',
    { startDate: '2024-06-01', endDate: '2024-03-01' },
    { startDate: '2023-06-01', endDate: '2024-03-01' },
    '2024-06-01',
    '2025-06-01',
  ],
])('%s on the wrong side moves the other date', (_name, contract, previous, startDate, endDate) => {
  expect(validateScoutingContract(contract, previous)).toEqual({ startDate, endDate })
})
