/*
 * Tests the agenda in a real browser, with real scrolling and drags, in a box of 390 by 800. Each
 * test renders `calendar` with a few props changed and looks at two things: where rows end up on
 * the screen, and which of the shared `asks` mocks were called. The clock stands at 20 June 2024
 * while the `date` prop defaults to 12 June, which keeps today and the current day apart.
 * Scrolling takes time, so positions are polled rather than read once.
 */
import '#/app/DatePlugins'
import dayjs from 'dayjs'
import { AccessibilityInfo, View } from 'react-native'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { CalendarDisplay, type CalendarDot } from '#/club/calendar/calendarRecords'
import { createEvent, createItems } from '#/club/calendar/testEvents'
import { initTranslator } from '#/i18n/toolkit'
import { drag } from '#/testFinger'
import { Calendar, type CalendarProps } from './Calendar'

// The tests find buttons by their English names, such as "Today" and "Retry".
initTranslator('en-GB')

// Only `Date` is faked. Timers stay real, since polling, scrolling and animations depend on them.
beforeEach(() => {
  dayjs.locale('en-gb')
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2024-06-20T12:00:00') })
})
// Locale and clock are global and would leak into later tests.
afterEach(() => {
  dayjs.locale('en')
  vi.useRealTimers()
})

/**
 * One set of mocks serves all tests, so it is reset before each; otherwise calls would add up and
 * `toHaveBeenCalledOnce` would fail.
 */
const asks = {
  onCalendarDayPress: vi.fn(),
  onCalendarTodayPress: vi.fn(),
  onCurrentDayChange: vi.fn(),
  onGetEventDots: vi.fn(),
  onLoadMore: vi.fn(),
  onRefresh: vi.fn(),
  onRetryError: vi.fn(),
  onClickEvent: vi.fn(),
}
beforeEach(() => {
  for (const ask of Object.values(asks)) ask.mockReset()
})

/**
 * A date and time without an offset is read as local. At UTC+2 the start of 12 June becomes
 * "2024-06-11T22:00:00.000Z".
 */
const startOf = (day: string) => new Date(`${day}T00:00:00`).toISOString()
const endOf = (day: string) => new Date(`${day}T23:59:59.999`).toISOString()

/** Two hours from ten on, on each day. */
const createTrainings = (days: number[]) =>
  createItems(
    days.map((day) => {
      // Padding turns 3 into "2024-06-03"; without it the text would be no ISO date.
      const date = `2024-06-${String(day).padStart(2, '0')}`
      return createEvent(
        'training',
        String(day),
        { team: { id: '1', name: 'U19' } },
        {
          label: `Training ${day}`,
          startDate: new Date(`${date}T10:00:00`).toISOString(),
          endDate: new Date(`${date}T12:00:00`).toISOString(),
        },
      )
    }),
  )

/**
 * Weekends have no training, nor do the 20th and 21st. The faked today is therefore an empty day
 * inside the loaded range and shows "No event today".
 */
const june: Partial<CalendarProps> = {
  calendarDisplay: CalendarDisplay.Month,
  events: createTrainings([3, 4, 5, 6, 7, 10, 11, 12, 13, 14, 17, 18, 19, 24, 25, 26, 27, 28]),
  eventStartDate: startOf('2024-06-01'),
  eventEndDate: endOf('2024-06-30'),
}
/**
 * Monday to Sunday, with trainings on two days; the 17th is the first day beyond the loaded range.
 */
const secondWeek: Partial<CalendarProps> = {
  calendarDisplay: CalendarDisplay.Week,
  events: createTrainings([10, 12]),
  eventStartDate: startOf('2024-06-10'),
  eventEndDate: endOf('2024-06-16'),
}

const calendar = (props: Partial<CalendarProps>) => (
  <View style={{ width: 390, height: 800 }}>
    <Calendar
      events={[]}
      date="2024-06-12"
      calendarDisplay={CalendarDisplay.Month}
      minDate="2024-05-15"
      maxDate="2024-08-31"
      {...asks}
      {...props}
    />
  </View>
)

/**
 * Texts must match whole, or "June 2024" would also find "5 June 2024". A card's name holds more
 * than its label, so cards are found by pattern.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: typeof name === 'string' })
const topOf = (text: string) => page.getByText(text, { exact: true }).element().getBoundingClientRect().top
/**
 * A page on the move goes on to where it was sent first, whatever is pressed meanwhile, and the browser stops at no page
 * that isn't drawn yet.
 */
