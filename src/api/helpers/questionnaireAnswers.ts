import { CalendarEventTypes, QuestionCategory, QuestionnairePhase, QuestionType } from '#/model/enums'

type Text = string | null | undefined
type ById<Value> = Record<string, Value | undefined>

export type AnswerOption = {
  id?: string
  shortText?: string | null
  longText?: string | null
  numericalValue?: number | null
  color?: string | null
  alert?: boolean | null
  [field: string]: unknown
}
export type UserAnswer = AnswerOption & { text?: string | null; createdAt?: string; createdBy?: unknown }

export type Question = {
  id?: string
  type?: string
  phase?: string
  category?: string | null
  indicatorCategoryId?: string | null
  shortText?: string | null
  longText?: string | null
  text?: string | null
  answers?: ById<AnswerOption> | null
  [field: string]: unknown
}
export type AnsweredQuestion = Question & { userAnswers: Record<string, UserAnswer[]> }

export type Respondent = { userId: string; playerId?: string; firstname?: string; lastname?: string }
export type QuestionaireAnswersModel = {
  questionnaire: unknown
  responseRate: unknown
  users: Respondent[] | undefined
  questions?: AnsweredQuestion[]
}

type PlayerAnswer = { id?: string; text?: string | null; [field: string]: unknown }
export type LegacyQuestion = Question & {
  freePlayerAnswers?: ById<PlayerAnswer[]> | null
  playerAnswers?: ById<PlayerAnswer[]> | null
}
type Authored = { createdAt?: string; createdBy?: unknown }
type FixedAnswer = Authored & { answerId: string }
type ValueAnswer<Value> = Authored & { value?: Value }
export type GenericQuestion = Question & {
  fixedAnswers?: ById<FixedAnswer[]> | null
  numericalAnswers?: ById<ValueAnswer<number>> | null
  textAnswers?: ById<ValueAnswer<string>> | null
}

type AnswersRecord<Q> = { questionnaire?: unknown; responseRate?: unknown; questions?: Q[] }
export type LegacyAnswersRecord = AnswersRecord<LegacyQuestion> & { players?: Respondent[] }
export type GenericAnswersRecord = AnswersRecord<GenericQuestion> & { users?: Respondent[] }

const entriesOf = <Value>(map: ById<Value> | null | undefined) =>
  Object.entries(map ?? {}).flatMap(([id, value]) => (value === undefined ? [] : [[id, value] as const]))

const authorOf = ({ createdAt, createdBy }: Authored): Authored => ({
  ...(createdAt !== undefined && { createdAt }),
  ...(createdBy !== undefined && { createdBy }),
})

type Typed = Pick<Question, 'type'>

export const isCommentQuestionType = (question: Typed | null | undefined): boolean =>
  question?.type === QuestionType.Comment || question?.type === QuestionType.MedicalComment

export const commonizePlayerAnswer = (
  question: LegacyQuestion | null | undefined,
  records: PlayerAnswer[] | null | undefined,
): UserAnswer[] =>
  question && records ? records.map((record) => ({ ...record, ...question.answers?.[record.id ?? ''] })) : []

export const commonizeFixedAnswer = (
  question: GenericQuestion | null | undefined,
  records: FixedAnswer[] | null | undefined,
): UserAnswer[] =>
  question && records
    ? records.map((record) => ({ ...authorOf(record), ...question.answers?.[record.answerId], id: record.answerId }))
    : []

const leadingDecimal = (text: Text): number | null => {
  const value = Number.parseFloat(text ?? '')
  return Number.isFinite(value) ? value : null
}

