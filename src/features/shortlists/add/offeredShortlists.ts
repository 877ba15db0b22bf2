/*
 * Decides which shortlists are offered and in what order. Offered are those from the whole folder
 * tree in which the user is an editor and which have at least one category, since a player is
 * added to a category.
 */
import type { ShortlistFolder, ShortlistSummary } from '#/club/shortlists/shortlistRecords'
import { convertStringToSearchable, getAllShortlist } from '#/club/shortlists/shortlistTree'
import { compareLabels } from '#/model/compareTexts'
import { SharingRole } from '#/model/enums'

export type SortDirection = 'asc' | 'desc'
export type SortField = 'last_update' | 'label'

/** Those to which the user may add somebody. */
export const getOfferedShortlists = (root: ShortlistFolder): ShortlistSummary[] =>
  getAllShortlist(root).filter(
    ({ sharing, categories }) => sharing?.connectedUserRole === SharingRole.Editor && categories?.length,
  )

/**
 * Time in whole seconds, by creation date if there was no update. A missing or unreadable date
 * gives NaN and so 0, which counts as the oldest.
 */
const getTime = ({ lastUpdateDate, creationDate }: ShortlistSummary) =>
  Math.floor(Date.parse(lastUpdateDate || creationDate || '') / 1000) || 0

/** Ascending, the latest update comes first. */
const compare: Record<SortField, (one: ShortlistSummary, other: ShortlistSummary) => number> = {
  last_update: (one, other) => getTime(other) - getTime(one),
  label: compareLabels,
}

export const getShortlistsSearchResult = (
  shortlists: ShortlistSummary[],
  searchValue: string,
  direction: SortDirection,
  field: SortField,
): ShortlistSummary[] => {
  const wanted = convertStringToSearchable(searchValue)
  // Turns the comparison round for desc. For dates, asc means newest first: times 200 and 100
  // compare as -100, so 200 leads.
  const sign = direction === 'asc' ? 1 : -1
  // The filter returns a new array, so sorting in place does not touch the caller's list.
  return shortlists
    .filter(({ label }) => convertStringToSearchable(label).includes(wanted))
    .sort((one, other) => sign * compare[field](one, other))
}
