import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { SeasonSwitchBanner } from '#/club/calendar/SeasonSwitchBanner'
import { UserCalendarContext } from '#/club/calendar/UserCalendarContext'
import { RefreshAppBanner } from '#/navigation/views/RefreshAppBanner'
import { AppStateContext } from '#/session/AppStateContext'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { CalendarRefreshBanner } from './CalendarRefreshBanner'

beforeEach(() => {
  localStorage.clear()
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
  await first.unmount()

  await show()
  await page.getByText('You are not in the most recent season').click()
  await press('Confirm')
  expect(onSeasonChange).toHaveBeenCalledWith('s25')
  await expect.element(page.getByText(/most recent season/)).not.toBeInTheDocument()
})

test('a calendar of yesterday offers to be refreshed when the app comes back, once a day', async () => {
  const onRefresh = vi.fn()
  const show = (isActive: boolean) => (
    <AppStateContext value={{ isActive } as never}>
      <StoreProvider
        context={UserCalendarContext}
        value={{ lastRefreshDate: '2024-06-11T06:00:00', onRefresh } as never}
      >
        <CalendarRefreshBanner />
      </StoreProvider>
    </AppStateContext>
  )
  const screen = await render(show(true))
  const comeBackOn = async (day: string) => {
    await screen.rerender(show(false))
    vi.setSystemTime(new Date(`${day}T08:00:00`))
    await screen.rerender(show(true))
  }
  const message = page.getByText(/been a while/)
  await expect.element(message).not.toBeInTheDocument()
  await comeBackOn('2024-06-12')
  await press('Close')
  await comeBackOn('2024-06-12')
  await expect.element(message).not.toBeInTheDocument()
  await comeBackOn('2024-06-13')
  await message.click()
  expect(onRefresh).toHaveBeenCalledWith('2024-06-13')
})

test('the whole app can be reloaded from 25 hours on', async () => {
  const show = (isActive: boolean) => (
    <AppStateContext value={{ isActive } as never}>
      <RefreshAppBanner lastAppRefresh="2024-06-11T07:00:00" onReloadApp={() => undefined} />
    </AppStateContext>
  )
  const screen = await render(show(true))
  const isOfferedAt = async (time: string) => {
    await screen.rerender(show(false))
    vi.setSystemTime(new Date(time))
    await screen.rerender(show(true))
    return page.getByText('Refresh application').query() !== null
  }
  expect(await isOfferedAt('2024-06-12T07:59:00')).toBe(false)
  expect(await isOfferedAt('2024-06-12T08:00:00')).toBe(true)
})
