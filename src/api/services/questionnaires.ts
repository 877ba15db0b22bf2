/*
 * Finds the questionnaire that a calendar event carries, loads it, and reads, writes, resets and
 * reports its answers. The type of the event decides the way: a Game goes through the operations
 * for games, and types that isEventTypeGenericQuestionnaire accepts go through those for generic
 * events. The lookup from an event yields the questionnaire id that many of the other calls take.
 * Reading turns both kinds of answers into one model, but writing keeps a separate payload and
 * separate functions for each kind. No state is held, so the caller carries the ids from one call
 * to the next.
 */
import type { APIClient } from '#/api/APIClient'
import { extractGameTitle, type TitledGame } from '#/api/helpers/games'
import {
  type GenericAnswersRecord,
  isEventTypeGenericQuestionnaire,
  type LegacyAnswersRecord,
  type Question,
  type QuestionaireAnswersModel,
  transformOldQuestionaireAnswersModel,
  transformQuestionaireAnswersModel,
} from '#/api/helpers/questionnaireAnswers'
import { type Id, operation } from '#/api/operation'
import {
  addAnswersToGenericEvent,
  createGameAnswersV2,
  getAnswersFromGenericEvent,
  getGameQuestionnaireAnswers,
  getGameQuestionnaireParticipation,
  getGamesQuestionnaireV2,
  getQuestionnaireFlow,
  getQuestionnaireParticipationForGenericEvent,
  listQuestionnairesWithFilters,
  resetAnswersForGenericEvent,
  resetGameAnswersV2,
  updateAnswersToGenericEvent,
  updateGameAnswersV2,
} from '#/api/operations'
import {
  type AnswerableBy,
  CalendarEventTypes,
  GameContext,
  type QuestionnaireAudience,
  type QuestionnaireContext,
  type QuestionnairePhase,
} from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { onGetGame, onGetLegacyGame } from './games'
import { onGetScoutingEvent } from './scouting'
import { onGetPlayerMonitoringEvent, onGetTrainingSession } from './trainings'

// Games of a team keep the answers of players under the game; every other event keeps those of users under its generic
// event.

type EventType = Maybe<CalendarEventTypes>

export type Questionnaire = { id: string; label?: string | null; questions?: Question[] }
/** Which questionnaire an event carries, and the text that names the event. */
export type QuestionnaireOfEvent = { questionnaireId?: string | null; label?: string | null }
export type QuestionnaireFilter = { teamIds: string[]; enabled: boolean; context?: QuestionnaireContext }
/**
 * `type` tells how to read the ids in both phases: 'playerId' for a Game and 'userId' for generic
 * events. Matching them against a squad by the wrong kind of id would find nobody.
 */
export type QuestionnaireParticipation = { pre: string[]; post: string[]; type: 'playerId' | 'userId' }

/**
 * Holds the answers of one player. Fixed answers are listed by their own ids, while free ones name
 * the question they belong to.
 */
export type LegacyAnswers = {
  playerAnswers: { id: string; text?: string }[]
  freePlayerAnswers: { questionId: string; text: string }[]
  playerId: string | null
}
export type LegacyAnswersUpdate = { answers: LegacyAnswers; phaseToReset: QuestionnairePhase }
type FreeAnswer<Value> = { questionId: string; value: Value }
/**
 * Free answers are split by the type of their value, so a number belongs in the numerical list and
 * not, as text, in the other.
 */
export type AnswersOfUser = {
  fixedAnswers: string[]
  freeNumericalAnswers: FreeAnswer<number>[]
  freeTextAnswers: FreeAnswer<string>[]
}
/**
 * Holds one entry per user, so a single request can carry the answers of several, whereas
 * LegacyAnswers has room for one player.
 */
export type GenericAnswers = { answers: Record<string, AnswersOfUser> }
export type GenericAnswersUpdate = { answers: GenericAnswers; phaseToReset: QuestionnairePhase }

const getGenericEventQuestionnaire = operation(
  'onGetQuestionnaire',
  'GET',
  '/product/generic-events/{genericEventId}/questionnaires/{questionnaireId}',
)

export const onGetQuestionnaireForEvent = <Loaded = Questionnaire>(
  dao: APIClient,
  eventType: EventType,
  gameId: Id,
  questionnaireId: Id,
  _accountSubscriptionId: Id,
  genericEventId: Id,
): Promise<Loaded> => {
  // The type decides which id counts: a Game is addressed by gameId, a generic event by
  // genericEventId, and the other one is ignored.
  if (eventType === CalendarEventTypes.Game) return getGamesQuestionnaireV2(dao, { questionnaireId, gameId })
  // Any remaining type is rejected before a request is made. The rejection has no reason, so a
  // handler receives undefined and must not read a message from it.
  return isEventTypeGenericQuestionnaire(eventType)
    ? getGenericEventQuestionnaire(dao, { genericEventId, questionnaireId })
    : Promise.reject()
}

