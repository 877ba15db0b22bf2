import type { GameEventRecord, LegacyGameEvent } from '#/api/helpers/gameEvents'
import type { GameTeam } from '#/api/helpers/games'
import type { EventBooking } from '#/club/places/placeRecords'
import type { GameEventType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import type { LegacyLineupPlayer } from './legacyComposition'

type Names = { id?: string; firstName?: Maybe<string>; lastName?: Maybe<string> }

/** What a game's events may hold besides their minute and team. Each type has some of the fields. */
type EventDetails = {
  id: string
  period?: Maybe<number>
  comment?: Maybe<string>
  captainId?: Maybe<string>
  reasonId?: Maybe<string>
  userInfo?: Maybe<Names>
  cardReasonId?: Maybe<string>
  userScorerInfo?: Maybe<Names>
  playerAssistingId?: Maybe<string>
  userAssistingInfo?: Maybe<Names>
  bodyPartScoredFromId?: Maybe<string>
  areaScoreFromId?: Maybe<string>
  goalChanceTypeId?: Maybe<string>
  goalZoneId?: Maybe<string>
  onTarget?: Maybe<boolean>
  bodyPartShotFromId?: Maybe<string>
  areaShotFromId?: Maybe<string>
  chanceTypeId?: Maybe<string>
  userInInfo?: Maybe<Names>
  playerOutId?: Maybe<string>
  userOutInfo?: Maybe<Names>
  subReasonId?: Maybe<string>
  lineupDefinitionId?: Maybe<string>
  isTransformed?: Maybe<boolean>
  isSuccessful?: Maybe<boolean>
}

/** As the back end keeps it, in the list of its type. */
export type StoredGameEvent = GameEventRecord & EventDetails
/** In the list of all events of a game. */
export type ListedGameEvent = LegacyGameEvent & EventDetails

/** A game that belongs to one of the account's teams. The adversary is but a name. */
export type LegacyGame = {
  id: string
  date?: Maybe<string>
  /** Minutes, like all times of such a game. */
  duration?: Maybe<number>
  effectivePlayTime?: Maybe<number>
  numberOfSequences?: Maybe<number>
  homeTeam?: GameTeam
  awayTeam?: GameTeam
  competition?: Maybe<{ id: string; label?: Maybe<string> }>
  questionnaire?: Maybe<{ questionnaireId?: Maybe<string> }>
  /** Of a game that comes from a federation. */
  officialGameId?: Maybe<string | number>
  visibleToPlayers?: Maybe<boolean>
  refereeName?: Maybe<string>
  weatherId?: Maybe<string>
  comment?: Maybe<string>
  playerInstructions?: Maybe<string>
  postGameSummary?: unknown
  volleyballRules?: unknown
  adversaryPoints?: Maybe<{ adversaryNegativePoints?: unknown; adversaryPositivePoints?: unknown }>
  pitchSurface?: Maybe<{ pitchSurfaceId?: Maybe<string>; surfacePaceTypeId?: Maybe<string> }>
  location?: Maybe<{
    location?: Maybe<string>
    stadium?: unknown
    stadiumAddress?: unknown
    booking?: Maybe<EventBooking>
  }>
  gamePlayers?: Maybe<{
    captainId?: Maybe<string>
    ratings?: Maybe<{ toUser: string; rating?: Maybe<number> }[]>
    lineupPlayers?: Maybe<LegacyLineupPlayer[]>
  }>
  gameEvent?: { [Type in GameEventType]?: StoredGameEvent[] } | null
}
