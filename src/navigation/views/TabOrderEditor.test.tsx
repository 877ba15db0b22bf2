/*
 * Drives the tab order editor with raw mouse events and with its buttons. `start` draws it with
 * four tabs and returns the helpers, and the result is read from what Validate hands to
 * `onOrderChange`. The editor is used without its modal, so it stays open after validating.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { NavigationTabsOrder } from './TabOrderEditor'
import type { NavigationTabOrderEntry } from './tabOrder'

const tabs = ['Informations', 'Players', 'Statistics', 'Documents'].map((title) => ({
  name: title.toLowerCase(),
  title,
}))
const order = tabs.map(({ name }, index) => ({ name, order: index }))

const start = async () => {
  const onOrderChange = vi.fn<(order: NavigationTabOrderEntry[]) => void>()
  const onDraggingOrder = vi.fn()
  const screen = await render(
    <NavigationTabsOrder tabs={tabs} order={order} onOrderChange={onOrderChange} onDraggingOrder={onDraggingOrder} />,
  )
  // A point on the row's text, 5 from its left edge and at half its height, away from the buttons
  // at the right.
  const middleOf = (title: string) => {
    const { left, top, height } = screen.getByText(title, { exact: true }).element().getBoundingClientRect()
    return { x: left + 5, y: top + height / 2 }
  }
  // Goes to whatever lies under the point, as a real mouse event would, and bubbles up from there.
  // `buttons` is 1 while the button is down and 0 on release.
  const send = (type: string, x: number, y: number) =>
    document.elementFromPoint(x, y)?.dispatchEvent(
      new MouseEvent(type, {
        bubbles: true,
        cancelable: true,
        clientX: x,
        clientY: y,
        buttons: type === 'mouseup' ? 0 : 1,
      }),
    )
  return {
    onDraggingOrder,
    middleOf,
    send,
    // A row must be held before it can be dragged. The second test leaves this wait out and
    // expects the row to stay.
    hold: () => new Promise((resolve) => setTimeout(resolve, 600)),
    press: (name: string) => screen.getByRole('button', { name, exact: true }),
    // The entries can come in any sequence, as their `order` number tells the place, so they are
    // sorted by it. The copy is needed because `sort` changes its array, which here belongs to the
    // editor. It can be called several times, and the last call counts.
    validate: async () => {
      await screen.getByRole('button', { name: 'Validate' }).click()
      const [entries = []] = onOrderChange.mock.lastCall ?? []
      return [...entries].sort((one, other) => (one.order ?? 0) - (other.order ?? 0)).map(({ name }) => name)
    },
    screen,
  }
}

test('a row that is held can be dragged to another place', async () => {
  const { middleOf, send, hold, validate, onDraggingOrder } = await start()
  const { x, y } = middleOf('Informations')
  // Measured before the drag, while the rows are still at rest.
  const target = middleOf('Statistics').y
  send('mousedown', x, y)
  await hold()
  send('mousemove', x, y + 20)
  send('mousemove', x, target)
  await expect.poll(() => onDraggingOrder).toHaveBeenLastCalledWith(true)
  send('mouseup', x, target)
  await expect.poll(() => onDraggingOrder).toHaveBeenLastCalledWith(false)
  // Informations goes from place 0 to place 2, and Players and Statistics each move up by one.
  expect(await validate()).toEqual(['players', 'statistics', 'informations', 'documents'])
})

test('a row that is let go at once stays, and its buttons move it', async () => {
  const { middleOf, send, press, validate } = await start()
  const { x, y } = middleOf('Informations')
  send('mousedown', x, y)
  send('mousemove', x, y + 150)
  send('mouseup', x, y + 150)
  expect(await validate()).toEqual(['informations', 'players', 'statistics', 'documents'])
  // Moving the first row up takes it round to the end, and the other three move up by one.
  await press('Move up: Informations').click()
  expect(await validate()).toEqual(['players', 'statistics', 'documents', 'informations'])
})

test('not every tab can be hidden', async () => {
  const { screen, press } = await start()
  // Each click hides one more tab. Validate is disabled once none is left, and a reset shows them
  // all again.
  for (const box of screen.getByRole('checkbox').all()) await box.click()
  await expect.element(press('Validate')).toBeDisabled()
  await press('Reset tabs').click()
  await expect.element(press('Validate')).toBeEnabled()
})
