import type { GameContext, GameSide, PlayerCareerAppearance, PlayerCareerGameVersion } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

/** One game of a player, whoever has written it down. */
export type CareerGame = {
  id: string
  /** Of the game that holds this one in one of its contexts. */
  groupingId?: Maybe<string>
  gameVersion?: PlayerCareerGameVersion
  context?: Maybe<GameContext>
  date?: Maybe<string>
  seasonId?: Maybe<string>
  competitionId?: Maybe<string>
  /** Names the competition when it has no id of its own. */
  competitionTypeId?: Maybe<string>
  /** On which the player played. */
  side: GameSide
  homeTeamId?: Maybe<string>
  awayTeamId?: Maybe<string>
  homeTeamName?: Maybe<string>
  awayTeamName?: Maybe<string>
  played?: boolean
  started?: boolean
  appearance?: Maybe<PlayerCareerAppearance>
  minutesPlayed?: Maybe<number>
  /** How long the game was. */
  minutesTotal?: Maybe<number>
  positionId?: Maybe<string>
  lineupName?: Maybe<string>
  /** Set when there is a video. */
  videoType?: Maybe<string>
  score?: Maybe<{ home?: Maybe<number>; away?: Maybe<number> }>
  statistics?: Maybe<Partial<Record<CareerStatistic, Maybe<number>>>>
  /** The official sources that know the game; none for one that the account entered itself. */
  officialLinks?: Maybe<{ source: string }[]>
}

export type CareerStatistic = 'goals' | 'assists' | 'yellowCards' | 'redCards' | 'shots' | 'twoMinutes'

export type CareerSeason = { seasonId: string; seasonName: string; endDate?: Maybe<string> }
export type CareerTeam = { teamId: string; name?: Maybe<string>; logoUrl?: Maybe<string> }
export type CareerCompetition = {
  competitionId?: Maybe<string>
  competitionTypeId?: Maybe<string>
  name?: Maybe<string>
  logoUrl?: Maybe<string>
  /** "club" or "international". */
  type?: Maybe<string>
  officialLinks?: Maybe<object[]>
}

/** As the back end answers it. */
export type PlayerCareer = {
  games?: Maybe<CareerGame[]>
  seasons?: Maybe<CareerSeason[]>
  competitions?: Maybe<CareerCompetition[]>
  teams?: Maybe<CareerTeam[]>
}

export const getCompetitionKey = ({
  competitionId,
  competitionTypeId,
}: Pick<CareerGame, 'competitionId' | 'competitionTypeId'>) => competitionId || competitionTypeId || null
