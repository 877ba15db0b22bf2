/*
 * Drives the player list's store without rendering anything: a store is opened on fixed props and
 * seeded preferences, actions or new props change it, and the derived sections are compared by
 * title and last name. Preferences are state that the tests share, so `open` initialises them
 * before it creates the store, whose initial state reads them. Tests that swap the props call
 * `runWatches` before they read the state again.
 */
import { beforeEach, expect, test } from 'vitest'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { initTranslator } from '#/i18n/toolkit'
import { userPreferences } from '#/session/PreferenceManager'
import type { ModuleFlags } from '#/session/profile/permissions'
import { createStore } from '#/store/engine'
import { actionsPlayerList, type PlayerListProps } from './playerListStore'
import type { PlayerSort } from './playerSections'

/**
 * The last name doubles as player id, so fixtures may not share one: the list counts its players
 * by id.
 */
const player = (lastName: string, facts: Partial<TeamSeasonPlayer> = {}): TeamSeasonPlayer => ({
  playerId: lastName,
  userId: `u-${lastName}`,
  firstName: 'Ana',
  lastName,
  positionGroupId: '2',
  teams: [{ teamId: 't1', teamName: 'U19' }],
  ...facts,
})

const both = [
  { teamId: 't1', teamName: 'U19' },
  { teamId: 't2', teamName: 'First team' },
]
/**
 * Guest has a group of account 'b' while the props belong to account 'a'. That group is no option,
 * and Guest isn't without a group either, so no expected list contains this player.
 */
const players = [
  player('Zed', { positionGroupId: '4', status: 'fit' }),
  player('Élan', { teams: both, positionGroupId: null, status: 'ill' }),
  player('abel', { positionGroupId: '10', groups: [{ groupId: 'g1', name: 'Talents', accountSubscriptionId: 'a' }] }),
  player('Guest', { groups: [{ groupId: 'g9', name: 'Elsewhere', accountSubscriptionId: 'b' }] }),
]

const props: PlayerListProps = {
  players,
  teams: both.map(({ teamId, teamName }) => ({ teamId, fullName: teamName, clubId: 'c', sportId: 'football' })),
  allTeamsPermissionsMap: { t1: { player: true } as ModuleFlags, t2: { player: true } as ModuleFlags },
  formTypesMap: {},
  sportId: 'football',
  seasonId: 's2',
  accountSubscriptionId: 'a',
  onLazyGetPlayers: async () => undefined,
  onLazyGetFormTypes: async () => undefined,
}

const open = (preferences: Record<string, unknown> = {}, changes: Partial<PlayerListProps> = {}) => {
  userPreferences.init(preferences)
  const store = createStore(actionsPlayerList, { ...props, ...changes })
  const getState = () => store.getView().state
  const show = () => getState().list.sections.map(({ title, data }) => [title, ...data.map(({ lastName }) => lastName)])
  return { ...store, getState, show }
}

beforeEach(() => initTranslator('en-GB'))

// Élan stands under both teams. É comes after Z because the order goes by character code (é is
// 233, z is 122). The form types hold one player each, so their tie leaves them in the order of
// the names: abel, Zed, Élan.
test.each<[PlayerSort, string[][]]>([
  [
    'team',
    [
      ['First team', 'Élan'],
      ['U19', 'abel', 'Zed', 'Élan'],
    ],
  ],
  [
    'alphabetical',
    [
      ['A', 'abel'],
      ['Z', 'Zed'],
      ['É', 'Élan'],
    ],
  ],
  [
    'group',
    [
      ['Talents', 'abel'],
      ['Without group', 'Zed', 'Élan'],
    ],
  ],
  [
    'form-type',
    [
      ['Unknown', 'abel'],
      ['fit', 'Zed'],
      ['ill', 'Élan'],
    ],
  ],
])('by %s', async (sort, sections) => {
  const { actions, show, getState } = open()
  await actions.onSortChange(sort)
  const { playersCount } = getState().list
  expect(show()).toEqual(sections)
  // Three players, although the team sort shows four entries.
  expect(playersCount).toBe(3)
  expect(userPreferences.get('mobile.app.players.list_sort')).toBe(sort)
})

test('at first everybody of the account is there, by position', () => {
  const { show, getState } = open()
  expect(getState().sort).toBe('position')
  expect(show().map(([title]) => title)).toEqual(['Striker', 'Unknown', 'Without position'])
})

// The name searched in is 'ana elan ana' once folded, and each of the three texts, folded too, is
// a part of it.
test.each(['ana elan', 'ÉLAN ANA', 'lan an'])('"%s" finds Ana Élan', async (text) => {
  const { actions, show } = open()
  await actions.onSearchChange(text)
  expect(show().flatMap(([, ...names]) => names)).toEqual(['Élan'])
})

test('what was ticked counts in its own season, and only as far as it still exists', () => {
  const stored = { teamIds: [], positionGroupIds: ['77'], formTypes: [], groupIds: ['g1'], seasonId: 's2' }
  const { filters } = open({ 'mobile.app.players.list_filters': stored }).getState()
  // Nobody has position group '77', so that filter falls back to every option, while the empty
  // team choice stays empty.
  expect(filters).toMatchObject({
    teamIds: [],
    positionGroupIds: ['2', '4', '10', 'no_position_group'],
    groupIds: ['g1'],
  })
  // Stored for 's2' but opened in 's3', the empty team choice no longer holds and both teams are
  // ticked.
  const later = open({ 'mobile.app.players.list_filters': stored }, { seasonId: 's3' }).getState()
  expect(later.filters.teamIds).toEqual(['t1', 't2'])
})

test('form types that arrive later hide whoever has an unknown one, and end a search', async () => {
  const { actions, setProps, runWatches, show, getState } = open()
  await actions.onSearchChange('zed')
  setProps({ ...props, formTypesMap: { fit: { id: 'fit', label: 'Fit' } } })
  runWatches()
  // The new map knows only 'fit': Élan, who is 'ill', goes, while abel stays because a player
  // without a status isn't tested.
  expect(getState()).toMatchObject({ searchValue: '', filters: { formTypes: ['fit'] } })
  expect(
    show()
      .flatMap(([, ...names]) => names)
      .sort(),
  ).toEqual(['Zed', 'abel'])
})

test('filters that left out one team don’t hide who has a status that nobody had before', async () => {
  const formTypesMap = { fit: { id: 'fit', label: 'Fit' }, ill: { id: 'ill', label: 'Ill' } }
  const healthy = players.map((one) => ({ ...one, status: 'fit' }))
  const { actions, getState, setProps, runWatches, show } = open({}, { players: healthy, formTypesMap })
  await actions.onFiltersChange({ ...getState().filters, teamIds: ['t1'] })
  // Zed, at index 0, turns 'ill'. Nobody had that status when the filters were stored, yet it has
  // to come back ticked beside the team choice.
  setProps({ ...props, formTypesMap, players: healthy.map((one, index) => (index ? one : { ...one, status: 'ill' })) })
  runWatches()
  expect(getState().filters).toMatchObject({ teamIds: ['t1'], formTypes: ['ill', 'fit'] })
  expect(show().flat()).toContain('Zed')
})
