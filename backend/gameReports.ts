/*
 * Answers a request for the performance figures of one official game. The handler looks up the
 * account's copy of the game, keeps the players who have a play time, and has measure produce a
 * value for each indicator. No measurements are stored: each value is computed from the ids and
 * the highest value in the tables.
 */
import { Hono } from 'hono'
import type { GamePlayer } from '#/club/games/gameRecords'
import { listPlayers } from '#/club/games/teamSheets'
import { GameContext, IndicatorCategorySecondaryTypes } from '#/model/enums'
import { choose } from './demo/clubEvents'
import type { GameCopies } from './gameCopies'
import { readBody } from './requests'
import type { SignedIn } from './session'

const { Objective_Game_Stats: gameStats, Objective_Fitness: fitness } = IndicatorCategorySecondaryTypes

/** Id, name, kind, highest value. */
const indicators: [string, string, string, number][] = [
  ['640df7fa-144e-4dbd-9252-28536641c09c', 'Passes', gameStats, 80],
  ['41183e77-8020-4b32-bec1-f56884f6b631', 'Completed passes', gameStats, 60],
  ['9ac720a6-d23f-40f0-a46c-a0eb7cd7288c', 'Touches', gameStats, 110],
  ['269df765-ffcb-4aaf-afbf-5de28df1926a', 'Duels won', gameStats, 14],
  ['21025f17-b716-42d6-a176-0ffa6fe80aea', 'Shots', gameStats, 6],
  ['ae098444-3328-4175-aee5-77f9a30363b0', 'Crosses', gameStats, 9],
  ['d06f6aab-0efd-457e-9b36-134a65e7d02a', 'Tackles', gameStats, 8],
  ['62430cf4-2a29-46fc-a8be-0525a7769b5b', 'Interceptions', gameStats, 7],
  ['47173fab-edba-41af-90a9-c0d9fde2609f', 'Distance (km)', fitness, 12],
  ['97ef0b36-f1b8-406d-876b-86acdcd2b423', 'Sprints', fitness, 30],
]
/**
 * Added to the general indicators for goalkeepers, not used in their place.
 */
const goalkeeperIndicators: typeof indicators = [
  ['6a4ec1e2-7db9-42ac-aae8-1ff799c8fd8d', 'Saves', gameStats, 9],
  ['dca28382-50c3-4563-afa8-fd399a2086d5', 'Catches', gameStats, 6],
]
const goalkeeperGroup = '1'

/** What was measured in games. */
export const gameReportRoutes = (copies: GameCopies) => {
  // Each value is a third of the limit, rounded up, plus what choose returns for the joined ids of
  // game, user and indicator. For a limit of 80 that is 27 plus a choice made with 54. Changing an
  // indicator's id changes the key of its values.
  const measure = ({ participant: { userInfo }, positionGroupId }: GamePlayer, gameId: string) => {
    const measured = positionGroupId === goalkeeperGroup ? [...indicators, ...goalkeeperIndicators] : indicators
    return {
      userId: userInfo.id,
      results: measured.map(([id, name, , limit]) => ({
        id,
        name,
        value: Math.ceil(limit / 3) + choose(gameId + userInfo.id + id, Math.ceil(limit / 1.5)),
      })),
    }
  }

  return new Hono<SignedIn>().post('/product/account-subscriptions/:account/performance/sessions', async (c, next) => {
    const { session } = await readBody<{ session: { id: string; gameContext?: string } }>(c, ['session'])
    const copy = copies.find(c.req.param('account'), session.id, GameContext.Official)
    // What was asked after other events is compared elsewhere.
    if (session.gameContext !== GameContext.Official) return next()
    // This comes after the context check, so that a session of another kind reaches the next
    // handler instead of ending here as a missing game.
    if (!copy) return c.notFound()
    // The play time comes with the described game, not the stored copy. Players with none, or with
    // zero, are left out.
    const players = listPlayers(copies.describe(copy).teams).filter(({ computedPlayTime }) => computedPlayTime)
    // The indicator list names the goalkeeper ones even when no goalkeeper played, while each
    // player's results hold only what applies to that player.
    return c.json({
      playerResults: players.map((player) => measure(player, session.id)),
      indicators: [...indicators, ...goalkeeperIndicators].map(([id, , secondaryType]) => ({ id, secondaryType })),
    })
  })
}
