/*
 * Holds the state of the grid on which staff pick whom to answer for. On mount, and when the event
 * or questionnaire changes, it loads the answers with their people, the participation and the
 * questionnaire side by side. Loaded people then trigger lazy requests for profile data and
 * statuses. A changed reload id refreshes participation and answers without marking the grid as
 * failed. Adding or removing people raises a flag that is acted upon at unmount, when the screen
 * of the game or scouting event is told to reload.
 */
import type { APIClient } from '#/api/APIClient'
import { ignoreNotFound } from '#/api/errors'
import {
  isEventTypeGenericQuestionnaire,
  type QuestionaireAnswersModel,
  type Respondent,
} from '#/api/helpers/questionnaireAnswers'
import * as services from '#/api/services/questionnaires'
import type { UserDataValue } from '#/club/people/UserDataManagerContext'
import { isEventScoutingEvent, isEventScoutingGame } from '#/club/questionnaires/isEventScoutingGame'
import type { Questionnaire } from '#/club/questionnaires/questionnaireRecords'
import type { ScoutingUserDataValue } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { translate } from '#/i18n/toolkit'
import { type CalendarEventTypes, QuestionnairePhase } from '#/model/enums'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import type { RouteParams } from '#/navigation/routes'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type LocalStore, type StoreConfig } from '#/store/useLocalStore'
import { mayHideAnswers } from '../computeHiddenAnswersMap'
import {
  computeDefaultDisplayOptions,
  type GridDisplayOptions,
  readDisplayOptions,
  saveDisplayOptions,
  type VisibleDisplayOptions,
} from './gridOptions'

export type GridState = {
  questionnaire: Questionnaire | null
  /** By user id, or by player id for a team's game: who has answered the phase. */
  entitiesWithParticipation: Record<string, boolean>
  /**
   * Starts with the people from the previous screen's answers, if given, and is replaced whenever
   * answers are loaded.
   */
  entities: Respondent[]
  rawQuestionnaireAnswers: QuestionaireAnswersModel | null
  /**
   * Kept unreduced for both phases, beside the map above, which covers the current phase alone.
   */
  rawQuestionnaireParticipation: services.QuestionnaireParticipation | null
  /** Whom an open sheet is about. */
  selectedEntity: Respondent | null
  showAnswerOptSlide: boolean
  showScoutingOptsSlide: boolean
  /**
   * Already limited to what is visible when computed from the stored preferences.
   */
  displayOptions: GridDisplayOptions
  /** People were added to the form or taken from it. */
  shouldReloadEvent: boolean
}

/**
 * isEdition is false when the grid opens the answering for somebody just added.
 */
export type OnPressEntity = (person: Respondent, questionnaire: Questionnaire | null, isEdition: boolean) => void

export type GridProps = Omit<RouteParams['QuestionnairePlayerAnswersGrid'], 'rawQuestionnaire'> &
  Pick<NavigatorContextValue, 'onSetReloadQuestionnaireState' | 'onSetReloadGame' | 'onSetScoutingEventViewState'> &
  Pick<UserDataValue, 'onLazyGetUsersAdditionnalData'> &
  Pick<ScoutingUserDataValue, 'onLazyGetUsersStatuses'> & {
    /** Loaded by the screen before. */
    rawQuestionnaire?: QuestionaireAnswersModel | null
    dao: APIClient
    locale: string
    accountSubscriptionId: string | null
    /**
     * A change recomputes the display options from the stored preferences.
     */
    visibleDisplayOptions: VisibleDisplayOptions
    onPressEntity: OnPressEntity
  }

