/*
 * Turns the flat list of players into titled sections. Players are first filtered, then sorted by
 * name, then put into the place or places that the chosen sort gives them; last, the sections
 * themselves are ordered. As the names are sorted before the players are spread, each section is
 * in name order without a sort of its own. Players without a group or position have special ids,
 * which filters and sections share.
 */
import { positionGroupOrderMap } from '#/club/games/compositionRules'
import { NO_FORM_TYPE } from '#/club/players/FormTypesContext'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { foldText } from '#/forms/convertDiacritics'
import { translatePlayer, translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { compareTexts } from '#/model/compareTexts'
import type { SportId } from '#/model/enums'
import { NO_GROUP, NO_POSITION_GROUP, type PlayerListFilterValues } from './playerListOptions'

export const PlayerSort = {
  Team: 'team',
  Alphabetical: 'alphabetical',
  Position: 'position',
  FormType: 'form-type',
  Group: 'group',
} as const
export type PlayerSort = (typeof PlayerSort)[keyof typeof PlayerSort]

export type PlayerSection = { id: string; title: string; data: TeamSeasonPlayer[] }

type FormTypesMap = Record<string, { label?: string | null } | undefined>
type Place = Pick<PlayerSection, 'id' | 'title'>

/**
 * All conditions must hold. An empty `teamIds` or `positionGroupIds` lets nobody through, whereas
 * an empty `groupIds` switches the group test off. The status is tested only once form types are
 * known, and only for players who have one.
 */
const isKept = (
  player: TeamSeasonPlayer,
  { teamIds, positionGroupIds, formTypes, groupIds }: PlayerListFilterValues,
  query: string,
  knowsFormTypes: boolean,
) => {
  const { firstName, lastName, status } = player
  const groups = player.groups ?? []
  return (
    player.teams.some(({ teamId }) => teamIds.includes(teamId)) &&
    positionGroupIds.includes(player.positionGroupId || NO_POSITION_GROUP) &&
    // Either name may come first.
    foldText(`${firstName ?? ''} ${lastName ?? ''} ${firstName ?? ''}`).includes(query) &&
    (!knowsFormTypes || !status || formTypes.includes(status)) &&
    (groupIds.length === 0 ||
      groups.some(({ groupId }) => groupIds.includes(groupId)) ||
      (groups.length === 0 && groupIds.includes(NO_GROUP)))
  )
}

const withoutGroup = (): Place => ({ id: NO_GROUP, title: translate('group.without_group') })

/** The sections in which a player stands. */
const findPlaces = (
  player: TeamSeasonPlayer,
  sort: PlayerSort,
  filters: PlayerListFilterValues,
  sportId: SportId | null,
  formTypesMap: FormTypesMap,
): Place[] => {
  const { teams, groups, positionGroupId, status } = player
  switch (sort) {
    case PlayerSort.Team:
      // A player in two ticked teams stands in both sections; teams that aren't ticked open none.
      return teams
        .filter(({ teamId }) => filters.teamIds.includes(teamId))
        .map(({ teamId, teamName }) => ({ id: teamId, title: teamName ?? '' }))
    case PlayerSort.Group:
      if (!groups?.length) return [withoutGroup()]
      return groups
        .filter(({ groupId }) => filters.groupIds.includes(groupId))
        .map(({ groupId, name }) => ({ id: groupId, title: name ?? '' }))
    case PlayerSort.FormType: {
      // With status 'fit' the title is the label of 'fit', or 'fit' itself as long as the map has
      // no label for it. The id stays the status, so two types with the same label don't merge.
      const title = (status && (formTypesMap[status]?.label || status)) || translate('form_type.unknown')
      return [{ id: status || NO_FORM_TYPE, title }]
    }
    case PlayerSort.Position:
      return positionGroupId
        ? [{ id: positionGroupId, title: translateSportPositionGroup(sportId, positionGroupId) }]
        : [{ id: NO_POSITION_GROUP, title: translate('without_position') }]
    default: {
      // Destructuring takes the first whole character, and an empty name gives an empty initial.
      // The letter keeps its accent, so É is a section apart from E.
      const [initial = ''] = translatePlayer(player)
      return [{ id: initial.toUpperCase(), title: initial.toUpperCase() }]
    }
  }
}

const getRank = (sort: PlayerSort, sportId: SportId | null) => {
  const ranks = positionGroupOrderMap[sportId ?? '']
  return ({ id, title, data }: PlayerSection): [number, string] => {
    switch (sort) {
      case PlayerSort.Position:
        // A group that the sport's order doesn't know goes near the end with 999, ahead of the
        // players without a position at 1000.
        return [id === NO_POSITION_GROUP ? 1000 : (ranks?.[id] ?? 999), '']
      case PlayerSort.FormType:
        // Fullest first: 5 players give -5, which sorts before the -2 of a section with 2.
        return [-data.length, '']
      case PlayerSort.Group:
        // `Number(true)` is 1, so the section without a group comes last whatever its title.
        return [Number(id === NO_GROUP), title.toLowerCase()]
      default:
        return [0, title.toLowerCase()]
    }
  }
}

/** By character code, as the back end sorts, not by the rules of a language. */
const sortByKey = <Item>(items: Item[], getKey: (item: Item) => [number, string]) =>
  items
    .map((item) => ({ item, key: getKey(item) }))
    .sort((one, other) => one.key[0] - other.key[0] || compareTexts(one.key[1], other.key[1]))
    .map(({ item }) => item)

/** The players that pass the filters and the search, as the list shows them. */
export const convertPlayersToSection = (
  players: TeamSeasonPlayer[],
  sort: PlayerSort,
  filters: PlayerListFilterValues,
  searchValue: string,
  sportId: SportId | null,
  formTypesMap: FormTypesMap,
) => {
  const query = foldText(searchValue)
  const knowsFormTypes = Object.keys(formTypesMap).length > 0
  const sections = new Map<string, PlayerSection>()
  // A set, because one player may be placed twice: somebody in two ticked teams adds two rows but
  // counts once. A player who gets no place isn't counted.
  const shownIds = new Set<string>()
  const kept = players.filter((player) => isKept(player, filters, query, knowsFormTypes))
  for (const player of sortByKey(kept, (player) => [0, translatePlayer(player).toLowerCase()])) {
    for (const place of findPlaces(player, sort, filters, sportId, formTypesMap)) {
      // The first player to reach a place creates its section, and later ones join it by id.
      const section = sections.get(place.id) ?? { ...place, data: [] }
      sections.set(place.id, section)
      section.data.push(player)
      shownIds.add(player.playerId)
    }
  }
  return { sections: sortByKey([...sections.values()], getRank(sort, sportId)), playersCount: shownIds.size }
}
