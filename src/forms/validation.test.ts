/*
 * Runs the checks of form values through tables of descriptor, value and expected message; a row
 * without a message expects undefined. Most rows go through `validateField`, so they also fix the
 * order of the checks: required first, then those of the type, then those of the descriptor. The
 * last test guards the speed of the patterns on long input.
 */
import { expect, test } from 'vitest'
import type { FormDescriptor } from './FormDescriptor'
import {
  convertDiacritics,
  isBirthDayFull,
  isNumber,
  isNumberInRange,
  isRequired,
  REGEX_PHONE_NUMBER_EPP,
  URL_REGEX,
  validateField,
} from './validation'

/**
 * Gives the key back, so the rows expect keys. The link check takes its text from the toolkit
 * instead, which is why its row expects "Invalid url".
 */
const translate = (key: string) => key
/**
 * The toolkit's message is swapped for a fixed word, so the rows don't depend on its wording.
 */
const height = (value: unknown) => isNumberInRange(value, 15, 300) && 'outOfRange'

test.each<[Partial<FormDescriptor>, value: unknown, message?: string]>([
  [{ required: true }, '  ', 'required'],
  [{ required: true, type: 'switch' }, false],
  [{ required: true, type: 'number' }, 0],
  [{ required: true, type: 'select' }, [], 'required'],
  [{ required: true, type: 'range' }, { startDate: '2026-01-01' }, 'required'],
  [
    { required: true, type: 'range' },
    { startDate: '2026-01-01', endDate: '2026-01-02' },
  ],
  [{ required: true, type: 'title' }, undefined],
  [{ type: 'email' }, ''],
  [{ type: 'email' }, 'ann.lee@club.example'],
  [{ type: 'email' }, '"Ann Lee"@[10.0.0.1]'],
  [{ type: 'email' }, 'ann@club', 'invalidEmail'],
  [{ type: 'email' }, 'ann..lee@club.example', 'invalidEmail'],
  [{ type: 'email' }, 'ann@club.example, bob@club.example', 'invalidEmail'],
  [{ type: 'link' }, 'see https://club.org/a?b=c now'],
  [{ type: 'link' }, 'http://club.org', 'Invalid url'],
  [{ type: 'password' }, 'abc', 'password.validation.uppercase'],
  [{ type: 'password' }, 'Éa1 456', 'password.validation.password_length'],
  [{ type: 'password' }, 'Éa1 4567'],
  [{ type: 'password' }, "Ea1'\\567", 'password.validation.special_char'],
  [{ validations: [null, isNumber as never, height] }, '300'],
  [{ validations: [null, isNumber as never, height] }, '301', 'outOfRange'],
  [{ validations: [null, isNumber as never, height] }, 'tall', 'invalidNumber'],
  [{ validations: [() => 'never'] }, 0],
])('%o holding %o: %s', (descriptor, value, message) => {
  // The descriptor is spread last, so a row replaces the default type "text". In the password rows
  // "Éa1 456" has 7 characters and fails on length alone: É counts as an uppercase letter and the
  // space as a special character.
  expect(validateField({ type: 'text', name: 'field', ...descriptor }, value, translate)).toBe(message)
})

test.each([
  ['2004-02-29', true],
  ['2004-02-29T10:00:00Z', true],
  ['2003-02-29', false],
  ['2004-02', false],
  ['soon', false],
  [new Date(), true],
  [new Date('soon'), false],
])('birth date %s', (value, isFull) =>
  expect(isBirthDayFull(value, translate)).toBe(isFull ? undefined : 'invalidBirthDate'),
)

test('single checks', () => {
  // True means that the check passes: a lone minus and an empty text do, a decimal point, a plus
  // or a leading space don't.
  expect(['-', '-007', '', '1.5', '+1', ' 1'].map((text) => !isNumber(text, translate))).toEqual([
    true,
    true,
    true,
    false,
    false,
    false,
  ])
  expect(isRequired({}, translate)).toBeUndefined()
  expect(convertDiacritics('Éß')).toBe('Eß')
  expect([convertDiacritics(), convertDiacritics(null)]).toEqual(['', null])
  expect(REGEX_PHONE_NUMBER_EPP.test('+33.612345678x12')).toBe(true)
  expect(URL_REGEX.exec('(https://a-b.club.example/x)')?.[0]).toBe('https://a-b.club.example/x')
})

test('a long text that almost is an address is judged at once', () => {
  // Processor time is measured, not time on the clock, so waiting for other processes doesn't
  // count. The texts have about 40,000 characters, enough for a pattern that backtracks over them
  // to exceed the limit.
  const start = process.cpuUsage()
  validateField({ type: 'email', name: 'a' }, `${'a.'.repeat(20_000)}@`, translate)
  validateField({ type: 'email', name: 'a' }, `a@${'a-'.repeat(20_000)}`, translate)
  validateField({ type: 'link', name: 'a' }, `https://${'a.'.repeat(20_000)}`, translate)
  // `cpuUsage` counts in microseconds, so the limit is 200 milliseconds for the three calls
  // together.
  expect(process.cpuUsage(start).user / 1000).toBeLessThan(200)
})