/** Answers come keyed by player; the ones of players without a user are dropped. */
export const commonizeOldQuestionAnswers = (
  question: LegacyQuestion | null | undefined,
  players: ReadonlyMap<string, Respondent>,
): AnsweredQuestion | null => {
  if (!question) return null
  const { freePlayerAnswers, playerAnswers, ...common } = question
  const convert = (records: PlayerAnswer[]): UserAnswer[] => {
    if (question.type === QuestionType.Numerical) {
      return [{ ...records[0], numericalValue: leadingDecimal(records[0]?.text) }]
    }
    return isCommentQuestionType(question) ? records.slice(0, 1) : commonizePlayerAnswer(question, records)
  }
  const answers = question.type === QuestionType.Numerical ? freePlayerAnswers : playerAnswers
  const userAnswers = entriesOf(answers).flatMap(([playerId, records]) => {
    const userId = players.get(playerId)?.userId
    return userId ? [[userId, convert(records)]] : []
  })
  return { ...common, userAnswers: Object.fromEntries(userAnswers) }
}

export const commonizeGenericQuestionAnswers = (
  question: GenericQuestion | null | undefined,
): AnsweredQuestion | null => {
  if (!question) return null
  const { fixedAnswers, numericalAnswers, textAnswers, ...common } = question
  const convertAll = (): (readonly [string, UserAnswer[]])[] => {
    if (isCommentQuestionType(question)) {
      return entriesOf(textAnswers).map(([userId, answer]) => [userId, [{ ...authorOf(answer), text: answer.value }]])
    }
    if (question.type === QuestionType.Numerical) {
      return entriesOf(numericalAnswers).map(([userId, answer]) => [
        userId,
        [{ ...authorOf(answer), numericalValue: answer.value, text: answer.value?.toString() }],
      ])
    }
    return entriesOf(fixedAnswers).map(([userId, records]) => [userId, commonizeFixedAnswer(question, records)])
  }
  return { ...common, userAnswers: Object.fromEntries(convertAll()) }
}

const present = <Value>(value: Value | null): value is Value => value !== null

/** The answers to the questionnaire of a team's game. */
export const transformOldQuestionaireAnswersModel = (
  record: LegacyAnswersRecord | null | undefined,
): QuestionaireAnswersModel | null => {
  if (!record) return null
  const players = new Map((record.players ?? []).map((player) => [String(player.playerId), player]))
  const questions = record.questions?.map((question) => commonizeOldQuestionAnswers(question, players)).filter(present)
  return {
    questionnaire: record.questionnaire,
    responseRate: record.responseRate,
    users: record.players,
    ...(questions && { questions }),
  }
}

/** The answers to the questionnaire of every other event. */
export const transformQuestionaireAnswersModel = (
  record: GenericAnswersRecord | null | undefined,
): QuestionaireAnswersModel | null => {
  if (!record) return null
  const questions = record.questions?.map(commonizeGenericQuestionAnswers).filter(present)
  return {
    questionnaire: record.questionnaire,
    responseRate: record.responseRate,
    users: record.users,
    ...(questions && { questions }),
  }
}

type Participants = { pre?: { userId: string }[]; post?: { userId: string }[] }
export type HiddenAnswerMap = Record<QuestionnairePhase, Record<string, true>>

/** Users who answered a phase, as the back end counts them, although no answer of theirs can be read. */
export const computeHiddenAnswerMap = (
  participants: Participants | null | undefined,
  model: QuestionaireAnswersModel | null | undefined,
): HiddenAnswerMap => {
  const hiddenOf = (phase: QuestionnairePhase, users: { userId: string }[] = []) => {
    const questions = (model?.questions ?? []).filter((question) => question.phase === phase)
    if (questions.length === 0) return {}
    const hidden = users.filter(
      ({ userId }) => !questions.some(({ userAnswers }) => Object.hasOwn(userAnswers, userId)),
    )
    return Object.fromEntries(hidden.map(({ userId }) => [userId, true as const]))
  }
  return {
    [QuestionnairePhase.Pre]: hiddenOf(QuestionnairePhase.Pre, participants?.pre),
    [QuestionnairePhase.Post]: hiddenOf(QuestionnairePhase.Post, participants?.post),
  }
}

const multipleAnswerTypes: Text[] = [QuestionType.Multiple, QuestionType.Anatomical]
export const doesQuestionHaveMultipleAnswer = (question: Question): boolean =>
  multipleAnswerTypes.includes(question.type)

