/*
 * Turns games into a league table: each team's results are counted from its own side, the rows are
 * sorted, and ranks are given last. Nothing here looks at dates or phases, so the caller has to
 * pass only the games that should count. Teams level on points, goal difference and goals scored
 * keep the order they came in and still get successive ranks.
 */
import type { RankingRow } from '#/club/competitions/rankings'
import type { GameTeamInfo } from '#/club/games/gameRecords'
import { GamePeriodType } from '#/model/enums'
import type { GameCopy } from './demo/games'

const pointsOfWin = 3

export const getScore = ({ game }: Pick<GameCopy, 'game'>, wanted: GamePeriodType = GamePeriodType.Full) =>
  game.info.periods?.find(({ type }) => type === wanted)?.score

const count = (team: GameTeamInfo, games: GameCopy[]) => {
  const results = games.flatMap((copy) => {
    const { home, away } = copy.game.teams
    const [score, isHome] = [getScore(copy), home?.team?.teamId === team.teamId]
    // A game adds nothing, not even to the matches played, when it has no full-time score or the
    // team is on neither side.
    if (!score || (!isHome && away?.team?.teamId !== team.teamId)) return []
    const [own, other] = [score.home ?? 0, score.away ?? 0]
    return isHome ? { own, other } : { own: other, other: own }
  })
  const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)
  const matchesWon = results.filter(({ own, other }) => own > other).length
  const matchesDrawn = results.filter(({ own, other }) => own === other).length
  const goalsFor = sum(results.map(({ own }) => own))
  const goalsAgainst = sum(results.map(({ other }) => other))
  // One 2-1 win and one 0-0 draw give 3 * 1 + 1 = 4 points and a goal difference of 1.
  return {
    id: team.teamId ?? '',
    name: team.name ?? '',
    logoUrl: team.logoUrl,
    points: pointsOfWin * matchesWon + matchesDrawn,
    matchesPlayed: results.length,
    matchesWon,
    matchesDrawn,
    matchesLost: results.length - matchesWon - matchesDrawn,
    goalDifference: goalsFor - goalsAgainst,
    goalsFor,
    goalsAgainst,
  }
}

/** What the teams have won from each other, the best one first. */
export const rankTeams = (teams: GameTeamInfo[], games: GameCopy[]): RankingRow[] =>
  teams
    .map((team) => count(team, games))
    .sort(
      (one, other) =>
        other.points - one.points || other.goalDifference - one.goalDifference || other.goalsFor - one.goalsFor,
    )
    .map((row, index) => ({ ...row, rank: index + 1 }))
