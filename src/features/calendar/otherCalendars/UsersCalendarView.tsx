import type { CalendarDisplay } from '#/club/calendar/calendarRecords'
import type { AgendaEventRow } from '#/club/calendar/card/agendaDayMap'
import { CalendarEventPlayerSessionInfo } from '#/club/calendar/card/CalendarEventPlayerSessionInfo'
import { hasFilterDot } from '#/club/calendar/filters/hasFilterDot'
import { UserCalendarFilters } from '#/club/calendar/filters/UserCalendarFilters'
import { isCoachViewOfPlayerSession } from '#/club/events/eventPresentation'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { getEventIcon } from '#/club/events/getEventIcon'
import type { SportId } from '#/model/enums'
import type { LocalStore } from '#/store/useLocalStore'
import { kvColor } from '#/ui/theme/kvColor'
import { Calendar } from '../agenda/Calendar'
import { UsersCalendarEventFooter } from './UsersCalendarEventFooter'
import { UsersCalendarExtraHeader } from './UsersCalendarExtraHeader'
import type { CalendarUser, UsersCalendarActions, UsersCalendarProps, UsersCalendarState } from './usersCalendarStore'
import { getUsersFooterHeight } from './usersFooterHeight'

type Props = UsersCalendarProps &
  LocalStore<UsersCalendarState, UsersCalendarActions> & {
    sportId: SportId | null
    hasMultiClub: boolean
    onDisplayChange: (calendarDisplay: CalendarDisplay) => void
    onPressEvent: (event: CalendarEvent) => void
    onPressUser?: (user: CalendarUser) => void
  }

export const UsersCalendarView = (props: Props) => {
  const { state, actions, loadingMap, errorMap, type, teams, eventTypes, enabledOtherTeams, calendarDisplay } = props
  const { events, filters, startDate, endDate, selectedUserIds, usersMap } = state
  const getUserIds = ({ uid }: AgendaEventRow) => state.eventUsersMap[uid] ?? []
  const getSessionTypeSvg = ({ event }: AgendaEventRow) =>
    props.sessionTypesMap[event.additionalData.sessionType ?? '']?.svg
  const isOfOtherPlayer = ({ event, target }: AgendaEventRow) => isCoachViewOfPlayerSession(event, target)
  return (
    <Calendar
      events={events}
      eventStartDate={startDate}
      eventEndDate={endDate}
      eventDots={state.eventDotsFiltered}
      defautStartOfWeekIso={props.startOfWeekIso}
      date={state.currentDate}
      minDate={state.minDate}
      maxDate={state.maxDate}
      calendarDisplay={calendarDisplay}
      loading={Boolean(
        loadingMap.onInit || loadingMap.onGetUsers || (loadingMap.onGetEvents && events.length === 0 && !startDate),
      )}
      softLoading={loadingMap.onGetEvents}
      refreshingEvents={loadingMap.onRefresh}
      haveErrorEvents={Boolean(errorMap.onGetEvents)}
      loadingDots={loadingMap.onGetEventDots}
      onClickEvent={props.onPressEvent}
      onLoadMore={actions.onLoadMore}
      onRefresh={() => actions.onRefresh()}
      onRetryError={actions.onRetryGetEvent}
      onCalendarTodayPress={actions.onCalendarTodayPress}
      onCalendarDayPress={actions.onCalendarDayPress}
      onCurrentDayChange={actions.onCurrentDayChange}
      onGetEventDots={actions.onGetEventDots}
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
      renderEventSide={(row) =>
        isOfOtherPlayer(row) && (
          <CalendarEventPlayerSessionInfo
            event={row.event}
            sessionTypeSvg={getSessionTypeSvg(row)}
            color={row.disabled ? kvColor.disabled : row.color}
          />
        )
      }
      renderEventIcon={(row) => {
        const { event, disabled, color } = row
        if (isOfOtherPlayer(row)) return null
        const iconColor = disabled ? kvColor.disabled : color
        return getEventIcon(event.type, props.sportId, true, event.additionalData, getSessionTypeSvg(row), iconColor)
      }}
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
