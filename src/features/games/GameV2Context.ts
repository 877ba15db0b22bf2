import type { GameParticipants as AttendanceAnswer } from '#/api/services/games'
import type { SportGameDescriptor } from '#/club/games/gameEventRecords'
import type {
  AssignmentStatusKey,
  GameComposition,
  GameLineup,
  GameParticipants,
  GamePeriod,
  GamePermissions,
  GameStaffInput,
  GameStatisticMap,
  GameV2,
  LineupViewType,
  PlayerReview,
} from '#/club/games/gameRecords'
import type { GameContext } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

/** The tab that opens after an official game was copied into another context. */
export type ForkedTab = 'events' | 'composition'

export type GameV2State = {
  /** The game as the back end has it. */
  rawGame: GameV2 | null
  game: GameV2 | null
  homeLineup: GameLineup | null
  awayLineup: GameLineup | null
  lineupViewType: LineupViewType
  /** A new synchronisation was asked for since the game was loaded. */
  hasResynchGame: boolean
  userStats: GameStatisticMap
  forkedTab: ForkedTab | null
  sportDescriptor: SportGameDescriptor | null
}

export type GameV2DerivedState = {
  /** The side of the account's own team in a performance game. */
  owningTeamSide: 'home' | 'away' | null
}

type Periods = { periods?: GamePeriod[] | null }

/**
 * Those that load, `onUpdateParticipantsAndLineups`, `onFork` and those of periods reject on failure and tell it in
 * `errorMap`; the others show it themselves.
 */
export type GameV2Actions = {
  onGetAllGame: (context?: GameContext | null) => void
  onGetGame: (context?: GameContext | null) => GameV2
  onGetGameLineups: () => { gameLineups: GameLineup[] }
  onGetGameSnapshots: () => void
  onGetGameSportDescriptor: () => SportGameDescriptor | null
  onRefreshGame: (context?: GameContext | null) => void
  /** Takes the whole new staff of the game itself. */
  onUpdateScoutsAssignation: (staffs: GameStaffInput[], isSilent?: boolean) => GameParticipants
  onDeleteGame: () => void
  onUpdateParticipantsAndLineups: (composition: GameComposition) => {
    participants: GameParticipants
    gameLineups: GameLineup[]
  }
  onLineupViewTypeChange: (viewType: LineupViewType) => void
  onResyncOfficialGame: () => void
  onFork: (context: GameContext | null | undefined, tab: ForkedTab) => void
  /** Gives what the back end has by now and shows nothing of it. */
  onReadGamePeriods: () => Periods
  onUpdateGamePeriod: (periodId: string, period: object) => Periods
  onCreateGamePeriod: (period: object) => Periods
  onDeleteGamePeriod: (periodId: string) => Periods | null
  onResyncGamePeriodFull: (periodId: string) => Periods
  onRefreshPeriods: () => Periods
  /** Gives the statistics that it puts into the state. */
  onGetUserParticipantsStats: () => GameStatisticMap
  onDeleteAssignment: (assignmentEventId: string) => void
  onPatchAssignmentStatus: (assignmentEventId: string, key: AssignmentStatusKey, value: string | null) => void
  onPatchGameVisibility: (isVisible: boolean) => void
  onPatchAttendanceConfirmation: (invitePlayers: boolean) => AttendanceAnswer
  onLocallyPatchAssignmentStatus: (assignmentEventId: string, key: AssignmentStatusKey, value: string | null) => void
  onLocallyUpdateTeamPlayersReview: (reviews: Record<string, PlayerReview | undefined>) => void
}

export type GameContextInputs = {
  /** The grouping id. */
  gameId: string
  context?: GameContext
  accountSubscriptionId?: string | null
  /** The scout's assignment that the tabs show first. */
  preSelectedAssignationId?: string | null
  /** Leaves the screen. */
  onGoBack: () => void
}

export type GameV2Value = Omit<GameContextInputs, 'context'> &
  StoreValue<GameV2State, GameV2Actions, GameV2DerivedState> & {
    context: GameContext
    gamePermissions: GamePermissions
    /** The teams whose games the user may handle. */
    gameTeamIds: string[]
    /** The composition tab has something to save. */
    hasUnsavedLineup: boolean
    onSetUnsavedLineup: (isUnsaved: boolean) => void
    showPeriodModal: boolean
    onShowPeriodModal: () => void
    onHidePeriodModal: () => void
  }

/** The game of an open game screen. */
export const GameV2Context = createStoreContext<GameV2Value>()

export const useGameV2 = <Slice>(select: (game: GameV2Value) => Slice): Slice => useStoreSlice(GameV2Context, select)
