import type { CommunityGroup } from '#/api/services/players'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { PlayerStatus, type SportId } from '#/model/enums'
import { getSportGroupsBySport, getSubstitutionPositionGroupBySport } from '#/model/positions'
import { kvColor } from '#/ui/theme/kvColor'

export const DashboardFormType = { Team: 'team', InjuredRtt: 'injured_rtt', Others: 'others' } as const
export type DashboardFormType = (typeof DashboardFormType)[keyof typeof DashboardFormType]

/** Files the players whose position belongs to no group of the sport. */
export const NO_POS_GROUP = 'NONE'

type StatusCard = { id: DashboardFormType; color: string; status: PlayerStatus[] }

/** The cards of the widget, from top to bottom. Each status belongs to one. */
export const DEFAULT_PS_WIDGETS_CONFIG: StatusCard[] = [
  {
    id: DashboardFormType.Team,
    color: kvColor.green.main,
    status: [
      PlayerStatus.Ok,
      PlayerStatus.Adapt,
      PlayerStatus.Partial,
      PlayerStatus.ToCheck,
      PlayerStatus.AdaptedTeam,
      PlayerStatus.AdaptedIndividual,
    ],
  },
  {
    id: DashboardFormType.InjuredRtt,
    color: kvColor.red.main,
    status: [
      PlayerStatus.Care,
      PlayerStatus.Reathletisation,
      PlayerStatus.Rehabilitation,
      PlayerStatus.Recovery,
      PlayerStatus.Injured,
      PlayerStatus.ReathletisationIndoor,
      PlayerStatus.ReathletisationPitch,
    ],
  },
  {
    id: DashboardFormType.Others,
    color: '#030303',
    status: [PlayerStatus.Absent, PlayerStatus.Sick, PlayerStatus.Selection, PlayerStatus.Excused],
  },
]

type Players = TeamSeasonPlayer[]

const isInOneOf = ({ groups }: TeamSeasonPlayer, groupIds: string[]) =>
  (groups ?? []).some(({ groupId }) => groupIds.includes(groupId))

/** The groups in which the team has players, whichever team they were made for. */
export const retrieveAvailableGroups = (
  teamId: string | null | undefined,
  groups: CommunityGroup[],
  teamPlayers: Players | undefined,
): CommunityGroup[] => (teamId ? groups.filter(({ id }) => teamPlayers?.some((player) => isInOneOf(player, [id]))) : [])

/** The players of the chosen groups; everybody when none of them exists. */
export const filterPlayerFromFilters = (
  players: Players | undefined,
  groupIds: string[],
  dashboardGroups: CommunityGroup[],
): Players => {
  const knownIds = groupIds.filter((groupId) => dashboardGroups.some(({ id }) => id === groupId))
  if (!players || knownIds.length === 0) return players ?? []
  return players.filter((player) => isInOneOf(player, knownIds))
}

export const computePlayersByWidget = (players: Players) =>
  Object.fromEntries(
    DEFAULT_PS_WIDGETS_CONFIG.map(({ id, status }) => [
      id,
      players.filter((player) => status.some((wanted) => wanted === player.status)),
    ]),
  ) as Record<DashboardFormType, Players>

/** By position group; those with a number come first, as records order their keys. */
export const computePlayersByPositionGroups = (
  players: Players,
  sportId: SportId | null,
  isRefereeAccount: boolean,
): Record<string, Players> => {
  const substitutes = getSubstitutionPositionGroupBySport(sportId)
  const groupIds = getSportGroupsBySport(sportId, isRefereeAccount).filter(
    (id) => isRefereeAccount || id !== substitutes,
  )
  const filed: Record<string, Players> = {}
  for (const player of players) {
    const { positionGroupId } = player
    const key = positionGroupId && groupIds.includes(positionGroupId) ? positionGroupId : NO_POS_GROUP
    filed[key] ??= []
    filed[key].push(player)
  }
  return filed
}

/** The users whose latest medical comment stands under their names. */
export const hasToBeChecked = ({ status }: TeamSeasonPlayer) =>
  status === PlayerStatus.ToCheck || status === PlayerStatus.Partial
