/*
 * Draws a small screen in a browser and takes a store through its life: mount under strict mode, a
 * change of props, typing and unmount. `Game` owns the store and hands it on through
 * `GameContext`, from which `GameName` reads the game alone. The mocks are shared by the module,
 * so their counts build up during the test.
 */
import { StrictMode, useState } from 'react'
import { Pressable, Text, TextInput } from 'react-native'
import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { createStoreContext, StoreProvider, useStoreSlice } from './storeContext'
import { type StoreConfig, type StoreValue, useLocalStore } from './useLocalStore'

type State = { text: string; game: string | null; teamSeen: string }
type Props = { teamId: string; load: (teamId: string) => Promise<string> }
type Actions = { onType: (text: string) => void; onLoad: () => Promise<string> }

const onMount = vi.fn()
const onMountDeferred = vi.fn()
const onUnmount = vi.fn()

const config: StoreConfig<State, Props, Actions> = {
  getInitialState: () => ({ text: '', game: null, teamSeen: '' }),
  onMount: ({ a }) => {
    // Inside this function the name means the mock above, not the option.
    onMount()
    a.onLoad()
  },
  onMountDeferred,
  onUnmount,
  onPropsChange: { getDeps: ({ teamId }) => [teamId], sideEffects: ({ a }) => a.onLoad() },
  actions: {
    onType: ({ args: [text] }) => ({ text: text.toUpperCase() }),
    onLoad: { getPromise: ({ p }) => p.load(p.teamId), effects: ({ res }) => ({ game: res }) },
  },
}

const GameContext = createStoreContext<StoreValue<State, Actions>>()

const Game = (props: Props) => {
  const { state, actions, ...maps } = useLocalStore(config, props)
  gameDrawn(maps.loading)
  return (
    <StoreProvider context={GameContext} value={{ ...state, ...actions, ...maps }}>
      <TextInput aria-label="text" value={state.text} onChangeText={actions.onType} />
      <GameName />
    </StoreProvider>
  )
}

const nameDrawn = vi.fn()
const GameName = () => {
  // The selector builds a new object each time, but `useStoreSlice` gives back the last one while
  // `game` is the same.
  const { game } = useStoreSlice(GameContext, (store) => ({ game: store.game }))
  nameDrawn(game)
  return <Text>{game ?? 'no game'}</Text>
}

const load = vi.fn(async (teamId: string) => `game of ${teamId}`)
const gameDrawn = vi.fn()

const App = () => {
  const [teamId, setTeamId] = useState('A')
  return (
    <>
      <Game teamId={teamId} load={load} />
      <Pressable role="button" onPress={() => setTeamId('B')}>
        <Text>next team</Text>
      </Pressable>
    </>
  )
}

test('a store mounts once under strict mode, follows its props and keeps every letter', async () => {
  const screen = await render(
    <StrictMode>
      <App />
    </StrictMode>,
  )
  await expect.element(screen.getByText('game of A')).toBeVisible()
  // Strict mode runs mount effects twice in development; a second load of A would show here.
  expect(load.mock.calls).toEqual([['A']])
  expect(gameDrawn).toHaveBeenCalledWith(true)

  await screen.getByText('next team').click()
  await expect.element(screen.getByText('game of B')).toBeVisible()

  // Clears the draws that loading caused, once the game of B is visible. From here on typing
  // changes `text` alone.
  nameDrawn.mockClear()
  await userEvent.type(screen.getByLabelText('text'), 'quick typing')
  await expect.element(screen.getByLabelText('text')).toHaveValue('QUICK TYPING')
  expect(nameDrawn).not.toHaveBeenCalled()

  await expect.poll(() => onMountDeferred).toHaveBeenCalledOnce()
  await screen.unmount()
  // Lets an `onUnmount` that is put off to a microtask run before the calls are counted.
  await Promise.resolve()
  expect([onMount.mock.calls.length, onUnmount.mock.calls.length]).toEqual([1, 1])
})
