import type { ComponentType } from 'react'
import { userPreferences } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { type NavigationTabOrderEntry, sortTabNavigation } from './tabOrder'

export type NavigationTabConfig = {
  /** Unique within the screen. */
  name: string
  title: string
  component: ComponentType<never>
  /** The tab is not offered. */
  hide?: boolean
  /** Shown beside the title unless it is 0. */
  count?: number
  initialParams?: object
}

type State = {
  /** Those shown, in their order. */
  tabs: NavigationTabConfig[]
  order: NavigationTabOrderEntry[]
  /** Tabs have been shown before. */
  isMounted: boolean
  isDragging: boolean
  showOrderModal: boolean
}

type Props = {
  tabsAvailable: NavigationTabConfig[]
  userPreferenceKey?: string
  disabledHideAction?: boolean
  onOrderChange?: (order: NavigationTabOrderEntry[]) => void
}

type Actions = {
  onGenerateTabs: () => Promise<NavigationTabConfig[]>
  onOrderChange: (order: NavigationTabOrderEntry[]) => void
  onSetIsDragging: (isDragging: boolean) => void
  onShowTabsOrder: () => void
  onHideTabsOrder: () => void
}

/** How long the old tabs are gone before the new ones come; the navigator forgets the old ones meanwhile. */
const rebuildMs = 100

/** The places of all available tabs: as given or stored, then those that have none yet. */
export const computeTabOrder = (
  tabsAvailable: readonly { name: string }[],
  order?: NavigationTabOrderEntry[] | null,
  userPreferenceKey?: string | null,
  disabledHideAction?: boolean,
): NavigationTabOrderEntry[] => {
  const given = order ?? (userPreferenceKey ? userPreferences.get(userPreferenceKey) : null)
  const names = tabsAvailable.map(({ name }) => name)
  const known: NavigationTabOrderEntry[] = (Array.isArray(given) ? given : []).filter((entry) =>
    names.includes(entry?.name),
  )
  const knownNames = known.map(({ name }) => name)
  const added = names.filter((name) => !knownNames.includes(name)).map((name) => ({ name }))
  const entries: NavigationTabOrderEntry[] = [...sortTabNavigation(known), ...added].map((entry, index) => ({
    ...entry,
    order: index,
  }))
  const isNoneLeft = entries.length === names.length && entries.every(({ hide }) => hide)
  return disabledHideAction || isNoneLeft ? entries.map(({ hide, ...entry }) => entry) : entries
}

const chooseShownTabs = (tabsAvailable: readonly NavigationTabConfig[], order: readonly NavigationTabOrderEntry[]) => {
  const entries = new Map(order.map((entry) => [entry.name, entry]))
  const placeOf = ({ name }: NavigationTabConfig) => entries.get(name)?.order ?? 0
  return tabsAvailable
    .filter(({ name }) => !entries.get(name)?.hide)
    .sort((one, other) => placeOf(one) - placeOf(other))
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

export const configNavigationTab: StoreConfig<State, Props, Actions> = {
  name: 'NavigationTabs',
  getInitialState: () => ({ tabs: [], order: [], isMounted: false, isDragging: false, showOrderModal: false }),
  onPropsChange: {
    getDeps: ({ tabsAvailable, userPreferenceKey, disabledHideAction }) => [
      tabsAvailable,
      userPreferenceKey,
      disabledHideAction,
    ],
    onMount: true,
    effects: ({ p }) => ({
      order: computeTabOrder(p.tabsAvailable, null, p.userPreferenceKey, p.disabledHideAction),
    }),
    sideEffects: ({ a }) => a.onGenerateTabs(),
  },
  actions: {
    onGenerateTabs: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      preEffects: () => ({ tabs: [] }),
      getPromise: async ({ s, p }) => {
        const tabs = chooseShownTabs(p.tabsAvailable, s.order)
        if (s.isMounted) await wait(rebuildMs)
        return tabs
      },
      effects: ({ res }) => ({ tabs: res, isMounted: true }),
    },
    onOrderChange: {
      effects: ({ args: [order] }) => ({ order }),
      sideEffects: ({ args: [order], a, p }) => {
        if (p.userPreferenceKey) userPreferences.set(p.userPreferenceKey, order)
        a.onGenerateTabs()
        a.onHideTabsOrder()
        p.onOrderChange?.(order)
      },
    },
    onSetIsDragging: ({ args: [isDragging] }) => ({ isDragging }),
    onShowTabsOrder: () => ({ showOrderModal: true }),
    onHideTabsOrder: () => ({ showOrderModal: false }),
  },
}
