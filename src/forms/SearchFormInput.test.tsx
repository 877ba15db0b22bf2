/*
 * Drives `SearchFormInput` in a browser by the roles, names and texts a person meets, and checks
 * the calls to `promise` and `onChange`. Most tests render it through `Field`, which passes each
 * reported value back in; the re-render test uses the component directly with a fixed value.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { SearchFormInput, type SearchFormInputProps } from './SearchFormInput'

/**
 * Harbour Town is 1, Hill City 2 and Lakeside 3; the expected calls below use these numbers.
 */
const clubs = ['Harbour Town', 'Hill City', 'Lakeside'].map((label, index) => ({ label, value: index + 1 }))

/** Keeps the value as a form does. */
const Field = ({ onChange, value: first, ...props }: SearchFormInputProps) => {
  // The given value is only the start; later ones come from picks.
  const [value, setValue] = useState(first)
  const change = (next: unknown) => {
    setValue(next as typeof value)
    onChange(next)
  }
  return <SearchFormInput {...props} value={value} onChange={change} />
}

/**
 * The name has to match in full, so `box('Club')` also proves that no choice is named.
 */
const box = (text: string) => page.getByRole('button', { name: text, exact: true })
const search = async (text: string) => {
  await page.getByRole('searchbox').fill(text)
  await userEvent.keyboard('{Enter}')
}

test('a choice is searched, named and kept', async () => {
  const promise = vi.fn(async (text: string) => clubs.filter(({ label }) => label.startsWith(text)))
  const onChange = vi.fn()
  await render(<Field label="Club" value={9} promise={promise} onChange={onChange} />)
  // The search for an empty text has already run, before the box is opened.
  expect(promise.mock.calls).toEqual([['']])
  // No club has the value 9, so the box can't name it.
  await box('Club, Unknown value').click()
  await search('Hi')
  await page.getByText('Hill City').click()
  expect(onChange).toHaveBeenCalledExactlyOnceWith(2)
  await box('Club, Hill City').click()
  // The modal was closed by the pick, yet still has the text that was searched.
  await expect.element(page.getByRole('searchbox')).toHaveValue('Hi')
  await expect
    .element(page.getByRole('button', { name: 'Hill City', exact: true }))
    .toHaveAttribute('aria-pressed', 'true')
})

test('several picks follow each other, also of the same option', async () => {
  const onChange = vi.fn()
  await render(<Field multiple label="Clubs" value={null} promise={async () => clubs} onChange={onChange} />)
  await box('Clubs').click()
  await page.getByText('Lakeside').click()
  // By now the box shows 'Lakeside' too, so the row is found by its exact button name; the box is
  // called 'Clubs, Lakeside'.
  await page.getByRole('button', { name: 'Lakeside', exact: true }).click()
  await page.getByText('Harbour Town').click()
  // Each call carries the whole list so far, and a second tap adds a second 3 instead of removing
  // the first.
  expect(onChange.mock.calls).toEqual([[[3]], [[3, 3]], [[3, 3, 1]]])
  await page.getByRole('button', { name: 'Close' }).click()
  await expect.element(box('Clubs, Lakeside, Lakeside, Harbour Town')).toBeVisible()
})

test('results outlast a re-render of an owner that lists its options anew', async () => {
  const promise = async () => clubs
  // Each call makes a new list and a new option object with the same content, while `promise`
  // stays the same function.
  const field = () => (
    <SearchFormInput label="Club" value={1} options={[{ ...clubs[0] }]} promise={promise} onChange={vi.fn()} />
  )
  const screen = await render(field())
  await box('Club, Harbour Town').click()
  await expect.element(page.getByText('Lakeside')).toBeVisible()
  await screen.rerender(field())
  // Lakeside is not among the owner's options, so it can only come from the search; seeing it
  // proves that the results were not replaced.
  await expect.element(page.getByText('Lakeside')).toBeVisible()
})

test('a failed search can be tried again, and leaves the results in place', async () => {
  // Only the empty search succeeds; any other text fails.
  const promise = vi.fn(async (text: string) => (text ? Promise.reject(new Error('offline')) : clubs))
  const onChange = vi.fn()
  await render(<Field info label="Club" value={1} promise={promise} onChange={onChange} />)
  // With `info` the box keeps the bare name, although the value 1 is a known club.
  await box('Club').click()
  await search('x')
  await page.getByRole('button', { name: 'Retry' }).click()
  // The first render, the search and the retry, which repeats the same text.
  expect(promise.mock.calls).toEqual([[''], ['x'], ['x']])
  await page.getByText('Hill City').click()
  expect(onChange).toHaveBeenCalledExactlyOnceWith(2)
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
})

test('nothing is called empty before there is an answer', async () => {
  // The first search fails and later ones find nothing, so the two cases can be told apart.
  const promise = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue([])
  await render(<Field info label="Club" promise={promise} onChange={vi.fn()} />)
  await box('Club').click()
  const retry = page.getByRole('button', { name: 'Retry' })
  await expect.element(retry).toBeVisible()
  await expect.element(page.getByText('No data')).not.toBeInTheDocument()
  await retry.click()
  await expect.element(page.getByText('No data')).toBeVisible()
})
