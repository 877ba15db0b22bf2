import { MenuConfigMenuGroup } from '#/navigation/menu'
import type { MenuConfigItem, MenuPreference } from './MenuConfigurationContext'

type Menu = MenuConfigItem[]

/** How many tabs the bottom bar holds, the locked one included. */
export const MENU_CONFIG_MIN = 2
export const MENU_CONFIG_MAX = 5

const isTab = ({ isBottomBar, disabled }: MenuConfigItem) => isBottomBar && !disabled

const choose = (menu: Menu | null | undefined, isBottomBar: boolean, includeDisabled: boolean) =>
  (menu ?? []).filter((item) => item.isBottomBar === isBottomBar && (includeDisabled || !item.disabled))

export const getMainMenuConfiguration = (menu: Menu | null | undefined, includeDisabled = false) =>
  choose(menu, true, includeDisabled)

export const getSecondaryMenuConfiguration = (menu: Menu | null | undefined, includeDisabled = false) =>
  choose(menu, false, includeDisabled)

const compareInMenu = (one: MenuConfigItem, other: MenuConfigItem) =>
  Number(one.disabled) - Number(other.disabled) || one.order - other.order || (one.id < other.id ? -1 : 1)

const compareInMainMenu = (one: MenuConfigItem, other: MenuConfigItem) =>
  Number(one.locked ?? false) - Number(other.locked ?? false) || compareInMenu(one, other)

/** Display order: the tabs, with the locked one last, then the others. Disabled entries end their group. */
export const sortMenuConfiguration = (menu: Menu): Menu => [
  ...getMainMenuConfiguration(menu, true).sort(compareInMainMenu),
  ...getSecondaryMenuConfiguration(menu, true).sort(compareInMenu),
]

/** Makes each rank the position in the list. */
export const updateOrderMenuConfiguration = (menu: Menu): Menu => menu.map((item, order) => ({ ...item, order }))

export const sortAndUpdateOrderMenuConfiguration = (menu: Menu): Menu =>
  updateOrderMenuConfiguration(sortMenuConfiguration(menu))

const fillMainMenu = (menu: Menu): Menu => {
  let missing = MENU_CONFIG_MIN - menu.filter(isTab).length
  return menu.map((item) => {
    if (item.isBottomBar || item.disabled || missing <= 0) return item
    missing -= 1
    return { ...item, isBottomBar: true }
  })
}

const trimMainMenu = (menu: Menu): Menu => {
  if (menu.filter(isTab).length <= MENU_CONFIG_MAX) return menu
  let left = MENU_CONFIG_MAX - menu.filter(({ isBottomBar, locked }) => isBottomBar && locked).length
  return menu.map((item) => {
    if (item.locked || !item.isBottomBar) return item
    if (isTab(item)) left -= 1
    return left < 0 ? { ...item, isBottomBar: false } : item
  })
}

/** Keeps the first tabs of the list as it is given, or adds the first other entries. */
export const verifyMainMenuConfigMinMax = (menu: Menu): Menu =>
  sortAndUpdateOrderMenuConfiguration(trimMainMenu(fillMainMenu(menu)))

const steps = { up: -1, down: 1 } as const

/** Moves an entry by one place among those that can move; from either end it goes round to the other. */
export const changePositionMenuConfiguration = (menu: Menu, id: string, direction: 'up' | 'down'): Menu => {
  const sorted = sortMenuConfiguration(menu)
  const moved = sorted.find((item) => item.id === id)
  const peers = sorted.filter(
    ({ disabled, locked, isBottomBar }) => !disabled && !locked && isBottomBar === moved?.isBottomBar,
  )
  const from = peers.findIndex((item) => item.id === id)
  const step = steps[direction]
  if (!moved || from < 0 || !step) return sorted

  const to = (from + step + peers.length) % peers.length
  const others = peers.filter((item) => item !== moved)
  const reordered = [...others.slice(0, to), moved, ...others.slice(to)]
  const orders = new Map(reordered.map((item, position) => [item.id, peers[position].order]))
  return sortMenuConfiguration(sorted.map((item) => ({ ...item, order: orders.get(item.id) ?? item.order })))
}

/** The form in which a menu is stored. */
export const convertMenuConfigrationForLocalStorage = (menu: Menu): MenuPreference =>
  Object.fromEntries(menu.map(({ id, order, isBottomBar }) => [id, { order, isBottomBar }]))

/** Lays what the user chose over the default menu. What is stored may be damaged. */
export const sortMenuConfigurationWithLocalStorage = (
  defaults: Menu,
  preference: MenuPreference | null | undefined,
): Menu => {
  const chosen = defaults.map((item) => {
    const { order, isBottomBar } = preference?.[item.id] ?? item
    return {
      ...item,
      order: Number.isFinite(order) ? order : item.order,
      isBottomBar: typeof isBottomBar === 'boolean' ? isBottomBar : item.isBottomBar,
    }
  })
  return verifyMainMenuConfigMinMax(sortAndUpdateOrderMenuConfiguration(chosen))
}

/** The menu offers both athlete management and scouting. */
export const isMultiGroupMenu = (menu: Menu | null | undefined): boolean => {
  const groups = new Set((menu ?? []).filter(({ disabled }) => !disabled).map(({ group }) => group))
  return groups.has(MenuConfigMenuGroup.HPT) && groups.has(MenuConfigMenuGroup.Scouting)
}
