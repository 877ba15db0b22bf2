/*
 * Checks the trip from form values to the input that is saved, and from a recorded event to the
 * form and back. Every case goes through write, so the expectations differ only by definition and
 * by the values laid over its defaults.
 */
import { expect, test } from 'vitest'
import { GameEventTypeDefinition as Definition } from '#/model/enums'
import type { ListedGameEvent } from '../legacyGameRecords'
import { transformEditableGameEventsToInput, transformGameEventToEditable } from './gameEventInput'

/**
 * Minute and period are strings, as typed, and the spread comes after them so that a case can
 * replace them.
 */
const write = (definition: Definition, values: object) =>
  transformEditableGameEventsToInput(definition, { minute: '12', period: '1', ...values }, 'own', 'guest')

// An own goal swaps the team: the same scorer 'ana' counts for 'own' without the flag and for
// 'guest' with it.
test.each([
  [Definition.GOALS, { playerScorerId: 'ana' }, { teamId: 'own' }],
  [Definition.GOALS, { playerScorerId: 'ana', isOwnGoal: true }, { teamId: 'guest', playerScorerId: 'ana' }],
  [Definition.GOAL_CONCEDED, {}, { teamId: 'guest', playerScorerId: 'ghost-player' }],
  [Definition.GOAL_CONCEDED, { isOwnGoal: true }, { teamId: 'own', playerScorerId: 'ghost-player' }],
  [Definition.SHOT_CONCEDED, {}, { teamId: 'guest', playerId: 'ghost-player', onTarget: false }],
  [Definition.OPP_LINEUPS, { lineupDefinitionId: '4-3-3' }, { teamId: 'guest', playerPositions: [] }],
  [Definition.RED_CARDS, { playerId: 'ana' }, { teamId: 'own', cardColorId: '2' }],
])('%s %j counts for %j', (definition, values, expected) => {
  expect(write(definition, values)).toMatchObject({ minute: 12, period: 1, ...expected })
})

test('what the form does not show of an event stays', () => {
  const shot = {
    id: 'e',
    type: 'shots',
    typeDefinition: Definition.SHOT,
    minute: 0,
    period: 1,
    teamId: 'former',
    playerId: 'ana',
    goalZoneId: 'low',
  } as ListedGameEvent
  const values = transformGameEventToEditable(shot)
  // Minute 0 must not fall back to 1, and 'former' must not become 'own'. The id and both type
  // fields are gone, since the form never keeps them.
  expect(write(Definition.SHOT, { ...values, onTarget: true })).toEqual({
    minute: 0,
    period: 1,
    teamId: 'former',
    playerId: 'ana',
    goalZoneId: 'low',
    onTarget: true,
  })
  expect(write(Definition.FAULT, {})).toBeNull()
})
