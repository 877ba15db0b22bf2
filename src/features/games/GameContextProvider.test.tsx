import { Text } from 'react-native'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { createTestClient } from '#/api/createTestClient'
import { AccountContextProvider } from '#/club/account/AccountContextProvider'
import { UserCalendarContext, type UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import { createGame } from '#/club/games/testGames'
import { UserDataManagerContextProvider } from '#/club/people/UserDataManagerContextProvider'
import { NavigatorContextProvider } from '#/navigation/NavigatorContextProvider'
import { PubSub } from '#/navigation/PubSub'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { GameContextProvider } from './GameContextProvider'
import { useGameEvents } from './GameEventsContext'
import { GameEventsContextProvider } from './GameEventsContextProvider'
import { useGameV2 } from './GameV2Context'
import { tuktuk } from './tuktuk'

const { dao, sent } = createTestClient()
const coach = {
  dao,
  accountSubscriptionId: 'A',
  connectedUserId: 'me',
  profileUserType: 'coach',
  featureAccess: { ...defaultAppConfiguration, feature: { ...defaultAppConfiguration.feature, scouting: true } },
  allTeamsPermissionsMap: { own: { game_v2: true } },
  accountSubscriptionPermissionsMap: {},
  visibleTeamIds: ['own', 'other'],
  acls: [{ accountSubscriptionId: 'A', teams: [{ teamId: 'own', modules: ['game_v2', 'team'] }] }],
  lockerModeEnabled: false,
  locale: 'en-GB',
} as unknown as SdkContextValue

const Game = () => {
  const facts = useGameV2(({ game, gamePermissions, gameTeamIds }) => ({
    title: game?.event.title,
    canEdit: gamePermissions.edit,
    teams: gameTeamIds.join(),
    status: game?.children?.[0]?.taskStatus,
  }))
  const eventIds = useGameEvents(({ eventActions }) => eventActions?.map(({ id }) => id).join())
  return <Text>{[facts.title, facts.canEdit && 'editable', facts.teams, facts.status, eventIds].join(' | ')}</Text>
}

const answerNext = async (request: string, result: unknown) => {
  await expect.poll(() => sent[0]?.request).toContain(request)
  sent.shift()?.answer(result)
}

test('an open game answers other screens and hears what they changed', async () => {
  const screen = await render(
    <SdkContext value={coach}>
      <NavigatorContextProvider>
        <StoreProvider context={UserCalendarContext} value={{} as UserCalendarValue}>
          <AccountContextProvider>
            <UserDataManagerContextProvider>
              <GameContextProvider gameId="G" context="performance" onGoBack={() => undefined}>
                <GameEventsContextProvider>
                  <Game />
                </GameEventsContextProvider>
              </GameContextProvider>
            </UserDataManagerContextProvider>
          </AccountContextProvider>
        </StoreProvider>
      </NavigatorContextProvider>
    </SdkContext>,
  )
  await expect(tuktuk.request('game-event', 'E')).rejects.toThrow()
  const assignment = { event: { id: 'watch' }, scouts: [], observedPlayers: [] }
  await answerNext('/context/performance/games/G', createGame({ children: [assignment] }))
  const findPlayersData = () => sent.find(({ request }) => request.endsWith('playersAdditionalData'))
  await expect.poll(findPlayersData).toBeDefined()
  expect(findPlayersData()?.body).toEqual({ userIds: ['ana', 'bea', 'kim'] })
  await expect.element(screen.getByText('First team - Visitors | editable | own |  | ')).toBeVisible()

  PubSub.notify('gameEvent', { gameId: 'E', event: { id: 'goal', type: 'goal' } })
  PubSub.notify('gameEvent', { gameId: 'other', event: { id: 'card', type: 'card' } })
  PubSub.notify('assignationStatus', { eventId: 'watch', key: 'taskStatus', value: 'done' })
  await expect.element(screen.getByText('First team - Visitors | editable | own | done | goal')).toBeVisible()
  expect(await tuktuk.request('game-event', 'E')).toMatchObject({
    game: { eventId: 'E' },
    eventActions: [{ id: 'goal' }],
  })

  await screen.unmount()
  await expect(tuktuk.request('game-event', 'E')).rejects.toThrow()
})