export const onGetQuestionnaire = onGetQuestionnaireForEvent

/** `gameId` is the id that the answers hang on, whatever the event's type. */
export const onGetQuestionnaireAnswers = async (
  dao: APIClient,
  eventType: EventType,
  footballTeamId: Id,
  gameId: Id,
  questionnaireId: Id,
  locale?: Id,
): Promise<QuestionaireAnswersModel | null> => {
  // Without a locale the answers are asked for in English, in both branches.
  const query = { locale: locale ?? 'en' }
  if (eventType === CalendarEventTypes.Game) {
    // The questionnaire's id isn't sent for a Game; the team and the game are enough to find the
    // answers.
    const game = { footballTeamId, gameId, ...query }
    return transformOldQuestionaireAnswersModel(await getGameQuestionnaireAnswers<LegacyAnswersRecord>(dao, game))
  }
  // Returned from an async function, this rejects the caller's promise just as a throw would, with
  // undefined as the reason.
  if (!isEventTypeGenericQuestionnaire(eventType)) return Promise.reject()
  // Here the id given as gameId names a generic event, and the team isn't used.
  const event = { genericEventId: gameId, questionnaireId, ...query }
  return transformQuestionaireAnswersModel(await getAnswersFromGenericEvent<GenericAnswersRecord>(dao, event))
}

/**
 * These three shapes keep the questionnaire's id in different places: in
 * `questionnaire.questionnaireId`, in `questionnaire.id` and directly in `questionnaireId`.
 * onGetQuestionnaireFromEvent evens that out, so callers see one field.
 */
type LegacyGame = TitledGame & { questionnaire?: { questionnaireId?: string } | null }
type ScoutingEvent = { event?: { title?: string }; questionnaire?: { id?: string } | null }
type ContextGame = { event?: { title?: string }; questionnaireId?: string | null }

/**
 * Loads the event itself and keeps only the questionnaire's id and a label. An event without a
 * questionnaire is no failure: the id is then null or undefined, and the caller must check it
 * before loading anything by it.
 */
export const onGetQuestionnaireFromEvent = async (
  dao: APIClient,
  eventType: EventType,
  eventId: Id,
  footballTeamId: Id,
  seasonId: Id,
  locale: Id,
  accountSubscriptionId: Id,
  game?: { context?: Maybe<GameContext> } | null,
): Promise<QuestionnaireOfEvent> => {
  switch (eventType) {
    // Both types are loaded as a training session, whose theme serves as the label.
    case CalendarEventTypes.Training:
    case CalendarEventTypes.PlayerSession: {
      const { questionnaireId, theme } = await onGetTrainingSession(dao, seasonId, eventId, footballTeamId, locale)
      return { questionnaireId, label: theme }
    }
    case CalendarEventTypes.Game: {
      const legacyGame = await onGetLegacyGame<LegacyGame>(dao, eventId, footballTeamId)
      // A game of this kind has its label made by extractGameTitle, where the other branches read
      // a ready title or theme.
      return { questionnaireId: legacyGame.questionnaire?.questionnaireId, label: extractGameTitle(legacyGame) }
    }
    case CalendarEventTypes.PlayerMonitoring: {
      const { questionnaireId, title } = await onGetPlayerMonitoringEvent(dao, footballTeamId, seasonId, eventId)
      return { questionnaireId, label: title }
    }
    case CalendarEventTypes.ScoutingEvent: {
      const { questionnaire, event } = await onGetScoutingEvent<ScoutingEvent>(dao, accountSubscriptionId, eventId)
      // Either part may be missing from the answer. Optional chaining then leaves the id undefined
      // instead of throwing.
      return { questionnaireId: questionnaire?.id, label: event?.title ?? '' }
    }
    case CalendarEventTypes.GameV2: {
      // A notification may open the questionnaire without telling the game's context. Players answer in this one.
      const context = game?.context || GameContext.Performance
      // Unlike the Game branch, this one finds the game by account and context, and the team plays
      // no part.
      const { questionnaireId, event } = await onGetGame<ContextGame>(dao, accountSubscriptionId, context, eventId)
      return { questionnaireId, label: event?.title ?? '' }
    }
    default:
      // A null type ends here too. Since the function is async, the error reaches the caller as a
      // rejected promise and not as a throw at the call.
      throw new Error('Not implemented')
  }
}

/**
 * Only a Game takes answers in this form. Other types are rejected without a reason, and the
 * answers of generic events go through onCreateGenericEventAnswers.
 */
export const onEventAnswers = (dao: APIClient, eventType: EventType, gameId: Id, payload: LegacyAnswers) =>
  eventType === CalendarEventTypes.Game ? createGameAnswersV2(dao, { gameId, payload }) : Promise.reject()

