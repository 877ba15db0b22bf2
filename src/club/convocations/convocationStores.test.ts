/*
 * Runs the store for available players without a component, feeding it new props by hand, to check
 * when its ticks are reset.
 */
import { expect, test } from 'vitest'
import { createStore } from '#/store/engine'
import { type AvailablePlayersInputs, configConvocationAvailablePlayers } from './convocationStores'

test('ticks outlive a reload that calls up the same players', () => {
  const inputs: AvailablePlayersInputs = {
    players: [],
    selectedPlayerMap: { ana: true },
    onSelectPlayers: () => undefined,
    onClose: () => undefined,
  }
  const { actions, getView, setProps, runWatches } = createStore(configConvocationAvailablePlayers, inputs)
  const receive = (selectedPlayerMap: AvailablePlayersInputs['selectedPlayerMap']) => {
    setProps({ ...inputs, selectedPlayerMap })
    runWatches()
    return Object.keys(getView().state.availableSelectedPlayersMap)
  }
  // Ben is ticked locally. A new record with `ana` alone has the same ids, so he stays, while
  // `cem` changes them and replaces all ticks.
  actions.onToggleSelectPlayer('ben')
  expect(receive({ ana: true })).toEqual(['ana', 'ben'])
  expect(receive({ cem: true })).toEqual(['cem'])
})
