import {
  CardReasonType,
  FutsalAreaScoredFromType,
  FutsalGoalChanceType,
  GameSide,
  GoalAreaType,
  GoalChanceType,
  PlayerCompositionStatus,
  SportId,
} from '#/model/enums'
import { extractEnumValue } from '#/model/extractEnumValue'

type Id = string | null | undefined
export type GameTeam = { teamId?: string; teamName?: string | null; score?: number | null }
export type ScoredGoal = { teamId?: string; isOwnGoal?: boolean }
export type TitledGame = { homeTeam?: GameTeam; awayTeam?: GameTeam; gameEvent?: { goals?: ScoredGoal[] } | null }
export type SelectOption = { label: string; value: string }
type Translate = (key: string) => string

/** The order of the players of a convocation. */
export const conveneStatusOrder: PlayerCompositionStatus[] = [
  PlayerCompositionStatus.Convened,
  PlayerCompositionStatus.Starter,
  PlayerCompositionStatus.Substitute,
  PlayerCompositionStatus.OffGameSheet,
]

/** Counted from the goals: an own goal counts for the other side. */
export const computeGameScore = (game?: TitledGame | null) => {
  const score = { homeScore: 0, awayScore: 0 }
  for (const goal of game?.gameEvent?.goals ?? []) {
    const isHomeTeam = goal.teamId === game?.homeTeam?.teamId
    if (!isHomeTeam && goal.teamId !== game?.awayTeam?.teamId) continue
    if (isHomeTeam === !goal.isOwnGoal) score.homeScore += 1
    else score.awayScore += 1
  }
  return score
}

export const extractGameTitle = (game: TitledGame, noScore = false, scoreFromEvents = false): string => {
  const { homeScore, awayScore } = scoreFromEvents
    ? computeGameScore(game)
    : { homeScore: game.homeTeam?.score ?? 0, awayScore: game.awayTeam?.score ?? 0 }
  const middle = noScore ? '-' : `${homeScore} - ${awayScore}`
  return `${game.homeTeam?.teamName ?? ''} ${middle} ${game.awayTeam?.teamName ?? ''}`
}

export const extractGameSide = (teamId: Id, game: TitledGame): GameSide =>
  teamId !== game.homeTeam?.teamId && teamId === game.awayTeam?.teamId ? GameSide.Away : GameSide.Home

const gameMinutes: Record<string, number | undefined> = {
  [SportId.Handball]: 60,
  [SportId.FieldHockey]: 60,
  [SportId.Rugby]: 80,
  [SportId.Basketball]: 40,
  [SportId.Futsal]: 40,
  [SportId.Baseball]: 180,
}
export const defaultSportGameV2Duration = (sportId: Id) => gameMinutes[sportId ?? ''] ?? 90

const defaultCompetitionIds: Record<string, string | undefined> = {
  [SportId.Football]: '2',
  [SportId.Rugby]: '18',
  [SportId.FieldHockey]: '10',
  [SportId.Volleyball]: '12',
  [SportId.Handball]: '22',
  [SportId.Futsal]: '35',
  [SportId.Basketball]: '41',
}
export const findDefaultCompetitionBySport = <Competition extends { id: string }>(
  competitions: Competition[] | null | undefined,
  sportId: Id,
): Competition | undefined => {
  const wantedId = defaultCompetitionIds[sportId ?? '']
  return wantedId ? competitions?.find(({ id }) => id === wantedId) : competitions?.[0]
}

const commonCardReasons = [
  CardReasonType.DangerousPlay,
  CardReasonType.ViolentBehavior,
  CardReasonType.Contestation,
  CardReasonType.Misconduct,
  CardReasonType.Other,
  CardReasonType.NoReason,
]
const rugbyCardReasons = [
  CardReasonType.Obstruction,
  CardReasonType.Brutality,
  CardReasonType.TackleAfterPass,
  CardReasonType.WalkOnAPlayer,
  CardReasonType.OffensiveTackle,
  CardReasonType.SpearTackle,
  CardReasonType.PlayInTheAir,
  CardReasonType.SealingOff,
  CardReasonType.Bridging,
]
export const getCardReasonsValuesBySport = (sportId: Id): CardReasonType[] => [
  ...(sportId === SportId.Rugby ? rugbyCardReasons : []),
  ...commonCardReasons,
]

/** One option a member, labelled by the member's name. */
export const getSportiveDataOptions = (
  table: Readonly<Record<string, string>> | null | undefined,
  keyPrefix: string,
  translate: Translate | null | undefined,
): SelectOption[] => {
  if (!table || !translate) return []
  const prefix = keyPrefix && `${keyPrefix}.`
  return Object.values(table).map((value) => ({
    label: translate(`${prefix}${extractEnumValue(table, value)}`),
    value,
  }))
}

const goalAreas: Record<string, Readonly<Record<string, string>> | undefined> = {
  [SportId.Football]: GoalAreaType,
  [SportId.Futsal]: FutsalAreaScoredFromType,
}
export const getGoalAreaTypeOptionBySport = (
  sportId: Id,
  keyPrefix: string,
  translate: Translate | null | undefined,
  surfaceOnly = false,
): SelectOption[] => {
  const options = getSportiveDataOptions(goalAreas[sportId ?? ''], keyPrefix, translate)
  return surfaceOnly && sportId === SportId.Football
    ? options.filter(({ value }) => value === GoalAreaType.Surface)
    : options
}

const goalChances: Record<string, Readonly<Record<string, string>> | undefined> = {
  [SportId.Football]: GoalChanceType,
  [SportId.Futsal]: FutsalGoalChanceType,
}
export const getGoalChanceTypeOptionBySport = (
  sportId: Id,
  keyPrefix: string,
  translate: Translate | null | undefined,
) => getSportiveDataOptions(goalChances[sportId ?? ''], keyPrefix, translate)
