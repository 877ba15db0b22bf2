/*
 * Builds the address of a game's analytics page and serves that page: the score and a table of
 * minutes for the lineup. A request must bring a token of a known member, then name a game of a
 * team that this member coaches or plays in. The game is described once, and both the rows and the
 * minutes are taken from that description.
 */
import { Hono } from 'hono'
import { html } from 'hono/html'
import { CalendarEventTypes } from '#/model/enums'
import { settings } from '#/settings'
import type { ClubEvent } from './demo/clubEvents'
import { computePlayedMinutes } from './demo/legacyGames'
import { joinNames } from './joinNames'
import { openLegacyGames } from './legacyGames'
import { createMembers } from './members'
import type { OpenCollection } from './records'

/**
 * Game "g1" and user "u1" give "/standalone?game_id=g1#/players/u1" behind the site's address. The
 * part after "#" stays in the browser and isn't sent to the route below.
 */
export const getAnalyticsPage = (gameId: string, userId?: string) =>
  `${settings.analyticsUri}/standalone?game_id=${gameId}${userId ? `#/players/${userId}` : ''}`

/** The analytics site's page of a game. The token comes with the address, since a page can't send a header. */
export const gameAnalyticsRoutes = (
  open: OpenCollection,
  season: ClubEvent[],
  userOf: (token: string) => string | undefined,
) => {
  const events = open('events', season)
  const members = createMembers(open)
  const { describe } = openLegacyGames(open)
  return new Hono().get('/standalone', (c) => {
    // An unknown token and a user without a member record both end in the same 401.
    const member = members.get(userOf(c.req.query('token') ?? '') ?? '')
    if (!member) return c.json({ code: 'UNAUTHORIZED' }, 401)
    // A federation's game has the same id behind "og-".
    const event = events.get((c.req.query('game_id') ?? '').replace(/^og-/, ''))
    const isOfTeam = [...member.coachedTeamIds, ...member.playedTeamIds].includes(event?.teamId ?? '')
    // A game of somebody else's team is answered exactly like one that doesn't exist.
    if (event?.type !== CalendarEventTypes.Game || !isOfTeam) return c.json({ code: 'GAME_NOT_FOUND' }, 404)
    const { homeTeam, awayTeam, gamePlayers, ...game } = describe(event)
    const minutes = computePlayedMinutes({ gamePlayers, ...game })
    // The minutes are keyed by playerId, not by user id. Each row is an html template itself, so
    // the table takes the rows in as markup, while the names inside them are escaped.
    const rows = (gamePlayers?.lineupPlayers ?? []).map(
      ({ playerId, userInfo }) =>
        html`<tr><td>${joinNames(userInfo.firstName, userInfo.lastName)}</td><td>${minutes[playerId]}'</td></tr>`,
    )
    return c.html(html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Analytics</title>
    <style>
      :root { color-scheme: light dark; font: 16px/1.5 system-ui, sans-serif; }
      body { max-width: 600px; margin: 0 auto; padding: 16px; }
      h1 { font-size: 20px; }
      table { width: 100%; border-collapse: collapse; }
      td { padding: 8px 0; border-bottom: 1px solid #8884; }
      td + td { text-align: right; }
    </style>
  </head>
  <body>
    <h1>${homeTeam?.teamName} ${homeTeam?.score ?? 0} - ${awayTeam?.score ?? 0} ${awayTeam?.teamName}</h1>
    <table>${rows}</table>
  </body>
</html>`)
  })
}
