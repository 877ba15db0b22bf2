/*
 * Turns the respondents of a questionnaire into grid rows, then filters, orders and describes
 * them. Each person is first joined with their squad entry, answer flags and profile data; the
 * filter and the comparisons then work on these joined records. With a game, the order follows
 * status, play time for substitutes, position group and finally name; without one it is the name
 * alone. The functions keep no state and leave their input arrays unchanged.
 */
import dayjs from 'dayjs'
import { isValidNumber } from '#/api/helpers/conversions'
import type { Respondent } from '#/api/helpers/questionnaireAnswers'
import { getGameCompositionStatusOrder } from '#/club/games/gamePlayers'
import type { GamePlayer, GameTeams, LineupViewType } from '#/club/games/gameRecords'
import { type Country, getBirthDateLabel, getCountryLabelFromAdditionalData } from '#/club/people/personLabels'
import type { UserAdditionalData, UserAdditionalDataMap } from '#/club/people/UserDataManagerContext'
import { foldText } from '#/forms/convertDiacritics'
import { translatePlayer, translateScoutingLaterality } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { compareTexts } from '#/model/compareTexts'
import { PlayerCompositionStatus } from '#/model/enums'
import type { GridDisplayOptions } from './gridOptions'

type GameData = Pick<
  GamePlayer,
  'teamId' | 'isCaptain' | 'positionGroupId' | 'shirtNumber' | 'status' | 'computedPlayTime'
> & { side: 'home' | 'away' }

/** Somebody for whom a phase can be answered. */
export type GridEntity = Respondent & {
  /** Of the game's squads. */
  gameData: GameData | null
  /**
   * For the phase whose flags were passed in, not for the questionnaire as a whole.
   */
  hasAnswer: boolean
  /** Others' answers may be hidden from the user. */
  canBeEdited: boolean
  additionalData?: UserAdditionalData
}

type Flags = Record<string, boolean | undefined>

/**
 * The flag maps may be keyed by user id or by player id, so a hit under either one counts.
 */
const hasFlag = (flags: Flags, { userId, playerId }: Respondent) => Boolean(flags[userId] || flags[playerId ?? ''])

/**
 * Missing teams, sheets or player lists become empty arrays, so callers can iterate without
 * checks.
 */
export const listSquads = (teams: GameTeams | null | undefined) => ({
  home: teams?.home?.players?.players ?? [],
  away: teams?.away?.players?.players ?? [],
})

export const computeQuestionnaireEntities = (
  people: Respondent[] | null | undefined,
  answering: Flags,
  hidden: Flags,
  additionalData: UserAdditionalDataMap,
  teams?: GameTeams | null,
): GridEntity[] => {
  const { home, away } = listSquads(teams)
  // Keyed by user id for a single lookup per person. Should an id occur in both squads, the away
  // entry replaces the home one, because it is inserted later.
  const squad = new Map([...home, ...away].map((player) => [player.participant.userInfo.id, player]))
  return (people ?? []).map((person) => {
    // Undefined for people in neither squad; they stay in the result with gameData null.
    const player = squad.get(person.userId)
    return {
      ...person,
      gameData: player
        ? { ...player, side: player.teamId === teams?.home?.team?.teamId ? ('home' as const) : ('away' as const) }
        : null,
      hasAnswer: hasFlag(answering, person),
      canBeEdited: !hasFlag(hidden, person),
      additionalData: additionalData[person.userId],
    }
  })
}

/**
 * The group a player has in the game takes precedence over the one in their profile.
 */
const getPositionGroup = ({ gameData, additionalData }: GridEntity) =>
  gameData?.positionGroupId || additionalData?.positionGroupId

/** Whoever has no position group comes last. */
const compareGroups = (one: GridEntity, other: GridEntity) => {
  const groups = [getPositionGroup(one), getPositionGroup(other)]
  // With a group on one side only, the subtraction decides: a person with a group against one
  // without gives 0 - 1 = -1 and so comes first. Two people without a group give 0, which leaves
  // the decision to the next criterion.
  return groups[0] && groups[1] ? compareTexts(groups[0], groups[1]) : Number(!groups[0]) - Number(!groups[1])
}

const compareInGame = (one: GridEntity, other: GridEntity) => {
  const [first, second] = [one.gameData, other.gameData]
  // People outside the squads have no status and are passed on as undefined, so the order function
  // also determines their place.
  const byStatus = getGameCompositionStatusOrder(first?.status) - getGameCompositionStatusOrder(second?.status)
  if (byStatus !== 0) return byStatus
  const areSubstitutes = first?.status === PlayerCompositionStatus.Substitute
  // Longer play time comes first: for 300 against 1200 the result is 1200 - 300 = 900, which moves
  // the second person ahead. A missing time counts as 0, and people who are not substitutes skip
  // this step.
  const byPlayTime = areSubstitutes ? (second?.computedPlayTime ?? 0) - (first?.computedPlayTime ?? 0) : 0
  return byPlayTime || compareGroups(one, other)
}

const nameOf = (person: Respondent) => foldText(translatePlayer(person))

/** The people to show, in order: those of a game by their part in it, all others by name. */
export const filterVisibleEntities = (
  entities: GridEntity[],
  { hidePlayerWithAnswer }: Pick<GridDisplayOptions, 'hidePlayerWithAnswer'>,
  teams: GameTeams | null | undefined,
  viewType: LineupViewType | null | undefined,
) => {
  // Null means no narrowing by team. That covers 'all' and also a chosen side without a game,
  // where filtering would have nothing to compare with.
  const side = teams && viewType && viewType !== 'all' ? viewType : null
  return entities
    .filter(({ hasAnswer }) => !hidePlayerWithAnswer || !hasAnswer)
    .filter(({ gameData }) => !side || gameData?.teamId === teams?.[side]?.team?.teamId)
    .sort((one, other) => (teams ? compareInGame(one, other) : 0) || compareTexts(nameOf(one), nameOf(other)))
}

/** Country, birth date, foot and shirt number, as far as they are known. */
export const buildUserSubtitleInfo = (
  additionalData: UserAdditionalData | null | undefined,
  gameData: GameData | null,
  countries: Record<string, Country | undefined>,
  today?: string,
) => {
  const { birthDate, laterality } = additionalData ?? {}
  // The number worn in the game is tried before the one in the profile. If neither is valid the
  // result is undefined, which is what the check below tests for.
  const shirtNumber = [gameData?.shirtNumber, additionalData?.shirtNumber].find(isValidNumber)
  // Unknown values leave falsy entries that are removed before joining, so no stray separator
  // appears. With just laterality and a shirt number known, the text has two parts and one dash.
  const parts = [
    additionalData && getCountryLabelFromAdditionalData(additionalData, countries),
    birthDate &&
      `${dayjs(birthDate).format('L')} (${translate('x_years', { count: Number(getBirthDateLabel(birthDate, today)) })})`,
    laterality && translateScoutingLaterality(laterality),
    shirtNumber !== undefined && translateScouting('x_shirt_number', { x: shirtNumber }),
  ]
  return parts.filter(Boolean).join(' - ')
}
