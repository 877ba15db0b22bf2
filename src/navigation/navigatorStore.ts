/*
 * Holds the signals that screens leave for each other: view states, stamps that ask for a reload,
 * records just created and parameters for a screen about to open. Each action builds a new state
 * from the old one and its arguments; `mergeInto` and `setField` make the plain ones, and the rest
 * also stamp the time or keep a map. Nothing is loaded here, that is left to the screens which
 * read the signals. A change of user or account status brings back the initial state.
 */
import type { GameContext } from '#/model/enums'
import type { StoreActions, StoreOptions } from '#/store/protocol'

// `object` stands for a record whose type its feature owns.

/** The moment of a change, ISO 8601 in UTC. Screens load anew when it changes. */
export type ReloadStamp = string | null

/**
 * Actions pass partial changes, so a field left out keeps its last value. To drop old `data`, a
 * caller has to name it in the changes.
 */
export type ViewState = {
  reload: boolean
  data?: object | null
  /** Saved on another screen: they count even if the reload fails. */
  savedExercises?: { trainingId: string; exercises: object[] }
}

/**
 * Only the treatment is required; the action stores the other three as they were given, undefined
 * included.
 */
export type EditableTreatment = {
  treatment: object
  index?: number | null
  isEdited?: boolean
  prescriptionId?: string | null
}

/**
 * The fields that `mergeInto` accepts; the others don't hold a `ViewState` to merge with.
 */
type ViewStateField =
  | 'trainingNavigator'
  | 'gameNavigator'
  | 'eventNavigator'
  | 'playerMonitoringNavigator'
  | 'medicalNavigator'
  | 'scoutingEventNavigator'

/**
 * The fields that `onSetReloadValue` accepts, so that a time can't be written over a record or a
 * map.
 */
type StampField =
  | 'reloadQuestionnaire'
  | 'reloadExercises'
  | 'reloadDocuments'
  | 'reloadPlayer'
  | 'reloadScoutedPlayers'
  | 'reloadScoutingPlayersManagement'
  | 'reloadAccountClubs'
  | 'reloadScoutingShortlist'
  | 'reloadSnapshotsView'
  | 'reloadCompetition'
  | 'reloadAllergy'
  | 'reloadPrescriptions'

/**
 * No field is optional, so a name added to either union fails to compile until `getInitialState`
 * gives it a value.
 */
export type NavigatorState = Record<ViewStateField, ViewState> &
  Record<StampField, ReloadStamp> & {
    /**
     * Keyed by team id, null until the first team is set.
     */
    scoutingTeamPlayersReloadMap: Record<string, unknown> | null
    /**
     * Players by shortlist id, in the order of their adding. It starts as null but is an empty
     * object after the last list is removed, so readers have to expect both.
     */
    scoutingShortlistNewPlayersMap: Record<string, object[]> | null
    createdTeamOrClubDatabase: object | null
    createdCompetition: object | null
    createSnapshotWizardParams: object | null
    gameEvalWizardParams: object | null
    /**
     * Carries an id and not a stamp: setting the same id again leaves the value equal.
     * `onSetReloadScoutingTeamId` writes it, and the field's spelling differs from the action's.
     */
    realoadScoutingTeamId: string | null
    /**
     * The date makes two requests for the same game differ.
     */
    reloadGame: { date: string; gameId: string; context?: GameContext } | null
    /** Holds one key at most. */
    perfbiDashboardParams: Record<string, object> | null
    editableTreatment: EditableTreatment | null
  }

type SetViewState = (changes: Partial<ViewState>) => void
/**
 * The caller brings the stamp, and null takes the signal back.
 */
type SetStamp = (stamp: ReloadStamp) => void

