import type { EventVideoType, GameContext } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import type { GameTeamInfo } from './gameRecords'

type Sides = { home?: number | null; away?: number | null }

type Competition = { id?: string | null; name?: string | null; logo?: string | null; countryId?: string | null }
type CompetitionType = { id?: string | null; name?: string | null }

/** A game as searches list it. */
export type GameSearchItem = {
  /** Of this copy; the generic event is that of all copies. */
  eventId: string
  genericEvent: { id: string; title?: string | null; startDate?: string | null }
  context?: GameContext
  /** Those under which the game exists. */
  contexts?: GameContext[] | null
  videoType?: EventVideoType | null
  home?: GameTeamInfo | null
  away?: GameTeamInfo | null
  score?: Sides | null
  penaltyScore?: Sides | null
  competition?: Competition | null
  /** Of a game without competition. */
  competitionType?: CompetitionType | null
  /** The week of a league, the round of a cup. */
  phase?: string | null
  played?: boolean | null
  /** The account's team that plays in it or looks at it. */
  owningTeamId?: string | null
  creator?: { id: string; firstName?: string; lastName?: string } | null
  /** The official games behind it. */
  officialLinks?: { id?: string | null }[] | null
}

type SideScore = { score?: number | null; penaltyScore?: number | null }

/** A game as rows show it. */
export type GameRowRecord = {
  id: string
  label?: string | null
  date?: string | null
  context?: GameContext | null
  contexts?: GameContext[] | null
  videoType?: EventVideoType | null
  home?: GameTeamInfo | null
  away?: GameTeamInfo | null
  homeScore: SideScore
  awayScore: SideScore
}

export const transformGameDataToGameRow = ({ genericEvent, score, penaltyScore, ...game }: GameSearchItem) =>
  ({
    id: genericEvent.id,
    label: genericEvent.title,
    date: genericEvent.startDate,
    context: game.context,
    contexts: game.contexts,
    videoType: game.videoType,
    home: game.home,
    away: game.away,
    homeScore: { score: score?.home, penaltyScore: penaltyScore?.home },
    awayScore: { score: score?.away, penaltyScore: penaltyScore?.away },
  }) satisfies GameRowRecord

export type GenericCompetitionLight = {
  id: string
  name?: string | null
  logo?: string | null
  countryId?: string | null
  /** Such a one has no page. */
  isCompetitionType: boolean
}

export const transformCompetitionToGenericCompetitionLight = (
  competition: Maybe<Competition>,
  competitionType: Maybe<CompetitionType>,
): GenericCompetitionLight | null => {
  if (competition?.id) {
    const { id, name, logo, countryId } = competition
    return { id, name, logo, countryId, isCompetitionType: false }
  }
  if (competitionType?.id) return { id: competitionType.id, name: competitionType.name, isCompetitionType: true }
  return null
}
