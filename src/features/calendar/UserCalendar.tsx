import { useEffect } from 'react'
import { useWindowDimensions, View } from 'react-native'
import type { AgendaEventRow } from '#/club/calendar/card/agendaDayMap'
import { CalendarEventPlayerSessionInfo } from '#/club/calendar/card/CalendarEventPlayerSessionInfo'
import { getEventFooterHeight } from '#/club/calendar/card/eventFooterSections'
import { UserCalendarEventFooter } from '#/club/calendar/card/UserCalendarEventFooter'
import { hasFilterDot } from '#/club/calendar/filters/hasFilterDot'
import { type OtherCalendar, UserCalendarFilters } from '#/club/calendar/filters/UserCalendarFilters'
import { SeasonSwitchBanner } from '#/club/calendar/SeasonSwitchBanner'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { getEventColor, isCoachViewOfPlayerSession } from '#/club/events/eventPresentation'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { getEventIcon } from '#/club/events/getEventIcon'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import type { QuestionnairePhase } from '#/model/enums'
import { useAppState } from '#/session/AppStateContext'
import { useSdk } from '#/session/SdkContext'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { Calendar } from './agenda/Calendar'
import { CalendarRefreshBanner } from './CalendarRefreshBanner'
import { LockerModeBanner } from './LockerModeBanner'

export type UserCalendarProps = {
  onClickEvent: (event: CalendarEvent) => void
  onClickQuestionnaires: (event: CalendarEvent, phase: QuestionnairePhase) => void
  onPressAnalytics: (event: CalendarEvent) => void
  /** The calendars of others that the filter sheet offers. */
  otherCalendars: OtherCalendar[]
  onPressOtherCalendar: (kind: OtherCalendar) => void
}

/** iOS opens no other window while the sheet still closes. */
const sheetDelay = 100

/** The time of the last change: heights and footers of one display have to agree on it. */
const readClock = (..._changes: unknown[]) => new Date().toISOString()