export type NavigatorActions = {
  onSetTrainingViewState: SetViewState
  onSetGameViewState: SetViewState
  onSetEventViewState: SetViewState
  onSetPlayerMonitoringViewState: SetViewState
  onSetMedicalViewState: SetViewState
  onSetScoutingEventViewState: SetViewState
  onSetScoutingTeamPlayersReloadMap: (teamId: string, value: unknown) => void
  onAddNewPlayerToScoutingShortlist: (shortlistId: string, player: object) => void
  onRemoveAllPlayersFromShortlist: (shortlistId: string) => void
  onSetCreatedTeamOrClubDatabase: (teamOrClub: object | null) => void
  onSetCreatedCompetition: (competition: object | null) => void
  onSetCreateSnapshotWizardParams: (params: object | null) => void
  onSetReloadQuestionnaireState: SetStamp
  onSetReloadExercises: SetStamp
  onSetReloadDocuments: SetStamp
  onSetReloadPlayer: SetStamp
  onSetReloadScoutedPlayers: SetStamp
  onSetReloadScoutingPlayersManagement: SetStamp
  /** Another name of `onSetReloadScoutedPlayers`. */
  onSetReloadScoutingPlayers: SetStamp
  onSetReloadAccountClubs: SetStamp
  onSetReloadScoutingTeamId: (teamId: string | null) => void
  onSetReloadScoutingShortlist: SetStamp
  onSetReloadSnapshots: () => void
  /**
   * Takes no stamp, as the store sets the time itself.
   */
  onSetReloadValue: (field: StampField) => void
  onSetPerfDashboardParams: (key: string, params: object) => void
  onSetReloadGame: (gameId: string, context?: GameContext) => void
  onSetEditableTreatment: (
    treatment?: object | null,
    index?: number | null,
    isEdited?: boolean,
    prescriptionId?: string | null,
  ) => void
  onSetGameEvalWizardState: (params?: object | null) => void
}

/**
 * Needed for the reset in `options` alone; no action reads it.
 */
type Session = { connectedUserId: string | null; accountStatus: string | null }

/**
 * Being a function, it gives a fresh object at the start and at each reset, where it serves
 * directly as the effect.
 */
export const getInitialState = (): NavigatorState => ({
  trainingNavigator: { reload: false },
  gameNavigator: { reload: false },
  eventNavigator: { reload: false },
  playerMonitoringNavigator: { reload: false },
  medicalNavigator: { reload: false },
  scoutingEventNavigator: { reload: false },
  scoutingTeamPlayersReloadMap: null,
  scoutingShortlistNewPlayersMap: null,
  createdTeamOrClubDatabase: null,
  createdCompetition: null,
  createSnapshotWizardParams: null,
  gameEvalWizardParams: null,
  reloadQuestionnaire: null,
  reloadExercises: null,
  reloadDocuments: null,
  reloadPlayer: null,
  reloadScoutedPlayers: null,
  reloadScoutingPlayersManagement: null,
  reloadAccountClubs: null,
  realoadScoutingTeamId: null,
  reloadScoutingShortlist: null,
  reloadSnapshotsView: null,
  reloadGame: null,
  reloadCompetition: null,
  perfbiDashboardParams: null,
  reloadAllergy: null,
  reloadPrescriptions: null,
  editableTreatment: null,
})

/**
 * Texts of this form sort in the order of time, so stamps can be compared as strings.
 */
const now = () => new Date().toISOString()

type Context<Args> = { s: NavigatorState; args: Args }

/**
 * Merges one level deep: { reload: true } on { reload: false, data: t } gives { reload: true,
 * data: t }, but a new `data` replaces the old one as a whole.
 */
const mergeInto =
  (field: ViewStateField) =>
  ({ s, args: [changes] }: Context<[Partial<ViewState>]>): NavigatorState => ({
    ...s,
    [field]: { ...s[field], ...changes },
  })

/**
 * Replaces the field's value. The type of the field decides what the action takes: a stamp for
 * 'reloadPlayer', an object or null for 'createSnapshotWizardParams'.
 */
const setField =
  <Field extends keyof NavigatorState>(field: Field) =>
  ({ s, args: [value] }: Context<[NavigatorState[Field]]>): NavigatorState => ({ ...s, [field]: value })

