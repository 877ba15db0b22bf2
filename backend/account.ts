/*
 * Answers requests about an account's players, questionnaires, groups, lineups and places from the
 * demo records. Players, their profiles and scouted players come from opened collections, so a
 * status that one request puts there shows in the next list of the squad. The other lists are
 * constants that the routes filter or hand out whole.
 */
import { Hono } from 'hono'
import { LocationType } from '#/model/enums'
import {
  accountFilters,
  groups,
  lineupDefinitions,
  locations,
  questionnaires,
  sportGameDescriptors,
} from './demo/account'
import { seasonId } from './demo/club'
import { scoutedPlayers } from './demo/opponents'
import { playerProfiles } from './demo/playerProfiles'
import { players } from './demo/players'
import type { OpenCollection } from './records'
import { readBody } from './requests'
import type { SignedIn } from './session'

const account = '/product/account-subscriptions/:account'

/** What an account is made of: players, formations, questionnaires, groups, places. */
export const accountRoutes = (open: OpenCollection) => {
  const squad = open('players', players)
  const profiles = open('playerProfiles', playerProfiles)
  const scouted = open('scoutedPlayers', scoutedPlayers)
  return new Hono<SignedIn>()
    .post(`${account}/football-teams/seasons/:seasonId/players`, async (c) => {
      // The body is the bare list of team ids, not an object with a field for it.
      const teamIds = await readBody<string[]>(c, [])
      const isWanted = ({ teamId }: { teamId: string }) => teamIds.includes(teamId)
      // Two seasons have this squad. Another one gives an empty list, not an error.
      const isKnown = [seasonId, '24'].includes(c.req.param('seasonId'))
      const found = isKnown ? squad.all().filter(({ teams }) => teams.some(isWanted)) : []
      // A player without a profile goes out without `principal`, since JSON leaves out what is
      // undefined.
      return c.json(found.map((player) => ({ ...player, principal: profiles.get(player.playerId)?.principal })))
    })
    .post(`${account}/players/:playerId/status`, async (c) => {
      const { status, date } = await readBody<{ status: string; date: string }>(c, ['status', 'date'])
      const player = squad.get(c.req.param('playerId'))
      if (!player) return c.notFound()
      squad.put({ ...player, status })
      return c.json({ playerId: player.playerId, status, date })
    })
    .post(`${account}/playersAdditionalData`, async (c) => {
      const { userIds } = await readBody<{ userIds: string[] }>(c, ['userIds'])
      // People are asked for by user id here, so it is put in as the `id`. The null keeps
      // `nickName` in the answer, where undefined would be dropped.
      const own = squad.all().map((player) => ({ ...player, id: player.userId, nickName: null }))
      // Own players come after the scouted ones, so for an id in both lists their facts win:
      // `fromEntries` keeps the last entry. Ids that nobody has are left out.
      const facts = [...scouted.all(), ...own]
        .filter(({ id }) => userIds.includes(id))
        .map(({ id, birthDate, nationalityCountryCode, positionGroupId, shirtNumber, nickName }) => [
          id,
          { birthDate, nationalityCountryCode, positionGroupId, shirtNumber, nickName },
        ])
      return c.json({ users: Object.fromEntries(facts) })
    })
    .get(`${account}/lineup-definitions`, (c) =>
      c.json(lineupDefinitions.filter(({ sportId }) => sportId === c.req.query('sportId'))),
    )
    .post(`${account}/questionnaires/list-v2`, async (c) => {
      const { context } = await readBody<{ context?: string }>(c, [])
      return c.json({ items: questionnaires.filter((entry) => !context || entry.context === context) })
    })
    .get(`${account}/seasons/:seasonId/community-group`, (c) => c.json({ groups }))
    .get(`${account}/locations`, (c) => {
      // Several types come as one value, split at the commas. Without the parameter, places of
      // every type are wanted.
      const types = c.req.query('type')?.split(',') ?? Object.values(LocationType)
      return c.json(locations.filter(({ type }) => types.includes(type)))
    })
    .get(`${account}/team/filters`, (c) => c.json(accountFilters))
    .get('/eventactions/sport-game-descriptors/:sportId', (c) => {
      const descriptor = sportGameDescriptors.find(({ sportId }) => sportId === c.req.param('sportId'))
      return descriptor ? c.json(descriptor) : c.notFound()
    })
}
