/*
 * Holds the state of a person answering one phase of a questionnaire, from loading to saving. On
 * mount, and when the event, phase, team or season changes, `onInit` loads the questionnaire,
 * fills in default answers and, for an edition, lays the stored answers over them. The change
 * actions then work on that state. Saving first asks who has answered already, and either creates
 * the answers, replaces them after merging what is stored now, or stops with ALREADY_ANSWERED.
 * Merging relies on object identity between `questionsAnswers` and `initialAnswers` to tell which
 * questions were touched.
 */
import type { APIClient } from '#/api/APIClient'
import { FailedToFetch, getError, ignoreNotFound } from '#/api/errors'
import {
  type AnsweredQuestion,
  isEventTypeGenericQuestionnaire,
  type QuestionaireAnswersModel,
} from '#/api/helpers/questionnaireAnswers'
import * as services from '#/api/services/questionnaires'
import type { PlayerMap } from '#/club/players/PlayersContext'
import type { AnswerMap, Question, QuestionMap, Questionnaire } from '#/club/questionnaires/questionnaireRecords'
import { translate } from '#/i18n/toolkit'
import { type CalendarEventTypes, GameContext, QuestionnairePhase } from '#/model/enums'
import type { RouteParams } from '#/navigation/routes'
import { notifyError } from '#/navigation/toasts'
import { alert } from '#/platform/alert'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import {
  type Answers,
  onManageNewQuestionAnswer,
  onRemoveQuestionAnswer,
  onRemoveVisibleQuestions,
  replaceAnswers,
} from '../answerChanges'
import {
  computeGenericAnswerInputForUser,
  computePlayerAnswersInput,
  isInlineQuestionnaireDoneDisabled,
} from '../answerInputs'
import {
  computeDefaultVisibleQuestionIds,
  computeEditionDefaultVisibleQuestionIds,
  computeParentAnswerIdToQuestionIdsMap,
  generateAllAnswersForQuestionnaire,
  insertDefaultAnswersIntoQuestionsAnswers,
  onFilterSortQuestionsBySequenceAndPhase,
  retrieveLocalizedKeyForQuestion,
} from '../questionnaireModel'

type Id = string | null

/**
 * `Answers` brings the part that the change helpers work on; the fields below belong to loading
 * and saving.
 */
export type AnsweringState = Answers & {
  label: string | null
  /** Of the phase, in order. */
  questions: Question[]
  /**
   * The same questions by id, so it lacks those of the other phases.
   */
  questionsMap: QuestionMap
  /**
   * As loaded, with the questions of every phase. Null until then.
   */
  questionnaire: Questionnaire | null
  /**
   * The record merged last. The next merge compares with it to notice answers that were withdrawn
   * in between. Null as long as none was merged.
   */
  rawQuestionnaireAnswers: QuestionaireAnswersModel | null
  /** The answers as they were before the person changed any. */
  initialAnswers: AnswerMap
  /** They were sent, and nobody knows whether they arrived. */
  arePerhapsSaved: boolean
  /** Leaving the screen would lose something. */
  isEdited: boolean
  /** There is nothing left to do here. */
  isDone: boolean
}

/**
 * The route's own `eventId` is left out because requests take it from `eventInfo`. `userId` and
 * `playerId` name the person answered for; without both, the connected person answers.
 */
export type AnsweringProps = Omit<RouteParams['QuestionnaireAnswering'], 'eventId'> & {
  dao: APIClient
  locale: string
  accountSubscriptionId: Id
  lastActiveSeasonId: Id
  /**
   * Used with `connectedPlayerId` if the route names nobody.
   */
  connectedUserId: Id
  connectedPlayerId: Id
  /**
   * Looked up for the locale of the person answered for.
   */
  usersMap: PlayerMap
  /** Told of every success: other screens still ask for these answers. */
  onAnswered: () => void
}