const pagerRests = async () => {
  const pager = document.querySelector('[style*="scroll-snap-type"]') as HTMLElement
  let lastOffset: number | undefined
  // The first call can't succeed, as there is no earlier offset to compare with. After that the
  // offset must be the same twice and the drawn pages must fill the scroll width: three pages of
  // 390 need 1170.
  const isResting = () => {
    const offset = lastOffset
    lastOffset = pager.scrollLeft
    const drawnPages = pager.querySelectorAll('[style*="scroll-snap-align"]')
    return lastOffset === offset && drawnPages.length * pager.clientWidth === pager.scrollWidth
  }
  await expect.poll(isResting, { interval: 100 }).toBe(true)
}
/**
 * A row whose top is less than this far down counts as the first in the list.
 */
const headerHeight = 120

test('the month list opens at the current day and goes to the days that it holds', async () => {
  await render(calendar(june))
  await expect.poll(() => topOf('Training 12')).toBeLessThan(headerHeight)

  await button('June 2024').click()
  // Opening the grid asks for the dots of the day in view.
  expect(asks.onGetEventDots).toHaveBeenCalledWith('2024-06-12')
  await button('5 June 2024').click()
  await expect.poll(() => topOf('Training 5')).toBeLessThan(headerHeight)
  await button('June 2024').click()
  await button('28 June 2024').click()
  await expect.poll(() => topOf('Training 28')).toBeLessThan(headerHeight)
  await button('Today').click()
  await expect.poll(() => topOf('No event today')).toBeLessThan(headerHeight)
  // All days so far lie in the loaded range, today included, so the list scrolled by itself and
  // asked its caller for nothing.
  expect([asks.onCalendarDayPress, asks.onCalendarTodayPress].flatMap(({ mock }) => mock.calls)).toEqual([])

  // The month before lies partly outside the bounds; its last days show in the grid of June.
  await button('June 2024').click()
  await button('31 May 2024').click()
  // 31 May is within the bounds but not loaded, so the caller has to show it.
  expect(asks.onCalendarDayPress).toHaveBeenLastCalledWith('2024-05-31')
  await button('Next').click()
  expect(asks.onCalendarDayPress).toHaveBeenLastCalledWith('2024-07-01')
})

test('the month list tells the day in view, asks for what follows and opens events', async () => {
  const screen = await render(calendar(june))
  await button(/Training 12/).click()
  expect(asks.onClickEvent).toHaveBeenCalledWith(expect.objectContaining({ id: '12', type: 'training' }))

  // The first layout may have asked for more already; only calls made by scrolling should count.
  asks.onLoadMore.mockReset()
  await drag({ x: 200, y: 700 }, { x: 200, y: 200 })
  // How far a busy browser scrolls isn't certain.
  const getDayTold = () => Number(asks.onCurrentDayChange.mock.lastCall?.[0].slice(-2))
  await expect.poll(getDayTold).toBeGreaterThan(12)
  await expect.poll(() => Math.abs(topOf(`Training ${getDayTold()}`))).toBeLessThan(headerHeight)
  for (let turn = 0; turn < 4; turn++) await drag({ x: 200, y: 700 }, { x: 200, y: 100 })
  await expect.poll(() => asks.onLoadMore).toHaveBeenCalled()

  // An error adds the retry button but leaves the loaded trainings in place.
  await screen.rerender(calendar({ ...june, haveErrorEvents: true }))
  await button('Retry').click()
  expect(asks.onRetryError).toHaveBeenCalledOnce()
  await expect.element(page.getByText('Training 28')).toBeVisible()
})

test('who left the list on today finds the new day, and who looked at another one that', async () => {
  await render(calendar({ ...june, date: '2024-06-20' }))
  // Moves the clock and then fires the event that a browser sends when a page comes back into
  // view.
  const comeBackOn = (day: string) => {
    vi.setSystemTime(new Date(`${day}T08:00:00`))
    document.dispatchEvent(new Event('visibilitychange'))
  }
  await expect.poll(() => topOf('No event today')).toBeLessThan(headerHeight)
  comeBackOn('2024-06-24')
  await expect.poll(() => topOf('Training 24')).toBeLessThan(headerHeight)
  await expect.poll(() => asks.onCurrentDayChange).toHaveBeenLastCalledWith('2024-06-24')

  // Now the list is on a day other than today, so the next return must leave it there.
  await button('June 2024').click()
  await button('5 June 2024').click()
  await expect.poll(() => asks.onCurrentDayChange).toHaveBeenLastCalledWith('2024-06-05')
  comeBackOn('2024-06-26')
  await expect.element(button('Today')).toBeEnabled()
  expect(topOf('Training 5')).toBeLessThan(headerHeight)
})

