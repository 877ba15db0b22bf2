/*
 * Renders PlayerList with a hand-made session and two stubbed stores, then checks whether the one
 * player is shown for two combinations of loading flags. The row stays while one flag is set and
 * gives way to the placeholder when both are.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { FormTypesContext } from '#/club/players/FormTypesContext'
import { PlayersContext } from '#/club/players/PlayersContext'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { PlayerList } from './PlayerList'

/**
 * Stands in for the requests and the navigation callbacks; it resolves without touching the fixed
 * store values.
 */
const nothing = async () => undefined
const account = {
  teams: [{ teamId: 't1', fullName: 'U19', clubId: 'c' }],
  allTeamsPermissionsMap: { t1: { player: true } },
  clubMap: {},
  featureAccess: defaultAppConfiguration,
  teamAccountSubscriptionMap: {},
  acls: [],
  dao: { baseUri: '' },
}
const player = { playerId: 'p', userId: 'u', firstName: 'Ana', lastName: 'Reyes', teams: [{ teamId: 't1' }] }

test.each([
  [{ onLazyGetPlayers: true }, true],
  [{ onLazyGetPlayers: true, onGetPlayers: true }, false],
])('while players are asked for (%j), the list stays: %s', async (loadingMap, isListed) => {
  const players = { players: [player], loadingMap, errorMap: {}, onLazyGetPlayers: nothing }
  const formTypes = { formTypesMap: {}, loadingMap: {}, errorMap: {}, onLazyGetFormTypes: nothing }
  const screen = await render(
    <SdkContext value={account as never}>
      <StoreProvider context={PlayersContext} value={players as never}>
        <StoreProvider context={FormTypesContext} value={formTypes as never}>
          <PlayerList onPressPlayer={nothing} onNavigateAddOfficial={nothing} onNavigateAddPlayer={nothing} />
        </StoreProvider>
      </StoreProvider>
    </SdkContext>,
  )
  // Number(isListed) turns true into one expected match and false into none; polling retries until
  // the count fits.
  await expect.poll(() => screen.getByText('Reyes Ana').elements().length).toBe(Number(isListed))
})
