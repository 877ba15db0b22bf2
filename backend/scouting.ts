import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { confederations } from './demo/clubDatabase'
import { type ScoutedPlayer, scoutedPlayers } from './demo/opponents'
import { players } from './demo/players'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody } from './requests'
import type { SignedIn } from './session'

const account = '/scouting/account-subscriptions/:account'

const countryCodes =
  'AR AT AU BE BR CA CH CI CL CM CN CO CZ DE DK EG ES FI FR GB GH GR HR HU IE IN IT JP KR MA MX NG NL NO PL PT RO RS RU SE SK SN TN TR UA US UY VN'.split(
    ' ',
  )
const toFlag = (code: string) => String.fromCodePoint(...[...code].map((letter) => 0x1f1a5 + letter.charCodeAt(0)))

const listCountries = (locale = 'en-GB', codes = countryCodes) => {
  const names = new Intl.DisplayNames([locale.replace('_', '-')], { type: 'region' })
  return codes.map((code) => ({ code, kvCountryCode: code, name: names.of(code), emoji: toFlag(code) }))
}

/** Teams and players of other clubs, as scouts know them. */
export const scoutingRoutes = (open: OpenCollection) => {
  const members = createMembers(open)
  const squad = open('players', players)
  const scouted = open('scoutedPlayers', scoutedPlayers)

  return new Hono<SignedIn>()
    .use(`${account}/*`, refuseStrangers(open))
    .get(`${account}/teams/:team/squad`, (c) => {
      const teamId = c.req.param('team')
      const own = squad
        .all()
        .filter(({ teams }) => teams.some((team) => team.teamId === teamId))
        .map((player): ScoutedPlayer => ({ ...player, id: player.userId, teamId }))
      const found = [...own, ...scouted.all().filter((player) => player.teamId === teamId)]
      return c.json({
        players: found.map(({ id, firstName, lastName, positionGroupId, shirtNumber }) => ({
          korvelUserId: id,
          firstName,
          lastName,
          position: positionGroupId,
          shirtNumber,
          team: { id: teamId },
        })),
      })
    })
    .post(`${account}/batch-players`, async (c) => {
      const input = await readBody<{ players: ScoutedPlayer[] }>(c, ['players'])
      if (!input.players.every(({ lastName }) => lastName)) return c.json({ code: 'MISSING_FIELDS' }, 400)
      const created = input.players.map((player) => scouted.put({ ...player, id: randomUUID() }))
      return c.json({ players: created.map((player) => ({ ...player, korvelUserId: player.id })) }, 201)
    })
    .get(`${account}/permissions/calendars`, (c) => {
      const scouts = members
        .all()
        .filter((member) => !member.playerId && member.accountSubscriptionIds.includes(c.req.param('account')))
        .map(({ userId: id, firstName, lastName }) => ({ id, firstName, lastName }))
      return c.json({ permissions: { view_calendar: scouts, create_event: scouts, delete_event: scouts } })
    })
    .get('/scouting/countries', (c) => c.json({ countries: listCountries(c.req.query('locale')) }))
    .get('/scouting/confederations', (c) =>
      c.json({ confederations: confederations.map(({ id, name }) => ({ id, name, logoUrl: null })) }),
    )
    .get('/scouting/confederations/:confederation', (c) => {
      const confederation = confederations.find(({ id }) => id === c.req.param('confederation'))
      if (!confederation) return c.notFound()
      const codes = confederation.countryCodes.split(' ').filter(Boolean)
      return c.json({ id: confederation.id, countries: listCountries(c.req.query('locale'), codes) })
    })
}
