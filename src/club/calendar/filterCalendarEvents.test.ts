/*
 * Checks which calendar entries pass the filters, running each case through both the events and
 * the dots made from them. The two must agree, or a day would show a dot for an event that its
 * list leaves out. The table covers teams, the account's rights, event types and session types, in
 * that order, and ends with the busy entry that no filter hides.
 */
import { expect, test } from 'vitest'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { generateDotsForEvents } from './calendarDots'
import type { CalendarFilters } from './calendarRecords'
import { filterCalendarEvents, filterDotEvents } from './filterCalendarEvents'
import { createEvent } from './testEvents'

const feature = { ...defaultAppConfiguration.feature, game: true, gameV2: true, training: true }
/**
 * Three teams recur: "own" belongs to the account, "ignored" is on the list to ignore, and "far"
 * is on neither list.
 */
const ofTeam = (id: string) => ({ team: { id } })

// The filters are partial because a missing filter and an empty one differ: without teamIds any
// team passes that is not ignored, while an empty list chooses none.
test.each<[string, ReturnType<typeof createEvent>, Partial<CalendarFilters>, boolean]>([
  ['no team', createEvent('event', '1'), { teamIds: [] }, true],
  ['a chosen team', createEvent('game', '1', ofTeam('own')), { teamIds: ['own'] }, true],
  ['a team that is not chosen', createEvent('game', '1', ofTeam('own')), { teamIds: [] }, false],
  ['no choice of teams', createEvent('game', '1', ofTeam('own')), {}, true],
  ['a team of another account', createEvent('game', '1', ofTeam('ignored')), {}, false],
  ['the second of its teams', createEvent('game', '1', {}, { teams: ['ignored', 'own'] }), { teamIds: ['own'] }, true],
  [
    'another team, whatever the rights',
    createEvent('gathering', '1', ofTeam('far')),
    { teamIds: ['own'], otherTeams: true },
    true,
  ],
  ['another team, not wanted', createEvent('game', '1', ofTeam('far')), { teamIds: ['own'] }, false],
  ['a type without a right', createEvent('playersession', '1', ofTeam('own')), {}, false],
  ['a type that only other teams show', createEvent('gathering', '1', ofTeam('own')), { otherTeams: true }, false],
  ['a type that is not chosen', createEvent('training', '1'), { eventTypes: ['game'] }, false],
  ['either kind of game', createEvent('gamev2', '1'), { eventTypes: ['game'] }, true],
  ['a chosen session type', createEvent('training', '1', { sessionType: 'a' }), { sessionTypes: ['a'] }, true],
  ['another session type', createEvent('training', '1', { sessionType: 'b' }), { sessionTypes: ['a'] }, false],
  ['session types filter sessions only', createEvent('game', '1', { sessionType: 'b' }), { sessionTypes: ['a'] }, true],
  ['busy', createEvent('busy', '1', ofTeam('ignored')), { eventTypes: [], teamIds: [] }, true],
])('%s', (_, event, filters, isShown) => {
  expect(filterCalendarEvents([event], filters, ['own'], ['ignored'], { feature })).toHaveLength(isShown ? 1 : 0)
  const dots = generateDotsForEvents([event], null, null, { a: { id: 'a', label: '' }, b: { id: 'b', label: '' } }, {})
  const shownDots = filterDotEvents(dots, filters, ['own'], ['ignored'], { feature })
  // Counts dots and not days, since a day keeps its key when its last dot is filtered out.
  expect(Object.values(shownDots).flat()).toHaveLength(isShown ? 1 : 0)
})
