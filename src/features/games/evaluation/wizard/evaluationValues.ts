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

const listValues = (usersData: EvaluationsByUser) =>
  Object.entries(usersData).flatMap(([userId, values]) => (values ? { userId, ...values } : []))

/** What the back end takes: those alone who were edited. */
export const computeEvaluationInput = (usersData: EvaluationsByUser) => {
  const edited = listValues(usersData).filter(({ isEdited }) => isEdited)
  return {
    commentUpdates: edited.map(({ userId, comment }) => ({ userId, comment: comment ?? null })),
    ratingUpdates: edited.map(({ userId, rating }) => ({ userId, rating: rating ?? null })),
    estimatedTimeUpdates: edited.map(({ userId, estimatedPlayTime }) => ({
      userId,
      estimatedPlayTime: convertMinutesToSeconds(estimatedPlayTime),
    })),
    effectiveTimeUpdates: edited.map(({ userId, effectivePlayTime }) => ({
      userId,
      effectivePlayTime: convertMinutesToSeconds(effectivePlayTime),
    })),
    rpeUpdates: [],
  }
}

/** What the game's tab takes over: everybody, with the times in seconds. */
export const submitEvaluationUpdateToView = (usersData: EvaluationsByUser) =>
  Object.fromEntries(
    listValues(usersData).map(({ userId, comment, rating, ...times }) => [
      userId,
      {
        comment,
        rating,
        effectivePlayTime: convertMinutesToSeconds(times.effectivePlayTime),
        estimatedPlayTime: convertMinutesToSeconds(times.estimatedPlayTime),
        computedPlayTime: convertMinutesToSeconds(times.computedPlayTime),
      },
    ]),
  )