export const onCreateEventAnswers = onEventAnswers

/**
 * Other types reject with a plain string, not an Error, so a handler that reads `message` finds
 * undefined.
 */
export const onUpdateLegacyEventAnswers = (
  dao: APIClient,
  eventType: EventType,
  gameId: Id,
  payload: LegacyAnswersUpdate,
) =>
  eventType === CalendarEventTypes.Game
    ? updateGameAnswersV2(dao, { gameId, payload })
    : Promise.reject('Not implemented')

/**
 * Resets one phase for one player. Mind the order of the arguments: gameId comes before eventType
 * here, whereas the other functions for games take eventType first. The rejection carries null.
 */
export const onResetPlayerAnswers = (
  dao: APIClient,
  gameId: Id,
  eventType: EventType,
  playerId: Id,
  phase: QuestionnairePhase,
) =>
  eventType === CalendarEventTypes.Game
    ? resetGameAnswersV2(dao, { gameId, payload: { playerId, phase } })
    : Promise.reject(null)

/**
 * Takes no event type, so the caller must already know that the event is generic and choose
 * between this and onCreateEventAnswers.
 */
export const onCreateGenericEventAnswers = (
  dao: APIClient,
  genericEventId: Id,
  questionnaireId: Id,
  payload: GenericAnswers,
) => addAnswersToGenericEvent(dao, { genericEventId, questionnaireId, payload })

export const onUpdateGenericEventAnswers = (
  dao: APIClient,
  genericEventId: Id,
  questionnaireId: Id,
  payload: GenericAnswersUpdate,
) => updateAnswersToGenericEvent(dao, { genericEventId, questionnaireId, payload })

/**
 * Takes several users at once, where onResetPlayerAnswers takes a single player. The list stands
 * between the two ids in the arguments.
 */
export const onResetUserAnswerGeneric = (
  dao: APIClient,
  genericEventId: Id,
  usersToReset: string[],
  questionnaireId: Id,
  phase: QuestionnairePhase,
) => resetAnswersForGenericEvent(dao, { genericEventId, questionnaireId, payload: { phase, usersToReset } })

/** A form that the account may ask somebody to fill in. */
export type AccountQuestionnaire = {
  id: string
  name?: Maybe<string>
  audience: QuestionnaireAudience
  teamId?: Maybe<string>
  isEnabled?: boolean
  isDefault?: boolean
  context?: Maybe<QuestionnaireContext>
  answerableBy?: Maybe<AnswerableBy>
  /** The report that its answers make. */
  flow?: Maybe<{ id?: Maybe<string>; dashboard?: Maybe<{ label?: Maybe<string> }> }>
}

export const onGetQuestionnaireList = (dao: APIClient, accountSubscriptionId: Id, payload: QuestionnaireFilter) =>
  listQuestionnairesWithFilters<{ items: AccountQuestionnaire[] }>(dao, { accountSubscriptionId, payload })

export const onGetQuestionnaireFlow = <Flow = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  questionnaireId: Id,
) => getQuestionnaireFlow<Flow>(dao, { accountSubscriptionId, questionnaireId })

type Participants<Entry> = { pre?: Entry[] | null; post?: Entry[] | null }

/**
 * Keeps the ids in their order, duplicates included: [{ userId: 'a' }] becomes ['a'], and a
 * missing list becomes [].
 */
const getUserIds = (users: Maybe<{ userId: string }[]>) => (users ?? []).map(({ userId }) => userId)

/** Who has answered each phase. */
export const onGetQuestionnaireParticipation = async (
  dao: APIClient,
  eventType: EventType,
  eventId: Id,
  footballTeamId: Id,
  questionnaireId: Id,
): Promise<QuestionnaireParticipation> => {
  if (eventType === CalendarEventTypes.Game) {
    const game = { footballTeamId, gameId: eventId }
    // For a Game the entries are already ids, so they need no mapping. Further fields of the
    // answer are gathered in `rest` and handed on.
    const { pre, post, ...rest } = await getGameQuestionnaireParticipation<Participants<string>>(dao, game)
    // `rest` comes first, so a `type` field in the answer can't override the one set here.
    return { ...rest, pre: pre ?? [], post: post ?? [], type: 'playerId' }
  }
  if (!isEventTypeGenericQuestionnaire(eventType)) return Promise.reject()
  const event = { genericEventId: eventId, questionnaireId }
  const answer = await getQuestionnaireParticipationForGenericEvent<Participants<{ userId: string }>>(dao, event)
  // Entries arrive as objects and are reduced to user ids. Unlike the branch for a Game, this one
  // drops any further fields of the answer.
  return { pre: getUserIds(answer.pre), post: getUserIds(answer.post), type: 'userId' }
}
