/*
 * Runs the tab of players in a browser with faked contexts, to make sure that an open form
 * survives an error of the list behind it.
 */
import { NavigationContext } from '@react-navigation/native'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { AccountGenericStatusesContext } from '#/club/account/AccountGenericStatusesContext'
import { SdkContext } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { TrainingContext } from '../TrainingContext'
import { TrainingPlayers } from './TrainingPlayers'

/**
 * The least that useIsFocused needs: a focused screen, and a subscription that returns its own
 * removal.
 */
const navigation = { isFocused: () => true, addListener: () => () => undefined }
/**
 * Without invitePlayers the tab doesn't ask for convocations when it mounts, so the faked store
 * can do without that action.
 */
const training = { id: '7', duration: 90, players: [{ playerId: 'p-ana', firstName: 'Ana', lastName: 'Reyes' }] }

/**
 * Builds the same tree for any errorMap, which lets rerender update the mounted components instead
 * of replacing them.
 */
const show = (errorMap: object) => (
  <NavigationContext value={navigation as never}>
    <SdkContext value={{ acls: [], dao: { baseUri: '' } } as never}>
      <StoreProvider
        context={AccountGenericStatusesContext}
        value={{ attendanceStatuses: [], loadingMap: {}, errorMap: {} } as never}
      >
        <StoreProvider
          context={TrainingContext}
          value={{ training, isCoach: true, playerConvocationMap: {}, loadingMap: {}, errorMap } as never}
        >
          <TrainingPlayers />
        </StoreProvider>
      </StoreProvider>
    </SdkContext>
  </NavigationContext>
)

test("a load that fails late doesn't take away what is being entered", async () => {
  const { rerender } = await render(show({}))
  await page.getByText('Reyes Ana').click()
  await page.getByLabelText('Rating').fill('4')
  // Simulates the failure while the form is open. The tab turns this entry into hasFailed and
  // shows the error in place of the list.
  await rerender(show({ onLazyGetConvocations: new Error() }))
  await expect.element(page.getByText('An error occurred')).toBeInTheDocument()
  // The 4 lives in the form's local store, so it would be gone if the error had unmounted the
  // form.
  await expect.element(page.getByLabelText('Rating')).toHaveValue('4')
})