test('a week shows a day a page and asks for the days beyond its ends', async () => {
  // A busy browser may end a long glide at a page on the way.
  vi.spyOn(AccessibilityInfo, 'isReduceMotionEnabled').mockResolvedValue(true)
  const screen = await render(calendar(secondWeek))
  await expect.element(page.getByText('Training 12')).toBeInViewport()
  // The finger goes left by 270 of 390, and the helper waits until the page has settled before the
  // next step.
  const swipeToNextDay = async () => {
    await drag({ x: 330, y: 500 }, { x: 60, y: 500 })
    await pagerRests()
  }

  await swipeToNextDay()
  await expect.poll(() => asks.onCurrentDayChange).toHaveBeenLastCalledWith('2024-06-13')
  await button('10 June 2024').click()
  await pagerRests()
  await expect.element(page.getByText('Training 10')).toBeInViewport()
  await button('16 June 2024').click()
  await pagerRests()
  await expect.poll(() => asks.onCurrentDayChange).toHaveBeenLastCalledWith('2024-06-16')
  // The 10th to the 16th are loaded, so neither the swipe nor the presses needed the caller.
  expect(asks.onCalendarDayPress).not.toHaveBeenCalled()

  // The swipe past the 16th falls into a running load. The request for the 17th is held back until
  // the load ends and then made once.
  await screen.rerender(calendar({ ...secondWeek, softLoading: true }))
  await swipeToNextDay()
  expect(asks.onCalendarDayPress).not.toHaveBeenCalled()
  await screen.rerender(calendar(secondWeek))
  await expect.poll(() => asks.onCalendarDayPress).toHaveBeenCalledExactlyOnceWith('2024-06-17')

  await screen.rerender(calendar({ ...secondWeek, haveErrorEvents: true }))
  await button('Retry').click()
  expect(asks.onRetryError).toHaveBeenCalledOnce()
})

test('the grid browses the months within the bounds without moving the agenda', async () => {
  // Each dot has its own colour, and the query below counts them by it: of five dots the grid
  // draws three.
  const dots = Array.from(
    { length: 5 },
    (_, index) => ({ uid: `${index}`, color: `rgb(${index}, 1, 2)` }) as CalendarDot,
  )
  await render(calendar({ ...june, eventDots: { '2024-07-09': dots }, renderHeaderSlide: () => null }))
  await button('June 2024').click()
  // With the sheet open, the toolbar and the grid can have buttons of the same name; the grid's
  // comes last.
  const shown = (name: string) => button(name).last()

  await shown('Next').click()
  expect(asks.onGetEventDots).toHaveBeenLastCalledWith('2024-07-01')
  expect(button('9 July 2024').element().querySelectorAll('[style*="background-color: rgb"]')).toHaveLength(3)
  await shown('July 2024').click()
  await button('2024 - May').click()
  // May is asked for from the 15th, not the 1st, because `minDate` cuts it off. The 14th has no
  // button for the same reason.
  expect(asks.onGetEventDots).toHaveBeenLastCalledWith('2024-05-15')
  await expect.element(shown('Previous')).toBeDisabled()
  expect(button('14 May 2024').query()).toBeNull()
  expect(asks.onCalendarDayPress).not.toHaveBeenCalled()
})

test('no row is higher than the list expects', async () => {
  // An event over three days and one without a label give cards of different make-up to measure.
  const events = createItems([
    createEvent(
      'event',
      '1',
      { isUserInvited: true },
      { startDate: startOf('2024-06-12'), endDate: endOf('2024-06-14') },
    ),
    createEvent('busy', '2', {}, { label: null }),
  ])
  await render(
    calendar({
      events,
      eventStartDate: startOf('2024-06-01'),
      eventEndDate: endOf('2024-07-31'),
      date: '2024-06-01',
      // The promised height and the drawn footer are both 36, so an overflow can only come from
      // the rest of the row.
      getEventFooterHeight: () => 36,
      renderEventFooter: () => <View style={{ height: 36 }} />,
    }),
  )
  await expect.element(page.getByText('No event this month')).toBeVisible()
  // Rows clip what is too high for them, so nothing would show on the screen; a scroll height
  // above the client height gives it away.
  const strips = [...document.querySelectorAll<HTMLElement>('[style*="height"]')].filter(
    (view) => getComputedStyle(view).overflowY === 'hidden' && view.clientHeight > 0,
  )
  // Without this the loop would pass when no strip was found.
  expect(strips.length).toBeGreaterThan(5)
  for (const strip of strips)
    expect(strip.scrollHeight, strip.textContent ?? '').toBeLessThanOrEqual(strip.clientHeight)
})
