/*
 * Tests the input controls, icons and links in a real browser, by what a user sees and what the
 * callbacks receive. Plain clicks and keys go through the browser's own input, while drags are
 * built from single mouse events by `touch`. Where a delay matters, `holdClock` stops the timers
 * and the function it returns moves them on by a given time. Owners written inside the tests hold
 * the state that a control only reports.
 */
import { useState } from 'react'
import { Text } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { holdClock } from '#/testClock'
import { Button } from './Button'
import { ButtonGroup } from './ButtonGroup'
import { Checkbox } from './Checkbox'
import { Chip } from './Chip'
import { ExternalLinkTypography } from './ExternalLinkTypography'
import { onPressExternalLink } from './onPressExternalLink'
import { PerfbiDashboardCtxIcon } from './PerfbiDashboardCtxIcon'
import { SearchInput } from './SearchInput'
import { SliderInput } from './SliderInput'
import { SortableItemsOrder } from './SortableItemsOrder'
import { SpeedDial } from './SpeedDial'
import { SvgIcon } from './SvgIcon'
import { Switch } from './Switch'

const wait = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration))

/**
 * Sends one mouse event at an exact point. It has to bubble to reach listeners placed higher in
 * the page.
 */
const touch = (element: Element, type: string, clientX: number, clientY: number) =>
  element.dispatchEvent(
    new MouseEvent(type, { bubbles: true, cancelable: true, button: 0, buttons: 1, detail: 1, clientX, clientY }),
  )

// The view box tells the drawings apart. Undefined means that no `svg` is drawn at all; one
// without a view box would give null and fail.
test.each([
  ['PlayerMonitoringEvent', 'player_monitoring_event', undefined, '0 0 49.92 54.85'],
  ['a rugby game', 'official_game', 'rugby', '0 0 45.17 45.17'],
  ['a game of no known sport', 'game', 'chess', '0 0 59.99 59.99'],
  ['a glyph for hockey', 'game', 'fieldhockey', undefined],
  ['a glyph for anything else', 'weather', 'rugby', undefined],
])('the icon of a dashboard: %s', async (_name, type, sportId, viewBox) => {
  const { container } = await render(<PerfbiDashboardCtxIcon type={type} sportId={sportId} />)
  expect(container.querySelector('svg')?.getAttribute('viewBox')).toBe(viewBox)
})

test('a broken drawing of a record leaves the others alone', async () => {
  const { container } = await render(
    <>
      <SvgIcon xml="<svg><path" />
      <SvgIcon xml='<svg viewBox="0 0 1 1"><path d="M0 0H1"/></svg>' width={30} size={20} color="#ff0000" />
    </>,
  )
  const drawings = [...container.querySelectorAll('svg')]
  // The list must match in length too, so the broken drawing leaves no `svg`. `width` wins over
  // `size`, which still gives the height: 30 by 20.
  expect(drawings.map((svg) => svg.getBoundingClientRect().toJSON())).toMatchObject([{ width: 30, height: 20 }])
  expect(getComputedStyle(drawings[0].querySelector('path') as Element).fill).toBe('rgb(255, 0, 0)')
})

