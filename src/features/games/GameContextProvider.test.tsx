/*
 * Renders the game providers in a browser with a test client and follows one game from loading to
 * unmounting. Game prints the interesting values as one line of text, so each step can wait for
 * that line to change. Messages arrive through PubSub, other screens are imitated by tuktuk
 * requests, and the replies to the server requests are given by hand. The steps build on each
 * other and can't be reordered.
 */
import { Text } from 'react-native'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { createTestClient } from '#/api/createTestClient'
import { FailedToFetch } from '#/api/errors'
import { AccountContextProvider } from '#/club/account/AccountContextProvider'
import { UserCalendarContext, type UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import { createGame, fullPeriod } from '#/club/games/testGames'
import { UserDataManagerContextProvider } from '#/club/people/UserDataManagerContextProvider'
import { NavigatorContextProvider } from '#/navigation/NavigatorContextProvider'
import { PubSub } from '#/navigation/PubSub'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { holdClock } from '#/testClock'
import { GameContextProvider } from './GameContextProvider'
import { useGameEvents } from './GameEventsContext'
import { GameEventsContextProvider } from './GameEventsContextProvider'
import { useGameV2 } from './GameV2Context'
import { tuktuk } from './tuktuk'

/**
 * Shared by the whole file. Requests pile up in sent until takeRequest removes them.
 */
const { dao, sent } = createTestClient()
/**
 * Has rights for the team 'own' only, while 'other' is merely visible, so the line of text should
 * name just 'own'. The cast is needed because only part of the SDK value is given.
 */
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

/**
 * Reads both contexts, so a change in either one shows in the text. Values that are still
 * undefined print as nothing between the bars.
 */
const Game = () => {
  const facts = useGameV2(({ game, gamePermissions, gameTeamIds }) => ({
    title: game?.event.title,
    canEdit: gamePermissions.edit,
    teams: gameTeamIds.join(),
    status: game?.children?.[0]?.taskStatus,
    goals: game?.info.periods?.[0]?.score?.home,
  }))
  const eventIds = useGameEvents(({ eventActions }) => eventActions?.map(({ id }) => id).join())
  return (
    <Text>
      {[facts.title, facts.canEdit && 'editable', facts.teams, facts.status, eventIds, facts.goals].join(' | ')}
    </Text>
  )
}

/** Takes the first request with this in its address. */
const takeRequest = async (part: string) => {
  // Searched anew on each poll, since the request may not have been sent yet.
  const find = () => sent.findIndex(({ request }) => request.includes(part))
  await expect.poll(find).not.toBe(-1)
  // Removing the request matters: a later search for the same address then finds the next one,
  // such as the retry for the periods.
  return sent.splice(find(), 1)[0]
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
  // The game hasn't been loaded at this point, so nobody can answer for it yet.
  await expect(tuktuk.request('game-event', 'E')).rejects.toThrow()
  // An assignment without a status; the message about 'watch' fills it in later.
  const assignment = { event: { id: 'watch' }, scouts: [], observedPlayers: [] }
  // The address carries the context and the game id 'G', whereas the messages below use the event
  // id 'E'.
  const loading = await takeRequest('/context/performance/games/G')
  loading.answer(createGame({ children: [assignment] }))
  const findPlayersData = () => sent.find(({ request }) => request.endsWith('playersAdditionalData'))
  await expect.poll(findPlayersData).toBeDefined()
  // The extra data of the players is requested for all of them at once.
  expect(findPlayersData()?.body).toEqual({ userIds: ['ana', 'bea', 'kim'] })
  // Status and events are still empty; the last value is the home score of 2.
  await expect.element(screen.getByText('First team - Visitors | editable | own |  |  | 2')).toBeVisible()

  PubSub.notify('gameEvent', { gameId: 'E', event: { id: 'goal', type: 'goal' } })
  // Belongs to another game, so 'card' must not show up among the events.
  PubSub.notify('gameEvent', { gameId: 'other', event: { id: 'card', type: 'card' } })
  // Addressed by the event id of the assignment, not by that of the game.
  PubSub.notify('assignationStatus', { eventId: 'watch', key: 'taskStatus', value: 'done' })
  await expect.element(screen.getByText('First team - Visitors | editable | own | done | goal | 2')).toBeVisible()
  // The same request that was refused before loading is now answered with the current state,
  // including the goal just heard of.
  expect(await tuktuk.request('game-event', 'E')).toMatchObject({
    game: { eventId: 'E' },
    eventActions: [{ id: 'goal' }],
  })

  // The score of the next goal is lost on the way.
  const descriptor = await takeRequest('sport-game-descriptors')
  // Marks 'goal' as an action that gives points.
  descriptor.answer({ sportId: 'football', pointActions: { goal: true }, events: [] })
  // The reply takes a moment to reach the state, so the request is repeated until the descriptor
  // is there.
  await expect.poll(async () => (await tuktuk.request('game-event', 'E')).descriptor).toBeTruthy()
  // From here on time passes only when the test says so, which lets it reach the retry without
  // waiting.
  const pass = holdClock()
  PubSub.notify('gameEvent', { gameId: 'E', event: { id: 'next', type: 'goal' } })
  const lost = await takeRequest('/periods')
  // A failed connection, which has to lead to another attempt and not to a lost score.
  lost.refuse(new FailedToFetch(new TypeError()))
  const isAskedAgain = () => {
    // Each poll moves the clock on by 5000, so the time of the retry needn't be known exactly.
    pass(5000)
    return sent.some(({ request }) => request.includes('/periods'))
  }
  await expect.poll(isAskedAgain).toBe(true)
  const retry = await takeRequest('/periods')
  // The score rises from 2 to 3, so the text can tell the new answer from the old state.
  retry.answer({ periods: [{ ...fullPeriod, score: { home: 3, away: 1 } }] })
  // Both goals are listed in the order in which they arrived, beside the score from the retry.
  await expect.element(screen.getByText('| done | goal,next | 3')).toBeVisible()

  await screen.unmount()
  // After unmounting, the game must no longer answer other screens, just as before it was loaded.
  await expect(tuktuk.request('game-event', 'E')).rejects.toThrow()
})
