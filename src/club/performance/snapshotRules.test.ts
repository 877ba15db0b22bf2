/*
 * Pins the plain rules around reports: how chosen filters turn into a search, how changing one
 * filter pulls others along, which link or report is picked, and how an event becomes session
 * info. The functions under test get values and hand back values, so no store and no server is
 * needed here. Small builders such as `draftOf` and `link` fill in what a case doesn't care about.
 * The tests share constants but change none of them, so they can run in any order.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { DashboardSnapshotEntityType as Types } from '#/model/enums'
import {
  doesDashCtxContainHPTCtx,
  doesDashCtxContainScoutingCtx,
  hasOnlyScoutingContextsAvailable,
} from './dashboardRights'
import type { PerfbiSnapshotFilterValues, SnapshotLink } from './PerfbiSnapshotContext'
import { transformGameV2ToSnapSessionInfo, transformScoutEventToSnapSessionInfo } from './snapSessionInfo'
import {
  changeSnapshotFilter,
  convertFilterToSave,
  convertPerfbiSnapshotFiltersData,
  convertSnapshotPerfbiFiltersInput,
  initialSnapshotFilters,
  type SnapshotFilterDraft,
} from './snapshotFilters'
import { chooseEventSnapshot, findMainEntityLink, onComputeLink, sortLinks } from './snapshotLinks'

/**
 * A search carries these two even when nothing is chosen, so the rows below list what comes on top
 * of them.
 */
const always = { visibilityFilter: 'all', sortDirection: 'desc' }
/**
 * Name, filters laid over the initial ones, and what they add to the search. A start without an
 * end adds no range, a template makes contexts, type and mode superfluous, and 'all' is expressed
 * by leaving the field out.
 */
const cases: [string, Partial<PerfbiSnapshotFilterValues>, object][] = [
  ['nothing chosen', {}, {}],
  ['a start alone', { startDate: '2024-06-01' }, {}],
  [
    'a template, which says all',
    { dashboardTemplateId: 'd', dashboardContexts: ['game'], dashboardType: 'snapshot', mode: 'hpt' },
    { dashboardId: 'd' },
  ],
  [
    'no template',
    { dashboardContexts: ['game'], dashboardType: 'snapshot', mode: 'hpt' },
    { contexts: ['game'], types: ['snapshot'], mode: 'hpt' },
  ],
  ['all of both', { flowMode: 'all', isDraft: 'all', readStatus: 'all' }, {}],
  [
    'states',
    { flowMode: 'manual', isDraft: 'finished', readStatus: 'unread', selectedOwnerIds: ['u'] },
    { flowMode: 'manual', isDraft: false, read: false },
  ],
]
test.each(cases)('the search with %s', (_name, filters, expected) => {
  const search = convertSnapshotPerfbiFiltersInput({ ...initialSnapshotFilters, ...filters })
  // The round trip through JSON keeps what a request body would hold: keys whose value is
  // undefined disappear.
  expect(JSON.parse(JSON.stringify(search))).toEqual({ ...always, ...expected })
})

const draftOf = (start: string | null, end: string | null): SnapshotFilterDraft => ({
  ...convertPerfbiSnapshotFiltersData(null),
  startDate: start ? dayjs(start) : null,
  endDate: end ? dayjs(end) : null,
})
test('a period never ends before it starts', () => {
  const format = ({ startDate, endDate }: SnapshotFilterDraft) =>
    [startDate, endDate].map((date) => date?.format('DD HH:mm:ss'))
  // The new start on the 10th lies after the end on the 5th, so the end follows to the same day.
  // The period then covers that day from its first to its last second.
  expect(format(changeSnapshotFilter(draftOf(null, '2024-06-05'), { startDate: dayjs('2024-06-10') }))).toEqual([
    '10 00:00:00',
    '10 23:59:59',
  ])
  // The same the other way round: an end on the 1st pulls a start on the 5th back with it.
  expect(format(changeSnapshotFilter(draftOf('2024-06-05', null), { endDate: dayjs('2024-06-01') }))).toEqual([
    '01 00:00:00',
    '01 23:59:59',
  ])
  // Clearing one side must leave the other as it is.
  expect(changeSnapshotFilter(draftOf('2024-06-05', '2024-06-07'), { startDate: null }).endDate).not.toBeNull()
})

