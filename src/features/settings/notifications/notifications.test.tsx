/*
 * Runs the notification settings in a browser with a signed-in account, once as a coach and once
 * as a player. The coach's test changes preferences, breaks one save, and mounts the screen a
 * second time to see what was kept. The player's test follows a registration that fails and then
 * succeeds. Both go through ProfileNotifications, so the stores, the rules and the token texts are
 * exercised together.
 */
import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { APIClient } from '#/api/APIClient'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { saveNotifTokensToLocalStorage } from '#/session/storage/pushTokens'
import { settings } from '#/settings'
import { setGlobalConfig } from '#/store/useLocalStore'
import { ProfileNotifications } from './ProfileNotifications'

/**
 * Logs in by request, so that the APIClient holds tokens the later calls can use. The cast is
 * needed because only part of the context value is filled in.
 */
const signIn = async (profileUserType: 'coach' | 'player') => {
  const answer = await fetch(`${settings.baseUriProd}/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ principal: `${profileUserType}@demo.club`, credential: 'demo-club' }),
  })
  const { jwtToken, refreshToken } = await answer.json()
  return {
    dao: new APIClient(settings.baseUriProd, [], jwtToken, refreshToken, 'en-GB'),
    locale: 'en-GB',
    profileUserType,
    teams: [
      { teamId: '100', fullName: 'First team' },
      { teamId: '101', fullName: 'Under 19' },
    ],
  } as SdkContextValue
}

/**
 * By default a registration gives null, which the tokens store treats as a failure. A test that
 * wants success has to set another answer.
 */
const callbacks = {
  onResynchTokenNotification: vi.fn(async (): Promise<string | null> => null),
  onUnregistedOldTokens: async () => undefined,
  onNavigateToNotificationDiagnostic: () => undefined,
}
const show = (account: SdkContextValue) =>
  render(
    <SdkContext value={account}>
      <ProfileNotifications {...callbacks} />
    </SdkContext>,
  )

test('keeps what a coach wants to be notified of', async () => {
  const coach = await signIn('coach')
  const screen = await show(coach)
  const newEvent = screen.getByRole('switch', { name: 'New event' })
  const training = screen.getByRole('button', { name: 'Training changed' })
  await expect.element(newEvent).toBeChecked()

  // Of the two teams, Under 19 gets excluded, so the button's count falls from 2 to 1. Escape
  // closes the choice of teams before the next press.
  await training.click()
  await screen.getByText('Under 19').click()
  await userEvent.keyboard('{Escape}')
  await expect.element(training).toHaveTextContent(/players1/)
  await newEvent.click()

  // Only the next request fails. Later ones reach the real fetch again, which is what lets the
  // retry succeed.
  const network = vi.spyOn(window, 'fetch').mockRejectedValueOnce(new TypeError('no network'))
  await screen.getByRole('switch', { name: 'Documents' }).click()
  // The retry sends the state as it is now, with Documents already off, so no second press on the
  // switch is needed.
  await screen.getByRole('alert').getByRole('button', { name: 'Retry' }).click()
  await expect.element(screen.getByRole('alert')).not.toBeInTheDocument()
  network.mockRestore()
  await screen.unmount()

  // A fresh mount starts from an empty state and loads everything again, so the checks below are
  // about what was saved, not about what the first screen remembered.
  const later = await show(coach)
  await expect.element(later.getByRole('switch', { name: 'New event' })).not.toBeChecked()
  await expect.element(later.getByRole('switch', { name: 'Documents' })).not.toBeChecked()
  await expect.element(later.getByRole('button', { name: 'Training changed' })).toHaveTextContent(/players1/)

  // All that a module holds goes with it and comes back as it was.
  await later.getByText('Calendar', { exact: true }).click()
  // With the module off, its category switch stays visible but can't be used, while the button for
  // the teams disappears.
  await expect.element(later.getByRole('switch', { name: 'New event' })).toBeDisabled()
  await expect.element(later.getByRole('button', { name: 'Training changed' })).not.toBeInTheDocument()

  await later.getByText('Reset preferences').click()
  await later.getByRole('alertdialog').getByText('Confirm').click()
  // The reset switches the module back on as well, as the enabled default replaces every stored
  // choice.
  await expect.element(later.getByRole('switch', { name: 'New event' })).toBeChecked()
  await expect.element(later.getByRole('button', { name: 'Training changed' })).toHaveTextContent(/players2/)
})

test('a registration that came to nothing is no success', async () => {
  const notifyError = vi.fn()
  setGlobalConfig({ notifyError })
  // Has to be stored before the screen is shown, because the diagnosis reads it from there.
  await saveNotifTokensToLocalStorage('abcdefgh', 'k-1', 'u-200')
  const screen = await show(await signIn('player'))
  // The scrambled form of abcdefgh. Once it is visible the stored registration has been read.
  await expect.element(screen.getByText('bdfhabcdefghgi')).toBeVisible()
  await expect.element(screen.getByText('Notification preferences')).not.toBeInTheDocument()

  const register = screen.getByRole('button', { name: 'Resynchronize the notification token' })
  await register.click()
  // The null answer has to be reported exactly once.
  await expect.poll(() => notifyError).toHaveBeenCalledOnce()
  callbacks.onResynchTokenNotification.mockResolvedValue('abcdefgh')
  await register.click()
  // Success disables the button, and the count of errors below stays at one.
  await expect.element(register).toBeDisabled()
  expect(notifyError).toHaveBeenCalledOnce()
})
