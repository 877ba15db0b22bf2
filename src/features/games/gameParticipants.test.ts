/*
 * Checks which participants and lineups a change would send, with a game whose questionnaire is q
 * and whose home side already has a saved lineup. The first two tests look at people who must
 * survive a change that doesn't name them, the last one at whether a lineup is updated, created or
 * dropped.
 */
import { expect, test } from 'vitest'
import type { GameLineup } from '#/club/games/gameRecords'
import { createGame, createPlayer } from '#/club/games/testGames'
import { buildUpdateParticipantsAndLineupsInputs, computeUpdateGameScoutsInput } from './gameParticipants'

const game = createGame({ questionnaireId: 'q' })
const homeLineup: GameLineup = { id: 'saved', lineupDefinitionId: '442', playerPositions: [] }
const starter = createPlayer('ana', 'own', { status: 'starter', positionId: '1' })

test('new scouts take the place of the own staff alone', () => {
  const input = computeUpdateGameScoutsInput([{ userId: 'lou', role: 'scout', reportType: 'live' }], game)
  expect(input).toMatchObject({
    staffs: [
      { userId: 'coach', role: 'staff', teamId: 'own' },
      { userId: 'lou', role: 'scout', reportType: 'live' },
    ],
    players: [
      { userId: 'ana', teamId: 'own' },
      { userId: 'bea', teamId: 'own' },
      { userId: 'kim', teamId: 'guest' },
    ],
    questionnaireId: 'q',
  })
})

test('what a composition leaves out stays as it is', () => {
  // The empty away list removes kim, while both home players and the whole staff are carried over.
  const { participants } = buildUpdateParticipantsAndLineupsInputs({ awayPlayers: [] }, game, null, null)
  expect(participants.players.map(({ userId }) => userId)).toEqual(['ana', 'bea'])
  expect(participants.staffs.map(({ userId, teamId }) => [userId, teamId])).toEqual([
    ['coach', 'own'],
    ['scout', undefined],
    ['referee', undefined],
  ])
  expect(participants.questionnaireId).toBe('q')
  // An empty staff list clears the game's own staff, but the coach comes from the team and stays.
  const emptied = buildUpdateParticipantsAndLineupsInputs({ questionnaireId: null, staffs: [] }, game, null, null)
  expect(emptied.participants).toMatchObject({ questionnaireId: null, staffs: [{ userId: 'coach' }] })
})

// The saved home formation 442 is reused when only players change; 433 has no saved lineup to take
// an id from, so it is created; a null formation yields neither.
test.each([
  [{ homePlayers: [starter] }, ['442 own ana:1'], []],
  [{ homePlayers: [starter], awayLineupId: '433' }, ['442 own ana:1'], ['433 guest ']],
  [{ homePlayers: [starter], homeLineupId: null }, [], []],
])('lineups of %o', (changes, updated, created) => {
  const { lineupsUpdate, lineupsCreate } = buildUpdateParticipantsAndLineupsInputs(changes, game, homeLineup, null)
  const describe = ({ lineupDefinitionId, teamId, playerPositions }: GameLineup) =>
    `${lineupDefinitionId} ${teamId} ${playerPositions.map(({ userId, positionId }) => `${userId}:${positionId}`)}`
  expect([lineupsUpdate.map(describe), lineupsCreate.map(describe)]).toEqual([updated, created])
})
