/*
 * Holds the state and the actions of the wizard in which a scouting event is created or changed.
 * On mounting, the event is loaded first, then its game, the possible scouts and the
 * questionnaires, whose answers fill further defaults into the shared informations. Input by the
 * user sets isEdited, so that a late answer for the event doesn't overwrite it. onDone saves: an
 * existing event is merged with its present state on the server, while a new one has its game
 * brought into the scouting context before it is created. Calendar, other screens and stored
 * preferences are then brought up to date.
 */
import type { APIClient } from '#/api/APIClient'
import { getStatusOf } from '#/api/errors'
import { onForkOfficialGame, onGetGame, onGetGameWithGenericId } from '#/api/services/games'
import {
  onGetQuestionnaire,
  onGetQuestionnaireList,
  onGetQuestionnaireParticipation,
} from '#/api/services/questionnaires'
import {
  onCreateScoutingEvent,
  onGetScoutCalendarPermissions,
  onGetScoutingEvent,
  onUpdateScoutingEvent,
} from '#/api/services/scouting'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import type { GameV2 } from '#/club/games/gameRecords'
import type { UserInfo } from '#/club/people/personRecords'
import type { UserDataValue } from '#/club/people/UserDataManagerContext'
import type { EventAddress } from '#/club/places/placeRecords'
import type { Questionnaire } from '#/club/questionnaires/questionnaireRecords'
import type { ScoutingUser, ScoutingValue } from '#/club/scouting/ScoutingContext'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import type { SearchPicks } from '#/club/search/SearchContext'
import { translateScouting } from '#/i18n/toolkit'
import { CalendarEventTypes, GameContext, PlayersAssignmentMode, QuestionnaireContext } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { BoundActions, StoreConfig } from '#/store/useLocalStore'
import { scoutEventDoesNotExistCatch } from '../scoutEventDoesNotExistCatch'
import type { ScoutQuestionnaire } from './computeQuestionnairesOpts'
import {
  computeAddSearchPlayerToObsPlayers,
  computeGameDefaultSelectedPlayersMap,
  computeGamePlayersMap,
  computeSelectedPlayersMap,
  filterAllGamePlayersFromObs,
  SCOUT_EVENT_SEARCH_PLAYER_SELECTION,
  transformSearchPlayerToObsPlayer,
} from './observedPlayers'
import {
  applyGameInformationsToScoutEvent,
  convertCalendarFixtureToInformation,
  convertWizardDataToInput,
  type GamePlayersMap,
  onStartDateChangeComputeEnd,
  type ScoutEventWizardData,
  toAddressFields,
  type UserMap,
} from './scoutEventForm'

export type ScoutEventWizardState = {
  /** The event as it was loaded. */
  rawEvent: ScoutEvent | null
  /** The game to which the scout is sent. */
  rawGame: GameV2 | null
  gamePlayersMap: GamePlayersMap
  /** Who can be sent. */
  scoutList: ScoutingUser[]
  informations: ScoutEventWizardData
  /** Whom the scout shall watch. */
  selectedPlayersMap: UserMap
  /** The questionnaire can't be exchanged any more. */
  questionnaireHaveAnswers: boolean
  questionnaires: ScoutQuestionnaire[]
  /** Of a new report. */
  currentQuestionnaire: Questionnaire | null
  /** Something was entered since the last load. */
  isEdited: boolean
}

export type ScoutEventWizardInputs = {
  /** Absent for a new event. */
  assignationId?: string | null
  /**
   * Goes before the parent of the event when both name a game.
   */
  gameGroupingId?: string | null
  selectedUserLight?: UserInfo | null
  /** The suggested title. */
  label?: string
  /** The report is begun right after. */
  isReport?: boolean
  onLeave: () => void
  onUpdateSideEffect: (event: ScoutEvent) => void
  /**
   * The questionnaire is null unless the report can be begun at once.
   */
  onCreateSideEffect: (event: ScoutEvent, questionnaire: Questionnaire | null) => void
}

