/*
 * Runs three banners in a real browser page and checks when each appears and goes away. Every test
 * starts with an empty localStorage and the date held at 07:00 on 11 June 2024. Time then moves
 * only when a test sets it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { SeasonSwitchBanner } from '#/club/calendar/SeasonSwitchBanner'
import { UserCalendarContext } from '#/club/calendar/UserCalendarContext'
import { RefreshAppBanner } from '#/navigation/views/RefreshAppBanner'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { CalendarRefreshBanner } from './CalendarRefreshBanner'

beforeEach(() => {
  localStorage.clear()
  // Only Date is replaced. setTimeout and the like stay real, because the retrying of
  // expect.element and the clicks depend on them.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2024-06-11T07:00:00') })
})
afterEach(() => vi.useRealTimers())

const press = (name: string) => page.getByRole('button', { name, exact: true }).click()

test('the message about a new season is big once, then small until the user has switched', async () => {
  const onSeasonChange = vi.fn()
  const seasons = [
    { id: 's25', name: '2025/2026' },
    { id: 's24', name: '2024/2025' },
  ]
  // The chosen season differs from the last active one, which is what brings the banner up.
  const account = { seasonId: 's24', lastActiveSeasonId: 's25', seasons } as SdkContextValue
  const show = () =>
    render(
      <SdkContext value={account}>
        <StoreProvider context={UserCalendarContext} value={{ onSeasonChange } as never}>
          <SeasonSwitchBanner />
        </StoreProvider>
      </SdkContext>,
    )
  const first = await show()
  await expect.element(page.getByText('Season 2025/2026')).toBeVisible()
  await press('Close')
  await expect.element(page.getByText(/most recent season/)).not.toBeInTheDocument()
  // Unmounting drops the component's own state, so the small form seen next must come from
  // something that outlives it.
  await first.unmount()

  await show()
  await page.getByText('You are not in the most recent season').click()
  await press('Confirm')
  expect(onSeasonChange).toHaveBeenCalledWith('s25')
  await expect.element(page.getByText(/most recent season/)).not.toBeInTheDocument()
})

/**
 * The clock moves before the event goes out: listeners run during dispatchEvent, and would
 * otherwise still read the old time.
 */
const comeBackAt = (time: string) => {
  vi.setSystemTime(new Date(time))
  document.dispatchEvent(new Event('visibilitychange'))
}

test('a calendar of yesterday offers to be refreshed, once a day', async () => {
  const onRefresh = vi.fn()
  await render(
    <StoreProvider context={UserCalendarContext} value={{ lastRefreshDate: '2024-06-11T06:00:00', onRefresh } as never}>
      <CalendarRefreshBanner />
    </StoreProvider>,
  )
  const message = page.getByText(/been a while/)
  await expect.element(message).not.toBeInTheDocument()
  comeBackAt('2024-06-12T08:00:00')
  await press('Close')
  // Ten hours after being closed, on the same date, the message stays away. The next date brings
  // it back.
  comeBackAt('2024-06-12T18:00:00')
  await expect.element(message).not.toBeInTheDocument()
  comeBackAt('2024-06-13T08:00:00')
  await message.click()
  // The refresh is asked for with the current day, not with the time of the last refresh.
  expect(onRefresh).toHaveBeenCalledWith('2024-06-13')
  await expect.element(message).not.toBeInTheDocument()
})

test('the whole app can be reloaded from 25 hours on', async () => {
  await render(<RefreshAppBanner lastAppRefresh="2024-06-11T07:00:00" onReloadApp={() => undefined} />)
  const offer = page.getByText('Refresh application')
  // This is 24 hours and 59 minutes after the last refresh. One minute later it is exactly 25
  // hours, and the offer must already be there.
  comeBackAt('2024-06-12T07:59:00')
  await expect.element(offer).not.toBeInTheDocument()
  comeBackAt('2024-06-12T08:00:00')
  await expect.element(offer).toBeVisible()
})
