/*
 * Checks where toasts appear and how long they stay, calling the module's notify functions as code
 * outside the components would. The first test moves a held clock by hand; the second opens and
 * closes a modal around the toasts.
 */
import { Modal, Text } from 'react-native'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { holdClock } from '#/testClock'
import { ToastContextProvider } from './ToastContextProvider'
import { notifyError, notifySuccess, notifyWarning } from './toasts'
import { ToastWindow } from './views/ToastWindow'

test('toasts stack in the order of their calls and go by themselves', async () => {
  // No provider is mounted yet, so this toast is lost; the exact text compared below would reveal
  // it.
  notifyError('too early')
  const screen = await render(
    <ToastContextProvider>
      <Text>screen</Text>
    </ToastContextProvider>,
  )
  const pass = holdClock()
  notifySuccess('Saved')
  notifyWarning('No network')
  notifyError('Not sent', 5000)
  await expect.element(screen.getByText('Not sent')).toBeVisible()
  expect(screen.container.textContent).toBe('screenSavedNo networkNot sent')
  // After 1000 the success toast is gone and after 2000 in all the warning, while the error, given
  // 5000, stays.
  pass(1000)
  await expect.poll(() => screen.container.textContent).toBe('screenNo networkNot sent')
  pass(1000)
  await expect.poll(() => screen.container.textContent).toBe('screenNot sent')
})

test('a modal window shows the toasts that it would cover', async () => {
  const App = ({ isOpen }: { isOpen: boolean }) => (
    <ToastContextProvider>
      <Modal visible={isOpen}>
        <ToastWindow />
      </Modal>
    </ToastContextProvider>
  )
  const screen = await render(<App isOpen />)
  notifyError('Not sent', 5000)
  await expect.element(screen.getByRole('dialog').getByText('Not sent')).toBeVisible()
  // The dialog is drawn outside the container, so an empty container shows that the provider's own
  // view has stepped back.
  expect(screen.container.textContent).toBe('')
  // Closing the modal hands the same toast back to the provider's view.
  await screen.rerender(<App isOpen={false} />)
  await expect.poll(() => screen.container.textContent).toBe('Not sent')
})