export const isQuestionMultilineRendering = (question: Question, isMultiline: boolean): boolean =>
  (doesQuestionHaveMultipleAnswer(question) && isMultiline) || isCommentQuestionType(question)

export const shouldShowNumericalValue = (question: Typed): boolean => question.type === QuestionType.Scale

export const shouldHaveNumericalValue = (question: Question): boolean =>
  question.type === QuestionType.Scale || question.category === QuestionCategory.Intensity_1

const genericQuestionnaireEvents: Text[] = [
  CalendarEventTypes.ScoutingEvent,
  CalendarEventTypes.GameV2,
  CalendarEventTypes.Training,
  CalendarEventTypes.PlayerSession,
  CalendarEventTypes.PlayerMonitoring,
]
export const isEventTypeGenericQuestionnaire = (eventType: Text): boolean =>
  genericQuestionnaireEvents.includes(eventType)

type WithQuestions = { questions?: Question[] } | null | undefined

export const hasQuestionsForPhase = (questionnaire: WithQuestions, phase: QuestionnairePhase): boolean =>
  (questionnaire?.questions ?? []).some((question) => question.phase === phase)

export const retrievePhasesWithQuestions = (questionnaire: WithQuestions): QuestionnairePhase[] =>
  [QuestionnairePhase.Pre, QuestionnairePhase.Post].filter((phase) => hasQuestionsForPhase(questionnaire, phase))

export const hasSomeAnalysisVarInQuestionnaire = (questionnaire: WithQuestions): boolean =>
  (questionnaire?.questions ?? []).some(({ indicatorCategoryId }) => (indicatorCategoryId ?? null) !== null)

export const extractQuestionText = (question: Question | null | undefined) =>
  question ? question.shortText || question.text : null

export const extractQuestionTitle = (
  question: Pick<Question, 'shortText' | 'longText'> | null | undefined,
  isLong = false,
) => {
  if (!question) return null
  const { shortText, longText } = question
  return isLong ? longText || shortText : shortText || longText
}

export const extractAnswerTitle = (option: AnswerOption | null | undefined, isNumeric = false) => {
  if (!option) return null
  const { numericalValue, shortText, longText } = option
  if (isNumeric && typeof numericalValue === 'number' && numericalValue >= 0) return String(numericalValue)
  return shortText || longText
}

export const retrieveAnwerTxt = (answer: UserAnswer | null | undefined, preferShort = false): string =>
  (preferShort ? answer?.shortText || answer?.text : answer?.text || answer?.shortText) || ''

export const extractUserAnswerText = (
  userId: Text,
  question: AnsweredQuestion | null | undefined,
  preferShort = false,
): string => {
  if (!userId || !question) return ''
  const answers = question.userAnswers[userId] ?? []
  const shown = doesQuestionHaveMultipleAnswer(question) ? answers : answers.slice(0, 1)
  return shown.map((answer) => retrieveAnwerTxt(answer, preferShort)).join('\n')
}

export const hasValidAlertAnswer = (
  userId: Text,
  question: AnsweredQuestion | null | undefined,
  alertsOnly = false,
): boolean => {
  if (!userId || !question) return false
  const answers = question.userAnswers[userId]
  return alertsOnly ? (answers ?? []).some(({ alert }) => Boolean(alert)) : answers !== undefined
}

export const filterQuestionSection = <User extends { userId: string }>(
  users: User[] | null | undefined,
  question: AnsweredQuestion | null | undefined,
  alertsOnly = false,
): User[] => (users ?? []).filter(({ userId }) => hasValidAlertAnswer(userId, question, alertsOnly))

export const filterUserQuestionSection = (
  questions: AnsweredQuestion[] | null | undefined,
  userId: Text,
  alertsOnly = false,
): AnsweredQuestion[] => (questions ?? []).filter((question) => hasValidAlertAnswer(userId, question, alertsOnly))
