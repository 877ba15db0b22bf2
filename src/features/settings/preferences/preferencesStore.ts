/*
 * Holds the first day of the week as store state over the user's saved preferences. The state is
 * read from a preference key, and a change goes optimistically into the state, is written under
 * that same key and is handed on through a prop.
 */
import { translate } from '#/i18n/toolkit'
import { userPreferences } from '#/session/PreferenceManager'
import type { StoreActions } from '#/store/useLocalStore'

const FIRST_DAY_PREFERENCE = 'web.global.isoFdow'
const monday = 1

/** ISO weekday: 1 is Monday, 7 Sunday. */
export type PreferencesState = { firstDayOfWeek: number }
export type PreferencesActions = { onSetFirstDayOfWeek: (firstDayOfWeek: number) => void }
type Props = { onSetStartOfWeek: (firstDayOfWeek: number) => unknown }

/**
 * Only null or undefined falls back to Monday, as `??` would let a saved 0 through.
 */
export const getInitialState = (): PreferencesState => ({
  firstDayOfWeek: userPreferences.get<number>(FIRST_DAY_PREFERENCE) ?? monday,
})

export const actionsPreferences: StoreActions<PreferencesState, Props, PreferencesActions> = {
  onSetFirstDayOfWeek: {
    optimisticEffects: ({ s, args: [firstDayOfWeek] }) => ({ ...s, firstDayOfWeek }),
    getPromise: ({ args: [firstDayOfWeek] }) => userPreferences.set(FIRST_DAY_PREFERENCE, firstDayOfWeek),
    sideEffects: ({ p, args: [firstDayOfWeek] }) => p.onSetStartOfWeek(firstDayOfWeek),
    getSuccessMessage: () => translate('profile.preferences.preferences_upadate_success'),
  },
}
