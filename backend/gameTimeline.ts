/*
 * Serves the periods of a game and the actions recorded in them, such as goals and cards. The
 * handlers fetch a copy of the game, compute a changed version with the functions of gamePeriods
 * and store it through copies.save. The two sets of routes address a game differently: periods by
 * context and game id, actions by the id of the generic event. They meet in saveActions, which
 * recounts the scores when an action worth points is involved.
 */
import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import type { GenericEventAction } from '#/club/games/gameEventRecords'
import { GamePeriodType } from '#/model/enums'
import { sportGameDescriptors } from './demo/account'
import type { GameCopy } from './demo/games'
import type { GameCopies } from './gameCopies'
import { countPoints, findPeriod, type PeriodInput, putPeriod, removePart, resyncPeriod, toPeriod } from './gamePeriods'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'

const periods = '/game/account-subscriptions/:account/context/:context/games/:game/periods'
const genericEvent = '/eventactions/account-subscriptions/:account/generic-events/:event'

/** The periods of a game and what happens in them. */
export const gameTimelineRoutes = (copies: GameCopies) => {
  // Builds a new copy around the changed periods and returns what was saved, so that the routes
  // answer with the stored state.
  const savePeriods = (copy: GameCopy, changed: GameCopy['game']['info']['periods']) =>
    copies.save({ ...copy, game: { ...copy.game, info: { ...copy.game.info, periods: changed } } })

  const expectPeriod = ({ game }: GameCopy, periodId: string) => {
    const period = findPeriod(game.info.periods ?? [], periodId)
    if (!period) throw refuse(404, 'PERIOD_NOT_FOUND')
    return period
  }
  const enterPeriod = async (c: Context<SignedIn>, periodId: string) => {
    const input = await readBody<PeriodInput>(c, ['type', 'order'])
    // The copy is fetched after the body has been awaited. From here to the save nothing waits, so
    // no other request can change the game in between and have its change overwritten.
    const copy = copies.expectGame(c)
    // Without this check, putPeriod would add a period under an unknown id instead of reporting
    // that it is missing.
    if (c.req.method === 'PUT') expectPeriod(copy, periodId)
    const changed = putPeriod(copy.game.info.periods ?? [], toPeriod(periodId, input))
    if (!changed) throw refuse(400, 'UNKNOWN_PARENT')
    return c.json({ periods: savePeriods(copy, changed).game.info.periods })
  }

  /** Points change the score of the periods. */
  const saveActions = (copy: GameCopy, actions: GenericEventAction[], ...changedTypes: string[]) => {
    const { game } = copy
    const { pointActions } = sportGameDescriptors.find(({ sportId }) => sportId === game.sportId) ?? {}
    const changed = { ...copy, actions }
    // A change without points skips the recount, which would overwrite scores entered by hand on
    // the regular periods.
    if (!changedTypes.some((type) => pointActions?.[type])) return copies.save(changed)
    // The copy passed on already holds the new actions, so actions and scores are stored in one
    // save.
    return savePeriods(
      changed,
      countPoints(game.info.periods ?? [], actions, game.teams.home?.team?.teamId, pointActions),
    )
  }
  const expectAction = ({ actions }: GameCopy, actionId: string | undefined) => {
    const action = actions.find(({ id }) => id === actionId)
    if (!action) throw refuse(404, 'ACTION_NOT_FOUND')
    return action
  }
  // Fills in missing ids for the action and its children and keeps those present, so an edited
  // action can still be found under its id.
  const identify = (action: GenericEventAction): GenericEventAction => ({
    ...action,
    id: action.id ?? randomUUID(),
    children: (action.children ?? []).map((child) => ({ ...child, id: child.id ?? randomUUID() })),
  })

  return new Hono<SignedIn>()
    .get(periods, (c) => c.json({ periods: copies.expectGame(c).game.info.periods }))
    .post(periods, (c) => enterPeriod(c, randomUUID()))
    .put(`${periods}/:period`, (c) => enterPeriod(c, c.req.param('period')))
    .delete(`${periods}/:period`, (c) => {
      const copy = copies.expectGame(c)
      const { type, generic } = expectPeriod(copy, c.req.param('period'))
      // Without it the game would lose its lineups.
      if (type === GamePeriodType.Full) throw refuse(400, 'FULL_PERIOD')
      // The remaining parts are put in order and the full period follows them, unless it was
      // changed by hand.
      return c.json({
        periods: savePeriods(copy, removePart(copy.game.info.periods ?? [], generic.id)).game.info.periods,
      })
    })
    .post(`${periods}/:period/resync`, (c) => {
      const copy = copies.expectGame(c)
      const { generic } = expectPeriod(copy, c.req.param('period'))
      return c.json({
        periods: savePeriods(copy, resyncPeriod(copy.game.info.periods ?? [], generic.id)).game.info.periods,
      })
    })

    .get(`${genericEvent}/cores`, (c) => {
      const { actions } = copies.expectWithGenericId(c)
      const userIds = actions.flatMap(({ userId, children }) => [
        userId,
        ...(children ?? []).map((child) => child.userId),
      ])
      // Actions without a user are skipped, and someone who appears in several actions ends up as
      // one entry.
      const users = userIds.flatMap((userId) => (userId ? [[userId, copies.describeUser(userId)]] : []))
      return c.json({ users: Object.fromEntries(users), actions })
    })
    .post(`${genericEvent}/actions`, async (c) => {
      const action = identify(await readBody<GenericEventAction>(c, ['type', 'teamId']))
      const copy = copies.expectWithGenericId(c)
      saveActions(copy, [...copy.actions, action], action.type)
      return c.json(action, 201)
    })
    .put(`${genericEvent}/actions`, async (c) => {
      const action = identify(await readBody<GenericEventAction>(c, ['id', 'type', 'teamId']))
      const copy = copies.expectWithGenericId(c)
      // This is the very object in the list, so the comparison by identity below replaces exactly
      // this action and keeps its place in the order.
      const former = expectAction(copy, action.id)
      const actions = copy.actions.map((other) => (other === former ? action : other))
      saveActions(copy, actions, action.type, former.type)
      return c.json(action)
    })
    .delete(`${genericEvent}/actions/:action`, (c) => {
      const copy = copies.expectWithGenericId(c)
      const former = expectAction(copy, c.req.param('action'))
      // The filter builds a new list and leaves the stored one alone until the save.
      saveActions(
        copy,
        copy.actions.filter((action) => action !== former),
        former.type,
      )
      return c.body(null, 204)
    })
}
