/*
 * Answers scouts' questions about teams, players, countries, confederations and rankings. Squads
 * combine the club's own players with scouted ones, and batches of new players join the latter
 * collection. Rankings are computed on each request from the stored games, so they follow every
 * changed score. Routes below the account path go through `refuseStrangers`; the others have no
 * account in their path.
 */
import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { GameContext } from '#/model/enums'
import { accountCompetitions, confederations } from './demo/clubDatabase'
import { listCountries } from './demo/countries'
import type { GameCopy } from './demo/games'
import { competitionStages } from './demo/league'
import { type ScoutedPlayer, scoutedPlayers } from './demo/opponents'
import { players } from './demo/players'
import { createMembers } from './members'
import { rankTeams } from './rankings'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody } from './requests'
import type { SignedIn } from './session'

const account = '/scouting/account-subscriptions/:account'

/** Teams and players of other clubs, as scouts know them. */
export const scoutingRoutes = (open: OpenCollection) => {
  const members = createMembers(open)
  const squad = open('players', players)
  const scouted = open('scoutedPlayers', scoutedPlayers)
  const competitions = open('accountCompetitions', accountCompetitions)

  /** Official competitions are asked for by the id that their source has for the tournament. */
  const findTournament = (id: string) =>
    competitions
      .all()
      .flatMap((competition) => competition.tournaments.map((tournament) => [competition, tournament] as const))
      .find(([, tournament]) => [tournament.id, ...tournament.links.map((link) => link.id)].includes(id)) ?? []

  return new Hono<SignedIn>()
    .use(`${account}/*`, refuseStrangers(open))
    .get(`${account}/teams/:team/squad`, (c) => {
      const teamId = c.req.param('team')
      // The club's own players are listed under their user id, to have the same shape as scouted
      // ones. Somebody in several teams appears in the squad of each.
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
      // Checked for the whole batch before anything is stored: one player without a last name
      // refuses them all.
      if (!input.players.every(({ lastName }) => lastName)) return c.json({ code: 'MISSING_FIELDS' }, 400)
      // The new id comes after the spread, so an id sent along is ignored.
      const created = input.players.map((player) => scouted.put({ ...player, id: randomUUID() }))
      return c.json({ players: created.map((player) => ({ ...player, korvelUserId: player.id })) }, 201)
    })
    .get(`${account}/permissions/calendars`, (c) => {
      // Members who are not players themselves; the same list is given for all three permissions.
      const scouts = members
        .all()
        .filter((member) => !member.playerId && member.accountSubscriptionIds.includes(c.req.param('account')))
        .map(({ userId: id, firstName, lastName }) => ({ id, firstName, lastName }))
      return c.json({ permissions: { view_calendar: scouts, create_event: scouts, delete_event: scouts } })
    })
    .get('/scouting/countries', (c) => c.json({ countries: listCountries(c.req.query('locale')) }))
    .get('/scouting/confederations', (c) =>
      c.json({ confederations: confederations.map(({ id, name, logoUrl }) => ({ id, name, logoUrl })) }),
    )
    .get('/scouting/tournaments/:tournament/rankings', (c) => {
      const tournamentId = c.req.param('tournament')
      // An unknown id gives an empty pair, so both names are undefined and the request ends in 404
      // below.
      const [competition, tournament] = findTournament(tournamentId)
      // Stages belong to the competition, not to one tournament, so its tournaments share the same
      // groups and teams.
      const stages = competitionStages[competition?.id ?? '']
      if (!tournament || !stages) return c.notFound()
      // With no account in the path, the games are taken from the first account of the caller.
      const [accountId] = members.get(c.var.userId)?.accountSubscriptionIds ?? []
      // Times are compared as text from here on, which works as long as the events use the same
      // ISO form.
      const now = new Date().toISOString()
      // The game routes fill the collection.
      const games = open<GameCopy>('games')
        .all()
        .filter(({ accountSubscriptionId, game: { event, ...game } }) => {
          // A game without a start sorts before any season's first day and is left out.
          const isInSeason =
            (event.startDate ?? '') >= tournament.startDate && (event.startDate ?? '') <= tournament.endDate
          // A game without an end counts as over, because an empty text sorts before the current
          // time. It still needs a full-time score to enter the ranking.
          const isPlayed = (event.endDate ?? '') < now
          return (
            accountSubscriptionId === accountId &&
            game.context === GameContext.Official &&
            game.competition?.id === competition?.id &&
            isInSeason &&
            isPlayed
          )
        })
      // A stage with a phase counts only the games of that phase; one without counts all games of
      // the season. `rankTeams` then ignores games in which none of the stage's teams play.
      return c.json({
        stageRankings: stages.map(({ groupName, phase, teams }) => ({
          groupName,
          ranking: rankTeams(
            teams,
            games.filter(({ game }) => !phase || game.phase === phase),
          ),
        })),
      })
    })
    .get('/scouting/confederations/:confederation', (c) => {
      const confederation = confederations.find(({ id }) => id === c.req.param('confederation'))
      if (!confederation) return c.notFound()
      // Splitting an empty text gives one empty code, which the filter removes.
      const codes = confederation.countryCodes.split(' ').filter(Boolean)
      return c.json({ id: confederation.id, countries: listCountries(c.req.query('locale'), codes) })
    })
}
