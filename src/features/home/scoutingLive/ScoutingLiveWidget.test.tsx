/*
 * Renders the live widget over a hand-made store of running games and reads back what the user
 * sees. A row of the table gives kick-off hours, the team names expected in screen order and the
 * label of the button that leads to the full list. The test presses that button and then compares
 * the names, so the cut to five and the grouping by competition are checked together.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ScoutingVideoContext } from '#/club/live/ScoutingVideoContext'
import { initTranslator } from '#/i18n/toolkit'
import { SdkContext } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { DashboardContext } from '../DashboardContext'
import { ScoutingLiveWidget } from './ScoutingLiveWidget'

initTranslator('en-GB')

/**
 * Odd hours make a League game with id 12, even hours a Cup game with id 7, so one list of hours
 * yields two competitions to group.
 */
const kickOff = (hour: number) => ({
  id: hour % 2 ? '12' : '7',
  name: hour % 2 ? 'League' : 'Cup',
  order: 1,
  date: new Date(2024, 5, 15, hour).toISOString(),
  homeTeam: { id: 'home', name: `Home at ${hour}` },
})

const onNavigateScoutingLives = vi.fn()
const load = async () => undefined

const show = (hours: number[]) => {
  const liveRunnings = hours.map(kickOff)
  const video = { liveRunnings, loadingMap: {}, errorMap: {}, onGetLiveList: load, onLazyGetLiveList: load }
  return render(
    <SdkContext value={{} as never}>
      <StoreProvider context={DashboardContext} value={{ refreshing: false } as never}>
        <StoreProvider context={ScoutingVideoContext} value={video as never}>
          <ScoutingLiveWidget
            onPressTeam={vi.fn()}
            onPressFixtureAction={vi.fn()}
            onNavigateScoutingLives={onNavigateScoutingLives}
          />
        </StoreProvider>
      </StoreProvider>
    </SdkContext>,
  )
}

// Of the hours 13 to 19 the five latest are 15 to 19, which leaves 13 and 14 as the 2 more. The
// Cup's 16 and 18 then come before the League's 15, 17 and 19, earliest first within a
// competition.
test.each<[string, number[], string[], string]>([
  [
    'five of seven',
    [13, 19, 14, 18, 15, 17, 16],
    ['Home at 16', 'Home at 18', 'Home at 15', 'Home at 17', 'Home at 19'],
    '2 more lives',
  ],
  ['none', [], [], 'Go to the live list'],
])('the home shows the latest lives by competition, and leads to all: %s', async (_name, hours, shown, link) => {
  await show(hours)
  await page.getByRole('button', { name: link }).click()
  expect(onNavigateScoutingLives).toHaveBeenCalled()
  const teams = page.getByText(/^Home at/).elements()
  expect(teams.map(({ textContent }) => textContent)).toEqual(shown)
})
