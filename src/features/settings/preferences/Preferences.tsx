/*
 * Joins the preferences screen's own state to what its parent hands in. The store looks after the
 * first day of the week and saves it through the calendar context, while account, sport, locale
 * and navigation pass straight through from the props. PreferencesView gets all of it as plain
 * values and callbacks, and so needs no store.
 */
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import type { SportId } from '#/model/enums'
import { useAppContext } from '#/session/AppContext'
import { useLocalStore } from '#/store/useLocalStore'
import { PreferencesView } from './PreferencesView'
import { actionsPreferences, getInitialState } from './preferencesStore'

export type PreferencesProps = {
  onPressChangeAccount: () => void
  onSelectSport: (sportId: SportId) => void
  onChangeLocale: (locale: string) => void
  /**
   * True while a change of locale is under way, during which the locale can't be chosen again.
   */
  loadingLocale: boolean
  onNavigateMenuConfiguration: () => void
  /** Back to the first screen. */
  onPopView: () => void
}

export const Preferences = (props: PreferencesProps) => {
  // Picks just the one function out of the calendar context, which the store then receives as a
  // prop.
  const onSetStartOfWeek = useUserCalendar((calendar) => calendar.onSetStartOfWeek)
  const { onSeasonChange } = useAppContext()
  // An action that has never run may have no entry in loadingMap, hence the Boolean below.
  const { state, actions, loadingMap } = useLocalStore(
    getInitialState,
    actionsPreferences,
    { onSetStartOfWeek },
    { name: 'Preferences' },
  )
  return (
    <PreferencesView
      {...props}
      firstDayOfWeek={state.firstDayOfWeek}
      onSetFirstDayOfWeek={actions.onSetFirstDayOfWeek}
      isSavingFirstDay={Boolean(loadingMap.onSetFirstDayOfWeek)}
      onSeasonChange={onSeasonChange}
    />
  )
}
