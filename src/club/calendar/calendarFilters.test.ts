import { expect, test } from 'vitest'
import {
  convertCalendarFiltersGameContextToInput,
  convertCalendarFiltersScoutEventContextToInput,
  convertCalendarFiltersScoutReportTypeToInput,
  getCalendarFilters,
} from './calendarFilters'
import type { CalendarFilters } from './calendarRecords'

const teams = [{ id: 't1' }, { id: 't2' }]
const eventTypes: CalendarFilters['eventTypes'] = ['game', 'scoutingevent']
const get = (saved?: Partial<CalendarFilters>, enabledOtherTeams = true, sessionTypes = [{ id: 's1' }]) =>
  getCalendarFilters(teams, eventTypes, sessionTypes, enabledOtherTeams, saved)

test('without saved filters everything shows', () => {
  expect(get()).toEqual({
    otherTeams: true,
    teamIds: ['t1', 't2'],
    sessionColor: false,
    sessionTypes: [],
    displaySize: 'large',
    eventTypes,
    gameContext: null,
    scoutEventContext: 'all',
    scoutingReportType: 'all',
    onlyInvited: false,
  })
})

test.each<[string, Partial<CalendarFilters>, Partial<CalendarFilters>]>([
  ['a team is gone', { teamIds: ['t2', 'gone'] }, { teamIds: ['t2'] }],
  ['all teams are gone', { teamIds: ['gone'] }, { teamIds: ['t1', 't2'] }],
  ['no team was wanted', { teamIds: [] }, { teamIds: [] }],
  ['all types are gone', { eventTypes: ['training'] }, { eventTypes }],
  ['no type was wanted', { eventTypes: [] }, { eventTypes: [] }],
  ['a session type is gone', { sessionTypes: ['s1', 'gone'] }, { sessionTypes: ['s1'] }],
  ['other teams were switched off', { otherTeams: false }, { otherTeams: false }],
  ['scouting was narrowed', { scoutEventContext: 'game' }, { scoutEventContext: 'game', scoutingReportType: 'all' }],
  ['no scouting events are wanted', { eventTypes: ['game'], scoutEventContext: 'game' }, { scoutEventContext: 'all' }],
  [
    'the rest',
    { gameContext: 'official', displaySize: 'small', onlyInvited: true },
    { gameContext: null, displaySize: 'large', onlyInvited: true },
  ],
])('of saved filters, when %s', (_, saved, expected) => {
  expect(get(saved)).toMatchObject(expected)
})

test('what the account does not offer or does not know yet', () => {
  expect(get({ otherTeams: true }, false).otherTeams).toBe(false)
  expect(get({ sessionTypes: ['later'] }, true, []).sessionTypes).toEqual(['later'])
})

test('the search is told what the filters leave out', () => {
  const contexts = convertCalendarFiltersGameContextToInput
  expect([
    contexts('all', ['gamev2'], ['scouting']),
    contexts('all', ['gamev2'], ['scouting', 'analysis', 'performance']),
    contexts('official', ['gamev2'], []),
    contexts('all', ['game'], ['scouting']),
  ]).toEqual([['scouting'], ['performance', 'scouting'], ['official'], undefined])

  const convert = (filters: Partial<CalendarFilters>) => [
    convertCalendarFiltersScoutEventContextToInput(filters)?.[0].mode,
    convertCalendarFiltersScoutReportTypeToInput(filters),
  ]
  expect(convert({ eventTypes, scoutEventContext: 'game', scoutingReportType: 'live' })).toEqual([
    'with_parent',
    'live',
  ])
  expect(convert({ eventTypes, scoutEventContext: 'player', scoutingReportType: 'all' })).toEqual([
    'without_parent',
    null,
  ])
  expect(convert({ eventTypes: ['game'], scoutEventContext: 'game', scoutingReportType: 'live' })).toEqual([
    undefined,
    null,
  ])
})
