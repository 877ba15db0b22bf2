/*
 * Checks the pure functions behind the treatment form: how one change affects other fields, what
 * the common schedules fill in, and what is kept or dropped on saving. Most cases are table rows
 * laid over one shared empty form, so a row names only the fields that matter to it. No rendering
 * or store is involved.
 */
import { expect, test } from 'vitest'
import type { DoseType, TreatmentPrefillOption } from '#/model/enums'
import type { Dose, Treatment } from '../prescriptionRecords'
import {
  changeTreatment,
  prefillTreatment,
  setEditableTreatment,
  type TreatmentForm,
  updateEditableTreatment,
} from './treatmentForm'

/**
 * The form for no treatment at all: default kind, no doses, a count of 0. It is spread into new
 * objects and not modified, so the tests can share it.
 */
const empty = setEditableTreatment()
/**
 * Builds one dose of 1 for each hour and leaves minutes out, as the doses made by addTimeDoses do,
 * so that both compare as equal.
 */
const at = (...hours: number[]): Dose[] => hours.map((hour) => ({ dose: 1, hours: hour }))
/**
 * Keeps the count in step with the doses, as a real form would be. The const assertion keeps
 * 'time' a literal that fits DoseType.
 */
const times = (...hours: number[]) => ({ doseType: 'time', doses: at(...hours), doseTypeCount: hours.length }) as const
/**
 * Months count from zero, so 11 is December. The 31st plus one day therefore has to give 1 January
 * 2027, which the start date case relies on.
 */
const day = (date: number) => new Date(2026, 11, date, 15)

/**
 * The last entry of a row lists only the fields to check. In the case past midnight, 20 plus 4
 * gives 0, which is replaced by 4, and the next dose falls at 8.
 */
const changes: [name: string, before: Partial<TreatmentForm>, key: string, value: unknown, after: object][] = [
  [
    'to times without doses',
    {},
    'doseType',
    'time',
    { doses: [{ dose: 1, hours: 8, minutes: null }], doseTypeCount: 1 },
  ],
  ['to times with doses', { doses: [{ dose: 2 }] }, 'doseType', 'time', { doses: [{ dose: 2 }] }],
  ['from times to none', times(8, 12), 'doseType', 'default', { doses: [{ dose: 1 }, { dose: 1 }], doseTypeCount: 2 }],
  ['from times to an interval', times(8, 12), 'doseType', 'interval', { doses: at(8), doseTypeCount: 1 }],
  [
    'to a single dose',
    { ...times(8, 12), recurrenceFrequency: 'WEEKLY', recurrenceCount: 2, recurrenceByday: ['MONDAY'] },
    'doseType',
    'unique',
    { doses: [{ dose: 1 }], recurrenceFrequency: null, recurrenceCount: null, recurrenceByday: [] },
  ],
  ['to more times', times(8, 12), 'doseTypeCount', '4', { doses: at(8, 12, 16, 20), doseTypeCount: '4' }],
  ['to times past midnight', times(16, 20), 'doseTypeCount', 4, { doses: at(16, 20, 4, 8) }],
  ['to fewer', times(8, 12, 16), 'doseTypeCount', 1, { doses: at(8) }],
  ['to no count', times(8, 12), 'doseTypeCount', null, { doses: [] }],
  ['of the doses', times(8), 'doses', at(8, 9), { doseTypeCount: 2 }],
  [
    'from weeks to days',
    { recurrenceFrequency: 'WEEKLY', recurrenceCount: 2, recurrenceByday: ['MONDAY'] },
    'recurrenceFrequency',
    'DAILY',
    { recurrenceCount: 2, recurrenceByday: [] },
  ],
  ['to no frequency', { recurrenceCount: 2 }, 'recurrenceFrequency', null, { recurrenceCount: null }],
  ['to a start after the end', { endDate: day(10) }, 'startDate', day(31), { endDate: new Date(2027, 0, 1, 15) }],
  ['to an end before the start', { startDate: day(10) }, 'endDate', day(9), { startDate: day(9) }],
  [
    'to an end on the first day',
    { startDate: day(10) },
    'endDate',
    new Date(2026, 11, 10, 9),
    { startDate: day(10), endDate: new Date(2026, 11, 10, 9) },
  ],
]

