/*
 * Drives the locker mode switch in a browser through a small host component, and checks both what
 * is shown and what lies in localStorage. The tests cover choosing and removing a code, the
 * growing wait after wrong codes, a failed write, and a code stored as plain text. start renders
 * the host and returns helpers for the steps of a user. Storage is emptied before each test, so
 * that neither a code nor a count of failed tries carries over.
 */
import dayjs from 'dayjs'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import { useState } from 'react'
import { Text } from 'react-native'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { LocalStorage } from '#/session/storage/LocalStorage'
import { LockerModeSwitch } from './LockerModeSwitch'
import { LOCKER_CODE_KEY } from './lockerModeStore'

// dayjs needs this plugin for 'LTS', the format in which the store gives the time of the next try.
dayjs.extend(localizedFormat)

const readCode = () => localStorage.getItem(LOCKER_CODE_KEY)

/**
 * Holds the state that the switch only reports, and shows it as text for the tests to read.
 */
const Phone = ({ isLocked }: { isLocked: boolean }) => {
  const [isEnabled, setIsEnabled] = useState(isLocked)
  return (
    <>
      <Text>{isEnabled ? 'Locked' : 'Free'}</Text>
      <LockerModeSwitch isEnabled={isEnabled} onChange={setIsEnabled} />
    </>
  )
}

const start = async (isLocked = false) => {
  const screen = await render(<Phone isLocked={isLocked} />)
  // Without exact, 'PIN code' would also match the label 'Confirm the PIN code'.
  const type = (label: string, text: string) => screen.getByLabelText(label, { exact: true }).fill(text)
  return {
    screen,
    open: () =>
      screen
        .getByText(/able locker mode/)
        .first()
        .click(),
    typeCode: (code: string) => type('PIN code', code),
    confirmCode: (code: string) => type('Confirm the PIN code', code),
    press: (name: string) => screen.getByRole('button', { name, exact: true }).click(),
    see: (text: string) => expect.element(screen.getByText(text, { exact: true })).toBeVisible(),
  }
}

beforeEach(() => localStorage.clear())
afterEach(() => {
  vi.useRealTimers()
})

test('a code locks the phone and only that code frees it', async () => {
  const { open, typeCode, confirmCode, press, see } = await start()
  await open()
  // Both fields agree, so only the length of 3 can be the reason for the refusal.
  await typeCode('012')
  await confirmCode('012')
  await press('Done')
  await see('The PIN code must have at least 4 digits')
  await typeCode('0123')
  await confirmCode('123')
  await press('Done')
  await see('PIN codes do not match')
  // The store trims the space at the end, so this matches the first field.
  await confirmCode('0123 ')
  await userEvent.keyboard('{Enter}')
  await see('Locked')
  expect(readCode()).not.toContain('0123')

  await open()
  await typeCode('123')
  await press('Done')
  await see('Invalid PIN code')
  await typeCode('0123')
  await press('Done')
  await see('Free')
  expect(readCode()).toBeNull()
})

test('after five wrong codes the next try has to wait, and longer after each further one', async () => {
  // Only Date is faked. Real timers keep running, so that rendering and polling can go on.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 0, 5, 10, 0, 0) })
  localStorage.setItem(LOCKER_CODE_KEY, '4711')
  const tryCode = async (code: string, outcome: string | RegExp) => {
    const { open, typeCode, press, screen } = await start(true)
    await open()
    await typeCode(code)
    await press('Done')
    await expect.element(screen.getByText(outcome, { exact: true })).toBeVisible()
    await screen.unmount()
  }
  // The fifth failure, at 10:00:00, uses up the free tries. From then on even the right code is
  // refused until 30 seconds have passed.
  for (const code of ['1', '2', '3', '4', '5']) await tryCode(code, 'Invalid PIN code')
  // Each time the app was started anew.
  await tryCode('4711', /try again at 10:00:30/)
  vi.setSystemTime(new Date(2026, 0, 5, 10, 0, 30))
  // At exactly 10:00:30 a try is allowed again. It is the sixth failure and doubles the wait to 60
  // seconds, hence 10:01:30 below.
  await tryCode('6', 'Invalid PIN code')
  await tryCode('4711', /try again at 10:01:30/)
  // With the clock put back, the wait begins anew.
  vi.setSystemTime(new Date(2026, 0, 5, 9, 0, 0))
  // The last failure now lies in the future and is moved to 9:00:00, so the 60 seconds end at
  // 9:01:00.
  await tryCode('4711', /try again at 9:01:00/)
  vi.setSystemTime(new Date(2026, 0, 5, 9, 1, 0))
  await tryCode('4711', 'Free')
})

test('a code that cannot be stored does not lock', async () => {
  // Null stands for a write that stored nothing. It applies to a single call, the one that follows
  // the press on Done.
  vi.spyOn(LocalStorage, 'setString').mockResolvedValueOnce(null)
  const { open, typeCode, confirmCode, press, see } = await start()
  await open()
  await typeCode('1234')
  await confirmCode('1234')
  await press('Done')
  await see('An error occurred')
  await see('Free')
})

test('a code that an earlier version stored as typed still frees, and is stored anew at once', async () => {
  localStorage.setItem(LOCKER_CODE_KEY, '4711')
  const { open, typeCode, press, see } = await start(true)
  await open()
  // The conversion belongs to loading, so it is done before a code is typed.
  await expect.poll(() => readCode()).toMatch(/^locker-pin:/)
  await typeCode('4711')
  await press('Done')
  await see('Free')
})
