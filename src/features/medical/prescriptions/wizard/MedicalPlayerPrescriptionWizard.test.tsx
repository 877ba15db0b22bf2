/*
 * Renders the prescription wizard in a real browser with minimal contexts, adds a treatment and
 * tries to close. It covers the path from a changed item list to the question asked before
 * leaving.
 */
import { View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { PlayersContext } from '#/club/players/PlayersContext'
import { initTranslator } from '#/i18n/toolkit'
import { NavigatorContextProvider } from '#/navigation/NavigatorContextProvider'
import { SdkContext } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { MedicalPlayerPrescriptionWizard } from './MedicalPlayerPrescriptionWizard'

// The buttons are found by their English names, so the translator must be ready before rendering.
initTranslator('en-GB')

const button = (name: string) => page.getByRole('button', { name, exact: true })

test('treatments are not left behind without a question', async () => {
  const onLeave = vi.fn()
  await render(
    <SdkContext value={{} as never}>
      <StoreProvider context={PlayersContext} value={{ usersMap: {} } as never}>
        <NavigatorContextProvider>
          <View style={{ height: 700 }}>
            <MedicalPlayerPrescriptionWizard
              userId="u"
              onNavigateToTreatmentItemDetails={vi.fn()}
              onNavigateToCreateMedication={vi.fn()}
              onLeave={onLeave}
            />
          </View>
        </NavigatorContextProvider>
      </StoreProvider>
    </SdkContext>,
  )
  // No field is typed into: the added item alone has to count as a change.
  await button('Add a treatment without medication').click()
  await button('Close').click()
  // Cancel exists only if the question appeared, so this click fails the test otherwise.
  await button('Cancel').click()
  expect(onLeave).not.toHaveBeenCalled()
})
