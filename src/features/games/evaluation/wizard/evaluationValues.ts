import { convertMinutesToSeconds, convertSecondsToMinutes } from '#/api/helpers/conversions'
import { sortGamePlayers } from '#/club/games/gamePlayers'
import type { GamePlayer } from '#/club/games/gameRecords'
import { getUserId } from '#/club/games/teamSheets'
import type { GameContext } from '#/model/enums'

/** What the game's tab hands over. */
export type GameEvalWizardParams = {
  gameId: string
  context: GameContext
  homePlayers: GamePlayer[]
  awayPlayers: GamePlayer[]
}

/** A number field gives the typed text. */
type Numeric = number | string | null | undefined

/** Of one player, with the times in minutes. */
export type EvaluationValues = {
  comment?: string | null
  rating?: Numeric
  effectivePlayTime?: Numeric
  estimatedPlayTime?: Numeric
  computedPlayTime?: Numeric
  isEdited: boolean
}
export type EvaluationsByUser = Record<string, EvaluationValues | undefined>

/** In the order in which they are reviewed. */
export const retrieveAllGamePlayers = (params: GameEvalWizardParams | null | undefined): GamePlayer[] => [
  ...sortGamePlayers(params?.homePlayers),
  ...sortGamePlayers(params?.awayPlayers),
]

export const fillUserDataEvaluation = (players: GamePlayer[]): EvaluationsByUser =>
  Object.fromEntries(
    players.map((player) => [
      getUserId(player),
      {
        comment: player.comment,
        rating: player.rating,
        effectivePlayTime: convertSecondsToMinutes(player.effectivePlayTime, true),
        estimatedPlayTime: convertSecondsToMinutes(player.estimatedPlayTime, true),
        computedPlayTime: convertSecondsToMinutes(player.computedPlayTime, true),
        isEdited: false,
      },
    ]),
  )

export const hasUnsavedEvalChanges = (usersData: EvaluationsByUser): boolean =>
  Object.values(usersData).some((values) => values?.isEdited)

/** A number typed as text is still the same. */
export const isSameValue = (one: unknown, other: unknown) => String(one ?? '') === String(other ?? '')

const keep = (value: unknown) => value ?? null

/** What staff enter, and how the game holds it: times in seconds. */
const writers = {
  comment: keep,
  rating: keep,
  estimatedPlayTime: convertMinutesToSeconds,
  effectivePlayTime: convertMinutesToSeconds,
}
type Field = keyof typeof writers
const fields = Object.keys(writers) as Field[]

/** What was changed of the players: a colleague may have entered the rest since they were `opened`. */
const listChanges = (usersData: EvaluationsByUser, opened: EvaluationsByUser) =>
  Object.entries(usersData).flatMap(([userId, values]) => {
    if (!values?.isEdited) return []
    const changed = fields.filter((field) => !isSameValue(values[field], opened[userId]?.[field]))
    return { userId, ...Object.fromEntries(changed.map((field) => [field, writers[field](values[field])])) }
  }) as ({ userId: string } & { [Name in Field]?: unknown })[]

/** What the back end takes. */
export const computeEvaluationInput = (usersData: EvaluationsByUser, opened: EvaluationsByUser = {}) => {
  const changes = listChanges(usersData, opened)
  const listField = (field: Field) =>
    changes.flatMap(({ userId, [field]: value }) => (value === undefined ? [] : { userId, [field]: value }))
  return {
    commentUpdates: listField('comment'),
    ratingUpdates: listField('rating'),
    estimatedTimeUpdates: listField('estimatedPlayTime'),
    effectiveTimeUpdates: listField('effectivePlayTime'),
    rpeUpdates: [],
  }
}

/** What the game's tab takes over. */
export const submitEvaluationUpdateToView = (usersData: EvaluationsByUser, opened: EvaluationsByUser = {}) =>
  Object.fromEntries(listChanges(usersData, opened).map(({ userId, ...changes }) => [userId, changes]))
