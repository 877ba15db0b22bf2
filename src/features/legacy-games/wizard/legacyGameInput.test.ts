/*
 * Checks the conversions between a stored game, the wizard's form and the API's input, without a
 * store or a client. The first test goes from record to form and back with some values changed;
 * the second covers the defaults of a new game.
 */
import { expect, test } from 'vitest'
import type { LegacyGame } from '../legacyGameRecords'
import {
  convertGameToGameWizardInfo,
  convertGameWizardInfoToInput,
  createGameForm,
  getGameDefaultDuration,
} from './legacyGameInput'

const account = { sportId: 'football', seasonId: 's24', accountSubscriptionId: 'a-1' }
/**
 * The own team plays away, so the adversary has to be found on the home side. The game ends at
 * 14:30, which puts the booking 30 minutes before its start and 15 after its end.
 */
const stored: LegacyGame = {
  id: 'G',
  date: '2024-06-15T13:00:00.000Z',
  duration: 90,
  effectivePlayTime: 55,
  numberOfSequences: 3,
  postGameSummary: 'Well done',
  homeTeam: { teamId: 'guest', teamName: 'Visitors' },
  awayTeam: { teamId: 'own', teamName: 'U19' },
  competition: { id: '2' },
  visibleToPlayers: false,
  pitchSurface: { pitchSurfaceId: '1', surfacePaceTypeId: 'fast' },
  adversaryPoints: { adversaryPositivePoints: 'Corners' },
  location: {
    location: 'Main ground',
    stadium: 'North',
    booking: { startDate: '2024-06-15T12:30:00.000Z', endDate: '2024-06-15T14:45:00.000Z', locationIds: ['lo-1'] },
  },
}

test('an edition keeps what the form does not show, and its places for as long as before', () => {
  // The day, the start and the length all change, yet the expected offsets stay 30 and 15, because
  // they are measured on the stored game.
  const form = {
    ...convertGameToGameWizardInfo('football', stored, 'own'),
    date: '2024-06-16T10:00:00.000Z',
    duration: '60',
    effectivePlayTime: '',
  }
  expect(form).toMatchObject({ side: 'away', adversaryTeamName: 'Visitors' })
  expect(convertGameWizardInfoToInput(form, account, stored)).toMatchObject({
    adversaryTeam: { teamId: 'guest', teamName: 'Visitors' },
    date: '2024-06-16T10:00:00.000Z',
    duration: 60,
    effectivePlayTime: null,
    visibleToPlayers: false,
    surfacePaceTypeId: 'fast',
    postGameSummary: 'Well done',
    numberOfSequences: 3,
    adversaryPositivePoints: 'Corners',
    location: {
      location: 'Main ground',
      stadium: 'North',
      booking: { offsetBeforeInMin: 30, offsetAfterInMin: 15, locationIds: ['lo-1'] },
    },
  })
  // The last argument gives up the places.
  expect(convertGameWizardInfoToInput(form, account, stored, true).location.booking).toBeUndefined()
})

test('a new game without a duration lasts 90 minutes; the last team that has one proposes it', () => {
  const input = convertGameWizardInfoToInput(createGameForm('1'), account, null)
  // An empty play time stays undefined for a new game, while the edition above sends null.
  expect([input.duration, input.effectivePlayTime]).toEqual([90, undefined])
  // The durations are 60, 80 and undefined; searching from the end skips the last and finds 80.
  expect(getGameDefaultDuration(['a', 'b', 'c'], { a: { gameDuration: 60 }, b: { gameDuration: 80 }, c: {} })).toBe(80)
})
