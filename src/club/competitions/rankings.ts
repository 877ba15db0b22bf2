/*
 * Orders the groups of a tournament and picks the rows that matter for one team. Missing input
 * gives an empty list instead of an error, and sorting leaves the caller's arrays untouched.
 */
import { compareBy } from '#/model/compareTexts'
import type { Maybe } from '#/model/Maybe'

/**
 * Can be text, so check and convert it before calculating.
 */
type Figure = number | string | null

export type RankingRow = {
  /** Of the team. */
  id: string
  name: string
  logoUrl?: string | null
  rank: number
  points?: Figure
  matchesPlayed?: Figure
  matchesWon?: Figure
  matchesDrawn?: Figure
  matchesLost?: Figure
  goalDifference?: Figure
  goalsFor?: Figure
  goalsAgainst?: Figure
}

/** One group of a tournament. */
export type StageRanking = { groupName?: string | null; ranking?: RankingRow[] | null }

const rowsAround = 3

export const sortTeamRanking = (ranking: Maybe<RankingRow[]>): RankingRow[] =>
  [...(ranking ?? [])].sort((one, other) => one.rank - other.rank)

/** A single group needs no name. */
export const sortCompetitionRankings = (stages: Maybe<StageRanking[]>): StageRanking[] => {
  // Each stage is copied here, so the sort below reorders a new array.
  const sorted = (stages ?? []).map((stage) => ({ ...stage, ranking: sortTeamRanking(stage.ranking) }))
  if (sorted.length === 1) return [{ ranking: sorted[0].ranking }]
  return sorted.sort(compareBy(({ groupName }) => groupName))
}

/** The group in which the team plays. */
export const findTeamGroupRanking = (stages: Maybe<StageRanking[]>, teamId: Maybe<string>): RankingRow[] => {
  if (!stages?.length) return []
  // Without a team the first group stands in.
  if (stages.length === 1 || !teamId) return stages[0].ranking ?? []
  // A team found in several groups gets the last of them.
  return stages.findLast(({ ranking }) => ranking?.some(({ id }) => id === teamId))?.ranking ?? []
}

/** The team with its neighbours; nothing when it isn't ranked. */
export const sliceCompetitionRanking = (ranking: Maybe<RankingRow[]>, teamId: Maybe<string>): RankingRow[] => {
  const position = ranking?.findIndex(({ id }) => id === teamId) ?? -1
  if (!ranking || position < 0) return []
  // Keeps the window full at both ends: for index 9 of 10 rows, min(8, 7) starts at 7 and gives
  // the last three; for index 0, -1 is raised to 0.
  const start = Math.max(0, Math.min(position - 1, ranking.length - rowsAround))
  return ranking.slice(start, start + rowsAround)
}
