/*
 * Joins the players' calendars with a button for creating events. UsersCalendar manages the choice
 * of people and reports it, and the copy kept here lets the create options start from those
 * people.
 */
import { useState } from 'react'
import { getCalendarCreateAction } from '#/club/calendar/getCalendarCreateAction'
import { onNavigateEvent } from '#/club/events/onNavigateEvent'
import { translateUserName } from '#/i18n/labels'
import { Navigation } from '#/navigation/Navigation'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useSdk } from '#/session/SdkContext'
import { SpeedDial } from '#/ui/components/SpeedDial'
import { UsersCalendar } from './UsersCalendar'
import type { CalendarUser } from './usersCalendarStore'

/**
 * Someone without a playerId has no details to open, so the press does nothing.
 */
const openPlayer = (user: CalendarUser) => {
  if (user.playerId) Navigation.onNavigate('PlayerDetails', { playerId: user.playerId, label: translateUserName(user) })
}

/** The calendars of the season's players. */
export const CalendarPlayersRoot = () => {
  const { permissions, featureAccess, isCoach, sportId } = useSdk()
  // Empty only until UsersCalendar reports its initial choice, which comes through the same
  // callback as later changes.
  const [selectedUserIds, setSelectedUserIds] = useState<string[]>([])
  return (
    <ScreenWrapper>
      <UsersCalendar
        type="players"
        onPressEvent={onNavigateEvent}
        onPressUser={openPlayer}
        onSelectedUserIdsChange={setSelectedUserIds}
      />
      <SpeedDial
        iconName="calendar-plus"
        options={getCalendarCreateAction(permissions, featureAccess, isCoach, sportId, selectedUserIds)}
      />
    </ScreenWrapper>
  )
}
