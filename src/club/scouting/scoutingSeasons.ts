import dayjs, { type ConfigType } from 'dayjs'
import type { ScoutingSeason } from '#/api/services/scouting'
import { compareTexts } from '#/model/compareTexts'

type Seasons = ScoutingSeason[] | null | undefined

/** Seasons that begin later are planned, but nobody plays in them yet. */
const yearsAhead = 2

/** The newest first. */
export const sortScoutingSeasons = (seasons: Seasons, refDate?: ConfigType): ScoutingSeason[] =>
  (seasons ?? [])
    .filter(({ startDate }) => dayjs(startDate).year() <= dayjs(refDate).year() + yearsAhead)
    .sort((one, other) => compareTexts(other.startDate, one.startDate) || compareTexts(other.endDate, one.endDate))

/** The first season that holds the day. */
export const findClosestSeasonId = (seasons: Seasons, refDate?: ConfigType): string | null => {
  const now = dayjs(refDate)
  const holdsDay = ({ startDate, endDate }: ScoutingSeason) => !now.isBefore(startDate) && !now.isAfter(endDate)
  return seasons?.find(holdsDay)?.id ?? null
}

const spansTwoYears = ({ startDate, endDate }: ScoutingSeason) =>
  dayjs(endDate).subtract(1, 'day').year() === dayjs(startDate).year() + 1

/** Most clubs play over the turn of the year, so such a season comes before one of a calendar year. */
export const findDefaultSeasonId = (seasons: Seasons, refDate?: ConfigType): string | null =>
  findClosestSeasonId(seasons?.filter(spansTwoYears), refDate) ?? findClosestSeasonId(seasons, refDate)
