import { createContext, type ReactElement } from 'react'
import type { MenuConfigMenuGroup } from '#/navigation/menu'
import type { BoundActions, StoreView } from '#/store/useLocalStore'

export type MenuConfigItem = {
  /** A `MenuConfigMenu` value. */
  id: string
  group: MenuConfigMenuGroup
  label: string
  /** A name of the icon font, or a drawing that takes a colour and a size. */
  icon: string | ReactElement<{ color?: string; size?: number }>
  /** The profile lacks the feature: the entry is shown nowhere. */
  disabled: boolean
  /** The entry can neither be moved nor leave the bottom bar. */
  locked?: boolean
  /** A tab of the bottom bar; the others are in the profile menu. */
  isBottomBar: boolean
  order: number
  /** Marks the entry as new. */
  newDate?: string | null
}

/** What is kept of a profile's menu, by entry id. */
export type MenuPreference = Record<string, Pick<MenuConfigItem, 'order' | 'isBottomBar'>>

/** The menus of all profiles that the user has opened, by profile key. */
export type MenuPreferenceMap = Record<string, MenuPreference>

export type MenuConfigurationState = {
  /** In display order; null until an account is open. */
  menuConfiguration: MenuConfigItem[] | null
  /** As last saved. */
  menuPreferenceMap: MenuPreferenceMap | null
  /** What the device held at the start. */
  initialLocalMenuPreferenceMap: MenuPreferenceMap | null
  /** Written by earlier versions of the app, which knew one menu only. */
  legacyLocalMenuPreference: MenuPreference | null
}

export type MenuConfigurationActions = {
  /** Reads what the device holds. */
  onGetLocalConfiguration: () => Promise<[MenuPreferenceMap | null, MenuPreference | null]>
  /** Builds the menu of the open profile. */
  onInitMenuConfiguration: () => void
  /** Takes the list as it is: the caller has sorted it. */
  onSetMenuConfiguration: (menuConfiguration: MenuConfigItem[]) => void
  /** Back to the default menu. */
  onResetSortConfiguration: () => void
  onLogout: () => void
}

export type MenuConfigurationContextValue = MenuConfigurationState &
  BoundActions<MenuConfigurationActions> &
  Pick<StoreView<MenuConfigurationState, MenuConfigurationActions>, 'loadingMap' | 'loadingParallelMap' | 'errorMap'>

/** Which entries the menu offers, in which order, and which of them are tabs. */
export const MenuConfigurationContext = createContext<MenuConfigurationContextValue>(null as never)
