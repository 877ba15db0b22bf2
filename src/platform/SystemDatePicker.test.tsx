/*
 * Fills the browser's date field and checks the date that `onChange` gets last.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { SystemDatePicker } from './SystemDatePicker'

/**
 * Its 9:30 has to outlast a change of the day. Its year 2026, as the maximum, turns 85 into 1985,
 * since 2085 would be later.
 */
const morning = new Date(2026, 11, 24, 9, 30)

test.each([
  ['a year of two digits', '0027-03-01', undefined, new Date(2027, 2, 1, 9, 30)],
  ['a year of birth', '0085-03-01', morning, new Date(1985, 2, 1, 9, 30)],
  ['a year too far', '12027-03-01', undefined, null],
])('what is typed as %s', async (_case, text, maximumDate, date) => {
  const onChange = vi.fn()
  await render(<SystemDatePicker mode="date" label="Start" value={morning} {...{ onChange, maximumDate }} />)
  await page.getByLabelText('Start').fill(text)
  expect(onChange).toHaveBeenLastCalledWith(date)
})
