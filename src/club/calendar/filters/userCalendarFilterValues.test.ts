/*
 * Checks the dot of the filter button and the way from filters to draft and back. The tests share
 * one set of default filters, built for two teams and three event types, and vary one thing at a
 * time from there.
 */
import { expect, test } from 'vitest'
import type { CalendarFilters } from '#/club/calendar/calendarRecords'
import { getCalendarFilters } from '../calendarFilters'
import { hasFilterDot } from './hasFilterDot'
import { applyDraft, readFilters } from './userCalendarFilterValues'

const teams = [
  { id: '31', name: 'U19' },
  { id: '32', name: 'First team' },
]
const eventTypes = ['training', 'gamev2', 'scoutingevent'] as const
const offered = { teams, eventTypes: [...eventTypes], enabledOtherTeams: true }
const defaults = getCalendarFilters(teams, offered.eventTypes, [], true)

test('the filter button has a dot as soon as anything is left out', () => {
  const changes: Partial<CalendarFilters>[] = [
    { teamIds: ['31'] },
    { eventTypes: ['training'] },
    { sessionTypes: ['tactical'] },
    { otherTeams: false },
    { scoutEventContext: 'player' },
    { scoutingReportType: 'live' },
    { onlyInvited: true },
  ]
  expect(hasFilterDot(defaults, offered)).toBe(false)
  // A colouring choice hides nothing, and a null context restricts as little as 'all' does.
  expect(hasFilterDot({ ...defaults, sessionColor: true, scoutEventContext: null }, offered)).toBe(false)
  // The filter keeps the changes that give no dot, so a failure shows exactly which ones were
  // missed.
  expect(changes.filter((change) => !hasFilterDot({ ...defaults, ...change }, offered))).toEqual([])
})

test('contexts are asked for only where they mean something', () => {
  const draft = { ...readFilters(defaults, 'week'), scoutingReportType: 'live' } as const
  // An unticked box is a missing key, so taking the key out is the same as unticking scouting
  // events.
  const { scoutingevent, ...withoutScouting } = draft.eventTypes
  // With both contexts on offer and games ticked, the game context stays; the next call offers one
  // context only and gets null.
  expect(applyDraft(defaults, draft, ['performance', 'scouting'])).toEqual({ ...defaults, scoutingReportType: 'live' })
  expect(applyDraft(defaults, { ...draft, eventTypes: withoutScouting }, ['performance'])).toMatchObject({
    eventTypes: ['training', 'gamev2'],
    gameContext: null,
    scoutEventContext: null,
    scoutingReportType: 'live',
  })
})