/** `index` is the question's place in the list on screen. */
export type AnsweringActions = {
  onInit: () => void
  onGetQuestionnaire: () => Questionnaire
  onGetQuestionnaireAnswers: () => QuestionaireAnswersModel | null
  onSendPlayerAnswers: () => void
  /** Without an option and a text, the answer is taken back. */
  onManageNewQuestionAnswer: (
    index: number,
    question: Question,
    answerId: Id,
    text?: string | null,
    isToggled?: boolean,
  ) => void
  onManageMultiNewQuestionAnswer: (index: number, question: Question, answerIds: string[]) => void
  onRemoveQuestionAnswer: (question: Question) => void
  onRemoveVisibleQuestions: (answerId: Id | undefined) => void
  /**
   * Ends without saving, as after the alert about existing answers. It calls `onAnswered` as well,
   * since other screens may still ask for them.
   */
  onFinish: () => void
}

/**
 * Thrown as a bare string and recognised by `===`. It separates this case, which gets an alert,
 * from real failures, which get an error toast.
 */
const ALREADY_ANSWERED = 'ALREADY_ANSWERED'

/**
 * Builds a new object on each call. `startAnswering` spreads it first, so loading a questionnaire
 * also resets `arePerhapsSaved`, `isEdited` and `isDone`.
 */
export const getInitialAnsweringState = (): AnsweringState => ({
  label: null,
  questions: [],
  questionsMap: {},
  defaultQuestionsAnswerIdMap: {},
  parentAnswerIdToQuestionIdsMap: {},
  questionsAnswers: {},
  visibleQuestionIds: [],
  questionnaire: null,
  rawQuestionnaireAnswers: null,
  initialAnswers: {},
  arePerhapsSaved: false,
  isEdited: false,
  isDone: false,
})

/** Everything that a person begins with who answers one phase. */
export const startAnswering = (
  questionnaire: Questionnaire,
  phase: QuestionnairePhase,
  locale: string | null | undefined,
): AnsweringState => {
  // Filtering by phase comes first: the map, the defaults and the groups below are all computed
  // from this list.
  const questions = retrieveLocalizedKeyForQuestion(
    onFilterSortQuestionsBySequenceAndPhase(questionnaire, phase),
    locale,
  )
  const questionsMap = Object.fromEntries(questions.map((question) => [question.id, question]))
  const defaults = generateAllAnswersForQuestionnaire(questions)
  const groups = computeParentAnswerIdToQuestionIdsMap(questions)
  // The same object becomes `initialAnswers`, and that sharing matters: a question counts as
  // untouched while both maps hold the identical array. Copying the entries for one of them would
  // make every question look changed, and stored answers would no longer be merged.
  const questionsAnswers = insertDefaultAnswersIntoQuestionsAnswers({}, defaults, questionsMap)
  return {
    ...getInitialAnsweringState(),
    label: questionnaire.label ?? null,
    questionnaire,
    questions,
    questionsMap,
    defaultQuestionsAnswerIdMap: defaults,
    parentAnswerIdToQuestionIdsMap: groups,
    questionsAnswers,
    initialAnswers: questionsAnswers,
    visibleQuestionIds: computeDefaultVisibleQuestionIds(questions, defaults, groups),
  }
}

