/*
 * Lists licensed players for the club's staff and lets a coach take some of them into a team.
 * Taking them in makes all its checks before the first write, so a refused request leaves the
 * squad as it was. Somebody already in the squad is extended, others get a new record.
 */
import { Hono } from 'hono'
import type { LicensedPlayersInput } from '#/api/services/players'
import { PlayerStatus } from '#/model/enums'
import { clubId, footballAccount, people } from './demo/club'
import { licensees } from './demo/licensees'
import { players } from './demo/players'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'

const associations =
  '/product/account-subscriptions/:account/football-teams/:team/seasons/:season/bulk-player-associations/pro'

/** Players whom the football federation has licensed for the club, and their way into its teams. */
export const licenseeRoutes = (open: OpenCollection) => {
  const members = createMembers(open)
  const squad = open('players', players)
  // A team occurs once for each person in it; the lookup below takes the first match.
  const teams = people.flatMap((person) => person.teams)

  return new Hono<SignedIn>()
    .get('/product/clubs/:club/xrf-players', (c) => {
      const member = members.get(c.var.userId)
      const isOfClub = c.req.param('club') === clubId && member?.accountSubscriptionIds.includes(footballAccount)
      // Players are refused although they belong to the account.
      if (!isOfClub || member?.playerId) throw refuse(403, 'FORBIDDEN')
      return c.json(
        licensees.map(({ id, firstName, lastName, birthDate, gender, licenceNumber }) => ({
          footballPlayerId: id,
          player: {
            in_prenom: firstName,
            in_nom: lastName,
            in_dat_nais: birthDate,
            in_sexe: gender,
            in_no: licenceNumber,
          },
        })),
      )
    })
    .post(associations, refuseStrangers(open), async (c) => {
      const { players: chosen } = await readBody<LicensedPlayersInput>(c, ['players'])
      const team = teams.find(({ teamId }) => teamId === c.req.param('team'))
      // Keeps the order and length of the chosen players, so both lists can be read by the same
      // index. An unknown id leaves undefined, which is refused below like a missing licence
      // number.
      const found = chosen.map(({ id }) => licensees.find((licensee) => licensee.id === id))
      // An unknown team is looked up as '', so it normally ends here with 403 before the check for
      // missing fields.
      if (!members.get(c.var.userId)?.coachedTeamIds.includes(team?.teamId ?? '')) throw refuse(403, 'FORBIDDEN')
      if (!team || chosen.length === 0 || chosen.some(({ groupId }) => !groupId)) throw refuse(400, 'MISSING_FIELDS')
      if (found.some((licensee) => !licensee?.licenceNumber)) throw refuse(409, 'NOT_LICENSED')
      const entry = { teamId: team.teamId, teamName: team.fullName, clubName: 'Harbour Town FC' }
      for (const [index, { groupId }] of chosen.entries()) {
        const { id = '', firstName = '', lastName = '', birthDate } = found[index] ?? {}
        // A new player's user id is derived from the licensee's: 'x7' becomes 'u-x7'.
        const player = squad.get(id) ?? {
          ...{ id, playerId: id, userId: `u-${id}`, firstName, lastName, birthDate: birthDate ?? '' },
          nationalityCountryCode: 'GB',
          shirtNumber: 0,
          status: PlayerStatus.Ok,
          positionIds: [],
          teams: [],
          groups: [],
          accountSubscriptionId: c.req.param('account'),
          hasProfilePicture: true,
          locale: 'en_GB',
        }
        // The position group is replaced, while the team is added to those the player already has.
        squad.put({ ...player, positionGroupId: groupId, teams: [...player.teams, entry] })
      }
      return c.body(null, 204)
    })
}
