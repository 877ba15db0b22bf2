/*
 * Checks how scores are derived from events, up to the labels shown. One set of football events
 * runs through listing, scoring and sectioning, the rugby test feeds events straight to the
 * scoring, and the last test sets stored scores against counted ones.
 */
import { expect, test } from 'vitest'
import {
  computeGameEventByPeriod,
  extractEventLabel,
  filterGameEventByLineupType,
  findPreviousLineupDefinition,
  listGameEvents,
} from './events/gameEventSections'
import type { StoredGameEvent } from './legacyGameRecords'
import { computeGameScoreByEvent, computeScoreLabel, withCurrentScore } from './legacyGameScore'

/**
 * The id is made of minute and team, so two events of one team in the same minute would need an id
 * passed in others.
 */
const at = (minute: number, teamId: string, others: Partial<StoredGameEvent> = {}): StoredGameEvent => ({
  id: `${minute}-${teamId}`,
  minute,
  period: minute > 45 ? 2 : 1,
  teamId,
  ...others,
})
const gameEvent = {
  lineups: [
    at(0, 'own', { lineupDefinitionId: '4-4-2' }),
    at(0, 'guest', { lineupDefinitionId: '5-3-2' }),
    at(60, 'own', { lineupDefinitionId: '4-3-3' }),
  ],
  goals: [
    at(10, 'own'),
    at(50, 'own', { isOwnGoal: true }),
    at(45, 'guest', { period: 2, isOwnGoal: true, userScorerInfo: { firstName: 'Ana', lastName: 'Reyes' } }),
  ],
  cards: [at(45, 'own', { id: 'added time' }), at(70, 'own', { period: undefined })],
}

test('the score follows whom each point counts for, period by period', () => {
  const events = listGameEvents(gameEvent, 'own')
  const scores = computeGameScoreByEvent(events, 'own', 'football')
  const sections = computeGameEventByPeriod(events, scores)
  // 10-own makes it 1 - 0 by the end of the first period, then 45-guest and 50-own lead to 2 - 1.
  // The starting formations and the card without a period appear in no section.
  expect(
    sections.map(({ title, data, score }) => [
      title,
      data.map(({ id }) => id).join(),
      computeScoreLabel(score, 'home'),
    ]),
  ).toEqual([
    [null, '10-own,added time', '0 - 0'],
    ['End of period', '45-guest,50-own,60-own', '1 - 0'],
    ['End of game', '', '2 - 1'],
  ])
  expect(sections[1].data.map((event) => extractEventLabel(event, 'own'))).toEqual([
    'Reyes Ana own goal',
    'Opponent own goal',
    'Game system change',
  ])
  // Both teams have a formation at minute 0; the guests' 5-3-2 must not be picked.
  expect(findPreviousLineupDefinition('60-own', filterGameEventByLineupType(events), 'own')?.lineupDefinitionId).toBe(
    '4-4-2',
  )
  expect(computeGameEventByPeriod(listGameEvents({ lineups: [at(0, 'own')] }, 'own'), {})).toEqual([])
})

test('rugby counts tries and kicks', () => {
  const event = (id: string, type: string, teamId: string, others = {}) => ({ id, type, teamId, ...others }) as never
  const scores = computeGameScoreByEvent(
    [
      event('try', 'tries', 'own', { isTransformed: true }),
      event('missed', 'penalties', 'guest'),
      event('goal', 'goals', 'guest'),
      event('drop', 'drops', 'guest', { isSuccessful: true }),
    ],
    'own',
    'rugby',
  )
  // For an away team the adversary's points come first. The transformed try gives 7, the penalty
  // without isSuccessful and the goal give nothing, the drop gives 3.
  expect(Object.values(scores).map((score) => score && computeScoreLabel(score, 'away'))).toEqual([
    '0 - 7',
    '0 - 7',
    '0 - 7',
    '3 - 7',
  ])
})

test('a federation has told the score of its games; other games follow their goals', () => {
  const game = { id: 'G', homeTeam: { teamId: 'own', score: 5 }, awayTeam: { teamId: 'guest', score: 0 }, gameEvent }
  const read = (changes: object, sportId = 'football') => {
    const { homeTeam, awayTeam } = withCurrentScore({ ...game, ...changes }, sportId)
    return [homeTeam?.score, awayTeam?.score]
  }
  expect(read({})).toEqual([2, 1])
  // A score is stored, so the empty goal list is counted as 0 instead of keeping the 5.
  expect(read({ gameEvent: { goals: [] } })).toEqual([0, 0])
  expect(read({ officialGameId: 7 })).toEqual([5, 0])
  expect(read({}, 'handball')).toEqual([5, 0])
})