export type ScoutEventWizardProps = ScoutEventWizardInputs & {
  dao: APIClient
  connectedUserId: string | null
  accountSubscriptionId: string | null
  seasonId: string | null
} & Pick<UserCalendarValue, 'onRefresh' | 'currentDate'> &
  Pick<
    NavigatorContextValue,
    'onSetScoutingEventViewState' | 'onSetReloadQuestionnaireState' | 'onSetReloadScoutedPlayers' | 'onSetReloadGame'
  > &
  Pick<ScoutingValue, 'onLazyGetCountries'> &
  Pick<UserDataValue, 'onLazyGetUsersAdditionnalData' | 'onGetUserAdditionalData'> &
  SearchPicks

export type ScoutEventWizardActions = {
  onInit: () => void
  onRefresh: () => void
  onGetAssignationDetails: () => ScoutEvent | null
  onGetGame: () => GameV2 | null
  onGetScoutList: () => ScoutingUser[]
  onGetQuestionnaires: () => ScoutQuestionnaire[]
  onGetQuestionnaireParticipation: () => boolean
  onGetQuestionnaire: (eventId: string, questionnaireId: string) => Questionnaire | null
  /** Brings the game into the scouting context. */
  onFork: (fork?: Promise<GameV2 | null>) => GameV2 | null
  onCreateAssignation: (parentId?: string | null) => ScoutEvent
  onEditAssignation: () => ScoutEvent
  onDone: () => ScoutEvent
  onFormChange: (name: string, value: unknown) => void
  onSelectPlayers: (players: UserInfo[]) => void
  onRemovePlayer: (userId: string) => void
}

type State = ScoutEventWizardState
type Props = ScoutEventWizardProps

const MODE_PREFERENCE = 'mobile.app.scouting.event.game.playersAssignmentMode'
/**
 * Events with and without a game remember their last questionnaire separately.
 */
const getQuestionnairePreference = (isLinkedToGame: boolean) =>
  isLinkedToGame
    ? 'web.gameV2.scouting.questionnaire.last_used_questionnaireId'
    : 'common.scouting_event.questionnaire.last_used_questionnaireId'

/**
 * True as soon as the id is known, before the game has arrived, and also for an event whose parent
 * has led to a game.
 */
export const isLinkedToGame = (
  { rawGame }: Pick<State, 'rawGame'>,
  { gameGroupingId }: Pick<Props, 'gameGroupingId'>,
) => Boolean(rawGame || gameGroupingId)

const toUserMap = (users: UserInfo[]): UserMap => Object.fromEntries(users.map((user) => [user.id, user]))

/**
 * Also supplies the preselected player again when onGetAssignationDetails resets the selection.
 */
const getInitialState = ({ currentDate, label, selectedUserLight }: Props): State => ({
  rawEvent: null,
  rawGame: null,
  gamePlayersMap: {},
  scoutList: [],
  informations: convertCalendarFixtureToInformation(null, currentDate, label),
  selectedPlayersMap: selectedUserLight ? toUserMap([selectedUserLight]) : {},
  questionnaireHaveAnswers: false,
  questionnaires: [],
  currentQuestionnaire: null,
  isEdited: false,
})

/** Only a choice by hand remains. */
const chooseByHand = ({ informations }: State, selectedPlayersMap: UserMap): Partial<State> => ({
  informations: { ...informations, playersAssignmentMode: PlayersAssignmentMode.Custom },
  selectedPlayersMap,
  isEdited: true,
})

const selectPlayersOfMode = ({ selectedPlayersMap, gamePlayersMap }: State, mode: unknown): UserMap =>
  mode === PlayersAssignmentMode.Custom
    ? filterAllGamePlayersFromObs(selectedPlayersMap, gamePlayersMap)
    : computeGameDefaultSelectedPlayersMap(selectedPlayersMap, gamePlayersMap, mode === PlayersAssignmentMode.Played)

const twoHours = 2 * 60 * 60 * 1000

