/*
 * Tests the game routes through requests, as signed-in people of a demo club. Each test opens a
 * club of its own through openGames, signs in one or more roles and finds its games through the
 * calendar search instead of fixed ids. Most of the checks compare the state before and after a
 * request, so the order of the steps within a test matters.
 */
import { expect, test } from 'vitest'
import type { CalendarEvent } from '#/club/events/eventRecords'
import type { GenericEventAction } from '#/club/games/gameEventRecords'
import type { GameLineup, GameParticipants, GamePeriod, GamePlayer, GameV2 } from '#/club/games/gameRecords'
import { footballAccount, scoutingAccount } from './demo/club'
import { openClub } from './testClub'

const userIds = { coach: 'u-100', scout: 'u-300', player: 'u-200', director: 'u-600' }
const day = 24 * 60 * 60 * 1000
/**
 * Dates are relative to the moment of the run, so the searches need no fixed calendar.
 */
const inDays = (days: number) => new Date(Date.now() + days * day).toISOString()

/**
 * The club is opened once and the returned function signs in to it, so several roles in one test
 * see each other's changes.
 */
const openGames = () => {
  const signIn = openClub()
  return async (name: keyof typeof userIds) => {
    const ask = await signIn(name)
    const search = async (eventType: string, startDate: string, endDate: string): Promise<CalendarEvent[]> => {
      const found = await ask('POST', `/search/users/${userIds[name]}`, { eventTypes: [eventType], startDate, endDate })
      return found.json()
    }
    return { ask, search }
  }
}

const inContext = (account: string, context: string) => `/game/account-subscriptions/${account}/context/${context}`
const performance = inContext(footballAccount, 'performance')
const scouting = inContext(scoutingAccount, 'scouting')

/** The club's last game and what may be done with it. */
const openLastGame = async () => {
  const signIn = openGames()
  const { ask, search } = await signIn('coach')
  // Two ids are at work: the calendar event's own id leads to the game in a context, and
  // additionalData.eventId leads to its actions.
  const { id, additionalData } = (await search('gamev2', inDays(-20), inDays(-1)))[0]
  const path = `${performance}/games/${id}`
  const getGame = async (): Promise<GameV2> => (await ask('GET', path)).json()
  return { signIn, ask, id, path, getGame, game: await getGame(), genericId: additionalData.eventId }
}

test('the scores follow the goals, and a score changed by hand stays until the next resync', async () => {
  const { ask, path, game, genericId } = await openLastGame()
  const actions = `/eventactions/account-subscriptions/${footballAccount}/generic-events/${genericId}/actions`
  // Gives the away scores as full period first, then its parts, with a missing score read as 0.
  // The test expects exactly two parts.
  const readScores = async () => {
    const { periods }: { periods: GamePeriod[] } = await (await ask('GET', `${path}/periods`)).json()
    return [periods[0], ...(periods[0].children ?? [])].map(({ score }) => score?.away ?? 0)
  }
  // The demo game may already have goals, so later checks count from these values instead of from
  // zero.
  const [full, first, second] = await readScores()
  const [{ generic, type, children = [] }] = game.info.periods ?? []
  const goal = { type: 'goal', teamId: game.teams.away?.team?.teamId, timeInSec: 600, props: { adv_player: 'true' } }

  const added = await ask('POST', actions, {
    ...goal,
    periodId: children[0].generic.id,
    children: [{ type: 'assist' }],
  })
  const action: GenericEventAction = await added.json()
  expect(action.children?.[0].id).toBeTruthy()
  // The scores run on, so a goal in the first half raises the second half and the full period as
  // well.
  expect(await readScores()).toEqual([full + 1, first + 1, second + 1])
  // Moving the goal to the second half takes it away from the first, while the final score stays
  // the same.
  await ask('PUT', actions, { ...action, periodId: children[1].generic.id })
  expect(await readScores()).toEqual([full + 1, first, second + 1])

  // The id travels in the path, so it is taken out of the body.
  const { id, ...input } = generic
  // Sending the full period marks it as changed by hand. That is why the 9 survives the next
  // recount, when the goal is deleted and only the halves go back.
  await ask('PUT', `${path}/periods/${id}`, { ...input, type, score: { home: 0, away: 9 } })
  expect((await ask('DELETE', `${actions}/${action.id}`)).status).toBe(204)
  expect(await readScores()).toEqual([9, first, second])
  // The full period takes the score of its last half again, which by now is the one from the
  // start.
  await ask('POST', `${path}/periods/${id}/resync`)
  expect(await readScores()).toEqual([full, first, second])
  expect((await ask('DELETE', `${actions}/${action.id}`)).status).toBe(404)
})

test("a lineup that is sent again takes the place of its team's, and gives the players their positions", async () => {
  const { ask, game, getGame } = await openLastGame()
  const { home, away } = game.teams
  const goalkeeper = home?.players?.players[0].participant.userInfo.id ?? ''
  const lineup = { lineupDefinitionId: 'ld-352', teamId: home?.team?.teamId, type: 'offensive', second: 0 }
  const teamLineups = [{ ...lineup, playerPositions: [{ userId: goalkeeper, positionId: '26' }] }]
  const lineups = `${performance}/lineups/period/${game.info.periods?.[0].generic.id}`
  // Sent twice on purpose: if the second were added beside the first, the home team would appear
  // twice in the list below.
  await ask('POST', lineups, { teamLineups })
  const { gameLineups }: { gameLineups: GameLineup[] } = await (await ask('POST', lineups, { teamLineups })).json()
  // Both sides are sorted because the order of the lineups doesn't matter. The away team's lineup
  // was never sent here, so it must have been there before and been left alone.
  expect(gameLineups.map(({ teamId }) => teamId).sort()).toEqual([home?.team?.teamId, away?.team?.teamId].sort())
  // Only the goalkeeper was placed, so no other home player may have a position.
  const placed = (await getGame()).teams.home?.players?.players.filter(({ positionId }) => positionId)
  expect(placed?.map(({ positionId }) => positionId)).toEqual(['26'])
  expect((await ask('POST', lineups, { teamLineups: [{ ...lineup, teamId: 'elsewhere' }] })).status).toBe(400)
})

