/*
 * Drives the players store without React, with a client whose requests stay open until a test
 * answers or refuses them. Coaches, reloads, odd answers and status changes are covered. Since
 * requests are picked by their index in sent, the order in which actions run matters.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { configPlayers, type PlayersProps } from './playersStore'

const player = (playerId: string, ...teamIds: string[]) => ({
  playerId,
  userId: `u-${playerId}`,
  status: 'apte',
  teams: teamIds.map((teamId) => ({ teamId })),
})

/**
 * The default is a connected coach looking at s1 while s2 is the last active season, so the two
 * loads can be told apart.
 */
const open = (changes: Partial<PlayersProps> = {}) => {
  const { dao, sent } = createTestClient()
  const props: PlayersProps = {
    dao,
    seasonId: 's1',
    lastActiveSeasonId: 's2',
    teamsPerSeason: { s1: ['t1'], s2: ['t1', 't2'] },
    accountSubscriptionId: 'a',
    accountStatus: 'connected',
    profileUserType: 'coach',
    reloadPlayer: null,
    ...changes,
  }
  const store = createStore(configPlayers, props)
  store.mount()
  // Merges into the first props, not into those of the previous change; whatever must last has to
  // be passed again.
  const change = (next: Partial<PlayersProps>) => {
    store.setProps({ ...props, ...next })
    store.runWatches()
  }
  return { ...store, sent, change, getState: () => store.getView().state }
}

test('only a signed-in coach has players', async () => {
  // Mounting alone must not send anything while the sign-in is still going on.
  expect(open({ accountStatus: 'processing' }).sent).toEqual([])
  const { actions, sent } = open({ profileUserType: 'player' })
  expect(await actions.onLazyGetPlayers(true)).toEqual([])
  expect(sent).toEqual([])
})

test('they are loaded once a season, and anew after a change', async () => {
  const { actions, sent, change, getState } = open()
  expect(sent).toMatchObject([
    { request: 'POST /product/account-subscriptions/a/football-teams/seasons/s1/players', body: ['t1'] },
  ])
  sent[0].answer([player('1', 't1')])
  await expect.poll(() => getState().usersMap['u-1']).toMatchObject({ playerId: '1' })
  // The kept list answers this call, so the count of requests stays at one.
  expect(await actions.onLazyGetPlayers()).toHaveLength(1)
  expect(sent).toHaveLength(1)

  // Kept to compare by identity further down.
  const { players } = getState()
  // One request and not two: the chosen season s1 isn't the last active one, so the current
  // season's maps are left alone.
  change({ reloadPlayer: '2026-12-22' })
  expect(sent).toHaveLength(2)
  const reload = actions.onGetPlayers()
  sent[2].answer([player('1', 't1')])
  await reload
  // An equal answer must leave the very same array in place, hence toBe.
  expect(getState().players).toBe(players)
  // The new season empties the list at once, before any answer.
  change({ seasonId: 's2', reloadPlayer: '2026-12-23' })
  expect(getState().players).toEqual([])
  expect(sent.slice(3).every(({ request }) => request.includes('/s2/'))).toBe(true)
})

test('whoever has no teams keeps nobody else out', async () => {
  const { sent, getState } = open()
  // A null entry is dropped and null teams become an empty list, while the other player stays.
  sent[0].answer([{ ...player('1'), teams: null }, null, player('2', 't1')])
  await expect.poll(() => getState().players).toMatchObject([{ playerId: '1', teams: [] }, { playerId: '2' }])
})

test('a new status stands wherever the player does; a refused one nowhere', async () => {
  // Without a chosen season mounting sends nothing, so sent[0] belongs to the current season's
  // load.
  const { actions, sent, getState } = open({ seasonId: null })
  const load = actions.onLazyGetCurrentSeasonPlayers()
  sent[0].answer([player('1', 't1', 't2'), player('2', 't2')])
  await load
  // One string for each team: t1 holds player 1, and t2 holds players 1 and 2.
  const statuses = () =>
    Object.values(getState().currentSeasonTeamPlayersMap).map((team) => team?.map(({ status }) => status).join(' '))

  const refused = actions.onUpdatePlayerStatus('1', 'malade')
  sent[1].refuse()
  await expect(refused).rejects.toThrow()
  expect(statuses()).toEqual(['apte', 'apte apte'])

  const saved = actions.onUpdatePlayerStatus('1', 'malade')
  // The answer differs from what was asked for, to show that the server's status wins.
  sent[2].answer({ status: 'blesse' })
  await saved
  expect(statuses()).toEqual(['blesse', 'blesse apte'])
  expect(getState()).toMatchObject({
    players: [],
    currentSeasonPlayersMap: { 1: { status: 'blesse' }, 2: { status: 'apte' } },
  })
})
