import type { UserInfo } from '#/club/people/personRecords'
import type { EventAddress, EventBooking } from '#/club/places/placeRecords'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import type {
  GameContext,
  GamePeriodType,
  GameStaffRole,
  OfficialSource,
  PlayerCompositionStatus,
  ScoutingReportType,
} from '#/model/enums'

// A game that an account keeps in one or more contexts. Play times and durations are in seconds.

export type GamePlayer = {
  participant: { id?: string; userInfo: UserInfo; convocationResponseStatus?: string | null }
  teamId?: string | null
  status?: PlayerCompositionStatus | null
  positionGroupId?: string | null
  positionId?: string | null
  isCaptain?: boolean
  shirtNumber?: number | null
  /** The player is asked the game's questionnaire. */
  collectAnswers?: boolean
  comment?: string | null
  rating?: number | null
  effectivePlayTime?: number | null
  estimatedPlayTime?: number | null
  computedPlayTime?: number | null
}

export type GameStaff = {
  participant: { userInfo: UserInfo }
  staffRole: GameStaffRole
  reportType?: ScoutingReportType | null
}
export type GameStaffs = { staffs: GameStaff[] }

export type GameTeamInfo = { teamId?: string | null; name?: string | null; logoUrl?: string | null }
export type GameTeamSheet = { team?: GameTeamInfo | null; players?: { players: GamePlayer[] }; staffs?: GameStaffs }
export type GameTeams = { home?: GameTeamSheet; away?: GameTeamSheet }

export type GameScore = { home: number; away: number }

export type GamePeriod = {
  generic: {
    id: string
    order: number
    duration?: number | null
    parentId?: string | null
    groupingKey?: string | null
    title?: string | null
    startDate?: string | null
  }
  type: GamePeriodType
  score?: GameScore | null
  extraDuration?: number | null
  /** Somebody has changed what the back end computes. */
  manualOverride?: boolean
  /** Those of the full period are the parts of the game. */
  children?: GamePeriod[]
}

/** Sends a scout to the game. */
export type GameAssignment = ScoutEvent

export type AssignmentStatusKey =
  'taskStatus' | 'validationStatus' | 'travelStatus' | 'ticketStatus' | 'accommodationStatus'

export type GameCompetition = {
  id: string
  name?: string | null
  logo?: string | null
  countryId?: string | null
  isCompetitionType?: boolean
  [field: string]: unknown
}

export type GameV2 = {
  event: {
    /** The grouping id: the same in every context of the game. */
    id: string
    title?: string | null
    startDate?: string | null
    endDate?: string | null
    /** Players are asked whether they come. */
    invitePlayers?: boolean
    batchId?: string | null
  }
  /** The id of the generic event, on which the game's events hang. */
  eventId: string
  context: GameContext
  sportId?: string | null
  competition?: GameCompetition | null
  competitionType?: { id?: string; name?: string | null; [field: string]: unknown } | null
  owningTeam?: GameTeamInfo | null
  creator?: { id?: string | null } | null
  questionnaireId?: string | null
  questionnaireLabel?: string | null
  visibleToPlayers?: boolean
  videoType?: string | null
  /** For staff. */
  comment?: string | null
  staffInstructions?: string | null
  playerInstructions?: string | null
  booking?: EventBooking | null
  teams: GameTeams
  /** The game's own staff: scouts, referees and others. */
  staffs?: GameStaffs
  info: {
    /** Where the game exists. */
    contexts?: GameContext[]
    periods?: GamePeriod[]
    links?: { source: OfficialSource; officialEventId?: string | null }[]
    pitchSurfaceId?: string | null
    weatherId?: string | null
    refereeName?: string | null
    stadium?: string | null
    location?: { location?: EventAddress | null } | null
  }
  children?: GameAssignment[]
  /** What only single blocks of the information tab read. */
  [field: string]: unknown
}

export type GamePlayerPosition = { userId: string; positionId: string }

export type GameLineup = {
  id?: string
  lineupDefinitionId?: string | null
  teamId?: string | null
  playerPositions: GamePlayerPosition[]
  type?: string
  second?: number
}

/** Whose lineup is shown. */
export type LineupViewType = 'all' | 'home' | 'away'

export type GameStaffInput = {
  userId: string
  role: GameStaffRole
  reportType?: ScoutingReportType | null
  teamId?: string | null
}
export type GamePlayerInput = Pick<
  GamePlayer,
  'positionGroupId' | 'isCaptain' | 'status' | 'teamId' | 'collectAnswers'
> & { userId: string }
export type GameParticipantsInput = {
  players: GamePlayerInput[]
  staffs: GameStaffInput[]
  questionnaireId?: string | null
}

/** What the back end answers when participants change. */
export type GameParticipants = { staffs: GameStaffs; home: GameTeamSheet; away: GameTeamSheet }

/** What the composition editor saves. */
export type GameComposition = {
  homePlayers?: GamePlayer[]
  awayPlayers?: GamePlayer[]
  homeLineupId?: string | null
  awayLineupId?: string | null
  staffs?: GameStaff[]
  questionnaireId?: string | null
}

/** What staff enter about a player's game. */
export type PlayerReview = Pick<
  GamePlayer,
  'comment' | 'rating' | 'effectivePlayTime' | 'estimatedPlayTime' | 'computedPlayTime'
>

export type GamePermissions = {
  isAdmin: boolean
  edit: boolean
  delete: boolean
  canManagePeriods: boolean
  convocations: boolean
  /** The game has a live feed that the account may use. */
  tallyx: boolean
  perfbi: boolean
  snapshots: boolean
  canFork: boolean
}

export type UserStatistic = {
  user: UserInfo
  positionGroupId?: string | null
  status?: PlayerCompositionStatus | null
  isCaptain?: boolean
  shirtNumber?: number | null
  team: (GameTeamInfo & { teamSide: 'home' | 'away' | null }) | null
  value: number | string
}
/** One indicator for all players. */
export type GameStatistic = { id: string; label: string; userStats: UserStatistic[]; secondaryType?: string | null }
export type GameStatisticMap = Record<string, GameStatistic | undefined>
