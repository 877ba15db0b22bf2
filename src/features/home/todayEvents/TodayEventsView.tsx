/*
 * Puts today's events into the home's widget frame, along with placeholders, an error with a
 * reload, an empty state and the filter panel. `filters.displaySize` picks rows or large cards,
 * for the placeholder as well as for the body. Reloading after an error and pulling to refresh
 * both call `onGetEvents`, while new filters leave through `onFiltersChange`. No state is kept
 * here, so what shows follows from the props and the session.
 */
import { StyleSheet, View } from 'react-native'
import type { CalendarFilters } from '#/club/calendar/calendarRecords'
import { hasFilterDot } from '#/club/calendar/filters/hasFilterDot'
import { UserCalendarFilters } from '#/club/calendar/filters/UserCalendarFilters'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import { translate } from '#/i18n/toolkit'
import { DashboardWidgetType } from '#/model/enums'
import { Card } from '#/ui/components/Card'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { CardStripPlaceholder } from '../CardStrip'
import { WidgetWrapper } from '../WidgetWrapper'
import { TodayEventAdd } from './TodayEventAdd'
import { type TodayEventsBodyProps, TodayEventsLarge } from './TodayEventsLarge'
import { TodayEventsSmall } from './TodayEventsSmall'
import { CARD_MARGIN, useTodayStripHeight } from './todayStripHeight'

type Props = TodayEventsBodyProps &
  Pick<UserCalendarValue, 'teams' | 'eventTypes' | 'enabledOtherTeams' | 'hasMultiClub'> & {
    onGetEvents: () => void
    onFiltersChange: (filters: CalendarFilters) => void
    /**
     * `TodayEvents` also sets this before the day's first refresh, not just while a request runs.
     */
    loading: boolean
    haveError: boolean
    /** Of a season that isn't the home's. */
    seasonName?: string
  }

export const TodayEventsView = (props: Props) => {
  const { calendarEvents, filters, onGetEvents, onPressCreate, seasonName } = props
  const { teams, eventTypes, enabledOtherTeams, hasMultiClub } = props
  // The large strip takes its least height from the same hook, so the placeholder and the empty
  // state hold about the room that the cards will need. In the small display the empty state is as
  // high as its content.
  const height = useTodayStripHeight()
  const isSmall = filters.displaySize === 'small'
  // The filters may name a team that `teams` doesn't hold. The `?? []` makes `flatMap` drop it:
  // with ids 1 and 9 and only team 1 known, one name remains. If no name remains,
  // `filter(Boolean)` below leaves out that part of the subtitle together with its dash.
  const teamNames = filters.teamIds.flatMap((teamId) => teams.find(({ id }) => id === teamId)?.name ?? [])
  // Both take the same body props, so `props` can be spread into either. A change of size swaps
  // the component type, so React mounts a new body and state such as an open phase slider is lost.
  const Events = isSmall ? TodayEventsSmall : TodayEventsLarge
  return (
    <WidgetWrapper
      type={DashboardWidgetType.TodayEvents}
      subtitle={[seasonName, teamNames.join(', ')].filter(Boolean).join(' - ')}
      loading={props.loading}
      renderLoading={
        isSmall ? <RowPlaceholders /> : <CardStripPlaceholder height={height} marginVertical={CARD_MARGIN} />
      }
      error={props.haveError}
      errorProps={{ onReload: onGetEvents, widgetName: translate('dashboard.widgets.today_events') }}
      empty={calendarEvents.length === 0}
      renderEmpty={
        <View style={[styles.empty, !isSmall && { height }]}>
          {onPressCreate ? <TodayEventAdd onPressCreate={onPressCreate} /> : <NoEvent />}
        </View>
      }
      onPullToRefresh={onGetEvents}
      displayDotFilters={hasFilterDot(filters, { teams, eventTypes, enabledOtherTeams })}
      renderFilters={(isOpen, onClose) => (
        <UserCalendarFilters
          hideButton
          enabledEventSize
          title={translate('dashboard.widgets.today_events')}
          isOpen={isOpen}
          onCloseFilters={onClose}
          filters={filters}
          onFiltersChange={props.onFiltersChange}
          teams={teams}
          eventTypes={eventTypes}
          hasMultiClub={hasMultiClub}
          enabledOtherTeams={enabledOtherTeams}
        />
      )}
    >
      <Events {...props} />
    </WidgetWrapper>
  )
}

/**
 * Takes the place of the add card on an empty day when the user may create nothing.
 */
const NoEvent = () => (
  <Card style={styles.noEvent}>
    <Typography textAlign="center">{translate('calendar.no_event')}</Typography>
  </Card>
)

/**
 * Stands in for the small rows while loading. The number of bars is fixed, as the number of events
 * isn't known yet.
 */
const RowPlaceholders = () => (
  <View style={styles.rows}>
    {['1', '2', '3', '4'].map((row) => (
      <Skeleton key={row} height={40} style={styles.row} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  empty: { paddingVertical: CARD_MARGIN },
  noEvent: { ...FULLY_CENTER, flexGrow: 1, minHeight: 100 },
  rows: { gap: THEME_SPACING },
  row: { borderRadius: 4 },
})
