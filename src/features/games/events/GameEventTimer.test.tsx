/*
 * Runs the clock of a game in a browser and checks both what it shows and what it hands to its
 * owner. Owner replaces the events context with a plain state and mirrors it in timer, where the
 * tests can read it. Before each test the clock is shown and started at zero.
 */
import { useState } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { GameTimerState } from '#/club/games/gameEventRecords'
import { StoreProvider } from '#/store/storeContext'
import { GameEventsContext, type GameEventsValue } from '../GameEventsContext'
import { GameEventTimer } from './GameEventTimer'

/**
 * Written whenever Owner renders, so it is read by polling or once the screen has shown the
 * change.
 */
let timer: GameTimerState | null | undefined

const Owner = () => {
  const [state, setState] = useState<GameTimerState | null>()
  timer = state
  const value = { timer: state, onSetTimer: setState } as unknown as GameEventsValue
  return (
    <StoreProvider context={GameEventsContext} value={value}>
      <GameEventTimer />
    </StoreProvider>
  )
}

const clock = (time: RegExp) => page.getByRole('button', { name: time })
const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
/**
 * Held for 600 ms, the press counts as a long one, which opens the options instead of toggling the
 * clock.
 */
const openOptions = async () => {
  await clock(/^\d+:\d\d/).click({ delay: 600 })
  await expect.element(page.getByRole('dialog')).toBeVisible()
}
const pass = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000)

beforeEach(async () => {
  // Only Date is faked: the clock's interval keeps ticking in real time and picks up the date that
  // pass sets.
  vi.useFakeTimers({ toFake: ['Date'] })
  vi.setSystemTime('2024-06-16T15:00:00.000Z')
  await render(<Owner />)
  await press('Play')
})
afterEach(() => vi.useRealTimers())

test('runs, stands still and goes on', async () => {
  pass(75)
  await expect.element(clock(/^01:1\d, Pause/)).toBeVisible()
  await clock(/^01:/).click()
  await expect.element(clock(/^01:1\d, Play/)).toBeVisible()
  // Ten minutes at a standstill count for nothing: 75 s before and 60 s after make 135 s, or
  // 02:15.
  pass(600)
  await clock(/^01:/).click()
  pass(60)
  await expect.element(clock(/^02:1\d, Pause/)).toBeVisible()
})

test('moves by minutes without starting, and stops at three hours', async () => {
  pass(40)
  await clock(/^00:4/).click()
  await openOptions()
  // 40 s less a minute ends at 0, not below it.
  await press("Remove 1'")
  await expect.poll(() => timer).toEqual({ timerStartDate: null, pauseSeconds: 0 })
  await press("Add 1'")
  await expect.poll(() => timer).toEqual({ timerStartDate: null, pauseSeconds: 60 })
  await press('Play')
  await expect.element(clock(/Pause/)).toBeVisible()
  // 60 s + 10 770 s = 10 830 s, which is past the cap of 10 800, so the next tick stops the clock
  // there.
  pass(10_770)
  await expect.element(clock(/^180:00, Play/)).toBeVisible()
  expect(timer).toEqual({ timerStartDate: null, pauseSeconds: 10_800 })
})

test('takes a time that is typed, begins anew and goes away', async () => {
  await openOptions()
  await press('Set timer')
  await page.getByRole('spinbutton').or(page.getByRole('textbox')).first().click()
  await userEvent.keyboard('46')
  await press('Done')
  await expect.element(clock(/^46:00, Play/)).toBeVisible()
  await openOptions()
  await press('Reset')
  await expect.element(clock(/^00:00, Play/)).toBeVisible()
  await openOptions()
  await press('Stop')
  // Exact, since the clock's own button also has Play in its name, after the time.
  await expect.element(page.getByRole('button', { name: 'Play', exact: true })).toBeVisible()
  expect(timer).toBeNull()
})