export type GridActions = {
  /** These five reject on failure. */
  onInit: () => void
  onRefresh: () => void
  onGetQuestionnaire: () => Questionnaire
  /**
   * With force, answers handed over by the previous screen are not reused.
   */
  onGetQuestionnaireEventEntities: (force?: boolean) => QuestionaireAnswersModel | null
  onGetEntitiesParticipation: () => services.QuestionnaireParticipation | null
  /**
   * Returns the questionnaire in state, if there is one, unless forced.
   */
  onLazyGetQuestionnaire: (force?: boolean) => Questionnaire | undefined
  onLoadAdditionalData: (people: Respondent[]) => void
  onAddEntity: (person: Respondent) => void
  onUpdateEntities: (people: Respondent[]) => void
  onShowSlide: (person?: Respondent) => void
  onShowHideScoutingOptsSlide: (person?: Respondent) => void
  onDeleteQuestionnaireAnswers: () => void
  onChangeDisplayOpts: (options: Partial<GridDisplayOptions>) => void
}

/** The grid also reloads after each answer. When that fails, it stays as it was. */
export const hasGridFailed = ({ errorMap }: Pick<LocalStore<GridState, GridActions>, 'errorMap'>) =>
  Boolean(errorMap.onInit || errorMap.onRefresh)

/**
 * The rejection matters for the combined loads: onInit and onRefresh fail as soon as one of their
 * parts does, and hasGridFailed reads exactly those two errors.
 */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

const getEventType = ({ eventInfo }: GridProps) => eventInfo.type as CalendarEventTypes
/**
 * The explicit id wins over the one inside the answers passed by the previous screen.
 */
const getQuestionnaireId = ({ questionnaireId, rawQuestionnaire }: GridProps) =>
  questionnaireId || (rawQuestionnaire?.questionnaire as { id?: string } | undefined)?.id

/**
 * Generic questionnaires are reset by user id together with a questionnaire id, the others by
 * player id together with the event type. Without a selected person it rejects before any request
 * is made.
 */
const deleteAnswers = ({ questionnaire, selectedEntity }: GridState, p: GridProps) => {
  const { questionnaireEventId } = p.eventInfo
  if (!selectedEntity) return Promise.reject(new Error('Missing parameters'))
  return isEventTypeGenericQuestionnaire(p.eventInfo.type)
    ? services.onResetUserAnswerGeneric(
        p.dao,
        questionnaireEventId,
        [selectedEntity.userId],
        questionnaire?.id ?? getQuestionnaireId(p) ?? '',
        p.phase,
      )
    : services.onResetPlayerAnswers(p.dao, questionnaireEventId, getEventType(p), selectedEntity.playerId, p.phase)
}

