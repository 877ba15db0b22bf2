/*
 * Holds the available notification modules and the user's choices, and keeps the choices in step
 * with the server. Mounting loads both. A toggle first changes modulePreferences in the state
 * through the rules and then starts a save that sends the whole object, so the screen doesn't wait
 * for the network. Deleting goes the other way round: the request comes first, and the state is
 * emptied once it has succeeded.
 */
import type { APIClient } from '#/api/APIClient'
import {
  deleteConnectedUserNotificationsPrefs,
  getConnectedUserNotificationsPrefs,
  getNotificationsCenterModules,
  type ModulePreferences,
  type NotificationModule,
  type NotificationPreferences,
  updateConnectedUserNotificationsPrefs,
} from '#/api/services/account'
import { translate } from '#/i18n/toolkit'
import type { StoreConfig } from '#/store/useLocalStore'
import { sortModules, toggleCategory, toggleCategoryTeam, toggleModule } from './notificationPreferencesRules'

export type NotificationPreferencesState = {
  modules: NotificationModule[]
  /**
   * Null until the user has chosen something, and again after a reset.
   */
  modulePreferences: ModulePreferences | null
}

export type NotificationPreferencesActions = {
  onInit: () => void
  onGetNotificationsModules: () => { modules?: NotificationModule[] | null }
  onGetUserNotificationsPreference: () => NotificationPreferences
  onUpdateUserNotificationsPreference: () => void
  onDeleteUserNotificationsPreference: () => void
  onToggleModule: (moduleId: string) => void
  onToggleCategory: (moduleId: string, categoryId: string) => void
  onToggleCategoryTeam: (moduleId: string, categoryId: string, teamId: string) => void
}

/**
 * The locale goes along with the request for the modules; the preferences are fetched without it.
 */
type Props = { dao: APIClient; locale: string }

export const configNotificationPreferences: StoreConfig<
  NotificationPreferencesState,
  Props,
  NotificationPreferencesActions
> = {
  name: 'NotificationPreferences',
  // The same empty state serves before loading and for a user without choices, so onInit is marked
  // as loading from the start to tell the two apart.
  getInitialState: () => ({ modules: [], modulePreferences: null }),
  initialActionsMarkedLoading: ['onInit'],
  onMount: ({ a }) => a.onInit(),
  actions: {
    onInit: {
      isErrorManaged: true,
      // Both loads run side by side, and the combined promise rejects as soon as one of them does.
      getPromise: ({ a }) => Promise.all([a.onGetNotificationsModules(), a.onGetUserNotificationsPreference()]),
    },
    onGetNotificationsModules: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      getPromise: ({ p: { dao, locale } }) => getNotificationsCenterModules(dao, locale),
      // Sorted once on arrival, so the state holds the modules in display order, each with a list
      // of categories even if the answer had none.
      effects: ({ res }) => ({ modules: sortModules(res.modules ?? []) }),
    },
    onGetUserNotificationsPreference: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      getPromise: ({ p }) => getConnectedUserNotificationsPrefs(p.dao),
      effects: ({ res }) => ({ modulePreferences: res.modulePreferences ?? null }),
    },
    onUpdateUserNotificationsPreference: {
      isErrorManaged: true,
      // Reads the choices from the state when it runs, not from an argument. A later save
      // therefore also carries an earlier change that didn't get through.
      getPromise: ({ p, s: { modulePreferences } }) =>
        updateConnectedUserNotificationsPrefs(p.dao, { modulePreferences }),
    },
    onDeleteUserNotificationsPreference: {
      getPromise: ({ p }) => deleteConnectedUserNotificationsPrefs(p.dao),
      // Null and not an empty object, the same value as for a user who never chose anything.
      effects: () => ({ modulePreferences: null }),
      // Whatever couldn't be saved before is gone.
      sideEffects: ({ clearError }) => clearError('onUpdateUserNotificationsPreference'),
      getErrorMessage: () => translate('notifications.e_update_preferences'),
    },
    onToggleModule: {
      // The args are those of the action in the same order, which is why the rules take the
      // preferences first and the ids after them.
      effects: ({ s, args }) => ({ modulePreferences: toggleModule(s.modulePreferences, ...args) }),
      // Has to follow the effect, since the save sends whatever modulePreferences the state holds
      // by then.
      sideEffects: ({ a }) => a.onUpdateUserNotificationsPreference(),
    },
    onToggleCategory: {
      effects: ({ s, args }) => ({ modulePreferences: toggleCategory(s.modulePreferences, ...args) }),
      sideEffects: ({ a }) => a.onUpdateUserNotificationsPreference(),
    },
    onToggleCategoryTeam: {
      effects: ({ s, args }) => ({ modulePreferences: toggleCategoryTeam(s.modulePreferences, ...args) }),
      sideEffects: ({ a }) => a.onUpdateUserNotificationsPreference(),
    },
  },
}