test('controls of one choice report it, and none while disabled', async () => {
  // One spy serves all three controls, so the order of its calls can be checked as well.
  const report = vi.fn()
  const controls = (disabled: boolean) => (
    <>
      <Switch label="Visible" value={false} disabled={disabled} onPress={report} />
      <Checkbox checked disabled={disabled} onValueChange={report}>
        Absent
      </Checkbox>
      <ButtonGroup
        value="list"
        disabled={disabled}
        onChange={report}
        items={[
          { id: 'list', label: 'List' },
          { id: 'pitch', label: 'Pitch', badge: 0 },
        ]}
      />
    </>
  )
  const screen = await render(controls(false))
  for (const text of ['Visible', 'Absent', 'Pitch']) await screen.getByText(text, { exact: true }).click()
  await screen.getByRole('switch', { name: 'Visible' }).click({ force: true })
  await screen.getByRole('checkbox', { name: 'Absent' }).click()
  // The checkbox has the focus from the click before, so the space bar presses it.
  await userEvent.keyboard(' ')
  // Three clicks on the labels, then the switch, the checkbox and the space bar. The props never
  // change here, so the switch reports true and the checkbox false each time.
  expect(report.mock.calls).toEqual([[true], [false], ['pitch'], [true], [false], [false]])
  // The choice is the owner's, who has not changed it.
  await expect.element(screen.getByRole('button', { name: 'List' })).toHaveAttribute('aria-pressed', 'true')
  // A badge of 0 is not drawn.
  expect(screen.getByText('0').query()).toBeNull()
  await screen.rerender(controls(true))
  // Forced, because the browser driver would otherwise wait for a disabled control to become
  // enabled. The count has to stay at the six calls from before.
  for (const text of ['Visible', 'Absent', 'Pitch'])
    await screen.getByText(text, { exact: true }).click({ force: true })
  expect(report).toHaveBeenCalledTimes(6)
})

test('the keyboard stops at a control once, not at its label too', async () => {
  await render(
    <>
      <Switch label="Visible" />
      <Checkbox>Agreed</Checkbox>
      <Button onPress={() => undefined}>Save</Button>
    </>,
  )
  // One Tab for each control. If a label were a stop of its own, the third Tab would not reach
  // "Save".
  await userEvent.keyboard('{Tab}{Tab}{Tab}')
  await expect.element(page.getByRole('button', { name: 'Save' })).toHaveFocus()
})

test('a group without an owner keeps the choice, and an empty value does not undo it', async () => {
  const items = [
    { id: 'home', label: 'Home' },
    { id: 'away', label: 'Away' },
  ]
  const screen = await render(<ButtonGroup items={items} value="home" />)
  const away = screen.getByRole('button', { name: 'Away' })
  // The value stays "home", yet the click must move the choice by itself, as no `onChange` is
  // given.
  await away.click()
  await screen.rerender(<ButtonGroup items={items} />)
  await expect.element(away).toHaveAttribute('aria-pressed', 'true')
  // A value that matches no item does clear the choice, unlike a missing one.
  await screen.rerender(<ButtonGroup items={items} value="other" />)
  await expect.element(away).toHaveAttribute('aria-pressed', 'false')
})

test('a chip is a button only if it does something', async () => {
  const onDelete = vi.fn()
  await render(
    <>
      <Chip>Forward</Chip>
      <Chip onDelete={onDelete}>Under 19</Chip>
    </>,
  )
  // The query accepts one match only, so it would fail if the chip without an action were a button
  // too.
  await page.getByRole('button').click()
  expect(onDelete).toHaveBeenCalledOnce()
})

test('a search is told when the typing pauses, or at once when it is sent or cleared', async () => {
  const onSearch = vi.fn()
  // Plays a store that answers 50 ms late, so the field has to cope with echoes of older text.
  const Owner = () => {
    const [search, setSearch] = useState('')
    return (
      <>
        <SearchInput
          searchValue={search}
          onSearchChange={(text) => {
            onSearch(text)
            // Stores publish a little later than they are told.
            setTimeout(() => setSearch(text), 50)
          }}
        />
        <Text onPress={() => setSearch('Durand')}>Suggestion</Text>
      </>
    )
  }
  await render(<Owner />)
  const field = page.getByRole('searchbox', { name: 'Search' })
  // From here on timers run only through `pass`, which takes milliseconds.
  const pass = holdClock()
  await userEvent.type(field, 'mar')
  // The pause is 1000 ms: nothing is reported after 999, and the text goes out with the next one.
  pass(999)
  expect(onSearch).not.toHaveBeenCalled()
  pass(1)
  expect(onSearch.mock.calls).toEqual([['mar']])
  // Typed before the owner's echo of "mar" arrives.
  await userEvent.keyboard('t')
  // The echo of "mar" arrives while the field holds "mart" and must not take the last letter away.
  pass(50)
  await expect.element(field).toHaveValue('mart')
  // Enter reports at once, without the clock moving.
  await userEvent.keyboard('i{Enter}')
  expect(onSearch.mock.lastCall).toEqual(['marti'])
  pass(50)
  // Starts a pause for "martin" that is never allowed to end: the owner sets another text first.
  await userEvent.type(field, 'n')
  await page.getByText('Suggestion').click()
  await expect.element(field).toHaveValue('Durand')
  await page.getByRole('button', { name: 'Clear' }).click()
  // Long enough for a search still waiting to go out. The list shows that "martin" was dropped and
  // that clearing reported the empty text once.
  pass(1100)
  expect(onSearch.mock.calls).toEqual([['mar'], ['marti'], ['']])
})

