/*
 * Checks which tabs a game shows, by joining the names of the visible ones into one text. One set
 * of cases goes through getAvailableGameTabs with a whole game and its permissions, the other
 * through getAvailableGameTabsMap with single values such as sport, date and team. Most games are
 * variations on one base game, spread into a new object so that cases don't affect each other.
 */
import { expect, test } from 'vitest'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import type { GamePermissions, GameV2 } from './gameRecords'
import { getAvailableGameTabs, getAvailableGameTabsMap, isGameIsInPast } from './gameTabs'
import { createGame } from './testGames'

const { feature, scouting } = defaultAppConfiguration
const everything = {
  feature: { ...feature, activity: true, snapshot: true },
  scouting: { ...scouting, notes: true, old_reports: true },
}
/**
 * Switches only snapshot off; the other flags keep their default values.
 */
const nothing = { feature: { ...feature, snapshot: false }, scouting }
/**
 * The cast allows a partial object: permissions not named here are undefined when the tabs are
 * worked out.
 */
const staff = { isAdmin: true, perfbi: true, snapshots: true } as GamePermissions
const guest = { isAdmin: false, perfbi: false, snapshots: false } as GamePermissions
/**
 * One day ahead, 86,400,000 ms, reckoned from the time of the run so that the date does not go
 * stale.
 */
const tomorrow = new Date(Date.now() + 86_400_000).toISOString()
/**
 * Keeps the order of the keys, so the expected texts check the order of the tabs as well as their
 * presence.
 */
const list = (tabs: Record<string, boolean>) =>
  Object.keys(tabs)
    .filter((tab) => tabs[tab])
    .join(' ')

const info: GameV2['info'] = {
  contexts: ['performance', 'official'],
  links: [{ source: 'TALLYX', officialEventId: 'fixture' }],
}
/**
 * The base game must have begun already: GameEvents, Evaluation and Statistics are expected for it
 * but not for the coming one.
 */
const common = createGame({ info })
const coming = { ...common, event: { ...common.event, startDate: tomorrow } }
/**
 * A game without a date is expected to show the same tabs as a coming one.
 */
const undated = { ...common, event: { ...common.event, startDate: null } }

test.each([
  [
    'the own game after it began',
    common,
    'Informations Convocations GameEvents Evaluation Perfbi Snapshots Statistics Documents',
  ],
  ['a coming game', coming, 'Informations Convocations Perfbi Snapshots Documents'],
  ['a game without a date', undated, 'Informations Convocations Perfbi Snapshots Documents'],
  [
    'another sport',
    { ...common, sportId: 'rugby', context: 'analysis' },
    'Informations Convocations GameEvents Perfbi Snapshots',
  ],
  [
    'an official game',
    { ...common, context: 'official' },
    'Informations Convocations GameEvents Perfbi Statistics LegacyReports Notes Activity',
  ],
  [
    'a scouted game',
    { ...common, context: 'scouting', info: { contexts: ['scouting'] } },
    'Informations Assignments Convocations GameEvents Perfbi Snapshots Notes Activity',
  ],
] as [string, GameV2, string][])('staff see of %s', (_, game, tabs) => {
  // The last argument is the lock, which stays off for this whole table.
  expect(list(getAvailableGameTabs(staff, everything, game, true, false))).toBe(tabs)
})

test('rights, the sport and a locked phone hide tabs', () => {
  const official: GameV2 = { ...common, context: 'official' }
  expect(list(getAvailableGameTabs(guest, nothing, official, false, false))).toBe('Informations')
  // Same staff, flags and game as in the first case of the table; the lock alone reduces the tabs
  // to Informations.
  expect(list(getAvailableGameTabs(staff, everything, common, true, true))).toBe('Informations')
})

test('the tabs of a game that belongs to one team', () => {
  // Only the team "own" holds the right, so passing "other" tests a team without an entry.
  const rights = { own: { performance_bi: true } }
  const getTabs = (sport: string, date: string, isCoach: boolean, teamId: string, isLocked = false) =>
    list(getAvailableGameTabsMap(sport, date, isCoach, teamId, rights, everything, isLocked))
  const past = common.event.startDate as string
  expect(getTabs('football', past, true, 'own')).toBe(
    'Informations Convocations Compositions GameEvents Documents Evaluation Perfbi Snapshots',
  )
  expect(getTabs('football', tomorrow, true, 'own')).toBe('Informations Convocations Compositions Documents Snapshots')
  expect(getTabs('rugby', past, true, 'other')).toBe('Informations Convocations Documents Evaluation Snapshots')
  expect(getTabs('football', past, false, 'own')).toBe('Informations Documents Perfbi Snapshots')
  expect(getTabs('football', past, true, 'own', true)).toBe('Informations')
  expect([null, '', tomorrow, past].map((date) => isGameIsInPast(date))).toEqual([false, false, false, true])
  // The second argument replaces the current time; a game that starts at exactly that moment
  // already counts as past.
  expect(isGameIsInPast(past, Date.parse(past))).toBe(true)
})
