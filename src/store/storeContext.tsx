import {
  type Context,
  createContext,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react'

// A context whose readers are drawn again only when what they read has changed:
//
//   export const GamesContext = createStoreContext<StoreValue<GamesState, GamesActions>>()
//   <StoreProvider context={GamesContext} value={{ ...state, ...actions, ...maps }}>{children}</StoreProvider>
//   const { games, onLoad } = useStoreSlice(GamesContext, ({ games, onLoad }) => ({ games, onLoad }))

type Channel<Value> = {
  getValue: () => Value
  publish: (value: Value) => void
  subscribe: (listener: () => void) => () => void
}

export type StoreContext<Value> = Context<Channel<Value>>

/** Outside its provider a store has no value. */
const nowhere = {
  getValue: () => undefined as never,
  publish: (_value: unknown) => undefined,
  subscribe: () => () => undefined,
}

/** The resting value is what readers get while the store's provider doesn't exist. */
export const createStoreContext = <Value,>(restingValue?: Value): StoreContext<Value> =>
  createContext<Channel<Value>>(restingValue ? { ...nowhere, getValue: () => restingValue } : nowhere)

const createChannel = <Value,>(initialValue: Value): Channel<Value> => {
  const listeners = new Set<() => void>()
  let value = initialValue
  return {
    getValue: () => value,
    publish: (nextValue) => {
      if (nextValue === value) return
      value = nextValue
      for (const listener of listeners) listener()
    },
    subscribe: (listener) => {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  }
}

type ProviderProps<Value> = { context: StoreContext<Value>; value: Value; children: ReactNode }

export const StoreProvider = <Value,>({ context: ChannelContext, value, children }: ProviderProps<Value>) => {
  const [channel] = useState(() => createChannel(value))
  useLayoutEffect(() => channel.publish(value))
  return <ChannelContext value={channel}>{children}</ChannelContext>
}

const isPlain = (value: unknown): value is object =>
  Array.isArray(value) || (value instanceof Object && Object.getPrototypeOf(value) === Object.prototype)

const haveSameFields = (one: unknown, other: unknown) => {
  if (Object.is(one, other)) return true
  if (!isPlain(one) || !isPlain(other)) return false
  const [before, after] = [Object.entries(one), Object.entries(other)]
  return before.length === after.length && after.every(([key, value]) => Object.is((one as never)[key], value))
}

/** Gives the last slice again while its fields are the same. */
const createSliceMemory = () => {
  let last: unknown
  return <Slice,>(slice: Slice) => {
    if (!haveSameFields(last, slice)) last = slice
    return last as Slice
  }
}

export const useStoreSlice = <Value, Slice>(context: StoreContext<Value>, select: (value: Value) => Slice): Slice => {
  const { getValue, subscribe } = useContext(context)
  const [remember] = useState(createSliceMemory)
  const getSlice = () => remember(select(getValue()))
  return useSyncExternalStore(subscribe, getSlice, getSlice)
}
