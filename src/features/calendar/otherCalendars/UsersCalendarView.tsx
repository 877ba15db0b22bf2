/*
 * Joins the store of several people's calendars to the general Calendar component. State, actions
 * and loading flags go in through getCalendarProps, while the filter sheet, the choice of people
 * and the event footers are added as render functions. The view holds no state of its own: filters
 * and chosen people go back through the store's actions, presses and display changes through the
 * parent's callbacks.
 */
import type { CalendarDisplay } from '#/club/calendar/calendarRecords'
import type { AgendaEventRow } from '#/club/calendar/card/agendaDayMap'
import { hasFilterDot } from '#/club/calendar/filters/hasFilterDot'
import { UserCalendarFilters } from '#/club/calendar/filters/UserCalendarFilters'
import type { CalendarEvent } from '#/club/events/eventRecords'
import type { SportId } from '#/model/enums'
import type { LocalStore } from '#/store/useLocalStore'
import { Calendar } from '../agenda/Calendar'
import { getCalendarProps, getCardIcons } from '../describeCalendar'
import { UsersCalendarEventFooter } from './UsersCalendarEventFooter'
import { UsersCalendarExtraHeader } from './UsersCalendarExtraHeader'
import type { CalendarUser, UsersCalendarActions, UsersCalendarProps, UsersCalendarState } from './usersCalendarStore'
import { getUsersFooterHeight } from './usersFooterHeight'

type Props = UsersCalendarProps &
  LocalStore<UsersCalendarState, UsersCalendarActions> & {
    sportId: SportId | null
    hasMultiClub: boolean
    /**
     * The display is a prop and not part of this store's state, so a change goes up to the parent
     * and comes back as calendarDisplay.
     */
    onDisplayChange: (calendarDisplay: CalendarDisplay) => void
    onPressEvent: (event: CalendarEvent) => void
    /**
     * Without it the rows of people in the footer are disabled.
     */
    onPressUser?: (user: CalendarUser) => void
  }

export const UsersCalendarView = (props: Props) => {
  const { state, actions, loadingMap, errorMap, type, teams, eventTypes, enabledOtherTeams, calendarDisplay } = props
  const { filters, selectedUserIds, usersMap } = state
  // The loading flag from here is widened below with onInit and onGetUsers, as the people are
  // fetched before any events are asked for.
  const common = getCalendarProps({ ...state, ...actions, loadingMap, errorMap })
  // An event without an entry gets an empty list. The footer and its height both take their ids
  // from here; with different lists the reserved height would not fit what is drawn.
  const getUserIds = ({ uid }: AgendaEventRow) => state.eventUsersMap[uid] ?? []
  return (
    <Calendar
      {...common}
      {...getCardIcons(props.sessionTypesMap, props.sportId)}
      defautStartOfWeekIso={props.startOfWeekIso}
      calendarDisplay={calendarDisplay}
      loading={common.loading || Boolean(loadingMap.onInit || loadingMap.onGetUsers)}
      onClickEvent={props.onPressEvent}
      displayDotFilters={hasFilterDot(filters, { teams, eventTypes, enabledOtherTeams })}
      renderFilters={(isOpen, onClose) => (
        <UserCalendarFilters
          hideButton
          type={type}
          teams={teams}
          eventTypes={eventTypes}
          filters={filters}
          isOpen={isOpen}
          onCloseFilters={onClose}
          onFiltersChange={actions.onFiltersChange}
          hasMultiClub={props.hasMultiClub}
          calendarDisplay={calendarDisplay}
          onDisplayChange={props.onDisplayChange}
          enabledOtherTeams={enabledOtherTeams}
        />
      )}
      renderHeaderExtra={() => (
        <UsersCalendarExtraHeader
          userIds={selectedUserIds}
          usersMap={usersMap}
          onSelectUsersChange={actions.onSelectUsersChange}
          loading={loadingMap.onGetUsers}
          haveError={Boolean(errorMap.onGetUsers)}
          onRetryError={actions.onInit}
        />
      )}
      renderEventFooter={(row) => (
        <UsersCalendarEventFooter
          userIds={getUserIds(row)}
          usersMap={usersMap}
          onPressUser={props.onPressUser}
          event={row}
        />
      )}
      getEventFooterHeight={(row) => getUsersFooterHeight(row, getUserIds(row))}
    />
  )
}