test('only automatic reports can be drafts', () => {
  const draft = changeSnapshotFilter(draftOf(null, null), { isDraft: 'draft' })
  expect(draft).toMatchObject({ isDraft: 'draft', flowMode: 'all' })
  // Manual reports have no draft state, so choosing them resets `isDraft` to 'all'.
  expect(changeSnapshotFilter(draft, { flowMode: 'manual' })).toMatchObject({ isDraft: 'all', flowMode: 'manual' })
  expect(convertFilterToSave(draft)).toMatchObject({ isDraft: 'draft', startDate: null })
})

const link = (type: Types): SnapshotLink => ({ id: type, type })
test('a scouting event opens within its game', () => {
  const event = link(Types.ScoutingEvent)
  const links = [link(Types.Player), event, link(Types.Training), link(Types.ScoutingGameV2)]
  expect(sortLinks(links).map(({ type }) => type)).toEqual(['scouting_game_v2', 'training', 'scouting_event', 'player'])
  // The game takes the place of the event, whose id travels along as `linkedEventId`. Without a
  // game among the links, the event itself comes back, as the same object.
  expect(onComputeLink(links, event)).toEqual({ ...link(Types.ScoutingGameV2), linkedEventId: event.id })
  expect(onComputeLink([event], event)).toBe(event)
  expect(findMainEntityLink(links)).toBe(event)
  expect(findMainEntityLink([link(Types.Team)])).toBeNull()
})

test('an event offers the report that was made by itself, else the latest', () => {
  const [old, recent] = [
    { id: 'old', createdAt: '2024-06-01' },
    { id: 'recent', createdAt: '2024-06-02' },
  ]
  expect(chooseEventSnapshot([old, recent])).toBe(recent)
  const automatic = { ...old, reportFlowId: 'flow' }
  // A `reportFlowId` outweighs the date: the automatic report wins although it is a day older.
  expect(chooseEventSnapshot([recent, automatic])).toBe(automatic)
  expect(chooseEventSnapshot([])).toBeUndefined()
})

// The three booleans follow the order of `found`: HPT, scouting, only scouting. No contexts at all
// give false three times, and the mixed row shows that 'game' beside 'scouting' rules out the
// third.
test.each([
  [null, [false, false, false]],
  [['game'], [true, false, false]],
  [
    ['scouting', 'game'],
    [true, true, false],
  ],
  [
    ['scouting', 'scouting_player'],
    [false, true, true],
  ],
] as const)('the contexts %j lie on both sides, or on one', (contexts, expected) => {
  // The rows are readonly because of `as const`, so the functions get a copy they can accept; null
  // stays null.
  const list = contexts && [...contexts]
  const found = [doesDashCtxContainHPTCtx, doesDashCtxContainScoutingCtx, hasOnlyScoutingContextsAvailable]
  expect(found.map((test) => test(list))).toEqual(expected)
})

test('the event behind a report names its game, and who may change it', () => {
  const event = { id: 'e', title: 'Watch Reyes', startDate: '2026-05-01', parent: { id: 'g', type: 'gamev2' } }
  const scoutEvent = { event, scouts: [{ id: 'me' }], observedPlayers: [] }
  // The id differs from the parent's 'g' on purpose: `eventId` must come from this link,
  // `genericEventId` from the parent.
  const links: SnapshotLink[] = [{ id: 'game', type: Types.ScoutingGameV2 }]
  expect(transformScoutEventToSnapSessionInfo(scoutEvent as never, 'me', links)).toMatchObject({
    canBeEdited: true,
    eventId: 'e',
    type: 'scoutingevent',
    parent: { genericEventId: 'g', eventId: 'game' },
    questionnaire: null,
  })
  expect(transformGameV2ToSnapSessionInfo({ event, questionnaireId: 'q' } as never)).toMatchObject({
    canBeEdited: false,
    date: '2026-05-01',
    type: 'gamev2',
    parent: null,
    questionnaire: { id: 'q' },
  })
})
