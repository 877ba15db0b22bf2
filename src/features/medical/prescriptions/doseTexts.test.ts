/*
 * Checks the wording of doses and the rule for an empty treatment. A table of schedules goes
 * through `getTreatmentDoses` and is compared with the whole text, line breaks included, so a
 * change in a translation or in the order of lines shows up here. A second table covers
 * `isTreatmentEmpty` with and without a medication.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import '#/app/DatePlugins'
import { Freq } from '#/model/enums'
import { getTreatmentDoses, isTreatmentEmpty } from './doseTexts'
import type { Dose, Treatment, TreatmentSchedule } from './prescriptionRecords'

// Times are formatted with the locale's own short form, and this one writes 20:30 where an
// American locale would write 8:30 PM.
dayjs.locale('en-gb')

const daily = { frequency: Freq.Daily, exclusions: [] as [] }
const weekly = { frequency: Freq.Weekly, exclusions: [] as [] }
/**
 * `at(20, 30, 2)` is a dose of 2 at 20:30, and `at(0)` is the 0:00 that counts as no time.
 */
const at = (hours: number, minutes = 0, dose = 1): Dose => ({ dose, hours, minutes })

/**
 * The rows for edge cases matter most: 0:00 is dropped but 0:30 stays, an interval uses its first
 * dose alone, and a count may be text ('10') or a number (3).
 */
const schedules: [name: string, schedule: TreatmentSchedule, text: string][] = [
  ['one dose', { type: 'default', doses: [{ dose: 1 }] }, '1x Tablet'],
  ['several at once', { type: 'default', doses: [{ dose: 3 }] }, '3x Tablet all at once'],
  [
    'two doses',
    { type: 'default', doses: [{ dose: 1 }, { dose: 2 }] },
    '1x Tablet divided dose\n2x Tablet divided dose',
  ],
  ['times', { type: 'time', doses: [at(8), at(20, 30, 2)] }, '1x Tablet at 08:00\n2x Tablet at 20:30'],
  ['a time that is none', { type: 'time', doses: [at(0), at(8)] }, '1x Tablet at 08:00'],
  ['half past midnight', { type: 'time', doses: [at(0, 30)] }, '1x Tablet at 00:30'],
  ['the hour that a change of clocks leaves out', { type: 'time', doses: [at(2, 30)] }, '1x Tablet at 02:30'],
  [
    'an interval',
    {
      type: 'interval',
      doses: [
        { dose: 2, hours: 6 },
        { dose: 1, hours: 8 },
      ],
    },
    '2x Tablet every 6 hours',
  ],
  ['an interval without hours', { type: 'interval', doses: [{ dose: 2 }] }, ''],
  ['a single dose', { type: 'unique', doses: [{ dose: 2 }] }, '2x Tablet single dose'],
  ['empty doses', { type: 'default', doses: [{ dose: 0 }, { dose: null }] }, ''],
  [
    'ten days',
    { type: 'default', doses: [{ dose: 1 }], recurrence: { ...daily, count: '10' } },
    '1x Tablet\nEvery day for 10 day(s)',
  ],
  ['every day without an end', { type: 'default', doses: [], recurrence: daily }, 'Every day'],
  ['three weeks', { type: 'default', doses: [], recurrence: { ...weekly, count: 3 } }, 'Every week for 3 week(s)'],
  ['years', { type: 'default', doses: [], recurrence: { frequency: 'YEARLY', count: 1, exclusions: [] } }, ''],
]

test.each(schedules)('the text of %s', (_name, schedule, text) => {
  expect(getTreatmentDoses({ treatmentType: 'tablet', schedule })).toBe(text)
})

test('a product of no known form is a dose', () => {
  expect(getTreatmentDoses({ schedule: { type: 'default', doses: [{ dose: 1 }] } })).toBe('1x Dose')
  // No treatment gives an empty text instead of an error.
  expect(getTreatmentDoses(null)).toBe('')
})

const medication = { id: 'm', name: 'Paracetamol' }

// The same comment flips the result: it fills a treatment without a medication, but doesn't make
// up for missing doses once there is one.
test.each<[treatment: Treatment | null, hasMedication: boolean, isEmpty: boolean]>([
  [null, false, true],
  [{}, false, true],
  [{ additionalComment: 'Ice' }, false, false],
  [{ additionalComment: 'Ice' }, true, true],
  [{ schedule: { doses: [{ dose: 1 }] } }, true, false],
])('%o with a medication: %s, is empty: %s', (treatment, hasMedication, isEmpty) => {
  expect(isTreatmentEmpty(treatment, hasMedication ? medication : null)).toBe(isEmpty)
})
