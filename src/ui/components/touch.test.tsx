/*
 * Checks in a real browser what counts as a press on cards, touchable areas and icon buttons. Taps
 * and drags are sent as hand-made mouse events, which sets their distance exactly; clicks and keys
 * come from the browser tools. Mocks passed as `onPress` count what gets through.
 */
import { Text } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Card } from './Card'
import { IconButton } from './IconButton'
import { Touchable } from './Touchable'

/**
 * Sends the whole series a mouse would, up to a click even after a drag, so the component itself
 * has to tell the two apart by distance. The events bubble, since React listens at the root.
 */
const press = async (element: Element, from: [number, number], to: [number, number]) => {
  const fire = (type: string, [clientX, clientY]: [number, number]) =>
    element.dispatchEvent(new MouseEvent(type, { bubbles: true, detail: 1, button: 0, buttons: 1, clientX, clientY }))
  fire('mousedown', from)
  // A press begins only after a moment, in case the finger scrolls.
  await new Promise((resolve) => setTimeout(resolve, 60))
  fire('mousemove', to)
  fire('mouseup', to)
  fire('click', to)
}

// Each press starts at (10, 10). The tap ends 2 pixels away and must count; the drag ends 3 pixels
// away and must not.
test.each([
  ['a tap', [12, 10], 1],
  ['a drag', [10, 13], 0],
] as const)('%s on a pressable area', async (_case, [x, y], presses) => {
  const onPress = vi.fn()
  await render(
    <>
      <Card onPress={onPress}>
        <Text>card</Text>
      </Card>
      <Touchable onPress={onPress}>
        <Text>row</Text>
      </Touchable>
    </>,
  )
  for (const name of ['card', 'row']) await press(page.getByText(name).element(), [10, 10], [x, y])
  // Card and row share one mock, so a tap gives 2 calls in total and a drag 0.
  expect(onPress).toHaveBeenCalledTimes(2 * presses)
})

test('the keyboard presses an area that a finger was dragged over before', async () => {
  const onPress = vi.fn()
  await render(
    <Touchable onPress={onPress}>
      <Text>row</Text>
    </Touchable>,
  )
  // This drag of 100 pixels must leave nothing behind that swallows the click which Enter causes
  // without any mouse movement. The one expected call is the keyboard's.
  await press(page.getByText('row').element(), [200, 10], [300, 10])
  await userEvent.keyboard('{Tab}{Enter}')
  expect(onPress).toHaveBeenCalledOnce()
})

test('a disabled area takes no press', async () => {
  const onPress = vi.fn()
  await render(
    <Touchable disabled onPress={onPress}>
      <Text>row</Text>
    </Touchable>,
  )
  await page.getByText('row').click()
  expect(onPress).not.toHaveBeenCalled()
  expect(page.getByRole('button').query()).toBeNull()
})

test('a button of one glyph has a name, and waits while it is loading', async () => {
  const onPress = vi.fn()
  // No label is passed, so the name "Close" has to come from the icon. The number is 0 because a
  // plain truth check would hide it.
  const screen = await render(<IconButton iconName="close" onPress={onPress} displayedNumber={0} />)
  await screen.getByRole('button', { name: 'Close' }).click()
  expect(onPress).toHaveBeenCalledOnce()
  await expect.element(screen.getByText('0')).toBeVisible()
  await screen.rerender(<IconButton iconName="close" onPress={onPress} loading />)
  await expect.element(screen.getByRole('button', { name: 'Close' })).toBeDisabled()
})

test('a button inside a pressable card has its own press', async () => {
  // React reports a button nested in a button through `console.error`, so the spy also guards the
  // markup.
  const [onCard, onButton, onError] = [vi.fn(), vi.fn(), vi.spyOn(console, 'error')]
  await render(
    <Card onPress={onCard}>
      <Text>Training</Text>
      <IconButton iconName="dots-vertical" onPress={onButton} />
    </Card>,
  )
  await page.getByRole('button', { name: 'Options', exact: true }).click()
  expect(onButton).toHaveBeenCalledOnce()
  expect(onCard).not.toHaveBeenCalled()
  expect(onError).not.toHaveBeenCalled()
})

test.each(['Enter', ' '])('the key "%s" ticks a box, and presses a button without the card around it', async (key) => {
  const presses = vi.fn()
  await render(
    <Card onPress={() => presses('card')}>
      <Touchable role="checkbox" aria-checked={false} onPress={() => presses('box')}>
        <Text>box</Text>
      </Touchable>
      <IconButton iconName="dots-vertical" onPress={() => presses('button')} />
    </Card>,
  )
  // The first Tab lands on the card, the second on the box and the third on the button. A key
  // press that bubbled up would add a "card" entry to the calls.
  await userEvent.keyboard(`{Tab}{Tab}{${key}}{Tab}{${key}}`)
  expect(presses.mock.calls).toEqual([['box'], ['button']])
})