export const navigatorContextActions: StoreActions<NavigatorState, Session, NavigatorActions> = {
  onSetTrainingViewState: mergeInto('trainingNavigator'),
  onSetGameViewState: mergeInto('gameNavigator'),
  onSetEventViewState: mergeInto('eventNavigator'),
  onSetPlayerMonitoringViewState: mergeInto('playerMonitoringNavigator'),
  onSetMedicalViewState: mergeInto('medicalNavigator'),
  onSetScoutingEventViewState: mergeInto('scoutingEventNavigator'),

  // Spreading null adds nothing, so the first team starts the map and later ones join it. Setting
  // a team again replaces its value.
  onSetScoutingTeamPlayersReloadMap: ({ s, args: [teamId, value] }) => ({
    ...s,
    scoutingTeamPlayersReloadMap: { ...s.scoutingTeamPlayersReloadMap, [teamId]: value },
  }),
  // Builds a new map and a new array, so that readers see a change: { s: [ann] } and bea give { s:
  // [ann, bea] }. Players aren't compared, so one added twice is listed twice.
  onAddNewPlayerToScoutingShortlist: ({ s, args: [shortlistId, player] }) => {
    const players = s.scoutingShortlistNewPlayersMap
    return {
      ...s,
      scoutingShortlistNewPlayersMap: { ...players, [shortlistId]: [...(players?.[shortlistId] ?? []), player] },
    }
  },
  onRemoveAllPlayersFromShortlist: ({ s, args: [shortlistId] }) => {
    // Takes the key out without changing the old map. An unknown id removes nothing, and a null
    // map turns into an empty one.
    const { [shortlistId]: _removed, ...others } = s.scoutingShortlistNewPlayersMap ?? {}
    return { ...s, scoutingShortlistNewPlayersMap: others }
  },

  // A new record also stamps the clubs for a reload. Null, which clears the record, keeps the
  // earlier stamp, so clearing doesn't ask for a second load.
  onSetCreatedTeamOrClubDatabase: ({ s, args: [createdTeamOrClubDatabase] }) => ({
    ...s,
    createdTeamOrClubDatabase,
    reloadAccountClubs: createdTeamOrClubDatabase ? now() : s.reloadAccountClubs,
  }),
  // Follows the same rule for competitions: the stamp moves only when there is a record.
  onSetCreatedCompetition: ({ s, args: [createdCompetition] }) => ({
    ...s,
    createdCompetition,
    reloadCompetition: createdCompetition ? now() : s.reloadCompetition,
  }),
  onSetCreateSnapshotWizardParams: setField('createSnapshotWizardParams'),

  onSetReloadQuestionnaireState: setField('reloadQuestionnaire'),
  onSetReloadExercises: setField('reloadExercises'),
  onSetReloadDocuments: setField('reloadDocuments'),
  onSetReloadPlayer: setField('reloadPlayer'),
  onSetReloadScoutedPlayers: setField('reloadScoutedPlayers'),
  onSetReloadScoutingPlayersManagement: setField('reloadScoutingPlayersManagement'),
  onSetReloadScoutingPlayers: setField('reloadScoutedPlayers'),
  onSetReloadAccountClubs: setField('reloadAccountClubs'),
  onSetReloadScoutingTeamId: setField('realoadScoutingTeamId'),
  onSetReloadScoutingShortlist: setField('reloadScoutingShortlist'),
  onSetReloadSnapshots: ({ s }) => ({ ...s, reloadSnapshotsView: now() }),
  // The stamps for allergies and prescriptions have no action of their own and are set through
  // this one.
  onSetReloadValue: ({ s, args: [field] }) => ({ ...s, [field]: now() }),
  // Makes a new object with a new date on each call, and leaves `context` undefined if none is
  // given.
  onSetReloadGame: ({ s, args: [gameId, context] }) => ({ ...s, reloadGame: { date: now(), gameId, context } }),

  // Starts a new map instead of spreading the old one, which keeps it to one key: after 'a' and
  // then 'b' only 'b' is left.
  onSetPerfDashboardParams: ({ s, args: [key, params] }) => ({ ...s, perfbiDashboardParams: { [key]: params } }),
  // Called without a treatment it clears the whole record and drops the other arguments, so an
  // index is never kept alone.
  onSetEditableTreatment: ({ s, args: [treatment, index, isEdited, prescriptionId] }) => ({
    ...s,
    editableTreatment: treatment ? { treatment, index, isEdited, prescriptionId } : null,
  }),
  // The argument may be left out; undefined becomes null, so the field has a single empty value.
  onSetGameEvalWizardState: ({ s, args: [params] }) => ({ ...s, gameEvalWizardParams: params ?? null }),
}

export const options: StoreOptions<NavigatorState, Session, NavigatorActions> = {
  name: 'NavContext',
  // No signal outlives its session or account.
  onPropsChange: {
    // One changed value is enough: the same user going from 'connected' to 'processing' loses the
    // signals as well.
    getDeps: ({ connectedUserId, accountStatus }) => [connectedUserId, accountStatus],
    effects: getInitialState,
  },
}
