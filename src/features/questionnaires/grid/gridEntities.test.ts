/*
 * Checks whom the grid shows and in what order, by running the computed entities through the
 * visibility filter. The same six people are used for each case, three of them players of the
 * game, so the expected lists differ through the game, the side and the answer filter alone.
 */
import { expect, test } from 'vitest'
import type { GamePlayer, GameTeams } from '#/club/games/gameRecords'
import { PlayerCompositionStatus } from '#/model/enums'
import { computeQuestionnaireEntities, filterVisibleEntities } from './gridEntities'

const { Starter, Substitute } = PlayerCompositionStatus
const player = (
  id: string,
  teamId: string,
  status: PlayerCompositionStatus,
  computedPlayTime?: number,
): GamePlayer => ({
  participant: { userInfo: { id } },
  teamId,
  status,
  computedPlayTime,
})
/**
 * The substitute with 300 is listed before the one with 1200, so the expected order of long before
 * late can come from sorting alone.
 */
const teams: GameTeams = {
  home: {
    team: { teamId: 'h' },
    players: { players: [player('late', 'h', Substitute, 300), player('long', 'h', Substitute, 1200)] },
  },
  away: { team: { teamId: 'a' }, players: { players: [player('first', 'a', Starter)] } },
}
/**
 * The last name equals the id, which makes the expected ids readable as a name order. Émile has to
 * land between Aaron and Eva despite the accent.
 */
const people = ['Aaron', 'late', 'first', 'Émile', 'long', 'Eva'].map((userId) => ({ userId, lastname: userId }))
const compute = (game?: GameTeams) => computeQuestionnaireEntities(people, { Eva: true }, {}, {}, game)

test.each([
  ['a game by their part in it', teams, 'all', false, ['first', 'long', 'late', 'Aaron', 'Émile', 'Eva']],
  ['one of its sides', teams, 'home', false, ['long', 'late']],
  ['any other event by name', undefined, 'home', false, ['Aaron', 'Émile', 'Eva', 'first', 'late', 'long']],
  ['those who have yet to answer', undefined, 'all', true, ['Aaron', 'Émile', 'first', 'late', 'long']],
] as const)('shows the people of %s', (_name, game, side, hidePlayerWithAnswer, shown) => {
  const visible = filterVisibleEntities(compute(game), { hidePlayerWithAnswer }, game, side)
  expect(visible.map(({ userId }) => userId)).toEqual(shown)
})
