import type { APIClient } from '#/api/APIClient'
import { type Id, type Maybe, operation } from '#/api/operation'
import {
  addPlayersToTeamPro,
  createUserCommentWithAccountSubscriptionId,
  deleteUserCommentWithAccountSubscriptionId,
  getAvailablePlayerModules,
  getCommonPlayerWithAccount,
  getFilteredUserCommentsWithAccountSubscriptionId,
  getFootballPlayerWithAccountSubscriptionId,
  getFormTypes,
  getFormTypesForAccount,
  getHBPlayerWithAccountSubscriptionId,
  getJDAPlayerWithAccountSubscriptionId,
  getPlayerModules,
  getPlayersAdditionalData,
  getTeamSeasonPlayersForAccount,
  getUserCareer,
  listCommunityGroup,
  updatePlayerModules,
  updatePlayerStatus,
  updateProfile,
} from '#/api/operations'
import { type CommentVisibility, type OfficialSource, type PlayerStatus, Products, SportId } from '#/model/enums'
import { convertHalPositions, type LinkedRecord, type PitchPosition } from '#/model/linkedRecords'

type FederationRow = {
  footballPlayerId: string
  player: { in_prenom: string; in_nom: string; in_dat_nais: string; in_sexe: string; in_no: string }
}
/** A player whom the national football federation has licensed for the club. */
export type LicensedPlayer = {
  id: string
  userId: null
  firstName: string
  lastName: string
  birthDate: string
  gender: string
  licenseNumber: string
}
export type LicensedPlayersInput = { players: { id: string; groupId: string; modules: string[] }[] }
export type SavedPlayer = { userId: string }
export type SeasonPlayer = { playerId: string; teams?: { teamId: string }[] | null }
export type TeamModules = { teamId: string; modules: string[] }
export type UserCommentInput = { content: string; tagIds: string[]; visibility: CommentVisibility }
export type UserComment = {
  id: string
  content: string
  date?: string
  authorUserId?: string
  authorFirstName?: string
  authorLastName?: string
}
export type Career<Season, Competition, Game, Team> = {
  seasons?: Season[]
  competitions?: Competition[]
  games?: Game[]
  teams?: Team[]
}
export type AccountFilters<Status, Team, Group, PositionGroup> = {
  status?: Status[]
  teams?: Team[]
  groups?: Group[]
  positionGroups?: PositionGroup[]
}
export type FormType = {
  id: string
  label?: string
  color?: string | null
  defaultColor?: string | null
  svg?: string | null
  order?: number
  activeInAccount?: boolean
}
export type CommunityGroup = { id: string; name: string; teamId?: string | null }