export const qpagActions: StoreConfig<GridState, GridProps, GridActions> = {
  name: 'QPAGRID',
  // Answers handed over by the previous screen fill the grid at once, while onInit is still marked
  // as loading.
  getInitialState: ({ rawQuestionnaire, visibleDisplayOptions, eventInfo }) => ({
    questionnaire: null,
    entitiesWithParticipation: {},
    entities: rawQuestionnaire?.users ?? [],
    rawQuestionnaireAnswers: rawQuestionnaire ?? null,
    rawQuestionnaireParticipation: null,
    selectedEntity: null,
    showAnswerOptSlide: false,
    showScoutingOptsSlide: false,
    displayOptions: computeDefaultDisplayOptions(visibleDisplayOptions, readDisplayOptions(eventInfo)),
    shouldReloadEvent: false,
  }),
  initialActionsMarkedLoading: ['onInit'],
  onPropsChange: [
    {
      getDeps: ({ eventInfo, questionnaireId }) => [eventInfo, questionnaireId],
      // The failure is kept in errorMap, where the view finds it, so the rejection itself can be
      // dropped.
      sideEffects: ({ a }) => a.onInit().catch(noOp),
      onMount: true,
    },
    {
      getDeps: ({ forceReloadUUID }) => [forceReloadUUID],
      // Participation is loaded before the answers, and a failure there skips the answers. Both
      // actions are called directly instead of through onRefresh, so their errors do not count for
      // hasGridFailed and the previous rows remain.
      sideEffects: async ({ p, a }) => {
        // There is no id until something asks for a reload, and onInit covers the first load.
        if (!p.forceReloadUUID) return
        await a
          .onGetEntitiesParticipation()
          .then(() => a.onGetQuestionnaireEventEntities(true))
          .catch(noOp)
      },
    },
    {
      // Lists the flags themselves rather than the object, so a new object holding equal flags is
      // not a different dependency.
      getDeps: ({ visibleDisplayOptions }) => Object.values(visibleDisplayOptions),
      effects: ({ p }) => ({
        displayOptions: computeDefaultDisplayOptions(p.visibleDisplayOptions, readDisplayOptions(p.eventInfo)),
      }),
    },
  ],
  // Deferred until the grid closes, so several additions and removals lead to one reload of the
  // screen behind it.
  onUnmount: ({ s, p }) => {
    if (!s.shouldReloadEvent) return
    if (isEventScoutingGame(p.eventInfo)) p.onSetReloadGame(p.eventInfo.eventId)
    else if (isEventScoutingEvent(p.eventInfo)) p.onSetScoutingEventViewState({ reload: true, data: null })
  },
  actions: {
    onInit: {
      ...common,
      getPromise: ({ a, clearError }) => {
        // hasGridFailed looks at both errors. An old refresh error would otherwise keep the grid
        // marked as failed after a successful retry.
        clearError('onRefresh')
        return Promise.all([
          a.onGetQuestionnaireEventEntities(),
          a.onGetEntitiesParticipation(),
          a.onLazyGetQuestionnaire(),
        ])
      },
    },
    onRefresh: {
      ...common,
      // Forces both cached sources, so a refresh replaces the previous screen's answers and the
      // questionnaire in state. Participation has no cache to bypass.
      getPromise: ({ a }) =>
        Promise.all([
          a.onGetQuestionnaireEventEntities(true),
          a.onGetEntitiesParticipation(),
          a.onLazyGetQuestionnaire(true),
        ]),
    },
    onGetQuestionnaire: {
      ...common,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ p }) =>
        services.onGetQuestionnaire<Questionnaire>(
          p.dao,
          getEventType(p),
          p.eventInfo.questionnaireEventId,
          getQuestionnaireId(p),
          p.accountSubscriptionId,
          p.eventInfo.questionnaireEventId,
        ),
      effects: ({ res }) => ({ questionnaire: res }),
    },
    onLazyGetQuestionnaire: {
      ...common,
      // As an async function it gives a promise in either case, so callers can treat a kept
      // questionnaire like a fetched one.
      getPromise: async ({ s, a, args: [force] }) =>
        s.questionnaire && !force ? s.questionnaire : a.onGetQuestionnaire(),
    },
    onGetQuestionnaireEventEntities: {
      ...common,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // The handed-over answers are reused when the load is not forced and they come from a
      // questionnaire whose answers cannot be hidden; otherwise the request is made.
      getPromise: async ({ p, args: [force] }) =>
        // Beside older answers, one that was given since would pass for hidden.
        p.rawQuestionnaire && !force && !mayHideAnswers(p.rawQuestionnaire)
          ? p.rawQuestionnaire
          : services
              .onGetQuestionnaireAnswers(
                p.dao,
                getEventType(p),
                p.teamId,
                p.eventInfo.questionnaireEventId,
                getQuestionnaireId(p),
                p.locale,
              )
              .catch(ignoreNotFound),
      // The people come with the answers, so both are replaced together. A null result empties the
      // list.
      effects: ({ res }) => ({ rawQuestionnaireAnswers: res, entities: res?.users ?? [] }),
      sideEffects: ({ a, res }) => a.onLoadAdditionalData(res?.users ?? []),
    },
    onGetEntitiesParticipation: {
      ...common,
      getErrorMessage: () => translate('questionnaire.e_participation'),
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ p }) =>
        services
          .onGetQuestionnaireParticipation(
            p.dao,
            getEventType(p),
            p.eventInfo.questionnaireEventId,
            p.teamId,
            getQuestionnaireId(p),
          )
          .catch(ignoreNotFound),
      effects: ({ p, res }) => {
        // Any phase other than Pre reads the post list, and a missing list counts as empty. With
        // Pre and a pre list holding ana, the map becomes { ana: true }.
        const ids = (p.phase === QuestionnairePhase.Pre ? res?.pre : res?.post) ?? []
        return {
          rawQuestionnaireParticipation: res,
          entitiesWithParticipation: Object.fromEntries(ids.map((id) => [id, true])),
        }
      },
    },
    onLoadAdditionalData: {
      // Profile data and statuses are extras: their failures are swallowed and the rows appear
      // without them. Statuses are requested only while that option is visible, and an empty list
      // sends nothing.
      sideEffects: ({ p, args: [people] }) => {
        if (people.length === 0) return
        const userIds = people.map(({ userId }) => userId)
        p.onLazyGetUsersAdditionnalData(userIds).catch(noOp)
        if (p.visibleDisplayOptions.showScoutingStatus) p.onLazyGetUsersStatuses(userIds).catch(noOp)
      },
    },

    onAddEntity: {
      // Appends without looking for duplicates; the player select has already left out people who
      // are in the form.
      effects: ({ s, args: [person] }) => ({ entities: [...s.entities, person], shouldReloadEvent: true }),
      // Goes straight on to answering for the newcomer, with isEdition false since this opens a
      // new answer.
      sideEffects: ({ s, p, a, args: [person] }) => {
        p.onPressEntity(person, s.questionnaire, false)
        a.onLoadAdditionalData([person])
      },
    },
    onUpdateEntities: {
      // Replaces the whole list, so the caller has to pass everybody who remains and not just the
      // changes.
      effects: ({ args: [entities] }) => ({ entities, shouldReloadEvent: true }),
      sideEffects: ({ a, args: [people] }) => a.onLoadAdditionalData(people),
    },

    // What a sheet is about outlasts it: its actions run once it has closed.
    onShowSlide: ({ s, args: [person] }) => ({
      selectedEntity: person ?? s.selectedEntity,
      showAnswerOptSlide: Boolean(person),
      showScoutingOptsSlide: false,
    }),
    // Unlike onShowSlide, closing this sheet clears the selected person. Opening either sheet
    // closes the other.
    onShowHideScoutingOptsSlide: ({ args: [person] }) => ({
      selectedEntity: person ?? null,
      showAnswerOptSlide: false,
      showScoutingOptsSlide: Boolean(person),
    }),

    onDeleteQuestionnaireAnswers: {
      isErrorManaged: true,
      getErrorMessage: () => translate('questionnaire.e_delete_phase_answers'),
      // The reload signal is sent after the deletion has succeeded; sent earlier, it could fetch
      // the answers that are about to go. The timestamp serves as a fresh value that differs from
      // the previous one.
      getPromise: async ({ s, p }) => {
        await deleteAnswers(s, p)
        p.onSetReloadQuestionnaireState(new Date().toISOString())
      },
      // Drops the person under both ids, because the map may be keyed by either. With { ana: true,
      // bea: true } and ana selected, { bea: true } remains, so the row changes without waiting
      // for a reload.
      effects: ({ s }) => {
        const { userId = '', playerId = '' } = s.selectedEntity ?? {}
        const { [userId]: _user, [playerId]: _player, ...others } = s.entitiesWithParticipation
        return { entitiesWithParticipation: others }
      },
    },
    onChangeDisplayOpts: {
      // Takes just the changed options and merges them into the current ones.
      effects: ({ s, args: [options] }) => ({ displayOptions: { ...s.displayOptions, ...options } }),
      // Saves the merged set, so it depends on the effect above having been applied. If saving
      // fails, the choice still holds in state while the grid is open.
      sideEffects: ({ s, p }) => saveDisplayOptions(p.eventInfo, s.displayOptions).catch(noOp),
    },
  },
}
