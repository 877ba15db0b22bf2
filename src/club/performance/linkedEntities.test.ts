/*
 * Checks what a new report is attached to for each kind of event: the main link with its label and
 * dates, and the order, types and labels of the other links. One game and one map of teams serve
 * several cases, so a change to either shifts what the tests expect.
 */
import { expect, test } from 'vitest'
import { createGame } from '#/club/games/testGames'
import { DashboardSnapshotEntityType as Types } from '#/model/enums'
import {
  extractGameV2LinkedEntities,
  extractLegacyGameLinkedEntities,
  extractPmeLinkedEntities,
  extractScoutingEventLinkedEntities,
  extractTrainingLinkedEntities,
} from './linkedEntities'

/**
 * The name differs from the 'A' that the games use, so an expected label tells whether it came
 * from this map or from the game.
 */
const teams = { own: { fullName: 'Under 19' } }
const dates = { startDate: '2024-05-01T10:00:00.000Z', endDate: '2024-05-01T12:00:00.000Z' }
/**
 * The owning team plays on neither side. So 'own' counts as a team only because the map has it,
 * and 'b', which is in neither place, becomes a scouting team.
 */
const game = createGame({
  event: { id: 'g', title: 'A - B', ...dates },
  context: 'scouting',
  owningTeam: { teamId: 'guest' },
  teams: { home: { team: { teamId: 'b', name: 'B' } }, away: { team: { teamId: 'own', name: 'A' } } },
  competition: { id: 'c', name: 'Cup' },
})
/**
 * Home, away, then competition: toEqual compares arrays in order.
 */
const participants = [
  { id: 'b', type: Types.ScoutingTeam, label: 'B' },
  { id: 'own', type: Types.Team, label: 'A' },
  { id: 'c', type: Types.ScoutingCompetitionV2, label: 'Cup' },
]

test('a game is linked with its teams and competition, a scouting event with the game from which it was opened', () => {
  expect(extractGameV2LinkedEntities(game, teams)).toEqual({
    mainLinkedEntity: { id: 'g', type: Types.ScoutingGameV2, label: 'A - B', ...dates },
    otherLinkedEntities: participants,
  })
  const scoutEvent = { event: { id: 'e', title: 'Watch', ...dates } }
  const mainLinkedEntity = { id: 'e', type: Types.ScoutingEvent, label: 'Watch', ...dates }
  expect(extractScoutingEventLinkedEntities(scoutEvent, teams, game)).toEqual({
    mainLinkedEntity,
    otherLinkedEntities: [{ id: 'g', type: Types.ScoutingGameV2, label: 'A - B' }, ...participants],
  })
  // Without a game there is nothing else to link, though the map of teams is given.
  expect(extractScoutingEventLinkedEntities(scoutEvent, teams)).toEqual({ mainLinkedEntity, otherLinkedEntities: [] })
})

test('teams without an id, which nobody could open, are left out', () => {
  const unknown = createGame({
    owningTeam: null,
    competition: null,
    teams: { home: { team: { name: 'B' } }, away: {} },
  })
  // The home side has a name but no id, and the away side has no team at all.
  expect(extractGameV2LinkedEntities(unknown, teams).otherLinkedEntities).toEqual([])
  expect(extractLegacyGameLinkedEntities({ id: '1', awayTeam: {} }, 'away').otherLinkedEntities).toEqual([])
})

test('events of a team end after their duration, and after a quarter of an hour without one', () => {
  const date = dates.startDate
  // Ten o'clock plus the fallback of 15 minutes.
  const short = { startDate: date, endDate: '2024-05-01T10:15:00.000Z' }
  // A duration of 0 is treated like a missing one.
  expect(extractTrainingLinkedEntities({ id: 't', theme: 'Press', date, duration: 0, teamId: 'own' }, teams)).toEqual({
    mainLinkedEntity: { id: 't', type: Types.Training, label: 'Press', ...short },
    otherLinkedEntities: [{ id: 'own', type: Types.Team, label: 'Under 19' }],
  })
  // The map doesn't have 'gone', so the label is a translated text, of which only the kind is
  // checked.
  expect(extractPmeLinkedEntities({ id: 'm', title: 'Wellness', date, teamId: 'gone' }, teams)).toEqual({
    mainLinkedEntity: { id: 'm', type: Types.PlayerMonitoringEvent, label: 'Wellness', ...short },
    otherLinkedEntities: [{ id: 'gone', type: Types.Team, label: expect.any(String) }],
  })
  const [homeTeam, awayTeam] = [
    { teamId: 'b', teamName: 'B', score: 1 },
    { teamId: 'own', teamName: 'A', score: 2 },
  ]
  // 120 minutes from ten o'clock end at twelve, as in the shared dates. The label names both
  // teams, but only the chosen side is linked.
  expect(extractLegacyGameLinkedEntities({ id: '1', date, duration: 120, homeTeam, awayTeam }, 'away')).toEqual({
    mainLinkedEntity: { id: '1', type: Types.Game, label: 'B - A', ...dates },
    otherLinkedEntities: [{ id: 'own', type: Types.Team, label: 'A' }],
  })
})