test('an official game is taken into another context once, and the copies then differ', async () => {
  const { signIn, ask, id, path } = await openLastGame()
  // The copy keeps the game's id and differs from the original only in the context of its address.
  const copy = `${inContext(footballAccount, 'scouting')}/games/${id}`
  expect((await ask('POST', `${copy}/fork`, { seasonId: '25' })).status).toBe(201)
  expect((await ask('POST', `${copy}/fork`, { seasonId: '25' })).status).toBe(400)
  // Hides the copy from the players. The original must stay visible, which shows that the two
  // don't share their state.
  await ask('PATCH', `${copy}/false`)
  const read = async (address: string): Promise<GameV2> => (await ask('GET', address)).json()
  expect(await read(copy)).toMatchObject({
    visibleToPlayers: false,
    info: { contexts: expect.arrayContaining(['scouting']) },
  })
  expect(await read(path)).toMatchObject({ visibleToPlayers: true, context: 'performance' })
  // The scout is signed in to the same club but is refused a game of the football account.
  const stranger = await signIn('scout')
  expect((await stranger.ask('GET', path)).status).toBe(403)
})

test('a live game opens in each account whose people see it', async () => {
  const { ask } = await openGames()('director')
  const lives = `/scouting/account-subscriptions/${footballAccount}/lives?startDate=${inDays(-1)}&endDate=${inDays(1)}`
  const { runnings } = await (await ask('GET', lives)).json()
  // Relies on the demo data having a game in progress at the time of the run.
  const [{ korvelOfficialGameId }] = runnings
  expect((await ask('GET', `${inContext(footballAccount, 'official')}/games/${korvelOfficialGameId}`)).status).toBe(200)
})

test('a game that a scout is sent to is not deleted before the assignment', async () => {
  const { ask, search } = await openGames()('scout')
  const assignments = await search('scoutingevent', inDays(0), inDays(30))
  // Not each scouting event belongs to a game; the ones that do have a parent, whose groupingId is
  // the id of the game.
  const assignment = assignments.find(({ additionalData }) => additionalData.parent)
  const game = `${scouting}/games/${assignment?.additionalData.parent?.groupingId}`
  const { children }: GameV2 = await (await ask('GET', game)).json()
  expect(children?.map(({ event }) => event.id)).toEqual([assignment?.id])
  // The order is the point here: 409 while the assignment exists, then 204 for the same request
  // once it is gone.
  expect((await ask('DELETE', game)).status).toBe(409)
  await ask('DELETE', `/scouting/account-subscriptions/${scoutingAccount}/events/${assignment?.id}`)
  expect((await ask('DELETE', game)).status).toBe(204)
  // What the federation has of it stays.
  expect(await (await ask('GET', game)).json()).toMatchObject({ context: 'official' })
})

test('whoever is called for a game finds the question in the calendar, and the game shows the answer', async () => {
  const signIn = openGames()
  const coach = await signIn('coach')
  const player = await signIn('player')
  // Asks the calendar afresh each time, since the invitation status is what changes between the
  // calls.
  const findNext = async () => (await player.search('gamev2', inDays(1), inDays(15)))[0]
  const { id } = await findNext()
  const path = `${performance}/games/${id}`
  const { teams }: GameV2 = await (await coach.ask('GET', path)).json()
  // The player's team may be home or away, so both sides are gathered.
  const called = [teams.home, teams.away].flatMap((side) => side?.players?.players ?? [])
  // Sends the whole list of those called, in the flat form with a userId in place of the
  // participant. Leaving someone out withdraws the call.
  const call = async (chosen: GamePlayer[]): Promise<GameParticipants> => {
    const players = chosen.map(({ participant, ...input }) => ({ ...input, userId: participant.userInfo.id }))
    return (await coach.ask('PATCH', `${path}/participants`, { players, staffs: [] })).json()
  }
  const isPlayer = ({ participant }: GamePlayer) => participant.userInfo.id === userIds.player

  // Starts from a state in which the player isn't called. The game is still in the calendar then,
  // but without a question.
  await call(called.filter((candidate) => !isPlayer(candidate)))
  expect((await findNext()).additionalData.invitationStatus).toBeUndefined()
  await call(called)
  expect((await findNext()).additionalData.invitationStatus).toBe('PENDING')
  await player.ask('GET', `${path}/userId/${userIds.player}/confirm/true`)
  // Calling the same people again must not reset the answer to pending; the response to this call
  // also shows the coach what the player said.
  const { home, away } = await call(called)
  const answering = [home, away].flatMap((side) => side.players?.players ?? []).find(isPlayer)
  expect(answering?.participant.convocationResponseStatus).toBe('accepted')
  // A player may answer a call but not decide who is called.
  expect((await player.ask('PATCH', `${path}/participants`, { players: [], staffs: [] })).status).toBe(403)
})
