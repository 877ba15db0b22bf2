/*
 * Exercises the player store against a test client with a mocked alert, and the tab map as a plain
 * function. A store opened here sends its first request on mount, so sent[0] is the player's load
 * and sent[1] the forced reload. Answers arrive asynchronously, which is why the expectations
 * poll.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { alert } from '#/platform/alert'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { createStore } from '#/store/engine'
import { type PlayerProps, playerActions } from './playerStore'
import { getAvailablePlayerTabsMap } from './playerTabs'

vi.mock('#/platform/alert', () => ({ alert: vi.fn() }))
// The alert mock is shared by the tests, and without clearing it the call counts of one would
// reach the next.
beforeEach(() => {
  vi.clearAllMocks()
})

/**
 * Only the permissions differ between the tests; props are returned too, so that a test can spread
 * them into setProps or look at onExit.
 */
const open = (allTeamsPermissionsMap: PlayerProps['allTeamsPermissionsMap']) => {
  const { dao, sent } = createTestClient()
  const props: PlayerProps = {
    playerId: 'p-9',
    onExit: vi.fn(),
    dao,
    accountSubscriptionId: 'a',
    sportId: 'football',
    seasonId: 's',
    reloadPlayer: null,
    allTeamsPermissionsMap,
  }
  const store = createStore(playerActions, props)
  store.mount()
  return { ...store, props, sent }
}
/**
 * The player is in t1 and t2, so a right in t3 must not count.
 */
const player = { playerId: 'p-9', userId: 'u-9', teams: [{ teamId: 't1' }, { teamId: 't2' }] }

// Paramedical in t2 gives some medical rights but not the full one, and medical in t3 is ignored
// because the player isn't there.
test('the user’s rights over the player come from the player’s teams', async () => {
  const { sent, getView } = open({
    t1: { player: true },
    t2: { paramedical: true, admin: true },
    t3: { medical: true },
  })
  sent[0].answer(player)
  await expect
    .poll(() => getView().state)
    .toMatchObject({
      player,
      adminPlayerTeamIds: ['t2'],
      hasMedicalPermissions: false,
      hasSomeMedicalPermissions: true,
    })
  expect(alert).not.toHaveBeenCalled()
})

test('a player of teams that the user doesn’t see is left again', async () => {
  const { sent, props } = open({ t3: { player: true } })
  sent[0].answer(player)
  await expect.poll(() => vi.mocked(alert).mock.calls.length).toBe(1)
  // The third argument of alert is its list of buttons; pressing the first stands for the user's
  // OK.
  vi.mocked(alert).mock.calls[0][2]?.[0].onPress?.()
  expect(props.onExit).toHaveBeenCalled()
})

test('after a reload that failed, a retry shows the player who is there', async () => {
  const { sent, getView, setProps, runWatches, actions, props } = open({ t1: { player: true } })
  sent[0].answer(player)
  await expect.poll(() => getView().state.player).toBeTruthy()
  // A new reloadPlayer value triggers the forced load once the watches run.
  setProps({ ...props, reloadPlayer: 'now' })
  runWatches()
  sent[1].refuse()
  await expect.poll(() => getView().errorMap.onGetPlayer).toBeTruthy()
  // Without force the loaded player suffices: no third request goes out, yet the error is cleared.
  await actions.onGetPlayer()
  expect(sent).toHaveLength(2)
  expect(getView()).toMatchObject({ errorMap: {}, loadingMap: {}, state: { player } })
  expect(getView().errorMap.onGetPlayer).toBeFalsy()
})

test('tabs depend on the sport and on the rights', () => {
  // The rest parameter names the two booleans: first some medical rights, then the full medical
  // right.
  const list = (sport: 'football' | 'judo', ...[some, medical]: boolean[]) => {
    const map = getAvailablePlayerTabsMap(
      ['t1'],
      sport,
      some,
      medical,
      { t1: { performance_bi: true } },
      defaultAppConfiguration,
    )
    return Object.entries(map).flatMap(([tab, isShown]) => (isShown ? [tab] : []))
  }
  // Judo has no career or games history, and Perfbi appears because t1 grants performance_bi.
  expect(list('judo', false, false)).toEqual(['Informations', 'Perfbi', 'Calendar', 'Documents'])
  expect(list('football', true, false)).toEqual(expect.arrayContaining(['Career', 'GamesHistory', 'Rtt', 'Allergy']))
  expect(list('football', true, false)).not.toContain('Prescriptions')
  expect(list('football', true, true)).toContain('Prescriptions')
})
