import { AclModule, Federation, SportId } from '#/model/enums'
import type { ProfileClub, ProfileTeam } from './processProfile'

// A team with an `officialTeamId` mirrors one that a federation keeps. Each place has its own rule for leaving such
// teams out; they differ on purpose.

type Team = Pick<ProfileTeam, 'sportId' | 'officialTeamId'>

/** Makes no account to choose. */
export const isOfficialHandballTeam = (team: Team | undefined) =>
  team?.sportId === SportId.Handball && Boolean(team.officialTeamId)

/** Gives no rights. */
export const isOfficialTeamForGamesOnly = (team: Team | undefined, modules: string[]) =>
  isOfficialHandballTeam(team) && modules.length === 1 && modules[0] === AclModule.Game

/** Doesn't belong to the teams of the opened account. */
export const isTeamKeptByFederation = (team: Team, club: Pick<ProfileClub, 'federation'> | undefined) =>
  Boolean(team.officialTeamId) && club?.federation === Federation.Xrhb
