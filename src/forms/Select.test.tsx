/*
 * Exercises `Select` in a browser: single and multiple choice, search, limits, failed loading and
 * long lists. The tests find elements by role, name or text and compare what reaches `onChange`.
 * Ticks in a multiple choice are a draft until Done is pressed, so several tests check what
 * becomes of that draft.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Select } from './Select'

/**
 * The order matters, as reports follow it; the accented name is there for the search.
 */
const teams = ['U17', 'U19', 'Équipe A', 'Women']
/**
 * Each call builds new objects, so nothing can rely on the identity of the list.
 */
const toOptions = () => teams.map((label) => ({ label, value: label }))
/**
 * Clicks near the top left corner of the page, beside the sheet. `force` skips the checks on
 * whether the body itself can take the click.
 */
const pressOutside = () => userEvent.click(document.body, { position: { x: 5, y: 5 }, force: true })

test('one choice is reported with the tap, and can be cleared', async () => {
  const onChange = vi.fn()
  const onSlideOpen = vi.fn()
  // Passes the choice back as the value, so that the name of the box follows it.
  const Owner = () => {
    const [value, setValue] = useState<string | undefined>('U17')
    const change = (team?: string) => {
      setValue(team)
      onChange(team)
    }
    return <Select label="Team" options={toOptions()} value={value} onChange={change} onSlideOpen={onSlideOpen} />
  }
  await render(<Owner />)
  const box = page.getByRole('button', { name: 'Team, U17' })
  ;(box.element() as HTMLElement).focus()
  // Opened by keyboard from a focused box, so that the return of the focus can be checked below.
  await userEvent.keyboard('{Enter}')
  await page.getByRole('button', { name: 'Women' }).click()
  expect(onChange).toHaveBeenLastCalledWith('Women')
  // One report for opening and one for the closing that the tap brings about.
  expect(onSlideOpen.mock.calls).toEqual([[true], [false]])
  const changed = page.getByRole('button', { name: 'Team, Women' })
  await expect.element(changed).toHaveFocus()
  await page.getByLabelText('Clear').click()
  // Clearing a single choice reports undefined, and the next line checks that it doesn't open the
  // sheet.
  expect(onChange).toHaveBeenLastCalledWith(undefined)
  expect(page.getByRole('dialog').query()).toBeNull()
})

test('ticks survive a re-render of the owner and are reported in the order of the options', async () => {
  const onChange = vi.fn()
  // New lists with the same content, as an owner gives that builds them while it renders.
  const select = () => (
    <Select multiple enabledSearch label="Teams" options={toOptions()} value={['Women']} onChange={onChange} />
  )
  const screen = await render(select())
  await page.getByRole('button', { name: 'Teams' }).click()
  await page.getByRole('button', { name: 'U19' }).click()
  // The value given again is still only Women, so the tick on U19 has to survive an equal but new
  // value and list.
  await screen.rerender(select())
  // Lower case and without the accent, yet it has to find 'Équipe A'.
  await page.getByPlaceholder('Search').fill('equip')
  await userEvent.keyboard('{Enter}')
  // Waits until the filter has worked. U19 is now out of sight, but its tick must still count.
  await expect.poll(() => page.getByText('U19', { exact: true }).query()).toBeNull()
  await page.getByRole('button', { name: 'Équipe A' }).click()
  await page.getByRole('button', { name: 'Done' }).click()
  // Women was chosen first but comes last, as it does in the options.
  expect(onChange).toHaveBeenCalledExactlyOnceWith(['U19', 'Équipe A', 'Women'])
})

test('closing a sheet drops what was ticked', async () => {
  const onChange = vi.fn()
  await render(<Select multiple label="Teams" options={toOptions()} value={['U17']} onChange={onChange} />)
  await page.getByRole('button', { name: 'Teams' }).click()
  await page.getByRole('button', { name: 'U19' }).click()
  // Leaves the sheet without Done, so the tick on U19 is not reported.
  await pressOutside()
  await expect.element(page.getByRole('button', { name: 'Teams, U17' })).toBeVisible()
  expect(onChange).not.toHaveBeenCalled()
})

test('a maximum stops taps, not the buttons for all', async () => {
  const onChange = vi.fn()
  // The first three teams form the group Men; Women is alone in Others.
  const options = toOptions().map((option, index) => ({ ...option, groupId: index < 3 ? 'Men' : 'Others' }))
  await render(
    <Select
      {...{ options, onChange, label: 'Teams', value: [], multiple: true }}
      maxItemsSelected={2}
      enabledCheckAll
      enabledSectionSelection
    />,
  )
  await page.getByRole('button', { name: 'Teams' }).click()
  // The first two taps reach the maximum of 2, so the third, on Women, is refused.
  for (const team of ['U17', 'U19', 'Women']) await page.getByRole('button', { name: team }).click()
  await expect.element(page.getByText('Maximum 2 selected')).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Women' })).toHaveAttribute('aria-pressed', 'false')
  // The heading ticks its whole group of three, one more than the maximum allows to taps.
  await page.getByText('Men', { exact: true }).click()
  await expect
    .element(page.getByRole('button', { name: 'Équipe A', exact: true }))
    .toHaveAttribute('aria-pressed', 'true')
  await page.getByRole('button', { name: 'Select All' }).click()
  await page.getByRole('button', { name: 'Done' }).click()
  // All four teams are reported, twice the maximum.
  expect(onChange).toHaveBeenCalledWith(teams)
})

test('options that failed to load can be loaded again', async () => {
  const onRetry = vi.fn()
  await render(
    <Select
      label="Team"
      value={null}
      onChange={vi.fn()}
      loadingError
      loadingErrorMessage="No teams"
      loadingErrorRetry={onRetry}
    />,
  )
  await page.getByText('No teams').click()
  await page.getByRole('button', { name: 'Team', exact: true }).click()
  await page.getByRole('button', { name: 'Retry' }).click()
  // Once from the message in the closed field and once from the button in the opened sheet.
  expect(onRetry).toHaveBeenCalledTimes(2)
})

test('of 2,000 options only those near the view are drawn, so that opening and searching stay quick', async () => {
  // Spread over 40 groups of 50: Team 0 holds Player 0, 40, 80 and so on, which puts Player 40
  // near the top of the list.
  const options = Array.from({ length: 2000 }, (_, index) => ({
    label: `Player ${index}`,
    subLabel: 'Midfielder',
    value: `id-${index}`,
    groupId: `Team ${index % 40}`,
  }))
  await render(<Select multiple enabledSearch label="Players" options={options} value={[]} onChange={vi.fn()} />)
  // Counts the labels that are in the page, whether or not they are scrolled into view.
  const countDrawn = () => page.getByText(/^Player \d+$/).elements().length
  await page.getByRole('button', { name: 'Players' }).click()
  await page.getByText('Player 40', { exact: true }).click()
  expect(countDrawn()).toBeLessThan(100)
  // 111 labels contain this text: 19, 190 to 199 and 1900 to 1999. That is more than 100, so the
  // last count still tests that only a part is drawn.
  await page.getByPlaceholder('Search').fill('player 19')
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('Player 19', { exact: true })).toBeVisible()
  // Player 80 stood near the top before the search, so its absence shows that the filter has
  // worked.
  await expect.poll(() => page.getByText('Player 80', { exact: true }).query()).toBeNull()
  expect(countDrawn()).toBeLessThan(100)
})
