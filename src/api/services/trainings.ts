/*
 * Requests for training sessions, player monitoring events, session templates and the type lists
 * that go with them. Each function takes the API client first, turns its positional ids into the
 * named parameters of an operation and hands back the response. Most operations are imported,
 * while a few are declared here with their method and path. The code keeps no state between calls
 * and catches no errors, so a failed request rejects towards the caller. Only a few functions do
 * more than forward: they choose between two endpoints, convert comments, sort types or merge the
 * account id into a payload.
 */
import type { APIClient } from '#/api/APIClient'
import { type Id, operation } from '#/api/operation'
import {
  createPlayerMonitoringEvent,
  createTrainingSession,
  deletePlayerMonitoringEvent,
  deleteRecurrentMonitoringEvents,
  deleteTrainingSession,
  getPlayerMonitoringEvent,
  getPlayerMonitoringEventTypes,
  getTrainingSession,
  getTrainingSessionGenericPeriods,
  getTrainingTemplate,
  getTrainingTypes,
  getTrainingTypesForAccount,
  listMultiAccountTrainingTemplates,
  listTrainingTemplates,
  patchPlayerMonitoringEvent,
  patchTraining,
  patchTrainingPlayer,
  updatePlayerMonitoringEvent,
  updateTrainingSession,
} from '#/api/operations'
import { compareLabels } from '#/model/compareTexts'
import type { PlayerConvocationStatus, SportId } from '#/model/enums'
import {
  convertHalComment,
  type LinkedComment,
  type LinkedRecord,
  sortTrainingTypesOutput,
} from '#/model/linkedRecords'
import type { Maybe } from '#/model/Maybe'

/** A team's training, or a session that a player recorded for himself. */
export type Training = {
  id: string
  teamId: string
  accountSubscriptionId?: string | null
  date: string
  duration?: number | null
  type?: string | null
  theme?: string | null
  comment?: string | null
  playerInstructions?: string | null
  rpePost?: number | null
  /**
   * Fields typed as unknown are passed on untouched, so a caller has to narrow them before reading
   * anything inside.
   */
  location?: unknown
  visioUrl?: string | null
  booking?: unknown
  staff?: unknown
  tags?: unknown
  templateId?: string | null
  questionnaireId?: string | null
  /** Holds the answers to the questionnaire. */
  genericEventId?: string | null
  /** The series that the training belongs to. */
  recurrentEventId?: string | null
  invitePlayers?: boolean
  visibleToPlayers?: boolean
  /**
   * Only playerId is typed; any other field of a player comes out as unknown.
   */
  players?: { playerId: string; [field: string]: unknown }[]
  exercises?: unknown[]
}
export type PlayerMonitoringEvent = {
  id: string
  /** The generic event, which holds the answers to the questionnaire. */
  eventId: string
  accountSubscriptionId?: string | null
  type?: string | null
  title?: string | null
  description?: string | null
  date: string
  duration?: number | null
  playerInfos?: unknown
  questionnaireId?: string | null
  recurrentEventId?: string | null
  visibleToPlayers?: boolean
}
export type TrainingType = {
  id: string
  label: string
  color?: string | null
  /** A whole SVG document. */
  svg?: string | null
  order?: number
  activeInAccount?: boolean
}
/**
 * Both fields are optional, so a reader must cope with a response that has no list or no default.
 */
export type TrainingTypes = { types?: TrainingType[]; defaultId?: string | null }
export type MonitoringEventType = { id: string; label: string; color?: string | null; svg?: string | null }
export type SessionTemplate = {
  id: string
  teamIds?: string[] | null
  isPlayerSession?: boolean
  duration?: number | null
  type?: string | null
  theme?: string | null
  comment?: string | null
  playerInstructions?: string | null
  rpePre?: number | null
  rpePost?: number | null
  questionnaireId?: string | null
  expiresAt?: string | null
  tags?: unknown
  mainTheme?: unknown
  exercises?: unknown[]
}
export type TrainingConvocation = { footballPlayerId: string; invitationStatus: PlayerConvocationStatus }

/**
 * The placeholder carries the same name as the key that the convocation and comment calls pass;
 * rename them together.
 */
const trainingSessionPath = '/product/training-sessions/{trainingSessionId}'
const listConvocations = operation('onGetTrainingConvocations', 'GET', `${trainingSessionPath}/convocations`)
const listComments = operation('onGetTrainingPlayersComment', 'GET', `${trainingSessionPath}/comments`)
const deleteRecurrentTrainings = operation(
  'onDeleteRecurrentTraining',
  'DELETE',
  '/product/football-teams/{footballTeamId}/seasons/{seasonId}/recurrent-trainings/{recurrentTrainingId}',
)
/**
 * The team and season fill the path, whereas date has no placeholder there and is listed as a
 * query parameter.
 */
