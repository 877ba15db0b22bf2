/*
 * Drives the navigator store through the engine, without components, using the same actions and
 * options as the provider. One test follows values being set, merged and replaced, the other a
 * change of session.
 */
import { expect, test } from 'vitest'
import { createStore } from '#/store/engine'
import { getInitialState, navigatorContextActions, options } from './navigatorStore'

const createNavigatorStore = () =>
  createStore(
    { ...options, getInitialState, actions: navigatorContextActions, fullStateEffects: true },
    { connectedUserId: 'u', accountStatus: 'connected' },
  )

test('signals are set, merged and handed over', () => {
  const { actions, getView } = createNavigatorStore()
  const training = { id: 't' }
  actions.onSetTrainingViewState({ reload: false, data: training })
  // Gives only `reload`, so the `data` of the call before has to survive the merge.
  actions.onSetTrainingViewState({ reload: true })
  actions.onSetCreatedTeamOrClubDatabase({ id: 'club' })
  // Read before the next call: taking the club away with null must leave this stamp unchanged.
  const { reloadAccountClubs } = getView().state
  actions.onSetCreatedTeamOrClubDatabase(null)
  actions.onSetPerfDashboardParams('a', {})
  // The second key replaces the first, whereas the players added to one shortlist below add up.
  actions.onSetPerfDashboardParams('b', {})
  // Without a treatment the field becomes null, whatever the other arguments say.
  actions.onSetEditableTreatment(null, 1, true, 'prescription')
  actions.onAddNewPlayerToScoutingShortlist('s', { id: 'ann' })
  actions.onAddNewPlayerToScoutingShortlist('s', { id: 'bea' })
  expect(getView().state).toMatchObject({
    trainingNavigator: { reload: true, data: training },
    createdTeamOrClubDatabase: null,
    reloadAccountClubs: expect.stringMatching(/^\d{4}-\d\d-\d\dT.*\.\d{3}Z$/),
    perfbiDashboardParams: { b: {} },
    editableTreatment: null,
    scoutingShortlistNewPlayersMap: { s: [{ id: 'ann' }, { id: 'bea' }] },
  })
  expect(getView().state.reloadAccountClubs).toBe(reloadAccountClubs)
})

test('no signal outlives its session', () => {
  const { actions, getView, setProps, runWatches } = createNavigatorStore()
  actions.onSetReloadValue('reloadAllergy')
  expect(getView().state.reloadAllergy).not.toBeNull()
  // The user stays the same; the new status alone has to cause the reset once the watches run.
  setProps({ connectedUserId: 'u', accountStatus: 'processing' })
  runWatches()
  expect(getView().state).toEqual(getInitialState())
})
