import { MenuConfigMenu } from './menu'

type MenuEntry = { id: string; isBottomBar: boolean; disabled: boolean; newDate?: string | null }

/** The entries that sit in the bar; locker mode leaves the calendar and the menu alone. */
export const chooseTabEntries = <Entry extends MenuEntry>(
  menuConfiguration: Entry[] | null | undefined,
  lockerModeEnabled: boolean,
) => {
  const entries = menuConfiguration ?? []
  if (!lockerModeEnabled) return entries.filter(({ isBottomBar, disabled }) => isBottomBar && !disabled)
  return [MenuConfigMenu.Calendar, MenuConfigMenu.Menu].flatMap((id) => entries.filter((entry) => entry.id === id))
}

export const chooseFirstTab = (tabNames: string[], initialHomeTab: string | null) =>
  tabNames.find((name) => name === initialHomeTab) ?? tabNames[0]

export type Badge = 'awaiting' | 'new'

/** What the dot on a tab tells: documents that await the user, or a new entry in the menu. */
export const chooseBadge = (
  id: string,
  menuConfiguration: MenuEntry[] | null | undefined,
  awaitingCount: number,
): Badge | null => {
  const isAwaiting = awaitingCount > 0
  if (id === MenuConfigMenu.MyAdministrativeDocuments) return isAwaiting ? 'awaiting' : null
  if (id !== MenuConfigMenu.Menu) return null
  const menuEntries = (menuConfiguration ?? []).filter(({ isBottomBar, disabled }) => !isBottomBar && !disabled)
  if (isAwaiting && menuEntries.some((entry) => entry.id === MenuConfigMenu.MyAdministrativeDocuments)) {
    return 'awaiting'
  }
  return menuEntries.some(({ newDate }) => newDate) ? 'new' : null
}
