/*
 * Narrows and sorts the games of a career by team, competition, appearance and day. The filters
 * are a plain value: changeStartDate and changeEndDate read the current one and return only the
 * date fields to merge into it, and filterGameHistoryByFilters applies the whole to a list. A game
 * has to pass each kind of filter, while within one kind a single matching value is enough.
 */
import dayjs from 'dayjs'
import { translateScoutingAppearance } from '#/i18n/labels'
import { PlayerCareerAppearance } from '#/model/enums'
import { type CareerGame, getCompetitionKey } from '../careerRecords'

/** An empty list or a missing date restricts nothing. */
export type GamesHistoryFilters = {
  teamIds: string[]
  competitionIds: string[]
  appearances: PlayerCareerAppearance[]
  /** The first moment of the first day. */
  startDate: Date | null
  /** The last moment of the last day. */
  endDate: Date | null
}

/**
 * Shared as both the initial and the reset value of gamesHistoryStore, so its lists have to be
 * replaced, not changed in place.
 */
export const noFilters: GamesHistoryFilters = {
  teamIds: [],
  competitionIds: [],
  appearances: [],
  startDate: null,
  endDate: null,
}

/**
 * A list counts once it has an entry, a date once it is set.
 */
export const hasFilters = (filters: GamesHistoryFilters) =>
  Object.values(filters).some((value) => (Array.isArray(value) ? value.length > 0 : value))

export const getPlayerCareerAppearanceOpts = () =>
  [
    PlayerCareerAppearance.FullGame,
    PlayerCareerAppearance.UnusedSubstitute,
    PlayerCareerAppearance.SubstituteOff,
    PlayerCareerAppearance.SubstituteOn,
  ].map((value) => ({ value, label: translateScoutingAppearance(value) }))

/** A day that would end before it begins moves the other one along. */
export const changeStartDate = ({ endDate }: GamesHistoryFilters, date: Date | null) => {
  // A null date passes through as null, which lifts this limit and leaves the other one alone.
  const startDate = date && dayjs(date).startOf('day').toDate()
  // With an end on 3 May, a start on 10 May gives 10 May 00:00 to 10 May 23:59:59.999.
  return startDate && endDate && startDate > endDate
    ? { startDate, endDate: dayjs(startDate).endOf('day').toDate() }
    : { startDate }
}

export const changeEndDate = ({ startDate }: GamesHistoryFilters, date: Date | null) => {
  const endDate = date && dayjs(date).endOf('day').toDate()
  return endDate && startDate && endDate < startDate
    ? { endDate, startDate: dayjs(endDate).startOf('day').toDate() }
    : { endDate }
}

/** The games to show, newest first. With a selection, of those only. */
export const filterGameHistoryByFilters = (
  games: CareerGame[],
  filters: GamesHistoryFilters,
  selectedGameIds?: string[] | null,
): CareerGame[] => {
  const { teamIds, competitionIds, appearances, startDate, endDate } = filters
  // A missing value matches nothing, so a game without a competition key drops out as soon as one
  // competition is chosen.
  const isAllowed = (allowed: string[], ...values: (string | null | undefined)[]) =>
    allowed.length === 0 || values.some((value) => value && allowed.includes(value))
  // Both limits are inclusive: a game exactly at one is neither before nor after it.
  const isInTime = (date: string | null | undefined) =>
    (!startDate || !dayjs(date).isBefore(startDate)) && (!endDate || !dayjs(date).isAfter(endDate))
  // filter makes a new array, so the sort in place leaves the caller's list as it was.
  return games
    .filter(
      (game) =>
        (!selectedGameIds?.length || selectedGameIds.includes(game.id)) &&
        isAllowed(teamIds, game.homeTeamId, game.awayTeamId) &&
        isAllowed(competitionIds, getCompetitionKey(game)) &&
        isAllowed(appearances, game.appearance) &&
        isInTime(game.date),
    )
    .sort((one, other) => {
      // The dates are compared as text. Equal ones give 0 and keep their order.
      const [date, otherDate] = [one.date ?? '', other.date ?? '']
      return date > otherDate ? -1 : Number(date < otherDate)
    })
}