test('a slider is told its value once, where the finger leaves it', async () => {
  const [onChange, onScrolling] = [vi.fn(), vi.fn()]
  const values = ['Tired', 'Normal', 'Fresh', 'Top'].map((label, value) => ({ label, value }))
  const Owner = ({ isLocked = false }) => {
    const [value, setValue] = useState<number | null>(null)
    return (
      <SliderInput
        values={values}
        value={value}
        disabledGesture={isLocked}
        onScrolling={onScrolling}
        onChange={(chosen) => {
          onChange(chosen)
          setValue(chosen)
        }}
      />
    )
  }
  const screen = await render(<Owner />)
  const slider = page.getByRole('slider')
  // With no value yet, the slider stands on the third of the four.
  await expect.element(slider).toHaveAttribute('aria-valuetext', 'Fresh')
  const track = slider.element()
  const { left, top, width } = track.getBoundingClientRect()
  // Turns a share of the track's width into a page coordinate: 0 is the left edge, 1 the right.
  const at = (share: number) => left + share * width
  // Relies on the cursor being the last child of the track, and gives its centre as a share like
  // `at`.
  const getCursorCentre = () => {
    const cursor = (track.lastElementChild as Element).getBoundingClientRect()
    return (cursor.left + cursor.width / 2 - left) / width
  }
  // Presses at the first share, moves through all of them and lets go at the last.
  const drag = (...shares: number[]) => {
    touch(track, 'mousedown', at(shares[0]), top + 10)
    for (const share of shares) touch(track, 'mousemove', at(share), top + 10)
    touch(track, 'mouseup', at(shares[shares.length - 1]), top + 10)
  }
  // Passes over several values but reports just the one under the end: 0.3 of the track belongs to
  // index 1, "Normal".
  drag(0.6, 0.4, 0.3)
  expect(onChange.mock.calls).toEqual([[1]])
  expect(onScrolling.mock.calls).toEqual([[true], [false]])
  await expect.element(page.getByText('Normal')).toBeVisible()
  // The cursor stays where the finger left it, though the owner has meanwhile set the value.
  await expect.poll(getCursorCentre).toBeCloseTo(0.3, 2)

  // Ends left of the track, which counts as the first value.
  drag(0.3, -0.5)
  expect(onChange.mock.lastCall).toEqual([0])
  ;(track as HTMLElement).focus()
  await userEvent.keyboard('{ArrowRight}{End}')
  // The first two calls came from the drags. The arrow goes from 0 to 1, and End to the last
  // index, 3.
  expect(onChange.mock.calls.slice(2)).toEqual([[1], [3]])
  await screen.rerender(<Owner isLocked />)
  // A locked slider ignores the drag, so the count stays at four.
  drag(0.1, 0.3)
  expect(onChange).toHaveBeenCalledTimes(4)
})

