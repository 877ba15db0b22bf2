import type { SportGameDescriptor } from '#/club/games/gameEventRecords'
import type { GameV2 } from '#/club/games/gameRecords'
import type { BoundActions } from '#/store/useLocalStore'
import type { GamePeriodsDetailsActions, GamePeriodsDetailsState } from './gamePeriodsDetailsStore'
import type { PeriodEntry } from './periodData'

/** What the views of the periods editor get. */
export type PeriodsEditor = GamePeriodsDetailsState &
  BoundActions<GamePeriodsDetailsActions> & {
    game: GameV2
    sportGameDescriptor: SportGameDescriptor | null
    isReadOnly: boolean
    /** While it runs, nothing can be changed. */
    isLoadingResync: boolean
    haveErrorResync: boolean
  }

/** A period that isn't created yet, or is about to go, can't be edited. */
export const isPeriodDisabled = ({ isLoadingResync }: PeriodsEditor, entry: PeriodEntry) =>
  isLoadingResync || entry.deleted || entry.new
