/*
 * Pins how periods are rounded, limited and moved, and which session types are asked for. Forms
 * start from a fixed range, one change is applied, and the outcome is compared as local time.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import {
  changeDualPeriod,
  changeSinglePeriod,
  getLongitudinalSnapUnitFromDisplayUnit,
  type PeriodForm,
  patchSessionTypes,
} from './periodRules'

/**
 * Parsed as local midnight and formatted back as local time, so the expected days don't depend on
 * the machine's time zone.
 */
const day = (date: string) => dayjs(date).toISOString()
const createForm = (displayPeriod: PeriodForm['displayPeriod'], start: string, end: string, snapToUnit = false) => ({
  displayPeriod,
  fdow: 1,
  snapToUnit,
  range: { startDate: day(start), endDate: day(end) },
})
const format = ({ range }: PeriodForm) => [
  dayjs(range.startDate).format('YYYY-MM-DD HH:mm'),
  dayjs(range.endDate).format('YYYY-MM-DD HH:mm'),
]

// The last three rows test the limit. By weeks, 1 January plus 12 weeks is 25 March, yet an end on
// 31 March stays, as it is still short of 13 full weeks. By days the limit is 8 weeks, which gives
// 26 February.
test.each([
  ['weeks', true, '2024-01-03', '2024-01-16', '2024-01-01', '2024-01-21'],
  ['months', true, '2024-01-15', '2024-03-10', '2024-01-01', '2024-03-31'],
  ['weeks', false, '2024-01-01', '2024-04-30', '2024-01-01', '2024-03-25'],
  ['weeks', false, '2024-01-01', '2024-03-31', '2024-01-01', '2024-03-31'],
  ['days', false, '2024-01-01', '2024-03-31', '2024-01-01', '2024-02-26'],
] as const)('by %s, rounded %s: %s to %s', (unit, isRounded, start, end, first, last) => {
  // The form's own range lies in 2023, so the expected dates can come from nothing but the change.
  const form = createForm(unit, '2023-01-01', '2023-01-01', isRounded)
  const range = { startDate: day(start), endDate: day(end) }
  expect(format(changeDualPeriod(form, { range }))).toEqual([`${first} 00:00`, `${last} 23:59`])
})

test('a tapped day stands for its week or month', () => {
  const tap = (unit: PeriodForm['displayPeriod'], date: string) =>
    format(
      changeSinglePeriod(createForm(unit, '2023-01-01', '2023-01-01'), {
        range: { startDate: day(date), endDate: day(date) },
      }),
    )
  expect(tap('weeks', '2024-01-04')).toEqual(['2024-01-01 00:00', '2024-01-07 23:59'])
  expect(tap('months', '2024-02-10')).toEqual(['2024-02-01 00:00', '2024-02-29 23:59'])
  expect(tap('sessions', '2024-02-10')).toEqual(['2024-02-10 00:00', '2024-02-10 23:59'])
})

test('a week that begins on another day keeps the days that it shares', () => {
  // The week from 1 to 7 January is followed by its end: the Wednesday week around the 7th shares
  // five days with it, while the one around the 1st would share two.
  const later = changeSinglePeriod(createForm('weeks', '2024-01-01', '2024-01-07'), { fdow: 3 })
  expect(format(later)).toEqual(['2024-01-03 00:00', '2024-01-09 23:59'])
  expect(format(changeSinglePeriod(later, { fdow: 1 }))).toEqual(['2024-01-01 00:00', '2024-01-07 23:59'])
})

test('pages are answered in the units and asked for the games that the account has', () => {
  expect(['days', 'months'].map((unit) => getLongitudinalSnapUnitFromDisplayUnit(unit as 'days'))).toEqual([
    'weeks',
    'months',
  ])
  // The cast is enough because the function reads nothing of the account but calendar.types.
  const account = { calendar: { types: ['gamev2'] } } as unknown as Parameters<typeof patchSessionTypes>[1]
  expect(patchSessionTypes(['game'], account)).toEqual(['game', 'gamev2'])
  expect(patchSessionTypes(['training'], account)).toEqual(['training'])
  expect(patchSessionTypes(null, account)).toEqual([])
})
