/*
 * Narrows the candidates by name and by four lists of allowed values, and builds the options for
 * the status and group filters. A player must pass the name search and each of the four lists;
 * within one list a single match is enough.
 */
import type { SelectOption } from '#/forms/SelectOption'
import { translatePlayerCompositionStatus } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { PlayerCompositionStatus } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { matchUserName } from '../players/matchUserName'
import type { LineupCandidate } from './lineupCandidates'

/** Empty lists let everybody through. */
export type CandidateFilters = { status: string[]; teamIds: string[]; formIds: string[]; groupIds: string[] }

/**
 * One shared object, which the store uses as its initial and its reset value: replace it, don't
 * change it in place.
 */
export const emptyFilters: CandidateFilters = { status: [], teamIds: [], formIds: [], groupIds: [] }

/** Stands for players without status. */
const NO_STATUS = 'NONE'

export const hasActiveFilters = (filters: CandidateFilters) =>
  Object.values(filters).some((values) => values.length > 0)

export const filterAvailablePlayers = (
  players: LineupCandidate[],
  searchText: string,
  filters: Maybe<CandidateFilters>,
): LineupCandidate[] => {
  // Without filters the same array comes back, and the search text isn't applied.
  if (!filters) return players
  // With ['u19'] allowed, a player of ['own', 'u19'] passes and one without teams doesn't. Null
  // values match nothing, which is why a missing status is swapped for NO_STATUS below.
  const passes = (allowed: string[], values: Maybe<string>[]) =>
    allowed.length === 0 || values.some((value) => value && allowed.includes(value))
  return players.filter(
    (player) =>
      matchUserName(player.participant.userInfo, searchText) &&
      passes(filters.teamIds, player.otherTeamIds ?? []) &&
      passes(filters.status, [player.status || NO_STATUS]) &&
      passes(filters.formIds, [player.form]) &&
      passes(
        filters.groupIds,
        (player.groups ?? []).map(({ groupId }) => groupId),
      ),
  )
}

/**
 * The option for players without status stays on top; the others are sorted by their translated
 * label.
 */
export const computeStatusOptions = (): SelectOption<string>[] => [
  { value: NO_STATUS, label: translate('game.without_status') },
  ...Object.values(PlayerCompositionStatus)
    .map((value) => ({ value, label: translatePlayerCompositionStatus(value) }))
    .sort(compareLabels),
]

export const computeGroupsOptions = (players: Maybe<LineupCandidate[]>): SelectOption<string>[] => {
  const groups = (players ?? []).flatMap((player) => player.groups ?? [])
  // Keyed by group id, so a group shared by many players gives one option; the name met last wins.
  const names = new Map(groups.map(({ groupId, name }) => [groupId, name ?? '']))
  return [...names].map(([value, label]) => ({ value, label })).sort(compareLabels)
}
