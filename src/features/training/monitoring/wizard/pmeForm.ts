/*
 * Converts between stored monitoring events, the wizard's form and the input that is sent, and
 * decides which questionnaires and types fit. Questionnaires are first reduced to those usable for
 * monitoring; the filters by team and type then work on that list. The functions have no state and
 * return new objects, so the store can use their results directly as its next state.
 */
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import type { EventType } from '#/club/events/eventRecords'
import type { Questionnaires } from '#/club/questionnaires/gameQuestionnaires'
import type { SelectedPlayersMap } from '#/club/training/trainingRecords'
import { QuestionnaireAudience, QuestionnaireContext } from '#/model/enums'
import { keepMinimalDuration, readNumber, TRAINING_MIN_DURATION } from '../../sessionInputs'
import type { MonitoringEventInput, MonitoringEventRecord, PmeInformations } from '../monitoringRecords'

type Id = string | null | undefined

/**
 * Contexts that belong to other kinds of events. Null and undefined are in the element type only
 * so that includes accepts a missing context, which is therefore not excluded.
 */
const otherContexts: (QuestionnaireContext | null | undefined)[] = [
  QuestionnaireContext.Training,
  QuestionnaireContext.Game,
  QuestionnaireContext.Scouting,
]

/** Those that a monitoring event can have. */
export const computeAccQuestionnaireForPme = (questionnaires: Questionnaires): AccountQuestionnaire[] =>
  (questionnaires ?? []).filter(
    ({ context, audience, isEnabled }) =>
      !otherContexts.includes(context) && audience !== QuestionnaireAudience.Player && isEnabled,
  )

/** A type of event is named after the context of its questionnaires. */
const isOfType = ({ isEnabled, context }: AccountQuestionnaire, typeId: Id) =>
  Boolean(isEnabled) && context?.toLowerCase() === typeId

export const filterAvailableQuestionnaire = (questionnaires: AccountQuestionnaire[], teamId: Id, typeId: Id) =>
  questionnaires.filter((questionnaire) => questionnaire.teamId === teamId && isOfType(questionnaire, typeId))

/** The types for which there is something to ask, in the team if one is chosen. */
export const filterMonitoringEventTypes = (types: EventType[], questionnaires: AccountQuestionnaire[], teamId: Id) =>
  types.filter(({ id }) =>
    questionnaires.some((questionnaire) => (!teamId || questionnaire.teamId === teamId) && isOfType(questionnaire, id)),
  )

/**
 * Applies one change to a copy of the form and keeps the questionnaire in line with the team and
 * type.
 */
export const changePmeForm = (
  informations: PmeInformations,
  name: string,
  value: unknown,
  questionnaires: AccountQuestionnaire[],
): PmeInformations => {
  const changed: PmeInformations = { ...informations, [name]: value }
  // A questionnaire belongs to one team, so the old one cannot stay. The type is kept.
  if (name === 'teamId') return { ...changed, questionnaireId: null }
  if (name !== 'type') return changed
  // Reads from changed, so the new type counts. With 'sleep' before 'usual' in the team's list,
  // 'sleep' is chosen; with no match the questionnaire becomes null.
  const [first] = filterAvailableQuestionnaire(questionnaires, changed.teamId, changed.type)
  return { ...changed, questionnaireId: first?.id ?? null }
}

/** The form of a stored event. */
export const computeRawPmeToInformations = (event: MonitoringEventRecord, teamId: Id): PmeInformations => {
  // The default replaces only a missing value; a stored false stays false.
  const { title, visibleToPlayers = true, date, duration, type, questionnaireId, description, recurrentEventId } = event
  return {
    ...{ title, visibleToPlayers, type, teamId, questionnaireId, description, recurrentEventId },
    date: new Date(date),
    duration: keepMinimalDuration(duration),
  }
}

/**
 * The keys of playerInfos are the player ids: { 'p-9': { id: 'u-9' } } gives { 'p-9': true }. A
 * missing event or missing playerInfos gives an empty map.
 */
export const computeSelectedPlayersMap = (event: MonitoringEventRecord | null | undefined): SelectedPlayersMap =>
  Object.fromEntries(Object.keys(event?.playerInfos ?? {}).map((playerId) => [playerId, true]))

/**
 * Every key of the map counts as a chosen player, whatever its value, so a player must be removed
 * by dropping the key. An invalid date makes toISOString throw.
 */
export const computePmeToInput = (
  { date, duration, ...others }: PmeInformations,
  selectedPlayersMap: SelectedPlayersMap,
): MonitoringEventInput => ({
  ...others,
  players: Object.keys(selectedPlayersMap),
  duration: readNumber(duration) ?? TRAINING_MIN_DURATION,
  date: date.toISOString(),
})

/** The event stays in its team and series. */
export const computePmeForEdition = (
  { teamId: _team, ...informations }: PmeInformations,
  selectedPlayersMap: SelectedPlayersMap,
  { recurrentEventId }: MonitoringEventRecord,
): MonitoringEventInput => computePmeToInput({ ...informations, recurrentEventId }, selectedPlayersMap)
