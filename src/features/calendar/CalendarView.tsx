/*
 * Connects the user's agenda to navigation and lays the button for creating events over it.
 * Presses in the agenda come back as callbacks, which open the event, its questionnaire, its
 * analytics or the calendar of others. Role, feature access and locker mode arrive as props and
 * decide which of these are offered.
 */
import { StyleSheet, View } from 'react-native'
import type { OtherCalendar } from '#/club/calendar/filters/UserCalendarFilters'
import { getCalendarCreateAction } from '#/club/calendar/getCalendarCreateAction'
import { onNavigateEvent } from '#/club/events/onNavigateEvent'
import { onNavigateEventQuestionnaire } from '#/club/events/onNavigateEventQuestionnaire'
import { Navigation } from '#/navigation/Navigation'
import type { AppContextValue } from '#/session/AppContext'
import { SafeArea } from '#/ui/components/SafeArea'
import { SpeedDial } from '#/ui/components/SpeedDial'
import type { SafeAreaOptions } from '#/ui/components/useSafeArea'
import { useTheme } from '#/ui/theme/useTheme'
import { UserCalendar } from './UserCalendar'

type Props = Pick<AppContextValue, 'isCoach' | 'featureAccess' | 'sportId' | 'permissions' | 'lockerModeEnabled'> & {
  /**
   * Added to the menu's distance alone: with a bar of 50 the menu sits 70 from the bottom, the
   * button 20.
   */
  tabBarHeight: number
  safeAreaProps?: SafeAreaOptions
}

const edgeDistance = 20

/**
 * Players come before staffs. A coach gets the staffs even without that access: with neither
 * access the result is `['staffs']`, and for anyone else it is empty.
 */
const getOtherCalendars = ({ featureAccess, isCoach, lockerModeEnabled }: Props): OtherCalendar[] => {
  // Locker mode beats both access and role, and the create button below is left out as well.
  if (lockerModeEnabled) return []
  const { players, staffs } = featureAccess.calendar
  return [...(players ? (['players'] as const) : []), ...(staffs || isCoach ? (['staffs'] as const) : [])]
}

/** The user's agenda with the menu that adds to it. */
export const CalendarView = (props: Props) => {
  const { isCoach, featureAccess, sportId, permissions, lockerModeEnabled, tabBarHeight, safeAreaProps } = props
  const { background } = useTheme()
  // Analytics have one address for coaches and one for players; `url` is undefined when the event
  // has none.
  return (
    <SafeArea {...safeAreaProps} style={{ backgroundColor: background.navigation }}>
      <View style={[styles.content, { backgroundColor: background.default }]}>
        <UserCalendar
          onClickEvent={onNavigateEvent}
          onClickQuestionnaires={(event, phase) => onNavigateEventQuestionnaire(event, phase, isCoach)}
          onPressAnalytics={({ additionalData: { analytics } }) =>
            Navigation.onNavigate('LegacyGameAnalytics', { url: isCoach ? analytics?.url : analytics?.playerUrl })
          }
          otherCalendars={getOtherCalendars(props)}
          onPressOtherCalendar={(kind) =>
            Navigation.onNavigate(kind === 'players' ? 'CalendarPlayers' : 'CalendarStaffs')
          }
        />
        {!lockerModeEnabled && (
          <SpeedDial
            iconName="calendar-plus"
            options={getCalendarCreateAction(permissions, featureAccess, isCoach, sportId)}
            positionFab={{ bottom: edgeDistance, right: edgeDistance }}
            positionModal={{ bottom: tabBarHeight + edgeDistance, right: edgeDistance }}
          />
        )}
      </View>
    </SafeArea>
  )
}

const styles = StyleSheet.create({ content: { flex: 1 } })
