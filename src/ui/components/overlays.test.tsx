/*
 * Exercises sheets, dialogs, alerts and the full-screen modal with real presses, keys and drags.
 * Most tests count the calls of a callback, since the parent owns the open state and a component
 * can just ask to be closed. Where a delay matters, the test holds the clock and lets time pass by
 * hand; this has to begin before the press or the opening whose timer is measured.
 */
import { useContext, useState } from 'react'
import { Pressable, Text, View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { alert } from '#/platform/alert'
import { holdClock } from '#/testClock'
import { hold } from '#/testFinger'
import { ModalManagerContext, ModalManagerContextProvider } from '#/ui/ModalManagerContext'
import { Button } from './Button'
import { FullScreenModal } from './FullScreenModal'
import { Modal } from './Modal'
import { Slide } from './Slide'
import { SlideActions } from './SlideActions'
import { StatusBarContext } from './StatusBarContext'
import { StatusBarContextProvider } from './StatusBarContextProvider'

/**
 * The drop positions below are counted from this height, so it has to match the height of the test
 * browser's window.
 */
const windowHeight = 844

/**
 * Plays a whole mouse drag from a height of 400, including the click with which a browser ends it.
 * That click must not count as a second request to close.
 */
const dragHandle = (handle: Element, toY: number) => {
  const fire = (type: string, clientY: number) =>
    handle.dispatchEvent(
      new MouseEvent(type, { bubbles: true, button: 0, buttons: 1, detail: 1, clientX: 200, clientY }),
    )
  fire('mousedown', 400)
  fire('mousemove', toY - 1)
  fire('mousemove', toY)
  fire('mouseup', toY)
  fire('click', toY)
}

// A drop less than 100 above the bottom edge closes: 844 - 99 = 745 does, 744 doesn't. While the
// sheet is loading, even 794 leaves it open.
test.each([
  [windowHeight - 99, false, 1],
  [windowHeight - 100, false, 0],
  [windowHeight - 50, true, 0],
])('a sheet dropped at %i (loading: %s)', async (y, isLoading, closings) => {
  const onClose = vi.fn()
  await render(
    <Slide isOpen isLoading={isLoading} onClose={onClose}>
      <Text>content</Text>
    </Slide>,
  )
  dragHandle(page.getByRole('button', { name: 'Close' }).element(), y)
  expect(onClose).toHaveBeenCalledTimes(closings)
  // The parent keeps isOpen true, so the sheet has to come back into view even after it has asked
  // to close.
  await expect.element(page.getByText('content')).toBeInViewport()
})

test('a sheet closes by its handle for those who cannot drag', async () => {
  const onClose = vi.fn()
  await render(<Slide isOpen onClose={onClose} />)
  const handle = page.getByRole('button', { name: 'Close' })
  await handle.click()
  // A plain mouse click on the handle does nothing; the Enter key below also arrives as a click,
  // but one that no pointer made.
  expect(onClose).not.toHaveBeenCalled()
  ;(handle.element() as HTMLElement).focus()
  await userEvent.keyboard('{Enter}')
  expect(onClose).toHaveBeenCalledOnce()
})

test('an action runs after its sheet has gone', async () => {
  const steps: string[] = []
  const options = [
    { id: 1, text: 'Edit', action: () => steps.push('edit') },
    { id: 2, text: 'Delete', disabled: true, action: () => steps.push('delete') },
    { id: 3, text: 'Share', hidden: true },
  ]
  const screen = await render(<SlideActions isOpen onClose={() => steps.push('close')} options={options} />)
  expect(page.getByText('Share').query()).toBeNull()
  await page.getByText('Delete').click()
  // Held before the press, so that the delay of the action can't run out unnoticed.
  const pass = holdClock()
  // The second click must not close or act again: both lists below hold a single 'close' and a
  // single 'edit'.
  await page.getByText('Edit').dblClick()
  // The action still has to run although its sheet is no longer mounted.
  await screen.unmount()
  // This also shows that the click on the disabled 'Delete' neither closed the sheet nor ran its
  // action.
  expect(steps).toEqual(['close'])
  pass(100)
  expect(steps).toEqual(['close', 'edit'])
})

test('a dialog closes by its rule, also from outside', async () => {
  const onClose = vi.fn()
  // Taken from the context on each render of SignOut, which stands for code outside the dialog
  // that closes whatever is open.
  let closeAll = () => {}
  const SignOut = () => {
    closeAll = useContext(ModalManagerContext).onCloseAll
    return null
  }
  const dialog = (props: { isLoading?: boolean; allowClickAwayDismiss?: boolean }) => (
    <ModalManagerContextProvider>
      <SignOut />
      <Modal isOpen title="Delete?" onClose={onClose} {...props}>
        <View style={{ height: 20 }} />
      </Modal>
    </ModalManagerContextProvider>
  )
  const pressOutside = () => userEvent.click(document.body, { position: { x: 5, y: 5 }, force: true })
  const pass = holdClock()
  const screen = await render(dialog({}))
  // Gets past the time after opening in which presses are ignored; otherwise the press outside
  // would prove nothing about the dialog's rule.
  pass(400)
  await expect.element(page.getByRole('dialog', { name: 'Delete?' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Close' })).toHaveFocus()
  await pressOutside()
  expect(onClose).not.toHaveBeenCalled()
  await screen.rerender(dialog({ allowClickAwayDismiss: true }))
  await pressOutside()
  closeAll()
  // One call comes from the press outside, now allowed, and one from closeAll.
  expect(onClose).toHaveBeenCalledTimes(2)
  await screen.rerender(dialog({ isLoading: true }))
  closeAll()
  await userEvent.keyboard('{Escape}')
  // The count stays at 2: while loading, neither closeAll nor Escape gets through.
  expect(onClose).toHaveBeenCalledTimes(2)
})

/**
 * Both buttons are so tall that a second tap on the same spot lands on 'Delete' once the dialog is
 * there.
 */
const Remover = ({ onDelete }: { onDelete: () => void }) => {
  const [isOpen, setIsOpen] = useState(false)
  const deleteButton = (
    <Button flex={1} buttonStyle={{ height: 600 }} onPress={onDelete}>
      Delete
    </Button>
  )
  return (
    <>
      <Button buttonStyle={{ height: 800 }} onPress={() => setIsOpen(true)}>
        Remove
      </Button>
      <Modal isOpen={isOpen} allowClickAwayDismiss onClose={() => setIsOpen(false)} renderFooter={() => deleteButton} />
    </>
  )
}

test('the second of two taps neither closes nor answers the dialog that the first one has opened', async () => {
  const onDelete = vi.fn()
  await render(<Remover onDelete={onDelete} />)
  const remove = page.getByRole('button', { name: 'Remove' })
  // Near the corner the second tap falls outside the dialog, which would dismiss it. The click on
  // 'Close' that follows needs the dialog to be still open.
  await remove.dblClick({ position: { x: 5, y: 5 } })
  await page.getByRole('button', { name: 'Close' }).click()
  // In the middle of the button the second tap falls on 'Delete' instead.
  await remove.dblClick()
  expect(onDelete).not.toHaveBeenCalled()
  // A later, separate tap does count, so the dialog isn't deaf for good.
  await page.getByRole('button', { name: 'Delete' }).click()
  expect(onDelete).toHaveBeenCalledOnce()
})

test('nor does it choose anything in a sheet', async () => {
  const onChoose = vi.fn()
  const pass = holdClock()
  await render(
    <Slide isOpen>
      <Button onPress={onChoose}>Ana</Button>
    </Slide>,
  )
  const row = page.getByRole('button', { name: 'Ana' })
  // Waits until the whole row is in view, so that the next click is ignored for its time and not
  // because it missed.
  await expect.element(row).toBeInViewport({ ratio: 1 })
  await row.click({ force: true })
  expect(onChoose).not.toHaveBeenCalled()
  // After 400 milliseconds the same click on the same row is accepted.
  pass(400)
  await row.click()
  expect(onChoose).toHaveBeenCalledOnce()
})

test('an alert answers above an open dialog', async () => {
  const onClose = vi.fn()
  const onDelete = vi.fn()
  await render(<Modal isOpen title="Game" onClose={onClose} />)
  const buttons = [
    { text: 'Cancel', style: 'cancel' as const },
    { text: 'Delete', onPress: onDelete },
  ]
  alert('Delete the game?', undefined, buttons)
  await userEvent.keyboard('{Escape}')
  // The first alert has to be gone before the same one is opened again, or the next query could
  // still find it.
  await expect.poll(() => page.getByRole('alertdialog').query()).toBeNull()
  alert('Delete the game?', undefined, buttons)
  await page.getByRole('button', { name: 'Delete' }).click()
  expect(onDelete).toHaveBeenCalledOnce()
  // Neither Escape nor the answer reached the dialog beneath the alert.
  expect(onClose).not.toHaveBeenCalled()
})

test('an alert that a long press opened stays when the finger is lifted', async () => {
  const ask = () => alert('Delete the event?', undefined, undefined, { cancelable: true })
  await render(
    <Pressable onLongPress={ask} style={{ height: 60 }}>
      <Text>Goal</Text>
    </Pressable>,
  )
  // The finger is still down when this returns; the alert opens under it, and lifting it ends a
  // touch that began before the alert.
  const lift = await hold({ x: 30, y: 30 })
  const dialog = page.getByRole('alertdialog')
  await expect.element(dialog).toBeVisible()
  await lift()
  await expect.element(dialog).toBeVisible()
  // A new touch at the same point begins and ends outside the alert, so the cancelable alert
  // closes.
  const tapOutside = await hold({ x: 30, y: 30 })
  await tapOutside()
  await expect.element(dialog).not.toBeInTheDocument()
})

test('a full-screen modal gives the status bar its colour back once', async () => {
  let bar = null as React.ContextType<typeof StatusBarContext>
  const Screen = () => {
    bar = useContext(StatusBarContext)
    return null
  }
  const app = (isOpen: boolean) => (
    <StatusBarContextProvider>
      <Screen />
      <FullScreenModal isOpen={isOpen} isCardHeader onClose={() => undefined} />
    </StatusBarContextProvider>
  )
  const screen = await render(app(false))
  // Set before the modal opens, because this is the colour that it has to give back.
  bar?.setStatusBarBackgroundColor('#123456')
  await screen.rerender(app(true))
  expect(bar?.currentStatusBarColor).toBe('#ffffff')
  await userEvent.keyboard('{Escape}')
  await screen.rerender(app(false))
  await screen.unmount()
  // Escape, closing by the prop and unmounting follow one another, and the colour from before is
  // still the one in place.
  expect(bar?.currentStatusBarColor).toBe('#123456')
})
