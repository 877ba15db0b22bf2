/*
 * Checks how report requests are built from a form, the data, the visible players and the links,
 * and who counts as having data. The tests share one set of fixtures, and a helper that parses
 * each report's JSON text again so that its content can be compared. The fixtures are made to
 * collide: one player's id equals the other's user id, and only one of the two linked people is a
 * player of the club.
 */
import { expect, test } from 'vitest'
import { DashboardSnapshotEntityType as Types } from '#/model/enums'
import { filterSnapshotUserIdsWithData, type SnapshotData } from './snapshotData'
import { computeCreateDashboardSnapshotInput, type SnapshotForm } from './snapshotInputs'

const form: SnapshotForm = {
  title: 'Derby',
  dashboardId: 'd',
  statusId: null,
  oneReportByPlayer: false,
  excludeNoDataPlayer: true,
  shareToLinkedPlayers: true,
}
/**
 * Both players have a speed, but only u2 has a note, so the note has to vanish from the report of
 * u1.
 */
const period = {
  results: { speed: { u1: { sessionValue: 31, answerId: 'good' }, u2: { sessionValue: 28, answerId: 'poor' } } },
  textResults: { note: { u2: [{ text: 'Calm' }] } },
}
/**
 * The second player's id is the first one's user id. Matching by id instead of userId would mix up
 * their results.
 */
const data: SnapshotData = {
  allPlayers: [
    { userId: 'u1', id: 'p1', lastName: 'Reyes' },
    { userId: 'u2', id: 'u1', lastName: 'Okafor' },
  ],
  snapshotData: period,
  longitudinalData: [period],
  answerTextMap: { good: { text: 'Good' }, poor: { text: 'Poor' } },
  userFormTypeMap: { u1: 'fit', u2: 'tired' },
  widgetStateMap: { w: { open: new Set(['a', 'b']) } },
}
/**
 * Okafor is linked as a scouting player, which makes his link personal but gives him no share.
 */
const links = [
  { id: 'g', type: Types.GameV2, label: 'Derby' },
  { id: 'u1', type: Types.Player, label: 'Reyes' },
  { id: 'u2', type: Types.ScoutingPlayer, label: 'Okafor' },
]
/**
 * The ids listed last are the visible players; without any, everybody is hidden.
 */
const create = (changes: Partial<SnapshotForm>, ...visible: string[]) =>
  computeCreateDashboardSnapshotInput(
    { ...form, ...changes },
    data,
    Object.fromEntries(visible.map((id) => [id, true])),
    links,
    ({ lastName }) => lastName ?? '',
  ).map((input) => ({ ...input, data: JSON.parse(input.data) }))

test('one report for several players holds them all and is shared with players of the club', () => {
  const [report, ...others] = create({}, 'u1', 'u2')
  expect(others).toEqual([])
  expect(report).toMatchObject({
    title: 'Derby',
    links,
    sharing: { groups: [], users: [{ userId: 'u1', role: 'viewer' }] },
  })
  expect(report.data).toMatchObject({ allPlayers: data.allPlayers, sessions: [], snapshotData: period })
  // Plain JSON would turn the set into an empty object and lose a and b.
  expect(report.data.widgetStateMap).toEqual({ w: { open: '[set]a,b' } })
})

test('a personal report tells nothing of others, even of one whose player id is the same', () => {
  const [report, ...others] = create({}, 'u1')
  expect(others).toEqual([])
  // The game's link stays, while the other person's link goes.
  expect(report).toMatchObject({ title: 'Reyes - Derby', links: [links[0], links[1]] })
  const results = { speed: { u1: { sessionValue: 31, answerId: 'good' } } }
  expect(report.data).toMatchObject({ allPlayers: [data.allPlayers[0]], userFormTypeMap: { u1: 'fit' } })
  expect(report.data.snapshotData).toEqual({ results, textResults: {} })
  expect(report.data.longitudinalData).toEqual([{ results, textResults: {} }])
  expect(report.data.answerTextMap).toEqual({ good: { text: 'Good' } })
})

test('one report for each player, and none without players', () => {
  // Okafor's name is already in the title, so only the report of Reyes gets a name in front.
  const reports = create({ oneReportByPlayer: true, title: 'Derby of Okafor' }, 'u1', 'u2')
  expect(reports.map(({ title }) => title)).toEqual(['Reyes - Derby of Okafor', 'Derby of Okafor'])
  expect(reports.map(({ sharing }) => sharing.users.length)).toEqual([1, 0])
  // With nobody visible, the switch decides: one report per player gives none, while the joint
  // report is still made, with an empty list of players.
  expect(create({ oneReportByPlayer: true })).toEqual([])
  expect(create({ title: '' })).toMatchObject([{ title: '-', data: { allPlayers: [] } }])
})

test('somebody has data when something was collected or written about him', () => {
  // Somebody with a collected value of 0 has data; a has only a computed figure, a null and an
  // empty list, and so has none. The text about c counts although its source is computed.
  const results = { computed: { a: { sessionValue: 1 } }, collected: { b: { sessionValue: 0 }, a: null } }
  const textResults = { computed: { c: [{ text: 'Calm' }], a: [] } }
  const find = (type: string) =>
    filterSnapshotUserIdsWithData(type, ['a', 'b', 'c'], { results, textResults }, new Set(['computed']))
  expect([...find('snapshot')]).toEqual(['b', 'c'])
  expect(find('longitudinal').size).toBe(0)
})