/** Lays the person's answers as they are stored over all questions that were not touched here. */
export const mergeEarlierAnswers = (
  state: AnsweringState,
  record: QuestionaireAnswersModel,
  userId: Id | undefined,
): AnsweringState => {
  // For each question of the record there are three outcomes. One touched here keeps its local
  // answer. An untouched one takes the stored entries if they differ, or loses its answer if the
  // person's entries were in the previous record and are gone now. One without entries in either
  // record keeps its default. Example: a and b start as a1 and b1, the person picks a2, and the
  // record brings a3 and b3; the result is a2 and b3.
  const { questions, initialAnswers, rawQuestionnaireAnswers } = state
  const getEntries = ({ userAnswers }: Pick<AnsweredQuestion, 'userAnswers'>) =>
    userAnswers[userId ?? '']?.map(({ id = null, text }) => ({ id, text }))
  // A withdrawn answer is held as a key with the value undefined, so it overwrites the old entry
  // when spread and still counts in the length check below.
  const changes: AnswerMap = {}
  for (const question of record.questions ?? []) {
    const { id = '' } = question
    const known = state.questionsAnswers[id]
    const entries = getEntries(question)
    const former = rawQuestionnaireAnswers?.questions?.find((asked) => asked.id === id)
    const isWithdrawn = !entries && former && getEntries(former)
    // `JSON.stringify` leaves out undefined values, so an entry with an undefined `text` equals
    // one without the field. It depends on key order, which is why `getEntries` puts `id` before
    // `text`.
    const isNew = (entries || isWithdrawn) && JSON.stringify(entries) !== JSON.stringify(known)
    // Compares by identity, not by content: choosing something else and then the first answer
    // again may still count as touched.
    if (isNew && known === initialAnswers[id]) changes[id] = entries
  }
  // The record is kept even if nothing changes, as the next merge needs it to spot withdrawals.
  const merged = { ...state, rawQuestionnaireAnswers: record }
  if (Object.keys(changes).length === 0) return merged
  const questionsAnswers = { ...state.questionsAnswers, ...changes }
  // Reduces the entries to answer ids, for instance { a: ['a2'], b: ['b3'] }. Which questions are
  // visible depends on the chosen answers, so it is computed again after a merge.
  const chosen = Object.entries(questionsAnswers).map(([id, entries]) => [id, entries?.map((entry) => entry.id)])
  return {
    ...merged,
    questionsAnswers,
    initialAnswers: { ...initialAnswers, ...changes },
    visibleQuestionIds: computeEditionDefaultVisibleQuestionIds(
      questions,
      Object.fromEntries(chosen),
      state.parentAnswerIdToQuestionIdsMap,
    ),
  }
}

/**
 * The cast is for the compiler; nothing is checked at run time.
 */
const getEventType = ({ eventInfo }: AnsweringProps) => eventInfo.type as CalendarEventTypes

/**
 * Takes the shortest way available: a questionnaire handed over in the props costs no request, a
 * known id costs one, and otherwise the event is asked first which questionnaire it uses.
 */
const loadQuestionnaire = async (p: AnsweringProps): Promise<Questionnaire> => {
  const { dao, eventInfo, accountSubscriptionId, teamId } = p
  if (p.rawQuestionnaire) return p.rawQuestionnaire as Questionnaire
  const load = (questionnaireId: Id | undefined) =>
    services.onGetQuestionnaire<Questionnaire>(
      dao,
      getEventType(p),
      eventInfo.eventId,
      questionnaireId,
      accountSubscriptionId,
      eventInfo.questionnaireEventId,
    )
  if (p.questionnaireId) return load(p.questionnaireId)
  const { questionnaireId, label } = await services.onGetQuestionnaireFromEvent(
    dao,
    getEventType(p),
    eventInfo.eventId,
    teamId,
    p.seasonId || p.lastActiveSeasonId,
    p.locale,
    accountSubscriptionId,
    { context: eventInfo.gameContext || GameContext.Performance },
  )
  // The label found with the event replaces the one of the questionnaire, because it is spread
  // last.
  return { ...(await load(questionnaireId)), label }
}

/**
 * An answer of "not found" means that nothing is stored yet. Other failures reach the caller,
 * which keeps `send` from replacing answers that it could not read.
 */
const loadEarlierAnswers = (p: AnsweringProps, questionnaire: Questionnaire | null) =>
  services
    .onGetQuestionnaireAnswers(
      p.dao,
      getEventType(p),
      p.teamId,
      p.eventInfo.questionnaireEventId,
      p.questionnaireId || questionnaire?.id,
      p.locale,
    )
    .catch(ignoreNotFound)

