/*
 * Holds the open profile's menu together with the map of stored menus for the profiles. The
 * device's copies are read after mounting, and once a user is connected the menu is built from the
 * defaults and whatever findStoredMap yields. Later changes pass through the same two steps:
 * effects put the new menu and map into the state, then save writes the map to the user's
 * preferences and to the device. Logging out empties the state and the device's copies.
 */
import type { SportId } from '#/model/enums'
import type { AccountStatus } from '#/session/AppContext'
import { userPreferences } from '#/session/PreferenceManager'
import type { AccountType } from '#/session/profile/accounts'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import { LocalStorage } from '#/session/storage/LocalStorage'
import type { StoreConfig } from '#/store/useLocalStore'
import { getMenuConfiguration } from './getMenuConfiguration'
import type {
  MenuConfigItem,
  MenuConfigurationActions,
  MenuConfigurationState,
  MenuPreference,
  MenuPreferenceMap,
} from './MenuConfigurationContext'
import { convertMenuConfigrationForLocalStorage, sortMenuConfigurationWithLocalStorage } from './menuConfigurationRules'

export const MENU_PREFERENCE = 'mobile.app.global.menu_config_map'
const MAP_KEY = 'menuConfigurationMap'
/**
 * Holds the menu of one profile without a key, so findStoredMap files it under the profile that is
 * open.
 */
const LEGACY_KEY = 'menuConfiguration'

export type MenuConfigurationProps = {
  featureAccess: AppConfiguration
  sportId: SportId | null
  profileUserType: AccountType | undefined
  connectedUserId: string | null
  accountStatus: AccountStatus
  /** Names the open profile in the map of menus. */
  currentProfileKey: string
}

type State = MenuConfigurationState
type Props = MenuConfigurationProps

const getInitialState = (): State => ({
  menuConfiguration: null,
  menuPreferenceMap: null,
  initialLocalMenuPreferenceMap: null,
  legacyLocalMenuPreference: null,
})

const getDefaultMenu = ({ featureAccess, sportId, profileUserType }: Props) =>
  getMenuConfiguration(featureAccess, sportId, profileUserType === 'player')

/** A stored map may come from another version of the app. */
const asRecord = <Value extends object>(stored: Value | null | undefined) =>
  typeof stored === 'object' && !Array.isArray(stored) ? stored : null

/**
 * The server's map counts as a whole. Without it, what this run of the app saved last is newer than what the device
 * held at the start.
 */
const findStoredMap = (
  { menuPreferenceMap, initialLocalMenuPreferenceMap, legacyLocalMenuPreference }: State,
  { currentProfileKey }: Props,
): MenuPreferenceMap | null =>
  asRecord(userPreferences.get<MenuPreferenceMap>(MENU_PREFERENCE)) ??
  menuPreferenceMap ??
  asRecord(initialLocalMenuPreferenceMap) ??
  (legacyLocalMenuPreference && { [currentProfileKey]: legacyLocalMenuPreference })

/**
 * Menu and stored form are set together so that they can't drift apart. The spread keeps the other
 * profiles' entries, and a null map simply adds none.
 */
const withMenu = (map: MenuPreferenceMap | null, { currentProfileKey }: Props, menu: MenuConfigItem[]) => ({
  menuConfiguration: menu,
  menuPreferenceMap: { ...map, [currentProfileKey]: convertMenuConfigrationForLocalStorage(menu) },
})

const save = ({ menuPreferenceMap }: State) => {
  // At most starts nothing is new, and the home's own requests shouldn't wait behind this one.
  const isSaved = JSON.stringify(userPreferences.get(MENU_PREFERENCE)) === JSON.stringify(menuPreferenceMap)
  // The comparison is of text, so the same entries in another key order count as a change and are
  // written again.
  if (!isSaved) userPreferences.set(MENU_PREFERENCE, menuPreferenceMap)
  // Written even when the preferences already match, because the device may not have this copy yet
  // and findStoredMap falls back on it.
  LocalStorage.setJSON(MAP_KEY, menuPreferenceMap)
}

export const menuConfigurationStore: StoreConfig<State, Props, MenuConfigurationActions> = {
  name: 'MenuConfiguration',
  getInitialState,
  onPropsChange: {
    getDeps: ({ currentProfileKey, accountStatus, featureAccess }) => [currentProfileKey, accountStatus, featureAccess],
    onMountDeferred: true,
    sideEffects: ({ p: { connectedUserId, accountStatus }, a }) => {
      // Any other status does nothing here and leaves the menu as it stands.
      if (connectedUserId && accountStatus === 'connected') a.onInitMenuConfiguration()
      if (accountStatus === 'logout') a.onLogout()
    },
  },
  onMountDeferred: ({ a }) => a.onGetLocalConfiguration(),
  actions: {
    onGetLocalConfiguration: {
      getPromise: () =>
        Promise.all([
          LocalStorage.getJSON<MenuPreferenceMap>(MAP_KEY),
          LocalStorage.getJSON<MenuPreference>(LEGACY_KEY),
        ]),
      // The values are kept as they were read; findStoredMap checks the map's shape when it needs
      // it.
      effects: ({ res: [initialLocalMenuPreferenceMap, legacyLocalMenuPreference] }) => ({
        initialLocalMenuPreferenceMap,
        legacyLocalMenuPreference,
      }),
    },
    onInitMenuConfiguration: {
      // Without a stored entry for this profile the defaults are used, still brought within the
      // limits on tabs. The result goes into the map, so later actions can start from the state
      // alone.
      effects: ({ s, p }) => {
        const map = findStoredMap(s, p)
        return withMenu(map, p, sortMenuConfigurationWithLocalStorage(getDefaultMenu(p), map?.[p.currentProfileKey]))
      },
      sideEffects: ({ s }) => {
        save(s)
        // Comes after the save, since by then the old menu has been carried over into the map if
        // it was the one in use.
        LocalStorage.deleteValue(LEGACY_KEY)
      },
    },
    onSetMenuConfiguration: {
      // Builds on the map in the state, so onInitMenuConfiguration has to come first: from a null
      // map only this profile's entry would be written.
      effects: ({ s, p, args: [menu] }) => withMenu(s.menuPreferenceMap, p, menu),
      sideEffects: ({ s }) => save(s),
    },
    onResetSortConfiguration: {
      effects: ({ s, p }) => {
        // Takes out this profile's entry alone; those of the other profiles are saved again
        // unchanged.
        const { [p.currentProfileKey]: _removed, ...menuPreferenceMap } = s.menuPreferenceMap ?? {}
        return { menuConfiguration: getDefaultMenu(p), menuPreferenceMap }
      },
      sideEffects: ({ s }) => save(s),
    },
    onLogout: {
      effects: getInitialState,
      // Left on the device, these would be read as the next user's menus.
      sideEffects: () => {
        LocalStorage.deleteValue(MAP_KEY)
        LocalStorage.deleteValue(LEGACY_KEY)
      },
    },
  },
}
