/*
 * Shows the calendars of staff, or of scouts when the admin_base permission is missing or no
 * permissions are there, beside a button for creating events.
 */
import { useState } from 'react'
import { getCalendarCreateAction } from '#/club/calendar/getCalendarCreateAction'
import { onNavigateEvent } from '#/club/events/onNavigateEvent'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useSdk } from '#/session/SdkContext'
import { SpeedDial } from '#/ui/components/SpeedDial'
import { UsersCalendar } from './UsersCalendar'

/** The calendars of the account's staff. */
export const CalendarStaffsRoot = () => {
  const { permissions, featureAccess, isCoach, sportId } = useSdk()
  // These ids go in as the last argument of getCalendarCreateAction. The place where the players'
  // screen puts its selection gets an empty list here.
  const [selectedUserIds, setSelectedUserIds] = useState<string[]>([])
  return (
    <ScreenWrapper>
      <UsersCalendar
        type={permissions?.admin_base ? 'staffs' : 'scouts'}
        onPressEvent={onNavigateEvent}
        onSelectedUserIdsChange={setSelectedUserIds}
      />
      <SpeedDial
        iconName="calendar-plus"
        options={getCalendarCreateAction(permissions, featureAccess, isCoach, sportId, [], false, selectedUserIds)}
      />
    </ScreenWrapper>
  )
}
