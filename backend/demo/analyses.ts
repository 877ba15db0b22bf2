/*
 * Turns recent games of other teams into analyses that belong to the first team. It keeps official
 * games of the football account that are over and that the first team did not play in, takes the
 * latest few and returns changed copies under new ids.
 */
import { GameContext } from '#/model/enums'
import { firstTeamId, footballAccount } from './club'
import { getGenericId } from './clubEvents'
import { type GameCopy, teams } from './games'

/**
 * An upper limit; fewer suitable games give fewer analyses.
 */
const count = 3

/** The first team's staff look at the last games of others. */
export const createAnalyses = (copies: GameCopy[], now: Date): GameCopy[] =>
  copies
    .filter(({ accountSubscriptionId, game }) => {
      // The first team may be on either side, and a side without a team counts as somebody else.
      const isOwn = [game.teams.home, game.teams.away].some((side) => side?.team?.teamId === firstTeamId)
      const isOver = (game.event.endDate ?? '') < now.toISOString()
      return accountSubscriptionId === footballAccount && game.context === GameContext.Official && isOver && !isOwn
    })
    .sort((one, other) => (other.game.event.startDate ?? '').localeCompare(one.game.event.startDate ?? ''))
    .slice(0, count)
    .map(({ game, ...copy }) => {
      // Derived from the original id and the Analysis context. The copy and its game both get it,
      // so the two keep pointing to each other while the original game stays as it was.
      const id = getGenericId(game.event.id, GameContext.Analysis)
      const owningTeam = teams.find(({ teamId }) => teamId === firstTeamId)
      return {
        ...copy,
        id,
        game: { ...game, eventId: id, context: GameContext.Analysis, owningTeam, creator: { id: 'u-100' } },
      }
    })