const listRecommendedTags = operation(
  'getTrainingTagRecommendations',
  'GET',
  '/product/football-teams/{footballTeamId}/seasons/{seasonId}/training-tags-recommendation',
  { query: ['date'] },
)

/** Without this flag durations travel in another unit. */
const durationInSeconds = true

/**
 * Session is the caller's claim about the response shape and isn't checked at run time. The ids
 * share one type, so swapping two of them still compiles, and their order differs between the
 * functions here: this one takes the training before the team, the update takes the team first.
 */
export const onGetTrainingSession = <Session = Training>(
  dao: APIClient,
  seasonId: Id,
  trainingId: Id,
  footballTeamId: Id,
  locale: Id,
) => getTrainingSession<Session>(dao, { footballTeamId, seasonId, trainingId, durationInSeconds, locale })

/**
 * The account id is spread in last, so it wins over one already in the training: {
 * accountSubscriptionId: 'a' } with the argument 'b' sends 'b'. The caller's object stays
 * unchanged because the payload is a new one. With the flag set, a duration of 90 minutes has to
 * be given as 5400.
 */
export const onCreateTrainingSession = <Session = Training>(
  dao: APIClient,
  seasonId: Id,
  footballTeamId: Id,
  accountSubscriptionId: Id,
  training: object,
) =>
  createTrainingSession<Session>(dao, {
    footballTeamId,
    seasonId,
    durationInSeconds,
    payload: { ...training, accountSubscriptionId },
  })

/**
 * Builds the payload as creation does. The trainingId argument names the session to update; an id
 * inside the training merely travels along in the payload.
 */
export const onUpdateTrainingSession = <Session = Training>(
  dao: APIClient,
  seasonId: Id,
  footballTeamId: Id,
  trainingId: Id,
  accountSubscriptionId: Id,
  training: object,
) =>
  updateTrainingSession<Session>(dao, {
    footballTeamId,
    seasonId,
    trainingId,
    durationInSeconds,
    payload: { ...training, accountSubscriptionId },
  })

/**
 * Sends just the given fields instead of a whole training. The payload type has no duration, so
 * the unit flag isn't passed.
 */
export const patchTrainingInfo = (
  dao: APIClient,
  footballTeamId: Id,
  trainingId: Id,
  seasonId: Id,
  payload: { visibleToPlayers?: boolean },
) => patchTraining(dao, { footballTeamId, seasonId, trainingId, payload })

/**
 * Takes the id of a single training, unlike the next function, which expects the id of a series.
 */
export const onDeleteTraining = (dao: APIClient, seasonId: Id, trainingId: Id, footballTeamId: Id) =>
  deleteTrainingSession(dao, { footballTeamId, seasonId, trainingId, durationInSeconds })

/** Deletes the series from today on. */
export const onDeleteRecurrentTraining = (dao: APIClient, seasonId: Id, recurrentTrainingId: Id, footballTeamId: Id) =>
  deleteRecurrentTrainings(dao, { footballTeamId, seasonId, recurrentTrainingId })

export const onGetTrainingPeriods = <Period = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  trainingSessionId: Id,
) => getTrainingSessionGenericPeriods<{ periods: Period[] }>(dao, { accountSubscriptionId, trainingSessionId })

export const onGetTrainingConvocations = (dao: APIClient, trainingSessionId: Id) =>
  listConvocations<TrainingConvocation[]>(dao, { trainingSessionId })

/**
 * The conversion runs only once the response has arrived, so callers get LinkedComment items and
 * not the raw linked record.
 */
export const onGetTrainingPlayersComment = async (dao: APIClient, trainingSessionId: Id): Promise<LinkedComment[]> =>
  convertHalComment(await listComments<LinkedRecord>(dao, { trainingSessionId }))

/**
 * Here playerId comes before trainingId; a swapped pair would compile and address the wrong
 * record.
 */
export const onPatchTrainingPlayer = (
  dao: APIClient,
  footballTeamId: Id,
  playerId: Id,
  trainingId: Id,
  payload: { attendanceStatus?: unknown; rating?: unknown; duration?: unknown },
) => patchTrainingPlayer(dao, { footballTeamId, trainingId, playerId, payload })

