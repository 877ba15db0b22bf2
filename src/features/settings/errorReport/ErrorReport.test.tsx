/*
 * Checks the error report in three layers: the text helpers alone, the list with its clear
 * question, and the details with their sharing. The views get spies as callbacks, so a step is
 * judged by the callback it reaches. The sample records are shared by the tests and differ in
 * type: network, notification and none.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { ErrorReportDetails } from './ErrorReportDetails'
import { ErrorReportView } from './ErrorReportView'
import { getShortErrorMessage, retrieveAllStackMessages } from './errorStack'

/**
 * Newest first. Months count from zero in Date.UTC, so 5 is June and the first record reads
 * 2024-06-10T08:00:00.000Z.
 */
const errors = [
  { errorMessage: 'Error HTTP 404 - [GET] /games', timestamp: Date.UTC(2024, 5, 10, 8), type: 'network' },
  { errorMessage: '{"title":"Game - moved"}', timestamp: Date.UTC(2024, 5, 10, 7), type: 'notification' },
  { errorMessage: 'Old - message', timestamp: Date.UTC(2024, 5, 9) },
]

test('the report of all errors', () => {
  // Only an explicit network type yields a short text, cut before the first hyphen with its
  // trailing space kept. The untyped record yields none, though the full report below prints it as
  // network.
  expect(errors.map(getShortErrorMessage)).toEqual(['Error HTTP 404 ', undefined, undefined])
  expect(retrieveAllStackMessages(errors.slice(1))).toBe(`

--------------------------

2024-06-10T07:00:00.000Z
notification
{"title":"Game - moved"}

--------------------------

2024-06-09T00:00:00.000Z
network
Old - message`)
})

test('lists the errors, opens one and clears them after a question', async () => {
  const onClearErrors = vi.fn()
  const onNavigateDetails = vi.fn()
  const view = (lastErrors: typeof errors) => (
    <ErrorReportView
      lastErrors={lastErrors}
      connectedUserId="u-1"
      onClearErrors={onClearErrors}
      onNavigateDetails={onNavigateDetails}
      setHeaderOptions={() => undefined}
    />
  )
  const screen = await render(view(errors))
  await screen.getByText('Notification error').click()
  expect(onNavigateDetails).toHaveBeenCalledWith(errors[1])

  const clear = screen.getByText('Clear list')
  await clear.click()
  await screen.getByRole('alertdialog').getByText('Cancel').click()
  // Cancel must leave the list alone; only the second round, ending in Confirm, may reach the
  // callback.
  expect(onClearErrors).not.toHaveBeenCalled()
  await clear.click()
  await screen.getByRole('alertdialog').getByText('Confirm').click()
  expect(onClearErrors).toHaveBeenCalledOnce()
  // The view holds no list of its own, so the emptied one is handed in, as a parent would do after
  // clearing.
  await screen.rerender(view([]))
  await expect.element(screen.getByText('No data analysis available')).toBeVisible()
  await expect.element(clear).not.toBeInTheDocument()
})

test('the details leave when there is nothing to show or it cannot be shared', async () => {
  const onLeave = vi.fn()
  const details = (stack?: (typeof errors)[0]) => (
    <SdkContext value={{ connectedUserId: 'u-1' } as SdkContextValue}>
      <ErrorReportDetails stack={stack} onLeave={onLeave} setHeaderOptions={() => undefined} />
    </SdkContext>
  )
  const screen = await render(details())
  await screen.getByRole('alertdialog').getByText('Ok').click()
  expect(onLeave).toHaveBeenCalledTimes(1)

  // The rejection leads through the catch in onShare to an alert whose Ok leaves the screen. The
  // spy's calls add up over the test: one leave for the missing record, a second for the failed
  // share.
  const share = vi.fn().mockRejectedValue(new Error('No share sheet'))
  Object.defineProperty(navigator, 'share', { value: share, configurable: true })
  await screen.rerender(details(errors[0]))
  await screen.getByText(errors[0].errorMessage).click()
  await screen.getByRole('alertdialog').getByText('Ok').click()
  expect(onLeave).toHaveBeenCalledTimes(2)
  const title = 'HPT - Report at 2024-06-10T08:00:00.000Z from u-1'
  expect(share).toHaveBeenCalledWith({
    title,
    text: expect.stringMatching(/^HPT - Report at .* from u-1\nproduct=.*\nnetwork\nError HTTP 404 - \[GET\] \/games$/),
  })
})
