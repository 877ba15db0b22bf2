/*
 * Runs the store outside React against a test client whose requests are answered by hand, so a
 * test decides when and in which order answers arrive. The tests cover loading per team, the life
 * of ticks and filters from one press to the next, and the remembered grouping.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createPlayer } from '#/club/games/testGames'
import type { PositionPressInfo } from '#/club/pitch/positionPressInfo'
import { userPreferences } from '#/session/PreferenceManager'
import { createStore } from '#/store/engine'
import { emptyFilters } from './candidateFilters'
import { configPitchPlayersModal, type PitchPlayersModalProps } from './pitchPlayersModalStore'

const seasonPlayer = (userId: string) => ({ userId, firstName: 'Ana', lastName: userId, teams: [{ teamId: 'own' }] })

/**
 * Builds a mounted store with the window closed and two game teams, 'own' and 'u19'; 'guest' is
 * neither a game team nor in allTeamsMap. Changes replace single props.
 */
const create = (changes: Partial<PitchPlayersModalProps> = {}) => {
  const { dao, sent } = createTestClient()
  let props: PitchPlayersModalProps = {
    isOpen: false,
    selectedPosition: null,
    sportId: 'football',
    homeTeamId: 'own',
    awayTeamId: 'guest',
    homePlayers: [],
    awayPlayers: [],
    homePlayersPositions: [],
    awayPlayersPositions: [],
    gameTeamIds: ['own', 'u19'],
    allTeamsMap: { own: {}, u19: {} },
    dao,
    accountSubscriptionId: 'A',
    seasonId: 's',
    userAdditionalDataMap: {},
    onLazyGetUsersAdditionnalData: vi.fn(async () => ({})),
    ...changes,
  }
  const store = createStore(configPitchPlayersModal, props)
  store.mount()
  store.runWatches()
  // Watches compare props, so the new ones must be set before the watches run.
  const change = (next: Partial<PitchPlayersModalProps>) => {
    props = { ...props, ...next }
    store.setProps(props)
    store.runWatches()
  }
  return {
    ...store.actions,
    sent,
    change,
    // Press and opening go in as one change, because the watch on the press does nothing while the
    // window is closed.
    press: (selectedPosition: PositionPressInfo | null) =>
      change({ selectedPosition, isOpen: Boolean(selectedPosition) }),
    getState: () => store.getView().state,
    // Names of the actions whose loading flag is set right now.
    getLoading: () =>
      Object.keys(store.getView().loadingMap).filter((name) => store.getView().loadingMap[name as never]),
    getIds: () => store.getView().state.availablePlayers.map(({ participant }) => participant.userInfo.id),
  }
}

// The store reads the grouping preference as it is created, so preferences must be ready before
// each test.
beforeEach(() => userPreferences.init())

test('the players of a team are asked for once, and filed under that team whatever is open by then', async () => {
  const modal = create()
  // A closed window asks for no team.
  expect(modal.sent).toEqual([])
  modal.press({ side: 'home', status: 'convened' })
  // 'own' is a game team, so the season players of both game teams are requested together.
  expect(modal.sent[0]).toMatchObject({ request: expect.stringContaining('/seasons/s/players'), body: ['own', 'u19'] })
  modal.press(null)
  modal.press({ side: 'away', status: 'convened' })
  // 'guest' isn't a game team and goes to the squad request instead.
  expect(modal.sent[1].request).toContain('/teams/guest/squad')
  modal.sent[1].answer({ players: [{ korvelUserId: 'kim' }] })
  await expect.poll(() => modal.getIds()).toEqual(['kim'])
  // The answer for 'own' arrives while 'guest' is open: it is stored, but the list on show must
  // stay.
  modal.sent[0].answer([seasonPlayer('ana')])
  await expect.poll(() => modal.getLoading()).toEqual([])
  expect(modal.getIds()).toEqual(['kim'])

  modal.press({ side: 'home', status: 'convened' })
  expect(modal.getIds()).toEqual(['ana'])
  // The second opening of 'own' is served from the stored players, with no third request.
  expect(modal.sent).toHaveLength(2)
  expect(modal.getLoading()).toEqual([])
})

test('a game whose team is unknown loads nothing and is ready', () => {
  const modal = create({ homeTeamId: null })
  modal.press({ side: 'home', status: 'convened' })
  expect(modal.sent).toEqual([])
  // Loads are marked as running from the start, so even one with nothing to fetch has to clear its
  // mark.
  expect(modal.getLoading()).toEqual([])
})

test('ticks and filters begin anew with each press, as far as they no longer fit', () => {
  const modal = create({
    homePlayers: [createPlayer('ana', 'own', { status: 'convened' }), createPlayer('bea', 'own')],
  })
  const status = { side: 'home', status: 'convened' } as const
  modal.press(status)
  // Ana starts ticked through her status, so this unticks her and leaves false under her id; Bea
  // goes from no key to true.
  modal.onSetSelectedPosPlayersMap('ana')
  modal.onSetSelectedPosPlayersMap('bea')
  expect(modal.getState()).toMatchObject({
    isMultiSelect: true,
    isDirty: true,
    selectedPosPlayersMap: { ana: false, bea: true },
  })
  modal.onFiltersChange({ status: ['starter'], teamIds: ['own'], formIds: ['apte'], groupIds: ['g'] })

  modal.press(null)
  expect(modal.getState()).toMatchObject({ isMultiSelect: false, isDirty: false })
  // Closing cleared isDirty, so the ticks are computed afresh and Bea's is gone, while the filters
  // stay because the team is the same.
  modal.press({ ...status })
  expect(modal.getState()).toMatchObject({
    selectedPosPlayersMap: { ana: true },
    filters: { status: ['starter'], teamIds: ['own'], formIds: ['apte'], groupIds: ['g'] },
  })
  modal.press({ side: 'away', status: 'starter' })
  // Team, form and group filters don't carry over to 'guest'; the status filter does.
  expect(modal.getState().filters).toEqual({ ...emptyFilters, status: ['starter'] })
})

test('what becomes known of the players later takes back no tick', () => {
  const modal = create({ homePlayers: [createPlayer('ana', 'own')] })
  modal.press({ side: 'home', status: 'convened' })
  modal.onSetSelectedPosPlayersMap('ana')
  // The new nickname rebuilds the candidates. Ana isn't convened, so ticks computed afresh would
  // lose hers.
  modal.change({ userAdditionalDataMap: { ana: { nickName: 'Annie' } } })
  expect(modal.getState()).toMatchObject({
    availablePlayers: [{ nickName: 'Annie' }],
    selectedPosPlayersMap: { ana: true },
  })
})

test('the grouping is remembered where the sport has a pitch', () => {
  create().onDisplayChange({ section: 'status' })
  // A second store, made without waiting for the write, already finds the stored choice.
  const modal = create()
  expect(modal.getState().display).toEqual({ section: 'status' })
  modal.onResetDisplay()
  expect(create().getState().display).toEqual({ section: 'position' })
  // The reset has stored 'position', yet without a pitch the result is 'status'.
  expect(create({ sportId: 'tennis' }).getState().display).toEqual({ section: 'status' })
})
