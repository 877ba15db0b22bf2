/*
 * Checks where the calendar leads: the screen that an event opens, the questionnaire screen that
 * fits the user, and the entries of the create menu. Navigation is replaced by a spy that records
 * each call in a shared list, so the tests compare screen names and params without drawing a
 * screen. The list is emptied after each test, since every expectation compares it as a whole.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { CalendarEvent, CalendarEventData } from '#/club/events/eventRecords'
import { onNavigateEvent } from '#/club/events/onNavigateEvent'
import { onNavigateEventQuestionnaire } from '#/club/events/onNavigateEventQuestionnaire'
import { Navigation } from '#/navigation/Navigation'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { getCalendarCreateAction } from './getCalendarCreateAction'
import { createEvent } from './testEvents'

const opened: [name: string, params: unknown][] = []

beforeEach(() => {
  // The rest parameter takes the params apart from the name, and they are undefined for a screen
  // opened without them.
  vi.spyOn(Navigation, 'onNavigate').mockImplementation((name, ...[params]) => {
    opened.push([name, params])
  })
})
afterEach(() => {
  opened.length = 0
})

const team = { id: '31', name: 'U19' }
/**
 * The two ids differ on purpose: a scouting event with a parent game opens that game by its
 * grouping id, g-88, and not by ge-88. Without a grouping id the event opens its own screen.
 */
const game = { id: 'ge-88', type: 'gamev2', groupingId: 'g-88', label: 'North - South' }

// Event type, additional data, expected screen and the params that must be among those passed.
test.each<[CalendarEvent['type'], CalendarEventData, string, object]>([
  ['training', { team }, 'Training', { trainingId: '5', teamId: '31', label: 'training 5' }],
  ['playermonitoring', { team }, 'Pme', { monitoringEventId: '5', teamId: '31' }],
  ['game', { team }, 'LegacyGame', { gameId: '5', teamId: '31' }],
  [
    'gamev2',
    { team, gameContext: 'performance', accountSubscriptionId: 'a-1', eventId: 'ge-5' },
    'Game',
    { gameId: '5', ctx: 'performance', accountSubscriptionId: 'a-1' },
  ],
  ['event', {}, 'ExtraEvent', { eventId: '5' }],
  ['scoutingevent', { parent: { ...game, groupingId: null } }, 'ScoutingEvent', { eventId: '5' }],
  [
    'scoutingevent',
    { parent: game },
    'Game',
    { gameId: 'g-88', ctx: 'scouting', teamId: null, label: 'North - South', preSelectedAssignationId: '5' },
  ],
])('a %s opens its screen', (type, data, name, params) => {
  onNavigateEvent(createEvent(type, '5', data))
  expect(opened).toEqual([[name, expect.objectContaining(params)]])
})

// The boolean says whether the user is a coach, and the last text is a part of the screen's name.
// A coach gets the grid for a coach's event but answers when the event targets him as a player.
test.each<[string, CalendarEvent['type'], CalendarEventData, Partial<CalendarEvent>, boolean, string]>([
  ['a coach sees the answers', 'gamev2', { gameContext: 'performance' }, { target: 'coach' }, true, 'Grid'],
  ['a player answers', 'gamev2', { gameContext: 'performance' }, { target: 'coach' }, false, 'Answering'],
  ['a coach who plays answers', 'training', {}, { target: 'player' }, true, 'Answering'],
  ['a scouted game has the grid', 'gamev2', { gameContext: 'scouting' }, {}, false, 'Grid'],
  ['an assignment has the grid', 'scoutingevent', {}, {}, false, 'Grid'],
])('questionnaires: %s', (_case, type, data, changes, isCoach, screen) => {
  const additionalData = { ...data, eventId: 'ge-5', questionnaires: [{ id: 'q1', type: 'PRE' as const }] }
  onNavigateEventQuestionnaire(createEvent(type, '5', additionalData, changes), 'POST', isCoach)
  // Two ids travel together: the calendar event's own, 5, and the one from its additional data,
  // ge-5. The phase is the requested POST, although the questionnaire's entry says PRE.
  const eventInfo = expect.objectContaining({ eventId: '5', questionnaireEventId: 'ge-5', parent: null })
  expect(opened).toEqual([
    [expect.stringContaining(screen), expect.objectContaining({ phase: 'POST', questionnaireId: 'q1', eventInfo })],
  ])
})

test('the menu offers what the account may create, one kind of team game at most', () => {
  const { game, feature } = defaultAppConfiguration
  // Both kinds of team game are allowed here, yet the menu must offer just the performance one.
  const actions = { ...game.actions, create_old: true, create_performance: true }
  const access = { ...defaultAppConfiguration, feature: { ...feature, training: true }, game: { ...game, actions } }
  const getIds = (...args: Parameters<typeof getCalendarCreateAction>) =>
    getCalendarCreateAction(...args).map(({ id }) => id)
  expect(getIds({}, access, true, 'football')).toEqual(['add-extra-event', 'add-training', 'add-gamev2_perf'])
  expect(getIds({ player_sessions: true }, defaultAppConfiguration, false, 'football')).toEqual(['add-player-session'])

  // Users chosen beforehand are handed on to the form that the entry opens.
  const [extraEvent] = getCalendarCreateAction({}, access, true, 'football', ['u-9'], true)
  extraEvent.action()
  expect(extraEvent).toMatchObject({ color: null, iconColor: '#00D4A9' })
  expect(opened).toEqual([['ExtraEventCrud', { preSelectedUserIds: ['u-9'] }]])
})