/** Whether the phase has an answer of the person answered for. When nobody can tell, it counts as open. */
const hasBeenAnswered = async (p: AnsweringProps, questionnaire: Questionnaire) => {
  const { dao, eventInfo, teamId, userId, playerId, phase } = p
  const participation = await services
    .onGetQuestionnaireParticipation(dao, getEventType(p), eventInfo.questionnaireEventId, teamId, questionnaire.id)
    .catch(() => null)
  // `send` then creates the answers instead of replacing them.
  if (!participation) return false
  const person =
    userId || playerId ? { userId, playerId } : { userId: p.connectedUserId, playerId: p.connectedPlayerId }
  // The lists hold either user ids or player ids, and `type` tells which. Picking the matching id
  // keeps user 7 apart from player 7. If the route names a person by the other kind of id, there
  // is no fallback to the connected person, and the result is false.
  const id = person[participation.type]
  const answering = phase === QuestionnairePhase.Pre ? participation.pre : participation.post
  return Boolean(id && answering.includes(id))
}

/**
 * The order matters: the participation decides between refusing, creating and replacing, and a
 * replacement must read the stored answers before it writes.
 */
const send = async (state: AnsweringState, p: AnsweringProps) => {
  const { dao, eventInfo, phase, isEdition } = p
  const { questionnaire } = state
  if (!questionnaire) return
  const isAnswered = await hasBeenAnswered(p, questionnaire)
  // Existing answers are accepted in two cases: the person is editing them, or they may come from
  // an earlier try of this very form whose reply was lost.
  if (isAnswered && !isEdition && !state.arePerhapsSaved) throw ALREADY_ANSWERED

  // A replacement drops all earlier answers, so those that somebody else has saved meanwhile go along.
  const earlier = isAnswered ? await loadEarlierAnswers(p, questionnaire) : null
  // The merged answers go into the request and not into the store. If saving fails, the state
  // stays as the person left it, and the next try merges afresh.
  const known = earlier ? mergeEarlierAnswers(state, earlier, p.userId) : state
  // `as const` makes this a tuple of fixed length, so it can be spread into the parameters of both
  // input functions.
  const answering = [
    known.questionsAnswers,
    known.defaultQuestionsAnswerIdMap,
    known.visibleQuestionIds,
    known.questionsMap,
  ] as const
  const { questionnaireEventId } = eventInfo

  if (isEventTypeGenericQuestionnaire(eventInfo.type)) {
    // These answers are filed under the user they belong to, so without a user id there is nothing
    // to send.
    const answers = computeGenericAnswerInputForUser(p.userId || p.connectedUserId, ...answering)
    if (!answers) throw new Error('Nobody to answer for')
    // `phaseToReset` names the phase whose answers the update replaces.
    return isAnswered
      ? services.onUpdateGenericEventAnswers(dao, questionnaireEventId, questionnaire.id, {
          answers,
          phaseToReset: phase,
        })
      : services.onCreateGenericEventAnswers(dao, questionnaireEventId, questionnaire.id, answers)
  }
  // Here the person is given by `playerId` beside the answers. It is null when the route names no
  // player.
  const answers = { ...computePlayerAnswersInput(...answering), playerId: p.playerId ?? null }
  return isAnswered
    ? services.onUpdateLegacyEventAnswers(dao, getEventType(p), questionnaireEventId, { answers, phaseToReset: phase })
    : services.onCreateEventAnswers(dao, getEventType(p), questionnaireEventId, answers)
}

