/*
 * Prepares lists of live games for display: one function keeps those around today, another groups
 * games by competition and labels the groups. They are plain functions that leave the lists they
 * are given unchanged and treat a missing list as empty.
 */
import dayjs from 'dayjs'
import type { Broadcaster, Country } from '#/api/services/scouting'

export type LiveTeam = { id: string; name: string; logoUrl?: string | null }

export type Live = {
  /** The competition's. */
  id: string
  name?: string | null
  countryCode?: string | null
  order: number
  /** Kick-off. */
  date: string
  homeTeam?: LiveTeam | null
  awayTeam?: LiveTeam | null
  /** The game to open. */
  korvelOfficialGameId?: string | null
  /** The game whose video it is. */
  tournamentFixtureId?: string | null
  broadcasters?: Broadcaster[] | null
}

export type LiveSection = { competitionName: string; liveList: Live[] }
type Countries = Record<string, Pick<Country, 'emoji'> | undefined>

/** Games around midnight belong to both days. */
const MARGIN_HOURS = 4

export const filterLiveToKeepTodayLives = (lives: Live[] | null | undefined, refDate: Date = new Date()): Live[] => {
  // Both bounds are exclusive and lie in local time. With today as the 15th, a game at 21:00 on
  // the 14th stays and one at exactly 20:00 doesn't.
  const start = dayjs(refDate).startOf('day').subtract(MARGIN_HOURS, 'hour')
  const end = dayjs(refDate).endOf('day').add(MARGIN_HOURS, 'hour')
  // `filter` returns a new array, so sorting it in place doesn't touch the caller's list.
  return (lives ?? [])
    .filter(({ date }) => dayjs(date).isAfter(start) && dayjs(date).isBefore(end))
    .sort((a, b) => a.order - b.order)
}

export const computeSectionLabel = (live: Live | null | undefined, countriesMap: Countries): string => {
  if (!live) return ''
  const { name, countryCode } = live
  const country = countriesMap[countryCode ?? '']
  // The code only stands in for a country that isn't in the map: "Cup" with the unknown code XX
  // becomes "Cup (XX)". Parts that are missing are dropped before joining, so no stray spaces
  // remain.
  const code = countryCode && !country && `(${countryCode})`
  return [country?.emoji, name, code].filter(Boolean).join(' ')
}

export const groupLiveByCompetitionId = (
  lives: Live[] | null | undefined,
  countriesMap: Countries,
): Record<string, LiveSection> => {
  const sections: Record<string, LiveSection> = {}
  // Sorted on a copy, before grouping, so that simply pushing keeps the games of a section in
  // order of kick-off.
  for (const live of [...(lives ?? [])].sort((a, b) => dayjs(a.date).valueOf() - dayjs(b.date).valueOf())) {
    // Only the first game of a competition creates the section, so its name and country make the
    // heading for the later ones.
    sections[live.id] ??= { competitionName: computeSectionLabel(live, countriesMap), liveList: [] }
    sections[live.id].liveList.push(live)
  }
  return sections
}
