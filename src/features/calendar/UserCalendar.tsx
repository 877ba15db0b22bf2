/*
 * Joins the user's calendar data to the generic agenda component. The calendar context supplies
 * events, filters, bounds and actions; this component asks it for events when the season, the
 * offered types or the lower bound change, and turns the rest into props. It also supplies the
 * parts that only this calendar has: attendance footers with their heights, the filter panel, the
 * season choice and the banners. Opening events and other calendars is left to the caller.
 */
import { useEffect } from 'react'
import { useWindowDimensions, View } from 'react-native'
import type { AgendaEventRow } from '#/club/calendar/card/agendaDayMap'
import { getEventFooterHeight, getFooterTime } from '#/club/calendar/card/eventFooterSections'
import { UserCalendarEventFooter } from '#/club/calendar/card/UserCalendarEventFooter'
import { hasFilterDot } from '#/club/calendar/filters/hasFilterDot'
import { type OtherCalendar, UserCalendarFilters } from '#/club/calendar/filters/UserCalendarFilters'
import { SeasonSwitchBanner } from '#/club/calendar/SeasonSwitchBanner'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import type { QuestionnairePhase } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { usePresentMinute } from '#/session/usePresentMinute'
import { Typography } from '#/ui/components/Typography'
import { Calendar } from './agenda/Calendar'
import { CalendarRefreshBanner } from './CalendarRefreshBanner'
import { getCalendarProps, getCardIcons } from './describeCalendar'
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

/** The signed-in user's agenda. */
export const UserCalendar = (props: UserCalendarProps) => {
  const { onClickEvent, onClickQuestionnaires, onPressAnalytics, otherCalendars, onPressOtherCalendar } = props
  // These seasons only give the subtitle its name; the choice in the sheet is built from
  // `calendar.seasons`.
  const { seasons, connectedUserId, sportId } = useSdk()
  const { fontScale } = useWindowDimensions()
  const { sessionTypesMap } = useEventTypes(({ sessionTypesMap }) => ({ sessionTypesMap }))
  // The fields named before the rest are dropped from `shown`, so nothing below can read them. The
  // refresh banner selects `lastRefreshDate` for itself.
  const calendar = useUserCalendar(
    ({ todayEvents, todayOptions, lastRefreshTodayDate, lastDeleteDate, lastRefreshDate, ...shown }) => shown,
  )
  const { currentDate, minDate, filters, teams, eventTypes, onGetEvents, onSeasonChange } = calendar
  const { currentSeasonId, eventsNotPressable, enabledOtherTeams, loadingParallelMap } = calendar

  // Effects compare dependencies by identity. A joined text such as "training,event" stays equal
  // when a new array holds the same types, so that doesn't load again.
  const offeredTypes = eventTypes.join()
  // The bounds come with the season's own current date.
  useEffect(() => {
    // Nothing is loaded before a season is known. `currentDate` isn't among the dependencies, so
    // browsing the days doesn't run this; the effect uses the date of the render that set it off.
    if (currentSeasonId) onGetEvents(currentDate, true)
  }, [currentSeasonId, offeredTypes, minDate])

  // Heights and footers of one display have to agree on it. Drawing them all each minute would hold up a scroll.
  const now = getFooterTime(calendar.events, usePresentMinute())
  // `loadingParallelMap` is looked up by event id, so an answer under way marks its own card and
  // leaves the others usable. A footer is disabled by its row or by the type of its event.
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

  // Named props come after the two spreads and win over keys of the same name.
  // `getEventFooterHeight` has to get the same `now` and user as `renderEventFooter`, or the list
  // reserves a height that the drawn footer doesn't have; the font scale counts because larger
  // text needs more room.
  return (
    <Calendar
      {...getCalendarProps(calendar)}
      {...getCardIcons(sessionTypesMap, sportId)}
      defautStartOfWeekIso={calendar.startOfWeekIso}
      calendarDisplay={calendar.calendarDisplay}
      onClickEvent={onClickEvent}
      currentDateSubtitle={seasons.find(({ id }) => id === currentSeasonId)?.name}
      filtersIconName={otherCalendars.length > 0 ? 'menu' : undefined}
      displayDotFilters={hasFilterDot(filters, { teams, eventTypes, enabledOtherTeams })}
      renderEventFooter={renderEventFooter}
      getEventFooterHeight={(row) => getEventFooterHeight(row, connectedUserId, fontScale, now)}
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
              // The sheet is told to close first and the season changes 100 ms later. An empty
              // choice only closes it.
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
