/*
 * Types into `Input` in a browser and compares two things that may differ: the text on screen and
 * the value reported to the owner. Reports of typing can be held back for a moment, so the tests
 * call `finishTyping` to get them at once. `Field` plays an owner that stores each report; tests
 * that need an owner with its own answer render `Input` directly.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Input, type InputProps } from './Input'
import { finishTyping } from './pendingTyping'

/** Keeps the value as a form does. */
const Field = ({ onChangeText, value: first = null, ...props }: InputProps) => {
  // Only the first value counts; later ones come from the input's own reports.
  const [value, setValue] = useState(first)
  const change = (text: string | null) => {
    setValue(text)
    onChangeText?.(text)
  }
  // A test may replace the input type, which stands before the spread, but not the value or the
  // handler after it.
  return <Input inputType="number" {...props} value={value} onChangeText={change} />
}

/**
 * The text on screen may be unfinished while the report is a whole number or null: "12." reports
 * "12", and a lone "-" reports null. With a minimum of 10, "5" is raised to "10", but "50" must
 * get past its first digit without being raised.
 */
const typings: [typed: string, shown: string, reported: string | null, props?: InputProps][] = [
  ['5', '10', '10', { min: 10 }],
  ['12.', '12.', '12'],
  ['12,5', '12.5', '12.5'],
  ['1,50', '1.50', '1.5'],
  ['-', '-', null],
  ['-2.5', '-2.5', '-2.5'],
  ['abc', '', null],
  ['1.2.3', '1.2', '1.2'],
  ['007', '7', '7'],
  ['007', '007', '007', { numberAllowKeepZeros: true }],
  ['0042', '0042', '0042', { disabledNumberAutoCorrect: true }],
  ['50', '50', '50', { min: 10 }],
  ['1.5', '2', '2', { step: 1 }],
]

test('a number is typed in steps and ends within its rules', async () => {
  const reports = typings.map(() => vi.fn())
  await render(
    <View>
      {typings.map(([, , , props], index) => (
        <Field key={index} label={`Field ${index}`} onChangeText={reports[index]} {...props} />
      ))}
    </View>,
  )
  const fields = typings.map((_, index) => page.getByLabelText(`Field ${index}`, { exact: true }))
  for (const [index, [typed, shown, reported]] of typings.entries()) {
    await fields[index].click()
    await userEvent.keyboard(typed)
    // The first waits until the pause has passed.
    if (index > 0) finishTyping()
    await expect.element(fields[index]).toHaveValue(shown)
    expect(reports[index]).toHaveBeenLastCalledWith(reported)
  }
})

test('a number is whole once its field is left, and what is held back can be had at once', async () => {
  const onChangeText = vi.fn()
  await render(<Field label="Weight" value="70" onChangeText={onChangeText} />)
  const field = page.getByLabelText('Weight')
  await field.click()
  await userEvent.keyboard('.50')
  finishTyping()
  expect(onChangeText).toHaveBeenLastCalledWith('70.5')
  // Handing over the value leaves the text as typed; it is tidied to "70.5" only after the field
  // is left.
  await expect.element(field).toHaveValue('70.50')
  await userEvent.tab()
  await userEvent.tab()
  await expect.element(field).toHaveValue('70.5')
  await page.getByRole('button', { name: 'Clear' }).click()
  // Clearing reports null, not an empty text, and gives the focus back to the field.
  expect(onChangeText).toHaveBeenLastCalledWith(null)
  await expect.element(field).toHaveFocus()
})

test('an unfinished number outlasts the answer of its owner, and nothing else does', async () => {
  const screen = await render(<Input inputType="number" label="Goals" value="3" />)
  const field = page.getByLabelText('Goals')
  await field.fill('-')
  finishTyping()
  // The lone "-" was reported as null, and the owner answers with null. Taking that answer over
  // would wipe out the sign before a digit could follow.
  await screen.rerender(<Input inputType="number" label="Goals" value={null} />)
  await expect.element(field).toHaveValue('-')
  await page.getByRole('button', { name: 'Clear' }).click()
  await screen.rerender(<Input inputType="number" label="Goals" value="5" />)
  await expect.element(field).toHaveValue('5')
})

test('a text loses its emojis and is submitted with the return key', async () => {
  const onChangeText = vi.fn()
  const onSubmit = vi.fn()
  await render(<Field inputType="text" label="Name" onChangeText={onChangeText} onSubmit={onSubmit} />)
  await page.getByLabelText('Name').fill('Zoé ⚽️👍🏽⏰ ✓1')
  // Both spaces around the emojis stay, and so do the check mark and the digit, although Unicode
  // counts digits among its emoji characters.
  expect(onChangeText).toHaveBeenLastCalledWith('Zoé  ✓1')
  await userEvent.keyboard('{Enter}')
  expect(onSubmit).toHaveBeenCalledWith('Zoé  ✓1')
})

test('a disabled field can neither be cleared nor edited', async () => {
  await render(<Input inputType="text" label="Name" value="Ann" disabled />)
  await expect.element(page.getByLabelText('Name')).toHaveAttribute('readonly')
  // The field has a value, yet offers no button to clear it.
  expect(page.getByRole('button').query()).toBeNull()
})

test('a number may be chosen from a list', async () => {
  const onChangeText = vi.fn()
  await render(<Field numberSlide min={0} max={0.5} step={0.1} label="Period" onChangeText={onChangeText} />)
  await page.getByRole('button', { name: 'Period' }).click()
  await page.getByText('0.3', { exact: true }).click()
  // Three steps of 0.1 add up to 0.30000000000000004 in floating point, so the list has to round
  // what it shows and reports.
  expect(onChangeText).toHaveBeenCalledWith('0.3')
  await expect.element(page.getByRole('button', { name: 'Period, 0.3' })).toBeVisible()
})