export const questionnaireAnsweringConfig: StoreConfig<AnsweringState, AnsweringProps, AnsweringActions> = {
  name: 'QuestionnaireAnswering',
  getInitialState: getInitialAnsweringState,
  initialActionsMarkedLoading: ['onInit'],
  onPropsChange: {
    // Not the record: a notification for the form that is open brings a new one.
    getDeps: ({ eventInfo, phase, teamId, seasonId, lastActiveSeasonId }) => [
      eventInfo.type,
      eventInfo.eventId,
      eventInfo.questionnaireEventId,
      phase,
      teamId,
      seasonId,
      lastActiveSeasonId,
    ],
    // Loading again starts from new defaults, so a change of one of these values discards unsaved
    // answers.
    sideEffects: ({ a }) => a.onInit(),
    onMount: true,
  },
  actions: {
    onInit: {
      isErrorManaged: true,
      // The order is needed: the second step takes the questionnaire's id from the state and
      // merges into its default answers. Run the other way round, `startAnswering` would overwrite
      // the merged answers.
      getPromise: async ({ a }) => {
        await a.onGetQuestionnaire()
        await a.onGetQuestionnaireAnswers()
      },
    },
    onGetQuestionnaire: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ p }) => loadQuestionnaire(p),
      // Texts appear in the language of the person answered for, if known, and otherwise in that
      // of the props.
      effects: ({ p, res }) => startAnswering(res, p.phase, p.usersMap[p.userId ?? '']?.locale ?? p.locale),
    },
    onGetQuestionnaireAnswers: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Outside an edition no stored answers are fetched here. A first save therefore starts from
      // the defaults.
      getPromise: ({ s, p }) => (p.isEdition ? loadEarlierAnswers(p, s.questionnaire) : null),
      // An empty result leaves the state as it is.
      effects: ({ s, p, res }) => res && mergeEarlierAnswers(s, res, p.userId),
    },

    onManageNewQuestionAnswer: ({ s, args }) => ({ ...onManageNewQuestionAnswer(s, ...args), isEdited: true }),
    // Replaces the whole selection of the question, so `answerIds` must hold all chosen options
    // and not just the new one.
    onManageMultiNewQuestionAnswer: ({ s, args: [index, question, answerIds] }) => ({
      ...replaceAnswers(
        s,
        index,
        question,
        answerIds.map((id) => ({ id })),
      ),
      isEdited: true,
    }),
    onRemoveQuestionAnswer: ({ s, args: [question] }) => onRemoveQuestionAnswer(s, question),
    onRemoveVisibleQuestions: ({ s, args: [answerId] }) => onRemoveVisibleQuestions(s, answerId),

    onSendPlayerAnswers: {
      isErrorManaged: true,
      // The callbacks are chained to the request itself so that they run even after the screen has
      // been left. Passing both to one `then` keeps an error thrown by `onAnswered` from being
      // reported as a failed save.
      getPromise: ({ s, p }) =>
        isInlineQuestionnaireDoneDisabled(s.visibleQuestionIds, s.questionsMap, s.questionsAnswers)
          ? null
          : send(s, p).then(p.onAnswered, (error) => {
              // Whoever has left has to know, too.
              if (error !== ALREADY_ANSWERED) notifyError(translate('questionnaire.e_answering'))
              // Without throwing again, the promise would count as fulfilled and the form would be
              // marked as done.
              throw error
            }),
      effects: () => ({ isDone: true }),
      // What is changed before the next try must not be lost because the first one has arrived all the same.
      errorEffects: ({ error }) => (getError(error) instanceof FailedToFetch ? { arePerhapsSaved: true } : null),
      // Failures were already reported by the toast above. Existing answers need a button instead,
      // as confirming closes the form through `onFinish`.
      errorSideEffects: ({ a, error }) => {
        if (error !== ALREADY_ANSWERED) return
        alert(translate('questionnaire.label'), translate('questionnaire.e_already_answered'), [
          { text: translate('ok'), onPress: () => a.onFinish() },
        ])
      },
      getSuccessMessage: () => translate('questionnaire.s_answering'),
    },
    onFinish: { effects: () => ({ isDone: true }), sideEffects: ({ p }) => p.onAnswered() },
  },
}
