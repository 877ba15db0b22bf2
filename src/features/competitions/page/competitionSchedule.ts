/*
 * Builds the calendar of a competition: first the search filters for its games, then the found
 * games grouped by phase and, within a phase, by start. The starts become ISO texts in UTC, which
 * serve as keys and sort by time as plain text. The order of phases and the choice of the current
 * one rest on those same keys, so their format must not change alone.
 */
import dayjs from 'dayjs'
import type { Tournament } from '#/api/services/clubDatabase'
import { translate, translateScouting } from '#/i18n/toolkit'
import { GameContext } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

/**
 * Shares the record with real phase names, so it has to be a text that no phase uses.
 */
export const UNKNOWN_PHASE = '_unk_'

type Scheduled = { phase?: string | null; genericEvent: { startDate?: string | null } }

/** Games that begin together. The title is their start. */
export type ScheduleSection<Game> = { id: string; title: string; data: Game[] }
export type SchedulePhase<Game> = { title: string; sections: ScheduleSection<Game>[] }
/** By phase. Weeks come first, in their order, since a record puts whole numbers first. */
export type ScheduleSectionMap<Game> = Record<string, SchedulePhase<Game>>

const monthsAroundToday = 6
/**
 * A single page: what lies beyond 5000 games isn't asked for.
 */
const wholeTournament = { offset: 0, limit: 5000 }

export const buildCompetitionCalendarPayload = (
  tournament: Maybe<Tournament>,
  competitionId: Maybe<string>,
  now = new Date(),
) => {
  if (!competitionId) return null
  const { startDate, endDate } = tournament ?? {}
  // Each missing bound is replaced on its own: a season with only a start still ends six months
  // from now.
  const start = startDate ? dayjs(startDate) : dayjs(now).subtract(monthsAroundToday, 'month')
  const end = endDate ? dayjs(endDate) : dayjs(now).add(monthsAroundToday, 'month')
  return {
    dateFilters: {
      dateRange: {
        start: start.startOf('day').toISOString(),
        end: end.endOf('day').toISOString(),
        pagination: wholeTournament,
      },
    },
    contexts: [GameContext.Official, GameContext.Scouting],
    competitionIds: [competitionId],
  }
}

export const isStringLikeNumber = (text: string) => /^\d+$/.test(text)

/**
 * In a league '9' becomes the short word for week and 9; 'Final' stays, as does '9' in a cup.
 */
const translatePhase = (phase: string, isLeague: boolean) => {
  if (phase === UNKNOWN_PHASE) return translate('others', { count: 10 })
  return isLeague && isStringLikeNumber(phase) ? `${translateScouting('short_week')} ${phase}` : phase
}

/** A game without a start has no place in it. */
export const getCompetitionScheduleByPhase = <Game extends Scheduled>(
  games: Game[],
  isLeague: boolean,
): ScheduleSectionMap<Game> => {
  const phases: Record<string, Record<string, Game[]>> = {}
  for (const game of games) {
    const start = dayjs(game.genericEvent.startDate ?? '')
    if (!start.isValid()) continue
    const key = start.toISOString()
    // An empty phase counts as none, just like null.
    const phase = game.phase || UNKNOWN_PHASE
    phases[phase] ??= {}
    phases[phase][key] ??= []
    phases[phase][key].push(game)
  }
  return Object.fromEntries(
    Object.entries(phases).map(([phase, starts]) => [
      phase,
      {
        title: translatePhase(phase, isLeague),
        sections: Object.keys(starts)
          .sort()
          .map((key) => ({ id: key, title: key, data: starts[key] })),
      },
    ]),
  )
}

/** As they begin, games without a phase last. */
export const getSortedPhaseIds = (schedule: ScheduleSectionMap<unknown>): string[] => {
  // '~' comes after the digits that ISO dates begin with, which puts the unknown phase last
  // whatever its dates.
  const getOrder = (phase: string) => (phase === UNKNOWN_PHASE ? '~' : (schedule[phase].sections[0]?.id ?? ''))
  return Object.keys(schedule).sort((one, other) => (getOrder(one) < getOrder(other) ? -1 : 1))
}

/** The phase of today; between two of them the one that is over. */
export const findCurrentPhase = (schedule: ScheduleSectionMap<unknown>, now = new Date()): string | undefined => {
  const phases = getSortedPhaseIds(schedule).map((id) => {
    const { sections } = schedule[id]
    // A phase lasts until one day after its last start: with a last game on 1 March at 18:00 it is
    // current until 2 March at 18:00.
    return { id, start: dayjs(sections[0]?.id), end: dayjs(sections[sections.length - 1]?.id).add(1, 'day') }
  })
  const current = phases.find(({ start, end }) => start.isBefore(now) && end.isAfter(now))
  const next = phases.findIndex(({ start }) => start.isAfter(now))
  // Nothing has begun yet, so the first phase is shown.
  if (next === 0) return phases[0].id
  // With no later phase, next is -1 and the last one is taken; otherwise the one before next. An
  // empty schedule gives undefined.
  return (current ?? phases[next < 0 ? phases.length - 1 : next - 1])?.id
}
