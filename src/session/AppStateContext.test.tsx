/*
 * Runs the provider in a real browser and follows one change to the background and back, as a
 * component below it sees it.
 */
import { Text } from 'react-native'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { AppStateContextProvider, useAppState } from './AppStateContext'

const Probe = () => <Text>{useAppState().isActive ? 'active' : 'away'}</Text>

test('tells whether the app is in the foreground', async () => {
  const screen = await render(
    <AppStateContextProvider>
      <Probe />
    </AppStateContextProvider>,
  )
  await expect.element(screen.getByText('active')).toBeVisible()
  // The event carries no state of its own, so the document must report "hidden" before it is
  // dispatched. Restoring the getter and dispatching again brings the app back.
  const visibility = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden')
  document.dispatchEvent(new Event('visibilitychange'))
  await expect.element(screen.getByText('away')).toBeVisible()
  visibility.mockRestore()
  document.dispatchEvent(new Event('visibilitychange'))
  await expect.element(screen.getByText('active')).toBeVisible()
})
