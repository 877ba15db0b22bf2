/*
 * Draws the feed from the store's state: a filter button, a notice about new activities, the
 * activities grouped by day, and the filter slider. It keeps no state of its own; presses, pulls
 * and scrolling call the store's actions, and the result comes back as props. The id of the last
 * loaded activity serves as the cursor for the next page. What follows the rows, such as
 * placeholders, an error or the closing note, is the footer's decision.
 */
import { StyleSheet, View } from 'react-native'
import { translate, translateScouting } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { usePresentMinute } from '#/session/usePresentMinute'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { GroupedList } from '#/ui/components/GroupedList'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { Icon } from '#/ui/components/Icon'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { ActivityCenterFilters } from './ActivityCenterFilters'
import { BULLET_SIZE } from './ActivityLogBullet'
import { ActivityRow } from './ActivityRow'
import type { ActivityCenterActions, ActivityCenterState } from './activityCenterStore'
import { type Activity, type ActivityDay, convertActivityLogs, formatActivityDay } from './activityFeed'
import type { NavigateToActivityEntity } from './onNavigateToActivityEntity'

type Props = ActivityCenterState &
  BoundActions<ActivityCenterActions> & {
    isLoading: boolean
    isRefreshing: boolean
    hasFailed: boolean
    selfId?: string
    sportId: string | null
    onNavigateToActivityEntity: NavigateToActivityEntity
  }

export const ActivityCenterView = (props: Props) => {
  const { activities, filters, isLoading, hasFailed, endReached } = props
  // One clock for the day headers and the rows, so that they agree on what today is.
  const now = usePresentMinute()
  const lastId = activities.at(-1)?.id
  // Reaching the end can be reported repeatedly, so a running request blocks another one. After a
  // failure, scrolling doesn't try again either; that is left to the retry button. An empty list
  // has no last id and therefore no next page.
  const loadNext = () => {
    if (!isLoading && !hasFailed && !endReached && lastId) props.onGetActivity(lastId)
  }
  // Repeats the request that failed. The store keeps refId from the last request: if the page
  // after ac-7 failed, the list still ends with ac-7 and that page is asked for again. After a
  // failed first page the list is empty, so undefined asks for the first page.
  const retry = () => props.onGetActivity((lastId && props.refId) || undefined)
  // The dot tells that a type or a day is chosen. The empty component stays away during loading
  // and after a failure, because the footer speaks for those cases. The notice and the pull to
  // refresh call their actions through arrow functions, so no event object arrives as an argument.
  return (
    <View style={FLEX1}>
      <HeaderNavigationCard disabledPadding>
        <Button
          variant="ghost"
          endIconName="filter-variant"
          displayDot={filters.entityTypes.length > 0 || filters.date !== null}
          disabled={isLoading}
          onPress={props.onShowFilters}
        >
          {translate('filters')}
        </Button>
      </HeaderNavigationCard>
      {props.shouldDisplayAlertNewActivities && (
        <Card style={styles.notice} disabled={isLoading} onPress={() => props.onPressNewActivity()}>
          <Typography fontSize="xs" style={FLEX1}>
            {translate('activity_center.new_activities_availables')}
          </Typography>
          <Icon name="autorenew" />
        </Card>
      )}
      <GroupedList<Activity, ActivityDay>
        sections={convertActivityLogs(activities)}
        keyExtractor={({ id }) => id}
        stickySectionHeadersEnabled
        renderSectionHeader={({ section }) => (
          <Card hideElevation style={styles.day}>
            <Typography textAlign="center">{formatActivityDay(section.date, now)}</Typography>
          </Card>
        )}
        renderItem={({ item, index, section }) => (
          <ActivityRow
            activity={item}
            isFirst={index === 0}
            isLast={index === section.data.length - 1}
            selfId={props.selfId}
            sportId={props.sportId}
            now={now}
            onNavigateToActivityEntity={props.onNavigateToActivityEntity}
          />
        )}
        ListEmptyComponent={isLoading || hasFailed ? null : <EmptyComponent style={styles.block} />}
        ListFooterComponent={
          <Footer
            isLoading={isLoading}
            hasFailed={hasFailed}
            isEmpty={activities.length === 0}
            endReached={endReached}
            onRetry={retry}
          />
        }
        refreshing={props.isRefreshing}
        onRefresh={() => props.onRefresh()}
        onEndReachedThreshold={0.1}
        onEndReached={loadNext}
      />
      <ActivityCenterFilters
        isOpen={props.showFilters}
        onClose={props.onHideFilters}
        filters={filters}
        availableEntityTypes={props.availableEntityTypes}
        onFiltersChange={props.onFiltersChange}
      />
    </View>
  )
}

type FooterProps = Pick<Props, 'isLoading' | 'hasFailed' | 'endReached'> & { isEmpty: boolean; onRetry: () => void }

/**
 * The order of the checks matters: loading hides an earlier failure, and a failure hides the
 * closing note.
 */
const Footer = ({ isLoading, hasFailed, isEmpty, endReached, onRetry }: FooterProps) => {
  // Five placeholders stand in for a whole first page; below rows that are already there, two are
  // enough.
  if (isLoading) {
    return (
      <View style={styles.placeholders}>
        {['first', 'second', 'third', 'fourth', 'fifth'].slice(0, isEmpty ? 5 : 2).map((place) => (
          <View key={place} style={styles.placeholder}>
            <Skeleton width={BULLET_SIZE} height={BULLET_SIZE} style={styles.disc} />
            <Skeleton flex={1} height={75} />
          </View>
        ))}
      </View>
    )
  }
  if (hasFailed) {
    return <ErrorComponent message={translateScouting('e_get_data')} onReload={onRetry} style={styles.block} />
  }
  // An empty feed already shows the empty component, so the closing note needs at least one
  // activity.
  return endReached && !isEmpty ? (
    <Typography color="sub" textAlign="center" style={styles.end}>
      {`--- ${translate('activity_center.no_more_activity')} ---`}
    </Typography>
  ) : null
}

/**
 * The placeholder's disc takes its size from the real bullet, so that the layout hardly shifts
 * when the rows arrive.
 */
const styles = StyleSheet.create({
  notice: { ...CENTER_ROW, gap: THEME_SPACING, margin: VIEW_SPACING },
  day: { borderRadius: 0 },
  block: { margin: VIEW_SPACING },
  end: { padding: VIEW_SPACING },
  placeholders: { padding: VIEW_SPACING },
  placeholder: { ...CENTER_ROW, gap: THEME_SPACING, marginBottom: THEME_SPACING_2 },
  disc: { borderRadius: BULLET_SIZE / 2 },
})