// A partial match ignores the fields a row does not mention, but arrays must still agree in
// length, so a surplus dose fails the test.
test.each(changes)('a change %s', (_name, before, key, value, after) => {
  expect(changeTreatment({ ...empty, ...before }, key, value)).toMatchObject(after)
})

// Typing "1" leaves the dose of 3 aside. Typing "12" brings it back and adds ten doses of 1, which
// makes twelve.
test('a number of doses that is typed digit by digit keeps the doses', () => {
  const doses = [{ dose: 2 }, { dose: 3 }]
  const one = changeTreatment({ ...empty, doses }, 'doseTypeCount', '1')
  expect(changeTreatment(one, 'doseTypeCount', '12').doses).toEqual([...doses, ...Array(10).fill({ dose: 1 })])
})

test.each<[option: TreatmentPrefillOption, doseType: DoseType, doses: Dose[], frequency: string | null]>([
  ['every_6_hours', 'interval', at(6), null],
  ['everyday', 'default', [{ dose: 1 }], 'DAILY'],
  ['precise_time', 'time', at(8, 12, 16), 'DAILY'],
  ['every_week', 'default', [{ dose: 1 }], 'WEEKLY'],
  ['single_dose', 'unique', [{ dose: 1 }], null],
])('the predefined schedule %s', (option, doseType, doses, recurrenceFrequency) => {
  // The form starts with a count of 3 and is expected to end with null, which shows that choosing
  // a schedule resets how long it lasts.
  expect(prefillTreatment({ ...empty, recurrenceCount: 3 }, option)).toEqual({
    ...empty,
    doseType,
    doses,
    doseTypeCount: doses.length,
    recurrenceFrequency,
  })
})

// From 23 December to 1 January is ten days with both ends counted, matching the count of 10.
test('a treatment of ten days is sent as it was entered', () => {
  const form: TreatmentForm = {
    ...prefillTreatment(empty, 'everyday'),
    recurrenceCount: '10',
    // Late in the evening: still the same day, wherever it is read
    startDate: new Date(2026, 11, 23, 23, 50),
    endDate: new Date(2027, 0, 1, 0, 10),
    dosageStrength: '2.5',
    dosageUnit: 'microgram',
    treatmentType: 'drops',
  }
  // Times near midnight show that the calendar day is what counts: 23:50 on the 23rd is sent as
  // the 23rd at midnight UTC.
  const sent = updateEditableTreatment(form)
  expect(sent).toEqual({
    medicalComment: '',
    additionalComment: '',
    dosage: { strength: '2.5', unit: 'microgram' },
    treatmentType: 'drops',
    schedule: {
      type: 'default',
      doses: [{ dose: 1 }],
      recurrence: { frequency: 'DAILY', count: '10', byday: [], exclusions: [] },
      startDate: '2026-12-23T00:00:00.000Z',
      endDate: '2027-01-01T00:00:00.000Z',
    },
  } satisfies Treatment)
  // Reading the saved treatment back and saving it again must change nothing, or opening and
  // closing an item would alter it.
  expect(updateEditableTreatment(setEditableTreatment(sent))).toEqual(sent)
})

// Each row is incomplete in one way, and the expected part shows what is left out. An hour of 0
// does not count as a time, so of 0 and 8 only 8 remains.
test.each<[name: string, change: Partial<TreatmentForm>, sent: object]>([
  ['a strength without a unit', { dosageStrength: 5 }, { dosage: null }],
  ['a unit without a strength', { dosageUnit: 'gram' }, { dosage: null }],
  ['times that are none', times(0, 8), { schedule: { doses: at(8) } }],
  ['an interval without hours', { doseType: 'interval', doses: [{ dose: 1 }] }, { schedule: { doses: [] } }],
  ['doses of nothing', { doses: [{ dose: null }, { dose: 2 }] }, { schedule: { doses: [{ dose: 2 }] } }],
])('%s', (_name, change, sent) => {
  expect(updateEditableTreatment({ ...empty, ...change })).toMatchObject(sent)
})
