import type { GameAssignment, GamePlayer, GameV2 } from '#/features/games/gameRecords'
import type { SelectOption } from '#/forms/SelectOption'
import type { PlayersAssignmentMode, ScoutingReportType } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'

export type LoadedOptions = {
  options: SelectOption<string>[]
  loading: boolean
  error: boolean
  retryFunc: () => void
}

/** The form of an assignment. Its other fields are read by the form alone. */
export type ScoutEventWizardData = {
  scoutId?: string | null
  questionnaireId?: string | null
  playersAssignmentMode?: PlayersAssignmentMode | null
  reportType?: ScoutingReportType | null
  [field: string]: unknown
}

export type ScoutEventWizardValue = {
  isLinkedToGame: boolean
  /** A report is started, not an assignment planned. */
  isReport: boolean
  rawGame: GameV2 | null
  /** The assignment being edited. */
  rawEvent: GameAssignment | null
  informations: ScoutEventWizardData
  scoutsSelect: LoadedOptions
  questionnaireSelect: LoadedOptions & {
    /** It has answers already. */
    disabled: boolean
  }
  questionnaireLinkedDashboard: { label?: string | null } | null
  gamePlayersMap: Record<string, GamePlayer | undefined>
  loadingMap: { onGetGame?: boolean }
  errorMap: { onGetGame?: unknown }
  onGetGame: () => Promise<unknown>
  onFormChange: (name: string, value: unknown) => void
  onRefresh: () => Promise<unknown>
}

const doNothing = async () => undefined
const noOptions: LoadedOptions = { options: [], loading: false, error: false, retryFunc: doNothing }

/** An assignment of a scout while it is entered. It rests until its provider is built. */
export const ScoutEventWizardContext = createStoreContext<ScoutEventWizardValue>({
  isLinkedToGame: false,
  isReport: false,
  rawGame: null,
  rawEvent: null,
  informations: {},
  scoutsSelect: noOptions,
  questionnaireSelect: { ...noOptions, disabled: false },
  questionnaireLinkedDashboard: null,
  gamePlayersMap: {},
  loadingMap: {},
  errorMap: {},
  onGetGame: doNothing,
  onFormChange: doNothing,
  onRefresh: doNothing,
})

export const useScoutEventWizard = <Slice>(select: (wizard: ScoutEventWizardValue) => Slice): Slice =>
  useStoreSlice(ScoutEventWizardContext, select)