/** The ids of the tags that suit a new training on that date. */
export const getTrainingTagRecommendations = (dao: APIClient, footballTeamId: Id, seasonId: Id, date: Id) =>
  listRecommendedTags<string[] | null>(dao, { footballTeamId, seasonId, date })

export const onGetSessionTemplate = <Template = SessionTemplate>(
  dao: APIClient,
  accountSubscriptionId: Id,
  templateId: Id,
) => getTrainingTemplate<Template>(dao, { accountSubscriptionId, templateId })

/**
 * A missing or empty account id selects the list across accounts instead of failing. Both branches
 * resolve to an object with templates, so the caller needn't know which one ran.
 */
export const onGetSessionTemplateList = <Template = SessionTemplate>(
  dao: APIClient,
  accountSubscriptionId: Id,
): Promise<{ templates: Template[] }> =>
  accountSubscriptionId ? listTrainingTemplates(dao, { accountSubscriptionId }) : listMultiAccountTrainingTemplates(dao)

/**
 * Without an account id the general types are fetched, otherwise those of the account. Either
 * response goes through the same sorting, so the order doesn't depend on the branch.
 */
export const onGetTrainingTypes = async (
  dao: APIClient,
  accountSubscriptionId: Id,
  sportId: Maybe<SportId>,
  locale: Id,
): Promise<TrainingTypes> =>
  sortTrainingTypesOutput<TrainingTypes>(
    accountSubscriptionId
      ? await getTrainingTypesForAccount(dao, { accountSubscriptionId, sportId, locale })
      : await getTrainingTypes(dao, { sportId, locale }),
  )

/**
 * Resolves to an object whose types is an array even when the response has null or no list, in
 * which case it is empty.
 */
export const onGetPlayerMonitoringTypes = async (dao: APIClient, locale: Id) => {
  const { types } = await getPlayerMonitoringEventTypes<{ types?: Maybe<MonitoringEventType[]> }>(dao, { locale })
  // Sorting works in place, so the list is copied first and the response keeps its own order.
  return { types: [...(types ?? [])].sort(compareLabels) }
}

export const onGetPlayerMonitoringEvent = <MonitoringEvent = PlayerMonitoringEvent>(
  dao: APIClient,
  teamId: Id,
  seasonId: Id,
  monitoringEventId: Id,
) => getPlayerMonitoringEvent<MonitoringEvent>(dao, { teamId, seasonId, monitoringEventId })

/**
 * As with trainings, the account id argument overrides one in the event. The unit flag sent for
 * trainings isn't part of this call.
 */
export const onCreatePlayerMonitoringEvent = <MonitoringEvent = PlayerMonitoringEvent>(
  dao: APIClient,
  teamId: Id,
  seasonId: Id,
  accountSubscriptionId: Id,
  event: object,
) =>
  createPlayerMonitoringEvent<MonitoringEvent>(dao, {
    teamId,
    seasonId,
    payload: { ...event, accountSubscriptionId },
  })

/**
 * The monitoringEventId argument, placed last after the event, decides which record is updated,
 * not an id within the event.
 */
export const onUpdatePlayerMonitoringEvent = <MonitoringEvent = PlayerMonitoringEvent>(
  dao: APIClient,
  teamId: Id,
  seasonId: Id,
  accountSubscriptionId: Id,
  event: object,
  monitoringEventId: Id,
) =>
  updatePlayerMonitoringEvent<MonitoringEvent>(dao, {
    teamId,
    seasonId,
    monitoringEventId,
    payload: { ...event, accountSubscriptionId },
  })

/**
 * The event id comes first here but last in the delete below, so check the order when copying a
 * call.
 */
export const patchPmeInfo = (
  dao: APIClient,
  monitoringEventId: Id,
  teamId: Id,
  seasonId: Id,
  payload: { visibleToPlayers?: boolean },
) => patchPlayerMonitoringEvent(dao, { teamId, seasonId, monitoringEventId, payload })

export const onDeletePme = (dao: APIClient, teamId: Id, seasonId: Id, monitoringEventId: Id) =>
  deletePlayerMonitoringEvent(dao, { teamId, seasonId, monitoringEventId })

/**
 * Expects the id of a series, the kind held in an event's recurrentEventId. That field is
 * optional, so make sure it is set before calling.
 */
export const onDeleteRecurrentPme = (dao: APIClient, teamId: Id, seasonId: Id, recurrentEventId: Id) =>
  deleteRecurrentMonitoringEvents(dao, { teamId, seasonId, recurrentEventId })
