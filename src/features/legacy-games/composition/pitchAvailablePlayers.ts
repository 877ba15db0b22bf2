/*
 * Finds the players who can be offered for a spot and arranges them for display. The candidates
 * come from those called up or from the whole team, are narrowed by team, name and what they
 * already are in the game, and can then be split into titled sections by position group. Nothing
 * here changes the lineup.
 */
import { positionGroupOrderMap } from '#/club/games/compositionRules'
import type { PlayerMap, TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { foldText } from '#/forms/convertDiacritics'
import { translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { getPositionGroupOfPosition } from '#/model/positions'
import type { LegacyLineupPlayer, LegacyLineupPlayersMap } from '../legacyComposition'
import { type PlayerOfLineup, transformLineupPlayersIntoPlayers } from '../lineupPlayerMaps'
import { computeLineupRepartitionByPositions, type PitchSpotData, UNKNOWN_GROUP } from './lineupRules'

export type CompositionFilters = {
  /** Only who is called up. */
  onlyConvene: boolean
  /** Empty for all teams. */
  teamIds: string[]
}
export type Candidate = TeamSeasonPlayer | PlayerOfLineup
export type CandidateSection = { id: string; title: string; data: Candidate[] }

/**
 * Stored team ids survive only if the game still has players of that team: stored a and b with
 * only b present leave b. A stored false for onlyConvene is kept, while a missing value means
 * true.
 */
export const computeDefaultFilters = (
  stored: Partial<CompositionFilters> | null | undefined,
  gamePlayerTeamIds: string[],
): CompositionFilters => ({
  onlyConvene: stored?.onlyConvene ?? true,
  teamIds: (stored?.teamIds ?? []).filter((teamId) => gamePlayerTeamIds.includes(teamId)),
})

type Search = {
  lineupPlayers: LegacyLineupPlayer[]
  lineupPlayersMap: LegacyLineupPlayersMap
  players: TeamSeasonPlayer[]
  playersMap: PlayerMap
  filters: CompositionFilters
  searchValue: string
  selectedPitchData: PitchSpotData
}

/** Who can be put on the spot. Somebody on the pitch may move; on the bench nobody is added twice. */
export const computeFilteredPlayers = ({
  filters,
  searchValue,
  selectedPitchData: spot,
  ...search
}: Search): Candidate[] => {
  const candidates: Candidate[] = filters.onlyConvene
    ? transformLineupPlayersIntoPlayers(search.lineupPlayers, search.playersMap)
    : search.players
  const wanted = foldText(searchValue)
  // Somebody is already there only when the spot has no position and his status equals the spot's.
  // The first name is repeated after the last one, so Zoë Lee is searched as "zoe lee zoe" and
  // both "zoe lee" and "lee zoe" match.
  return candidates.filter(({ playerId, firstName, lastName, teams }) => {
    const isThere = !spot.positionId && search.lineupPlayersMap[playerId]?.status === spot.status
    const isOfTeam = filters.teamIds.length === 0 || teams.some(({ teamId }) => filters.teamIds.includes(teamId))
    // Either name may come first.
    return !isThere && isOfTeam && foldText([firstName, lastName, firstName].join(' ')).includes(wanted)
  })
}

/** The spot's own part of the team comes first. */
export const retrievePitchPositionsSections = (
  players: Candidate[],
  lineupPlayersMap: LegacyLineupPlayersMap,
  sportId: string | null,
  { positionId, pitchPlayer }: PitchSpotData,
): CandidateSection[] => {
  // Undefined positions, as on the bench, name no part of the team to put first.
  const spotGroup = getPositionGroupOfPosition(positionId)
  // The spot's group gets -1 to come before those in the sport's order. Groups missing from that
  // order, such as the one for unknown positions, get the largest rank and come last.
  const rankOf = (groupId: string) =>
    groupId === spotGroup ? -1 : (positionGroupOrderMap[sportId ?? '']?.[groupId] ?? Number.MAX_SAFE_INTEGER)
  // The spot's present holder is left out, since choosing him would change nothing.
  return [...computeLineupRepartitionByPositions(players, lineupPlayersMap, sportId, pitchPlayer)]
    .sort(([one], [other]) => rankOf(one) - rankOf(other))
    .map(([id, data]) => ({
      id,
      title:
        id === UNKNOWN_GROUP ? translate('others', { count: data.length }) : translateSportPositionGroup(sportId, id),
      data,
    }))
}
