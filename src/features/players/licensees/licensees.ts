import type { LicensedPlayer } from '#/api/services/players'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { foldText } from '#/forms/convertDiacritics'

export const MAX_LICENSEES = 30

export type LicenseeFilters = {
  /** Only those who play in none of the club's teams. */
  noTeamAssigned: boolean
  gender: string | null
  /** The year of birth, or how it begins. */
  searchYear: string
}
export const defaultLicenseeFilters: LicenseeFilters = { noTeamAssigned: true, gender: null, searchYear: '' }

/** By the id that the federation gives a player, too. */
export type PlayerTeamsMap = Record<string, TeamSeasonPlayer['teams'] | undefined>

export const getPlayerTeamsMap = (players: TeamSeasonPlayer[] | null | undefined): PlayerTeamsMap =>
  Object.fromEntries((players ?? []).map(({ playerId, teams }) => [playerId, teams]))

export const filterPlayersXRF = (
  licensees: LicensedPlayer[],
  playerTeamsMap: PlayerTeamsMap,
  searchName: string,
  { noTeamAssigned, gender, searchYear }: LicenseeFilters,
): LicensedPlayer[] => {
  const wanted = foldText(searchName.trim())
  return licensees.filter(
    ({ id, firstName, lastName, birthDate, ...licensee }) =>
      foldText(`${firstName} ${lastName} ${firstName}`).includes(wanted) &&
      (!noTeamAssigned || !playerTeamsMap[id]?.length) &&
      (!gender || licensee.gender === gender) &&
      (!searchYear || Boolean(birthDate?.startsWith(searchYear))),
  )
}

/** Those whom the team doesn't have yet. */
export const findNewLicensees = (licensees: LicensedPlayer[], playerTeamsMap: PlayerTeamsMap, teamId: string | null) =>
  licensees.filter(({ id }) => !playerTeamsMap[id]?.some((team) => team.teamId === teamId))