/** The signed-in user's agenda. */
export const UserCalendar = (props: UserCalendarProps) => {
  const { onClickEvent, onClickQuestionnaires, onPressAnalytics, otherCalendars, onPressOtherCalendar } = props
  const { seasons, connectedUserId, sportId } = useSdk()
  const { isActive } = useAppState()
  const { fontScale } = useWindowDimensions()
  const { sessionTypesMap } = useEventTypes(({ sessionTypesMap }) => ({ sessionTypesMap }))
  const calendar = useUserCalendar(
    ({ todayEvents, todayOptions, lastRefreshTodayDate, lastDeleteDate, lastRefreshDate, ...shown }) => shown,
  )
  const { events, startDate, endDate, currentDate, minDate, filters, teams, eventTypes } = calendar
  const { currentSeasonId, eventsNotPressable, enabledOtherTeams, loadingMap, loadingParallelMap } = calendar
  const { onGetEvents, onRefresh, onSeasonChange } = calendar

  const offeredTypes = eventTypes.join()
  // The bounds come with the season's own current date.
  useEffect(() => {
    if (currentSeasonId) onGetEvents(currentDate, true)
  }, [currentSeasonId, offeredTypes, minDate])

  const now = readClock(events, isActive)
  const getSessionType = ({ event }: AgendaEventRow) => sessionTypesMap[event.additionalData.sessionType ?? '']

  const renderEventFooter = (row: AgendaEventRow) => (
    <UserCalendarEventFooter
      rawEvent={row}
      now={now}
      loadingAttendance={Boolean(loadingParallelMap.onAnswerAttendance?.[row.eventId])}
      disabled={row.disabled || Boolean(eventsNotPressable?.includes(row.event.type))}
      onClickQuestionnaires={onClickQuestionnaires}
      onPressAnalytics={onPressAnalytics}
      onAnswerAttendance={calendar.onAnswerAttendance}
      connectedUserId={connectedUserId}
    />
  )

  const renderEventSide = (row: AgendaEventRow) => {
    const { event, target, disabled } = row
    if (!isCoachViewOfPlayerSession(event, target)) return null
    const sessionType = getSessionType(row)
    const color = (filters.sessionColor && sessionType?.color) || getEventColor(event.type, event.additionalData)
    return (
      <CalendarEventPlayerSessionInfo
        event={event}
        sessionTypeSvg={sessionType?.svg}
        color={disabled ? kvColor.disabled : color}
      />
    )
  }

  const renderEventIcon = (row: AgendaEventRow) => {
    const { event, target, disabled, color } = row
    if (isCoachViewOfPlayerSession(event, target)) return null
    const iconColor = disabled ? kvColor.disabled : color
    return getEventIcon(event.type, sportId, true, event.additionalData, getSessionType(row)?.svg, iconColor)
  }

  return (
    <Calendar
      events={events}
      eventStartDate={startDate}
      eventEndDate={endDate}
      eventDots={calendar.eventDotsFiltered}
      defautStartOfWeekIso={calendar.startOfWeekIso}
      date={currentDate}
      minDate={minDate}
      maxDate={calendar.maxDate}
      calendarDisplay={calendar.calendarDisplay}
      loading={Boolean(loadingMap.onGetEvents) && events.length === 0 && !startDate && !endDate}
      softLoading={Boolean(loadingMap.onGetEvents)}
      refreshingEvents={Boolean(loadingMap.onRefresh)}
      haveErrorEvents={Boolean(calendar.errorMap.onGetEvents)}
      loadingDots={Boolean(loadingMap.onGetEventDots)}
      onLoadMore={calendar.onLoadMore}
      onRefresh={() => onRefresh()}
      onRetryError={calendar.onRetryGetEvent}
      onCalendarTodayPress={calendar.onCalendarTodayPress}
      onCalendarDayPress={calendar.onCalendarDayPress}
      onCurrentDayChange={calendar.onCurrentDayChange}
      onGetEventDots={calendar.onGetEventDots}
      onClickEvent={onClickEvent}
      currentDateSubtitle={seasons.find(({ id }) => id === currentSeasonId)?.name}
      filtersIconName={otherCalendars.length > 0 ? 'menu' : undefined}
      displayDotFilters={hasFilterDot(filters, { teams, eventTypes, enabledOtherTeams })}
      renderEventFooter={renderEventFooter}
      getEventFooterHeight={(row) => getEventFooterHeight(row, connectedUserId, fontScale, now)}
      renderEventSide={renderEventSide}
      renderEventIcon={renderEventIcon}
      renderFilters={(isOpen, onClose) => (
        <UserCalendarFilters
          hideButton
          teams={teams}
          eventTypes={eventTypes}
          filters={filters}
          calendarDisplay={calendar.calendarDisplay}
          hasMultiClub={calendar.hasMultiClub}
          enabledOtherTeams={enabledOtherTeams}
          onFiltersChange={calendar.onFiltersChange}
          onDisplayChange={calendar.onDisplayChange}
          isOpen={isOpen}
          onCloseFilters={onClose}
          otherCalendars={otherCalendars}
          onPressOtherCalendar={onPressOtherCalendar}
        />
      )}
      renderHeaderSlide={(_currentDate, onClose) => (
        <View>
          <Typography color="primary">{translate('seasons')}</Typography>
          <Select<string>
            disabledClearable
            options={calendar.seasons.map(({ id, name }) => ({ value: id, label: name }))}
            value={currentSeasonId}
            onChange={(seasonId) => {
              onClose()
              if (seasonId) setTimeout(() => onSeasonChange(seasonId), sheetDelay)
            }}
          />
        </View>
      )}
      renderHeaderExtra={() => (
        <>
          <LockerModeBanner />
          <SeasonSwitchBanner />
          <CalendarRefreshBanner />
        </>
      )}
    />
  )
}
