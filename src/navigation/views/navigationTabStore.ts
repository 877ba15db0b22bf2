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
  isDragging: boolean
  showOrderModal: boolean
  /** Those that held something unsaved when the order editor opened. */
  unsavedTabs: string[]
}

type Props = {
  tabsAvailable: NavigationTabConfig[]
  userPreferenceKey?: string
  disabledHideAction?: boolean
  getOpenTab: () => string | undefined
  onOrderChange?: (order: NavigationTabOrderEntry[]) => void
}

type Actions = {
  /** Shown tabs keep their places while others come or go. After a new order, only those in `heldTabs` have to. */
  onGenerateTabs: (heldTabs?: string[]) => Promise<void>
  onOrderChange: (order: NavigationTabOrderEntry[]) => void
  onSetIsDragging: (isDragging: boolean) => void
  onShowTabsOrder: (unsavedTabs: string[]) => void
  onHideTabsOrder: () => void
}

/** How long moved tabs are gone: the order editor still closes, and phones report late which page is open. */
const moveMs = 300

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

const namesOf = (tabs: readonly { name: string }[]) => tabs.map(({ name }) => name)

/**
 * Phones take pages in and out, but lose the open one when it changes places. So of two tabs that would pass each other
 * one goes, to begin anew at its new place, and those that are held never do.
 */
export const keepUnmovedTabs = <Tab extends { name: string }>(
  shown: readonly Tab[],
  wanted: readonly { name: string }[],
  heldTabs: readonly string[],
): Tab[] => {
  const [from, to] = [namesOf(shown), namesOf(wanted)]
  const isPassing = (one: string, other: string) =>
    from.indexOf(one) < from.indexOf(other) !== to.indexOf(one) < to.indexOf(other)
  const staying = from.filter((name) => to.includes(name))
  const kept = staying.filter((name) => heldTabs.includes(name))
  for (const name of staying) {
    if (!kept.includes(name) && !kept.some((other) => isPassing(name, other))) kept.push(name)
  }
  return shown.filter(({ name }) => kept.includes(name))
}

/** Each new tab comes before the one that it precedes, but behind the open one, which then needn't move at all. */
export const addTabs = <Tab extends { name: string }>(
  shown: readonly Tab[],
  wanted: readonly Tab[],
  openTab?: string,
): Tab[] =>
  wanted.reduceRight<Tab[]>(
    (tabs, tab, index) => {
      const names = namesOf(tabs)
      if (names.includes(tab.name)) return tabs
      const next = wanted.at(index + 1)
      const place = Math.max(next ? names.indexOf(next.name) : tabs.length, names.indexOf(openTab ?? '') + 1)
      return [...tabs.slice(0, place), tab, ...tabs.slice(place)]
    },
    [...shown],
  )

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

export const configNavigationTab: StoreConfig<State, Props, Actions> = {
  name: 'NavigationTabs',
  getInitialState: () => ({ tabs: [], order: [], isDragging: false, showOrderModal: false, unsavedTabs: [] }),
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
      preEffects: ({ s, p, args: [heldTabs = namesOf(s.tabs)] }) => ({
        tabs: keepUnmovedTabs(s.tabs, chooseShownTabs(p.tabsAvailable, s.order), heldTabs),
      }),
      getPromise: async ({ args: [heldTabs] }) => {
        if (heldTabs) await wait(moveMs)
      },
      effects: ({ s, p, args: [heldTabs] }) => ({
        tabs: addTabs(s.tabs, chooseShownTabs(p.tabsAvailable, s.order), heldTabs ? undefined : p.getOpenTab()),
      }),
    },
    onOrderChange: {
      effects: ({ args: [order] }) => ({ order }),
      sideEffects: ({ s, args: [order], a, p }) => {
        if (p.userPreferenceKey) userPreferences.set(p.userPreferenceKey, order)
        a.onGenerateTabs([p.getOpenTab() ?? '', ...s.unsavedTabs])
        a.onHideTabsOrder()
        p.onOrderChange?.(order)
      },
    },
    onSetIsDragging: ({ args: [isDragging] }) => ({ isDragging }),
    onShowTabsOrder: ({ args: [unsavedTabs] }) => ({ showOrderModal: true, unsavedTabs }),
    onHideTabsOrder: () => ({ showOrderModal: false }),
  },
}
