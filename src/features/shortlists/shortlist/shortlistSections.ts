import type { SelectedSearchResult } from '#/club/search/SearchContext'
import type { ShortlistCategory, ShortlistEntry } from '#/club/shortlists/shortlistRecords'

/** A category as the screen lists it. */
export type CategorySection = {
  id: string
  title: string
  color?: string | null
  positionId?: string | null
  data: ShortlistEntry[]
}

export const transformCategoryToSection = ({ id, label, color, positionId, players }: ShortlistCategory) => ({
  id,
  title: label,
  color,
  positionId,
  // A player who was deleted leaves his place behind.
  data: (players ?? []).filter(({ player }) => player),
})

/** What a search for a player has handed back, as an entry of a category. It has no id of the service yet. */
export const transformSearchPlayerToShortlistPlayer = (
  categoryId: string,
  { id, label, playerData }: SelectedSearchResult,
  now: Date,
): ShortlistEntry => ({
  id: `${categoryId}-${id}-${now.toISOString()}`,
  player: playerData
    ? { ...playerData, korvelUserId: id, position: playerData.positionGroupId }
    : { korvelUserId: id, firstName: label, lastName: '' },
})

/** Changes the players of one category. */
export const changeSection = (
  sections: CategorySection[],
  categoryId: string,
  change: (entries: ShortlistEntry[]) => ShortlistEntry[],
): CategorySection[] =>
  sections.map((section) => (section.id === categoryId ? { ...section, data: change(section.data) } : section))

export const listUserIds = (sections: CategorySection[]) =>
  sections.flatMap(({ data }) => data.map(({ player }) => player.korvelUserId))

export const countPlayers = (sections: CategorySection[]) => sections.flatMap(({ data }) => data).length