/** What else changes in the form with one of its fields. */
const getConsequences = (state: State, props: Props, name: string, value: unknown): Partial<ScoutEventWizardData> => {
  const { startDate, endDate } = state.informations
  // An end before the start pulls the start along to two hours before the new end: with a start at
  // 18:00 and a new end at 17:00, the start becomes 15:00. An end equal to the start leaves it
  // alone.
  if (name === 'endDate' && value instanceof Date && startDate > value) {
    return { startDate: new Date(value.getTime() - twoHours) }
  }
  if (name === 'startDate' && value instanceof Date) {
    const newEnd = onStartDateChangeComputeEnd(endDate, value, isLinkedToGame(state, props))
    return newEnd ? { endDate: newEnd } : {}
  }
  // A search that was cleared passes null, which empties all the address fields.
  return name === 'placeSearch' ? toAddressFields(value as EventAddress | null) : {}
}

/** The screen shows these failures itself. */
const loading = { isErrorManaged: true, rejectPromiseOnError: true }

const load = async (a: BoundActions<ScoutEventWizardActions>) => {
  // Must be finished before the rest: onGetGame reads the parent from rawEvent, and the scout and
  // the questionnaire of a saved event have to be in the form before defaults are chosen for them.
  await a.onGetAssignationDetails()
  await Promise.all([a.onGetGame(), a.onGetScoutList(), a.onGetQuestionnaires()])
}

/** Whether the scout can begin the report at once. */
const isReportReady = ({ questionnaire, observedPlayers, scouts }: ScoutEvent, { isReport, connectedUserId }: Props) =>
  isReport && questionnaire?.id && observedPlayers?.length > 0 && scouts?.some(({ id }) => id === connectedUserId)

/** The calendar and the open screens follow in any case. */
const tellOthers = ({ s, p }: { s: State; p: Props }, saved: ScoutEvent) => {
  const now = new Date().toISOString()
  // The former start goes along too, since a moved event concerns two days of the calendar; for a
  // new event it is undefined.
  p.onRefresh(saved.event.startDate, s.rawEvent?.event.startDate)
  p.onSetReloadQuestionnaireState(now)
  p.onSetReloadScoutedPlayers(now)
  // Handed over only where the event's own screen comes next: a record that nobody takes would grow old.
  const isShownNext = !p.gameGroupingId && !p.isReport
  p.onSetScoutingEventViewState(isShownNext ? { reload: false, data: saved } : { reload: true, data: null })
  if (saved.event.parent && p.gameGroupingId) p.onSetReloadGame(p.gameGroupingId, GameContext.Scouting)
  return saved
}

const forkGame = async ({ rawGame }: State, { dao, accountSubscriptionId, seasonId }: Props) => {
  const context = GameContext.Scouting
  if (!rawGame || rawGame.info.contexts?.includes(context)) return rawGame
  const { id } = rawGame.event
  return onForkOfficialGame<GameV2>(dao, accountSubscriptionId, context, id, seasonId).catch(async (error) => {
    // A 400 may mean that the game was forked before, so it is read once more; any other failure
    // is passed on.
    if (getStatusOf(error) !== 400) throw error
    // It may have been there since a colleague, or a try whose answer was lost on the way.
    const game = await onGetGame<GameV2>(dao, accountSubscriptionId, context, id)
    return game.info.contexts?.includes(context) ? game : null
  })
}

