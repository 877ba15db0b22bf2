/*
 * Tests that the card of a player tells two presses apart: a shortcut goes to the player's tab,
 * and a press on the name goes to the handler of the list.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { createTestClient } from '#/api/createTestClient'
import {
  ScoutingUserDataManagerContext,
  type ScoutingUserDataValue,
} from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { initTranslator } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { PlayerItem } from './PlayerItem'

initTranslator('en-GB')

const { feature } = defaultAppConfiguration
/**
 * Takes the default access and switches scouting on over it.
 */
const session = {
  ...createTestClient(),
  acls: [],
  featureAccess: { ...defaultAppConfiguration, feature: { ...feature, scouting: true } },
}
/**
 * Empty maps stand for a player without loaded status or extra data, with nothing loading or
 * failed.
 */
const userData = {
  entityAdditionalDataMap: { userData: {}, teamData: {} },
  userStatusMap: {},
  userStatusLoadingMap: {},
  userStatusErrorMap: {},
  entityLoadingMap: {},
  loadingMap: {},
  errorMap: {},
  loadingParallelMap: { onGetUserStatus: {}, onChangeUserStatus: {}, onGetEntityAdditionalData: {} },
  errorParallelMap: { onGetUserStatus: {}, onChangeUserStatus: {}, onGetEntityAdditionalData: {} },
}

test('a shortcut of the card opens its tab, a press elsewhere does what the list wants', async () => {
  // The mocked return keeps the real navigation from running, as no navigator is mounted here.
  const onNavigate = vi.spyOn(Navigation, 'onNavigate').mockReturnValue()
  const onPress = vi.fn()
  await render(
    <SdkContext value={session as unknown as SdkContextValue}>
      <StoreProvider context={ScoutingUserDataManagerContext} value={userData as unknown as ScoutingUserDataValue}>
        <PlayerItem
          entry={{ id: 'e', player: { korvelUserId: 'u', lastName: 'Archer' } }}
          displayOptions={{ isDisplayDense: false, useNickname: false, highlightRow: false }}
          onPress={onPress}
        />
      </StoreProvider>
    </SdkContext>,
  )
  await page.getByRole('button', { name: 'Notes' }).click()
  // The shortcut lies within the card, so its press must not also count as a press on the card.
  expect(onPress).not.toHaveBeenCalled()
  expect(onNavigate).toHaveBeenCalledWith('ScoutingPlayer', { userId: 'u', label: 'Archer', initialRouteName: 'Notes' })
  // The name gives no tab, which sends the press to onPress.
  await page.getByText('Archer').click()
  expect(onPress).toHaveBeenCalled()
})