test('items are put in order by arrows, by dragging, and hidden', async () => {
  const onItemsChange = vi.fn()
  const items = ['Games', 'Birthdays', 'Workload'].map((title, index) => ({ id: title, title, order: 10 * index }))
  await render(<SortableItemsOrder items={items} onItemsChange={onItemsChange} />)
  // Moving the first item up sends it to the end.
  await page.getByRole('button', { name: 'Move up: Games' }).click()
  // Unticking hides the item but leaves it in its place in the list.
  await page.getByRole('checkbox', { name: 'Workload' }).click()
  // Now Birthdays, Workload, Games. Held for a moment, the first row goes below the second.
  const row = page.getByText('Birthdays').element()
  const { left, top } = row.getBoundingClientRect()
  touch(row, 'mousedown', left, top)
  // The held row is lifted off its place, which goes on showing it.
  await expect.poll(() => page.getByText('Birthdays').elements()).toHaveLength(2)
  // Sends the move again at each poll, since the row follows only once it has been lifted.
  const follow = () => {
    touch(row, 'mousemove', left, top + 70)
    return row.getBoundingClientRect().top
  }
  await expect.poll(follow).toBeGreaterThan(top + 50)
  touch(row, 'mouseup', left, top + 70)
  // Changes stay inside the component until they are confirmed.
  expect(onItemsChange).not.toHaveBeenCalled()
  await page.getByRole('button', { name: 'Validate' }).click()
  // The orders 0, 10 and 20 are replaced by the places in the list, and the hidden item keeps a
  // place too.
  expect(onItemsChange.mock.lastCall?.[0]).toMatchObject([
    { id: 'Workload', order: 0, hide: true },
    { id: 'Birthdays', order: 1 },
    { id: 'Games', order: 2 },
  ])
})

test('the floating button opens its menu, whose action runs after it has gone', async () => {
  // Checks at the moment it runs that the menu has left the page.
  const action = vi.fn(() => expect(page.getByRole('dialog').query()).toBeNull())
  const option = { id: 'game', text: 'Add a game', iconName: 'soccer', action }
  const screen = await render(<SpeedDial options={[option]} />)
  const button = screen.getByRole('button', { name: 'Options' })
  await button.click()
  // Closing by key must leave the button able to open the menu again.
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => page.getByRole('dialog').query()).toBeNull()
  await button.click()
  // Held only once the menu is open, so that the time between its closing and the action can be
  // observed.
  const pass = holdClock()
  await page.getByRole('button', { name: 'Add a game' }).click()
  await expect.poll(() => page.getByRole('dialog').query()).toBeNull()
  expect(action).not.toHaveBeenCalled()
  // The action waits for a timer that is due within 200 ms.
  pass(200)
  expect(action).toHaveBeenCalledOnce()
  // With a single option the button takes that option's name and runs it directly.
  await screen.rerender(<SpeedDial options={[option]} noMenuIfOneOption />)
  await screen.getByRole('button', { name: 'Add a game' }).click()
  expect(action).toHaveBeenCalledTimes(2)
})

test('a link leaves the app only after a yes, and never runs a script', async () => {
  // Replaced so that no window really opens.
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  await render(<ExternalLinkTypography url="https://club.example/map" label="Map" showLinkInMsg />)
  const link = page.getByRole('link', { name: 'Map' })
  await link.click()
  await expect.element(page.getByRole('alertdialog')).toHaveTextContent('https://club.example/map')
  await page.getByRole('button', { name: 'Cancel' }).click()
  expect(open).not.toHaveBeenCalled()
  await link.click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect.poll(() => open).toHaveBeenCalledWith('https://club.example/map', '_blank', 'noopener')
  // None of these may open: an empty address, one without a scheme, a script and a data address.
  // URL parsers drop the leading space and the line break, so the third would be read as
  // `javascript:`.
  for (const url of ['', 'club.example', ' java\nscript:alert(1)', 'data:text/html,x'])
    onPressExternalLink(url, false, true)
  // Leaves time for a late opening to show; the one call counted is the confirmed link above.
  await wait(20)
  expect(open).toHaveBeenCalledOnce()
})
