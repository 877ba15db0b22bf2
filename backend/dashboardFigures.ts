/*
 * Computes the charts of a dashboard from the club's events and game copies. The returned function
 * takes chart ids and a search, and runs the matching entry of measures for each. Measures on
 * games go through findGames, those on trainings through find, and totals per person are turned
 * into rows by toPeople. Ratings are the exception, as they use no events. Nothing is cached, so
 * each call counts afresh from the collections.
 */
import { formatDate, getStartOfTheWeek } from '#/model/calendarDates'
import { CalendarEventTypes, GameContext, GamePeriodType, PlayerConvocationStatus } from '#/model/enums'
import { type ClubEvent, choose } from './demo/clubEvents'
import type { ChartId } from './demo/dashboards'
import { players } from './demo/players'
import { openGameCopies } from './gameCopies'
import { joinNames } from './joinNames'
import { createMembers } from './members'
import type { OpenCollection } from './records'

/** Bars with their names; those of people carry the user's id. */
export type Chart = {
  id: string
  title: string
  unit: string
  /** A row with a text shows that in place of its value. */
  rows: { id: string; label: string; value: number; text?: string; isPerson?: boolean; positionGroupId?: string }[]
}

export type FigureSearch = {
  accountSubscriptionId: string
  startDate: string
  endDate: string
  teamId?: string
}

/**
 * Typing this by ChartId, like measures below, makes the type checker demand a title and a measure
 * for each new chart.
 */
const titles: Record<ChartId, [title: string, unit: string]> = {
  playTime: ['Time played', 'min'],
  goals: ['Goals per game', ''],
  attendance: ['Trainings attended', ''],
  trainingTime: ['Training per week', 'min'],
  ratings: ['Ratings by scouts', '/ 10'],
}

/** What the club's own games and trainings amount to. */
export const openFigures = (open: OpenCollection, season: ClubEvent[]) => {
  const events = open('events', season)
  const copies = openGameCopies(open, season)
  const members = createMembers(open)
  const squad = open('players', players)

  // An event must lie wholly within the period and be over by now, so a game still being played
  // adds nothing. The order by start date is what puts games and weeks in sequence in the charts.
  const find = (search: FigureSearch, type: CalendarEventTypes) =>
    events
      .all()
      .filter(
        (event) =>
          event.type === type &&
          event.accountSubscriptionId === search.accountSubscriptionId &&
          (!search.teamId || event.teamId === search.teamId) &&
          event.startDate >= search.startDate &&
          event.endDate <= search.endDate &&
          event.endDate <= new Date().toISOString(),
      )
      .sort((one, other) => one.startDate.localeCompare(other.startDate))

  const findGames = (search: FigureSearch) =>
    find(search, CalendarEventTypes.GameV2).flatMap((event) => {
      // The figures come from the performance copy of a game; a game without one is skipped.
      const copy = copies.find(event.accountSubscriptionId, event.id, GameContext.Performance)
      return copy ? [{ event, game: copies.describe(copy) }] : []
    })

  const toPeople = (totals: Map<string, number>): Chart['rows'] =>
    [...totals].flatMap(([id, value]) => {
      const member = members.get(id)
      const positionGroupId = squad.all().find(({ userId }) => userId === id)?.positionGroupId
      // Ids that no longer belong to a member are dropped, as are totals of zero.
      return member && value > 0
        ? [{ id, label: joinNames(member.lastName, member.firstName), value, isPerson: true, positionGroupId }]
        : []
    })

  const measures: Record<ChartId, (search: FigureSearch) => Chart['rows']> = {
    playTime: (search) => {
      const totals = new Map<string, number>()
      for (const { event, game } of findGames(search)) {
        for (const side of Object.values(game.teams)) {
          for (const { participant, computedPlayTime } of side?.players?.players ?? []) {
            const { id } = participant.userInfo
            // Only the side of the club's own team counts, not the opponent's. Seconds are rounded
            // to minutes for each game before adding, so two games of 2730 seconds give 46 + 46 =
            // 92 minutes and not 91.
            if (side?.team?.teamId === event.teamId)
              totals.set(id, (totals.get(id) ?? 0) + Math.round((computedPlayTime ?? 0) / 60))
          }
        }
      }
      return toPeople(totals)
    },
    goals: (search) =>
      findGames(search).map(({ event, game }) => {
        // Takes the score of the full game, not that of a single period.
        const score = game.info.periods?.find(({ type }) => type === GamePeriodType.Full)?.score
        const isHome = game.teams.home?.team?.teamId === event.teamId
        // Falls back to the event's label when the opponent has no name.
        const opponent = (isHome ? game.teams.away : game.teams.home)?.team?.name ?? event.label
        // The value is the own team's goals: for an away game that ended 2-1 it is 1. A game
        // without a score shows as 0.
        return {
          id: event.id,
          label: `${formatDate(event.startDate).slice(5)} ${opponent}`,
          value: Number((isHome ? score?.home : score?.away) ?? 0),
        }
      }),
    attendance: (search) => {
      const totals = new Map<string, number>()
      // Counts confirmed convocations, one for each training.
      for (const { answers } of find(search, CalendarEventTypes.Training)) {
        for (const [id, answer] of Object.entries(answers))
          if (answer === PlayerConvocationStatus.Confirmed) totals.set(id, (totals.get(id) ?? 0) + 1)
      }
      return toPeople(totals)
    },
    trainingTime: (search) => {
      const weeks = new Map<string, number>()
      for (const { startDate, endDate } of find(search, CalendarEventTypes.Training)) {
        // Trainings are grouped by the start of their week. One of 90 and one of 60 minutes in the
        // same week make a single row of 150. Weeks without training get no row.
        const week = formatDate(getStartOfTheWeek(startDate))
        weeks.set(week, (weeks.get(week) ?? 0) + (Date.parse(endDate) - Date.parse(startDate)) / 60_000)
      }
      return [...weeks].map(([id, value]) => ({ id, label: id, value }))
    },
    ratings: (search) =>
      ['Technique', 'Speed', 'Duels', 'Overview', 'Attitude'].map((label) => ({
        id: label,
        label,
        value: 4 + choose(search.startDate + label, 6),
      })),
  }

  // Rows keep the order of the requested ids, and an id asked for twice is computed twice.
  return (charts: ChartId[], search: FigureSearch): Chart[] =>
    charts.map((id) => ({ id, title: titles[id][0], unit: titles[id][1], rows: measures[id](search) }))
}
