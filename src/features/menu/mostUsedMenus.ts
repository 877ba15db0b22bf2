/*
 * Counts how often menu entries are opened, keeps the counts in the user's preferences and chooses
 * shortcuts from them. A use reads the stored record, drops old days, adds one and writes the
 * result back; reading alone filters without writing. For display, the days of each entry are
 * summed and the entries of the secondary menu are ranked by that sum.
 */
import dayjs, { type ConfigType } from 'dayjs'
import type { MenuConfigItem } from '#/club/menu/MenuConfigurationContext'
import { getSecondaryMenuConfiguration } from '#/club/menu/menuConfigurationRules'
import { userPreferences } from '#/session/PreferenceManager'

/** How often each menu entry was opened on each local day, "YYYY-MM-DD". */
export type MostUsedMenusPref = Record<string, Record<string, number>>

export const MOST_USED_PREFERENCE = 'mobile.app.global.menu_most_used'
const countedDays = 30
const minCandidates = 6
const minShown = 2
export const MAX_SHOWN = 5

/**
 * In this form the order of the texts is the order of the days, on which the comparison with the
 * cut-off relies.
 */
const toDay = (date: ConfigType) => dayjs(date).format('YYYY-MM-DD')

/** Forgets the uses that are too old to count. */
export const filterMostUsedMenus = (
  preference: MostUsedMenusPref | null | undefined,
  date: ConfigType = new Date(),
): MostUsedMenusPref => {
  // The cut-off day itself no longer counts: on 31 July it is 1 July, which leaves the 30 days
  // from 2 to 31 July.
  const cutOff = toDay(dayjs(date).subtract(countedDays, 'day'))
  return Object.fromEntries(
    Object.entries(preference ?? {})
      .map(([id, days]) => [id, Object.fromEntries(Object.entries(days).filter(([day]) => day > cutOff))] as const)
      .filter(([, days]) => Object.keys(days).length > 0),
  )
}

export const updateMostUsedMenus = (
  preference: MostUsedMenusPref,
  menuId: string,
  date: ConfigType = new Date(),
): MostUsedMenusPref => {
  // An empty id counts nothing, but the caller still gets a new object.
  if (!menuId) return { ...preference }
  const day = toDay(date)
  const days = preference[menuId]
  // Copies both levels instead of changing the record passed in. A missing entry or day starts at
  // 0, so its first use gives 1.
  return { ...preference, [menuId]: { ...days, [day]: (days?.[day] ?? 0) + 1 } }
}

export const getMostUsedMenus = () => filterMostUsedMenus(userPreferences.get<MostUsedMenusPref>(MOST_USED_PREFERENCE))

const store = (preference: MostUsedMenusPref) => {
  userPreferences.set(MOST_USED_PREFERENCE, preference)
  return preference
}

export const onUpdateMostUsedMenus = (menuId: string) => store(updateMostUsedMenus(getMostUsedMenus(), menuId))

export const onDeleteMostUsedMenuPref = () => store({})

/**
 * Adds up the days of each entry: 1 on one day and 3 on another become 4.
 */
export const getSimplifiedMostUsedMenus = (preference: MostUsedMenusPref): Record<string, number> =>
  Object.fromEntries(
    Object.entries(preference).map(([id, days]) => [id, Object.values(days).reduce((sum, count) => sum + count, 0)]),
  )

/** The shortcuts; none while the menu is short, or while there would be only one. */
export const chooseMostUsedMenus = (
  menuConfiguration: MenuConfigItem[] | null,
  preference: MostUsedMenusPref,
): MenuConfigItem[] => {
  const candidates = getSecondaryMenuConfiguration(menuConfiguration)
  if (candidates.length < minCandidates) return []
  const counts = getSimplifiedMostUsedMenus(preference)
  // filter makes a new array, so sorting leaves the menu as it was. It also drops entries without
  // a count, whose subtraction would give NaN.
  const chosen = candidates
    .filter(({ id }) => id in counts)
    .sort((one, other) => counts[other.id] - counts[one.id] || one.order - other.order)
    .slice(0, MAX_SHOWN)
  return chosen.length >= minShown ? chosen : []
}