export const scasActions: StoreConfig<State, Props, ScoutEventWizardActions> = {
  name: 'SCOUT_EVENT_WIZARD',
  getInitialState,
  initialActionsMarkedLoading: ['onInit'],
  onMount: ({ a }) => a.onInit(),
  onPropsChange: {
    // Watching this one pick keeps selections meant for other searches from running the effect.
    getDeps: ({ selectionMap }) => [selectionMap[SCOUT_EVENT_SEARCH_PLAYER_SELECTION]],
    sideEffects: ({ s, p, a }) => {
      const picked = p.selectionMap[SCOUT_EVENT_SEARCH_PLAYER_SELECTION]
      if (!picked) return
      const player = transformSearchPlayerToObsPlayer(picked)
      if (player) {
        p.onGetUserAdditionalData(player.id).catch(noOp)
        // onSelectPlayers replaces the whole selection, so the present one has to be worked in
        // here.
        a.onSelectPlayers(computeAddSearchPlayerToObsPlayers(player, s.selectedPlayersMap))
      }
      // Removed even if no player came of it. This changes the dependency once more, and that run
      // ends at the check for a missing pick.
      p.onRemoveSelectionInMap(SCOUT_EVENT_SEARCH_PLAYER_SELECTION)
    },
  },
  actions: {
    onInit: {
      isErrorManaged: true,
      getPromise: ({ a, clearError }) => {
        // Both actions run the same load, so an earlier failure of onRefresh no longer applies.
        clearError('onRefresh')
        return load(a)
      },
      sideEffects: ({ p }) => p.onLazyGetCountries().catch(noOp),
    },

    onRefresh: {
      isErrorManaged: true,
      // What is entered from here on outlives the answers.
      preEffects: () => ({ isEdited: false }),
      getPromise: ({ a }) => load(a),
    },

    onGetAssignationDetails: {
      ...loading,
      getPromise: async ({ p }) =>
        p.assignationId
          ? onGetScoutingEvent<ScoutEvent>(p.dao, p.accountSubscriptionId, p.assignationId).catch((error) =>
              scoutEventDoesNotExistCatch(error, p.onLeave),
            )
          : null,
      // Gives no changes once something was entered while the request ran. Otherwise the
      // preselected player stays beside the observed ones, and where both have the same id the
      // loaded one wins.
      effects: ({ s, p, res, getInitialState }) =>
        s.isEdited
          ? null
          : {
              rawEvent: res,
              informations: convertCalendarFixtureToInformation(res, p.currentDate, p.label),
              selectedPlayersMap: { ...getInitialState().selectedPlayersMap, ...toUserMap(res?.observedPlayers ?? []) },
            },
      sideEffects: ({ s, p, a, res }) => {
        const userIds = Object.keys(s.selectedPlayersMap)
        if (userIds.length > 0) p.onLazyGetUsersAdditionnalData(userIds).catch(noOp)
        // This action takes the questionnaire's id from rawEvent, so the event has to be in the
        // state by then.
        if (res?.questionnaire?.id) a.onGetQuestionnaireParticipation()
      },
    },

    onGetGame: {
      ...loading,
      getPromise: async ({ s, p }) => {
        const parentId = s.rawEvent?.event.parent?.id
        if (!p.gameGroupingId && !parentId) return null
        const { dao, accountSubscriptionId } = p
        // The two ids differ in kind: the prop names the game within the scouting context, while
        // the parent is the generic event, hence two requests.
        const request = p.gameGroupingId
          ? onGetGame<GameV2>(dao, accountSubscriptionId, GameContext.Scouting, p.gameGroupingId)
          : onGetGameWithGenericId<GameV2>(dao, accountSubscriptionId, parentId ?? null)
        return request.catch((error) => scoutEventDoesNotExistCatch(error, p.onLeave))
      },
      // The order matters: the map of players helps to decide the usual mode, and the mode in turn
      // decides which players of the game are selected. For an existing event the form comes back
      // unchanged, so its saved mode is the one that counts.
      effects: ({ s, p, res }) => {
        const gamePlayersMap = computeGamePlayersMap(res)
        const informations = applyGameInformationsToScoutEvent(s.informations, res, {
          isExisting: Boolean(p.assignationId),
          selectedPlayers: s.selectedPlayersMap,
          gamePlayers: gamePlayersMap,
          player: p.selectedUserLight,
          suggestedTitle: p.label,
          preferredMode: userPreferences.get<PlayersAssignmentMode>(MODE_PREFERENCE),
        })
        const mode = informations.playersAssignmentMode
        return {
          rawGame: res,
          gamePlayersMap,
          informations,
          selectedPlayersMap: computeSelectedPlayersMap(mode, s.selectedPlayersMap, gamePlayersMap),
        }
      },
      sideEffects: ({ s: { informations, gamePlayersMap }, p }) => {
        const userIds = Object.keys(gamePlayersMap)
        // In Custom mode the selection doesn't follow the game, so the further data of its players
        // isn't asked for.
        const isFollowed = informations.playersAssignmentMode !== PlayersAssignmentMode.Custom
        if (isFollowed && userIds.length > 0) p.onLazyGetUsersAdditionnalData(userIds).catch(noOp)
      },
    },

    onGetScoutList: {
      isErrorManaged: true,
      getPromise: async ({ p }) => {
        const answer = await onGetScoutCalendarPermissions<ScoutingUser>(p.dao, p.accountSubscriptionId)
        return answer.permissions.view_calendar ?? []
      },
      effects: ({ s: { informations }, p: { connectedUserId }, res }) => {
        const isScout = res.some(({ id }) => id === connectedUserId)
        // A scout who is already in the form stays. Otherwise the connected user is proposed,
        // provided that they are in the list; if not, the choice is left open.
        const scoutId = informations.scoutId || (isScout ? connectedUserId : null)
        return { scoutList: res, informations: { ...informations, scoutId } }
      },
    },

    onGetQuestionnaires: {
      isErrorManaged: true,
      getPromise: async ({ p }) => {
        const filter = { teamIds: [], enabled: true, context: QuestionnaireContext.Scouting }
        return (await onGetQuestionnaireList(p.dao, p.accountSubscriptionId, filter)).items
      },
      effects: ({ s, p, res }) => {
        // A saved event keeps its own questionnaire, or none; the last used one is a default for
        // new events.
        if (p.assignationId) return { questionnaires: res }
        const lastUsed = userPreferences.get<string>(getQuestionnairePreference(isLinkedToGame(s, p)))
        // The remembered id counts only while it is in the list: if the last used questionnaire
        // has been disabled since, the result is null.
        const usual = res.find(({ id }) => id === lastUsed)?.id ?? null
        const questionnaireId = s.informations.questionnaireId || usual
        return { questionnaires: res, informations: { ...s.informations, questionnaireId } }
      },
    },

    onGetQuestionnaireParticipation: {
      isErrorManaged: true,
      getPromise: async ({ s, p }) => {
        const questionnaireId = s.rawEvent?.questionnaire?.id
        if (!p.assignationId || !questionnaireId) return false
        const type = CalendarEventTypes.ScoutingEvent
        // One entry in either list is enough: 0 in pre and 1 in post give true. A failed request
        // counts as false.
        return onGetQuestionnaireParticipation(p.dao, type, p.assignationId, null, questionnaireId).then(
          ({ pre, post }) => pre.length + post.length > 0,
          () => false,
        )
      },
      effects: ({ res }) => ({ questionnaireHaveAnswers: res }),
    },

    onGetQuestionnaire: {
      isErrorManaged: true,
      // A failure becomes null instead of an error, so that onDone still succeeds for the event
      // that it has just created.
      getPromise: ({ p, args: [eventId, questionnaireId] }) =>
        onGetQuestionnaire<Questionnaire>(
          p.dao,
          CalendarEventTypes.ScoutingEvent,
          eventId,
          questionnaireId,
          p.accountSubscriptionId,
          eventId,
        ).catch(() => null),
      effects: ({ res }) => ({ currentQuestionnaire: res }),
    },

    onFork: {
      rejectPromiseOnError: true,
      // Takes over a fork that is already running, so that the game isn't forked a second time.
      getPromise: ({ s, p, args: [fork] }) => fork ?? forkGame(s, p),
      effects: ({ res }) => ({ rawGame: res }),
    },

    onCreateAssignation: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translateScouting('assignation.error_create'),
      // tellOthers is chained to the request itself, so it runs after a success alone and belongs
      // to the promise of this action.
      getPromise: ({ s, p, args: [parentId] }) =>
        onCreateScoutingEvent<ScoutEvent>(
          p.dao,
          p.accountSubscriptionId,
          convertWizardDataToInput(s.informations, s.selectedPlayersMap, s.rawEvent, parentId),
        ).then((created) => tellOthers({ s, p }, created)),
    },

    onEditAssignation: {
      rejectPromiseOnError: true,
      getErrorMessage: () => translateScouting('assignation.error_update'),
      getPromise: async ({ s, p }) => {
        const { dao, accountSubscriptionId, assignationId } = p
        // Used for all three inputs below, so that the link to the game doesn't look like a change
        // between them.
        const parentId = s.rawGame?.eventId
        // Sends a record through the form and back, so that it gets the same shape and defaults as
        // the edited input. Compared raw, a level that is null in the record and undefined in the
        // input would look like a change.
        const toInput = (event: ScoutEvent | null) =>
          convertWizardDataToInput(
            convertCalendarFixtureToInformation(event, p.currentDate),
            toUserMap(event?.observedPlayers ?? []),
            event,
            parentId,
          )
        // The event is read again right before saving: opened against edited shows what was
        // changed here, and present holds what others may have saved meanwhile.
        const input = mergeChanges({
          opened: toInput(s.rawEvent),
          edited: convertWizardDataToInput(s.informations, s.selectedPlayersMap, s.rawEvent, parentId),
          present: toInput(await onGetScoutingEvent<ScoutEvent>(dao, accountSubscriptionId, assignationId)),
        })
        return tellOthers(
          { s, p },
          await onUpdateScoutingEvent<ScoutEvent>(dao, accountSubscriptionId, assignationId, input),
        )
      },
    },

    onDone: {
      isErrorManaged: true,
      getPromise: async ({ s, p, a }) => {
        if (p.assignationId) return (await a.onEditAssignation()) as ScoutEvent
        const fork = forkGame(s, p)
        // Waited for before anything is created: if the fork fails, no event is made.
        await a.onFork(fork)
        // Not from the action, which gives nothing once the wizard was left.
        const created = await a.onCreateAssignation((await fork)?.eventId)
        // Loaded before onDone ends, because its side effect hands currentQuestionnaire on to
        // onCreateSideEffect.
        if (created && isReportReady(created, p))
          await a.onGetQuestionnaire(created.event.id, created.questionnaire?.id ?? '')
        return created as ScoutEvent
      },
      sideEffects: ({ s, p, res }) => {
        const isOfGame = isLinkedToGame(s, p)
        if (p.assignationId) p.onUpdateSideEffect(res)
        else p.onCreateSideEffect(res, s.currentQuestionnaire)
        // The mode is remembered for games alone, since an event without one is saved as Custom
        // and would overwrite the habit.
        if (isOfGame && res.playersAssignmentMode) userPreferences.set(MODE_PREFERENCE, res.playersAssignmentMode)
        if (res.questionnaire?.id) userPreferences.set(getQuestionnairePreference(isOfGame), res.questionnaire.id)
      },
    },

    // The entered value is spread after the consequences, so it wins if both concern the same
    // field.
    onFormChange: ({ s, p, args: [name, value] }) => ({
      informations: { ...s.informations, ...getConsequences(s, p, name, value), [name]: value },
      isEdited: true,
      ...(name === 'playersAssignmentMode' && { selectedPlayersMap: selectPlayersOfMode(s, value) }),
    }),

    // The list is the full new selection: whoever isn't in it is dropped.
    onSelectPlayers: ({ s, args: [players] }) => chooseByHand(s, toUserMap(players)),

    onRemovePlayer: ({ s, args: [userId] }) => {
      // Copies the rest instead of deleting, so the old state stays intact. An unknown id leaves
      // the selection as it was, but the mode still turns to Custom.
      const { [userId]: _removed, ...others } = s.selectedPlayersMap
      return chooseByHand(s, others)
    },
  },
}
