/*
 * Runs the wizard in a browser for an existing player and plays the server by answering or
 * refusing its requests one by one. It follows the user through the panels to the modules, lets
 * their load fail once, and then changes a module and tries to close.
 */
import { View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { createTestClient } from '#/api/createTestClient'
import { initTranslator } from '#/i18n/toolkit'
import { NavigatorContextProvider } from '#/navigation/NavigatorContextProvider'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { PlayerWizard } from './PlayerWizard'

initTranslator('en-GB')

const button = (name: string) => page.getByRole('button', { name, exact: true })

test('modules are chosen once the present ones are known, and not left behind without a question', async () => {
  const { dao, sent } = createTestClient()
  // Admin and player in t1 together make the team an option of the wizard, and the modules panel
  // needs such a team to offer choices.
  const session = {
    dao,
    locale: 'en-GB',
    accountSubscriptionId: 'acc',
    sportId: 'football',
    product: 'pro',
    visibleTeamIds: ['t1'],
    acls: [{ accountSubscriptionId: 'acc', teams: [{ teamId: 't1', modules: ['admin', 'player'] }] }],
    teamsMap: { t1: { fullName: 'U19' } },
  } as unknown as SdkContextValue
  const onLeave = vi.fn()
  await render(
    <SdkContext value={session}>
      <NavigatorContextProvider>
        <View style={{ height: 700 }}>
          <PlayerWizard playerId="p-9" onDone={vi.fn()} onLeave={onLeave} />
        </View>
      </NavigatorContextProvider>
    </SdkContext>,
  )
  // Waits for a request whose text contains the part and takes it out of the list, so that a
  // second search for the same part finds the later request, as after the retry below.
  const find = async (part: string) => {
    await expect.poll(() => sent.some(({ request }) => request.includes(part))).toBe(true)
    const [request] = sent.splice(
      sent.findIndex((candidate) => candidate.request.includes(part)),
      1,
    )
    return request
  }
  const player = await find('players/p-9')
  player.answer({
    playerId: 'p-9',
    userId: 'u-9',
    principal: 'ana.reyes',
    firstName: 'Ana',
    lastName: 'Reyes',
    locale: 'en-GB',
    teams: [{ teamId: 't1' }],
    footballData: { positionGroupId: '1' },
  })
  ;(await find('/positions')).refuse()
  ;(await find('/playermodules')).answer(['player_sessions', 'player_statistics'])
  // Two steps lead from the main panel over the sportive one to the modules. The refused positions
  // don't stand in the way.
  await button('Next').click()
  await button('Next').click()
  ;(await find('u-9/modules')).refuse()
  // After a failure the panel offers a retry instead of choices, since the player's present
  // modules aren't known.
  await button('Retry').click()
  ;(await find('u-9/modules')).answer({ teamAcls: [{ teamId: 't1', modules: ['player_sessions'] }] })
  // This edit is what makes closing ask first; Cancel then keeps the wizard open, so onLeave must
  // stay uncalled.
  await button('Player statistics').click()
  await button('Close').click()
  await button('Cancel').click()
  expect(onLeave).not.toHaveBeenCalled()
})
