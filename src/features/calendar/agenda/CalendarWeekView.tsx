/*
 * Shows the loaded days as full-width pages that are swiped sideways, with a limit page at an end
 * where more days can be loaded. Two things are tracked during a swipe: the day that is half in
 * view goes to the parent, and the day that fills the view becomes restingDay. Coming to rest on a
 * limit page asks the parent to load the days around it. The parent can also turn to a loaded day
 * through the ref.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View, type ViewToken } from 'react-native'
import { getInertProps } from '#/platform/inert'
import { useReducedMotion } from '#/platform/reducedMotion'
import { Measure } from '#/ui/components/Measure'
import { ScrollView } from '#/ui/components/ScrollView'
import { useSwipePaging } from '#/ui/components/useSwipePaging'
import { VirtualList, type VirtualListRef } from '#/ui/components/VirtualList'
import { CalendarEventDay } from './CalendarEventDay'
import { CalendarFooter } from './CalendarFooter'
import type { CalendarListProps } from './CalendarMonthView'
import { getWeekPages, type WeekPage } from './weekPages'

type Props = CalendarListProps & {
  /** Loads the days beyond a limit page. */
  onCalendarDayPress: (day: string) => void
}

/** One day a page. */
export const CalendarWeekView = (props: Props) => {
  const { eventsMap, currentDate, footerProps } = props
  const { minDate, maxDate, haveErrorEvents } = footerProps
  // After an error the current day is the single page, without limit pages, so no swipe can start
  // another load.
  const pages = haveErrorEvents ? [{ day: currentDate, isLimit: false }] : getWeekPages(eventsMap, minDate, maxDate)
  return (
    <Measure style={styles.fill} hideBeforeLayout>
      {/* Of another width, as when the phone is turned, the pager is built anew at the current day. */}
      {({ width }) => <DayPager key={width} {...props} pages={pages} width={width ?? 0} />}
    </Measure>
  )
}

type DayPagerProps = Props & { pages: WeekPage[]; width: number }

const DayPager = (props: DayPagerProps) => {
  const { ref, pages, width, eventsMap, currentDate, rowProps, footerProps } = props
  const { isBusy, refreshingEvents, onRefresh, onListDayChange, onCalendarDayPress } = props
  const list = useRef<VirtualListRef<WeekPage>>(null)
  const isMotionReduced = useReducedMotion()
  const isFullPage = ({ isLimit }: WeekPage) => !isLimit

  // If the current day has no full page, the pager opens at the first full one, never at a limit
  // page, which would start a load at once.
  const [openingIndex] = useState(() => {
    const index = pages.findIndex((page) => isFullPage(page) && page.day === currentDate)
    return index === -1 ? pages.findIndex(isFullPage) : index
  })
  // Pages other than this one are inert, so the neighbours waiting off screen can't be reached.
  const [restingDay, setRestingDay] = useState(pages[openingIndex].day)
  // At 50 percent the parent hears of the new day midway through the swipe, but not of a limit
  // page. At 99 percent the page has practically settled. The pairs are made once, since React
  // Native lists don't accept changed ones.
  const [viewabilityPairs] = useState(() => [
    createViewabilityPair(50, ({ day, isLimit }) => isLimit || onListDayChange(day)),
    createViewabilityPair(99, ({ day }) => setRestingDay(day)),
  ])

  const askForMore = useEffectEvent(() => onCalendarDayPress(restingDay))
  const isAtLimit = pages.some(({ day, isLimit }) => isLimit && day === restingDay)
  // Depends on isBusy so that a limit page reached during a load asks again when that load ends,
  // if the page is still a limit. The effect event reads the latest restingDay without being a
  // dependency.
  useEffect(() => {
    if (isAtLimit && !isBusy) askForMore()
  }, [isAtLimit, isBusy])

  // A search that found nothing gives -1, for which there is no page, so the answer is false and
  // the caller knows that the list didn't move.
  const moveToPage = (index: number) => {
    if (!pages[index] || !list.current) return false
    list.current.scrollToIndex({ index, animated: !isMotionReduced })
    return true
  }
  // Limit pages are left out: their days aren't loaded yet, so such a day gives false.
  useImperativeHandle(ref, () => ({
    onScrollToDate: (day) => moveToPage(pages.findIndex((page) => isFullPage(page) && page.day === day)),
  }))
  const paging = useSwipePaging(width, moveToPage)

  return (
    <VirtualList
      ref={list}
      horizontal
      data={pages}
      keyExtractor={getDay}
      renderItem={({ item: { day } }) => (
        <View style={[{ width }, paging.pageStyle]} {...getInertProps(day !== restingDay)}>
          <ScrollView
            refreshing={refreshingEvents}
            onRefresh={() => {
              if (!footerProps.haveErrorEvents && !isBusy) onRefresh()
            }}
          >
            <CalendarEventDay events={eventsMap.get(day) ?? []} {...rowProps} />
            <CalendarFooter {...footerProps} />
          </ScrollView>
        </View>
      )}
      extraData={restingDay}
      getItemLayout={(_, index) => ({ index, length: width, offset: width * index })}
      initialScrollIndex={openingIndex}
      initialNumToRender={1}
      maxToRenderPerBatch={PAGES_AT_ONCE}
      showsHorizontalScrollIndicator={false}
      viewabilityConfigCallbackPairs={viewabilityPairs}
      {...paging.list}
    />
  )
}

const PAGES_AT_ONCE = 3

/**
 * A limit page keeps its key when loading turns it into a full page of the same day.
 */
const getDay = ({ day }: WeekPage) => day

const createViewabilityPair = (itemVisiblePercentThreshold: number, report: (page: WeekPage) => void) => ({
  viewabilityConfig: { itemVisiblePercentThreshold },
  // Between two pages none may reach the threshold; the list of viewable items is then empty and
  // the last reported page stands.
  onViewableItemsChanged: ({ viewableItems: [first] }: { viewableItems: ViewToken<WeekPage>[] }) => {
    if (first) report(first.item)
  },
})

const styles = StyleSheet.create({ fill: { flex: 1 } })
