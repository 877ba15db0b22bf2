/*
 * Mounts the wizard with its real providers in a browser and plays the server by hand, answering
 * or refusing each request in turn. The creation succeeds and the squad request fails, which
 * leaves the player's card inert while a new card can still be filled in.
 */
import { View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { createTestClient } from '#/api/createTestClient'
import { ScoutingContextProvider } from '#/app/ScoutingContextProvider'
import { UserDataManagerContextProvider } from '#/club/people/UserDataManagerContextProvider'
import { NavigatorContextProvider } from '#/navigation/NavigatorContextProvider'
import { AppStateContextProvider } from '#/session/AppStateContext'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { CreateScoutingPlayersContextProvider } from './CreateScoutingPlayersContextProvider'
import { CreateScoutingPlayersWizard } from './CreateScoutingPlayersWizard'

test('who was created, but not put into the squad, takes no changes that would be lost', async () => {
  const { dao, sent } = createTestClient()
  const session = { dao, locale: 'en-GB', accountSubscriptionId: 'acc', featureAccess: defaultAppConfiguration }
  // The empty allTeamsMap matters: a team found in it would be denied, and the wizard would show
  // its alert.
  await render(
    <SdkContext value={{ ...session, allTeamsMap: {} } as SdkContextValue}>
      <NavigatorContextProvider>
        <UserDataManagerContextProvider>
          <AppStateContextProvider>
            <ScoutingContextProvider>
              <View style={{ height: 700 }}>
                <CreateScoutingPlayersContextProvider
                  fromTeam={{ teamId: 't', label: 'Northshore', seasonId: '26' }}
                  onLeave={vi.fn()}
                >
                  <CreateScoutingPlayersWizard />
                </CreateScoutingPlayersContextProvider>
              </View>
            </ScoutingContextProvider>
          </AppStateContextProvider>
        </UserDataManagerContextProvider>
      </NavigatorContextProvider>
    </SdkContext>,
  )
  // Waits until a request containing the given part was sent, then answers it, or refuses it when
  // no result is given. The request is taken out of the list, so a later call with the same part
  // finds the next one.
  const answer = async (part: string, result?: object) => {
    const find = () => sent.findIndex(({ request }) => request.includes(part))
    await expect.poll(find).toBeGreaterThan(-1)
    const [request] = sent.splice(find(), 1)
    if (result) request.answer(result)
    else request.refuse()
  }
  // The save waits for the seasons before it creates anybody, so they are answered before Done is
  // pressed.
  await answer('/product/seasons', {
    seasons: [{ id: '26', name: '26', startDate: '2026-07-01', endDate: '2027-06-30' }],
  })
  const lastNames = page.getByLabelText(/^Last name/)
  await lastNames.fill('Heron')
  await page.getByRole('button', { name: 'Done' }).click()
  await answer('/batch-players', { players: [{ korvelUserId: 'heron' }] })
  // No result, so the squad request is refused after the creation went through.
  await answer('/squad')
  await expect.poll(() => lastNames.element().closest('[inert]')).not.toBeNull()
  // The header and the panel both have a button of this name, and either adds a row.
  await page.getByRole('button', { name: 'Add a player' }).first().click()
  // The last field belongs to the new card, whose id isn't among the created ones.
  await lastNames.last().fill('Owl')
})
