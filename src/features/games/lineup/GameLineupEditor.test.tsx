/*
 * Drives the lineup editor in a browser page, under the providers it needs, against a back end
 * held in memory. A request made by the editor goes through `send`, which records it in `sent` and
 * takes its reply from `answer`. A PATCH of participants also replaces `teams`, so a later read of
 * the game returns what was saved. The tests press through the screen as a coach would, then
 * compare the visible text and the recorded request bodies with what is expected.
 */
import { View } from 'react-native'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { APIClient } from '#/api/APIClient'
import { AccountContextProvider } from '#/club/account/AccountContextProvider'
import { UserCalendarContext, type UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import type { GameParticipantsInput, GamePlayer, GameTeams } from '#/club/games/gameRecords'
import { createGame } from '#/club/games/testGames'
import { UserDataManagerContextProvider } from '#/club/people/UserDataManagerContextProvider'
import { createTestLineup, formations } from '#/club/pitch/testPitch'
import { FormTypesContextProvider } from '#/club/players/FormTypesContextProvider'
import { SearchContext, type SearchValue } from '#/club/search/SearchContext'
import { NavigatorContextProvider } from '#/navigation/NavigatorContextProvider'
import { PubSub } from '#/navigation/PubSub'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { GameContextProvider } from '../GameContextProvider'
import { GameLineupEditor } from './GameLineupEditor'

/**
 * The name is split at its space, so 'Ana Reyes' becomes userId 'Ana' with lastName 'Reyes'. Cleo
 * alone gets a different status, and the first test expects the injured or sick notice after
 * ticking her.
 */
const team = ['Ana Reyes', 'Bo Li', 'Cleo Sand'].map((name) => {
  const [firstName, lastName] = name.split(' ')
  const status = firstName === 'Cleo' ? 'blesse' : 'apte'
  return { playerId: name, userId: firstName, firstName, lastName, status, teams: [{ teamId: 'own' }], groups: [] }
})
/**
 * Turns a player as sent into a player as read back: `userId` leaves the top level and becomes
 * `participant.userInfo.id`. For an id that is not in `team`, such as 'kim', `known` is undefined,
 * spreading it adds nothing, and the user info holds the id alone.
 */
const namePlayer = ({ userId, ...player }: GameParticipantsInput['players'][number]): GamePlayer => {
  const known = team.find((candidate) => candidate.userId === userId)
  return { ...player, participant: { userInfo: { id: userId, ...known } } }
}

const game = createGame()
/**
 * What the back end currently holds. It is replaced as a whole by a participants PATCH.
 */
let teams: GameTeams
/**
 * Requests in the order they were accepted. A write refused while offline is not among them.
 */
let sent: { request: string; body?: unknown }[]
/**
 * Makes writes fail while reads go on working.
 */
let isOffline: boolean

/** A back end that takes what is saved. */
const answer = (request: string, body?: unknown): unknown => {
  if (request.includes('lineup-definitions')) return [createTestLineup('4-4-2', formations['4-4-2'])]
  if (request.includes('/seasons/')) return team
  // This player carries `korvelUserId` where the season's players carry `userId`; the second test
  // expects her to be saved under `userId` 'kim' all the same.
  if (request.includes('/squad')) return { players: [{ korvelUserId: 'kim', firstName: 'Kim', lastName: 'Sand' }] }
  // Must stay above the next check: '/lineups/period/full' also contains '/lineups/' and would
  // otherwise get an empty list instead of the lineups just sent.
  if (request.includes('/lineups/period/')) return { gameLineups: (body as { teamLineups: object[] }).teamLineups }
  if (request.includes('/lineups/')) return { gameLineups: [] }
  if (request.includes('form-types')) return { types: [] }
  if (request.includes('playersAdditionalData')) return { users: {} }
  // The request text begins with its verb, so the anchored pattern leaves a GET of participants
  // alone.
  if (/^PATCH.*participants/.test(request)) {
    const players = (body as GameParticipantsInput).players.map(namePlayer)
    // Keeps the side's other fields and replaces its players with those sent under its team id.
    // The body therefore counts as the full list: a player left out of it is gone from the side
    // afterwards.
    const change = (side: 'home' | 'away') => ({
      ...teams[side],
      players: { players: players.filter(({ teamId }) => teamId === teams[side]?.team?.teamId) },
    })
    teams = { home: change('home'), away: change('away') }
    return { staffs: game.staffs, ...teams }
  }
  // Reads `teams` at the moment of the call, so the same request gives empty sides before a save
  // and the saved players after it.
  return request.includes('/games/G') ? { ...game, teams } : null
}
/**
 * Takes the verb first, so that one function serves the four client methods below. As the inner
 * function is async, the error reaches the caller as a rejected promise.
 */
const send = (verb: string) => async (url: string, body?: unknown) => {
  // Thrown before the push, which is why a failed save leaves `savedPlayers()` undefined.
  if (isOffline && verb !== 'GET') throw new Error('Error HTTP 503')
  const request = `${verb} ${url}`
  sent.push({ request, body })
  return answer(request, body)
}
const dao = { baseUri: '', get: send('GET'), post: send('POST'), put: send('PUT'), patch: send('PATCH') }

/**
 * A coach who sees one team, 'own'. The opponent's id, 'guest', appears in none of these maps.
 */
const coach = {
  dao: dao as unknown as APIClient,
  accountSubscriptionId: 'A',
  seasonId: 's',
  connectedUserId: 'me',
  profileUserType: 'coach',
  featureAccess: defaultAppConfiguration,
  allTeamsPermissionsMap: { own: { game_v2: true } },
  accountSubscriptionPermissionsMap: {},
  teamAccountSubscriptionMap: {},
  allTeamsMap: { own: {} },
  teamsMap: { own: { teamId: 'own', fullName: 'First team' } },
  visibleTeamIds: ['own'],
  acls: [{ accountSubscriptionId: 'A', teams: [{ teamId: 'own', modules: ['game_v2', 'team'] }] }],
  locale: 'en-GB',
  sportId: 'football',
} as unknown as SdkContextValue

/**
 * These spies are created outside `Screen`, so a rerender hands over the same functions and the
 * calls stay countable across renders.
 */
const onRemoveSelectionInMap = vi.fn()
const navigation = { onNavigateSearchPlayer: vi.fn(), onNavigateToPlayer: vi.fn(), onPressCreateMultiPlayer: vi.fn() }

/**
 * The selection map is the one input that varies: rendering again with an entry in it imitates the
 * return from the player search. The box of fixed height gives the editor's `flex: 1` layout
 * something to fill.
 */
const Screen = ({ selectionMap = {} }: Partial<SearchValue>) => (
  <SdkContext value={coach}>
    <NavigatorContextProvider>
      <StoreProvider context={UserCalendarContext} value={{ onRefresh: vi.fn() } as unknown as UserCalendarValue}>
        <StoreProvider
          context={SearchContext}
          value={{ selectionMap, onRemoveSelectionInMap } as unknown as SearchValue}
        >
          <AccountContextProvider>
            <UserDataManagerContextProvider>
              <GameContextProvider gameId="G" context="performance" onGoBack={() => undefined}>
                <View style={{ height: 844 }}>
                  <FormTypesContextProvider>
                    <GameLineupEditor {...navigation} />
                  </FormTypesContextProvider>
                </View>
              </GameContextProvider>
            </UserDataManagerContextProvider>
          </AccountContextProvider>
        </StoreProvider>
      </StoreProvider>
    </NavigatorContextProvider>
  </SdkContext>
)

/**
 * Several buttons can match one name, and a click on an ambiguous locator fails, so the first in
 * the document is taken.
 */
const press = (name: string | RegExp) => page.getByRole('button', { name }).first().click()
const tick = (name: RegExp) => page.getByRole('checkbox', { name }).click()
/**
 * Looks at the latest participants request, so an earlier save does not hide a newer one. Before
 * the first, the slice is empty and the result is undefined.
 */
const savedPlayers = () => {
  const [saved] = sent.filter(({ request }) => request.includes('participants')).slice(-1)
  return (saved?.body as GameParticipantsInput | undefined)?.players
}

beforeEach(() => {
  sent = []
  isOffline = false
  teams = {
    home: { team: { teamId: 'own', name: 'First team' }, players: { players: [] } },
    away: { team: { teamId: 'guest', name: 'Visitors' }, players: { players: [] } },
  }
})

// Ana goes on the pitch as goalkeeper, Bo and Cleo are convened, and Bo is then made captain
// through the update dialog.
test('a coach composes a lineup; a failed save keeps the work, the next one ends it', async () => {
  await render(<Screen />)
  await press('Starting lineup')
  await page.getByText('4-4-2').click()
  await press('Goalkeeper, Add a player')
  await press(/Reyes Ana/)
  await press('Home, Convene, Add a player')
  await tick(/Li Bo/)
  await tick(/Sand Cleo/)
  await expect.element(page.getByText(/injured or sick/)).toBeVisible()
  await press('Done')
  // Bo is listed without a pitch position, so this press opens the dialog for one player and not
  // the selection of players.
  await press(/B\.Li/)
  await page.getByRole('switch', { name: 'Captain' }).click()
  // The page shows a Save button of its own while there are changes, so the search is limited to
  // the dialog.
  await page.getByRole('dialog').getByRole('button', { name: 'Save' }).click()

  // A locator is looked up afresh at each use, so this one serves both before and after the save.
  const unsaved = page.getByText('You have unsaved changes in your lineup')
  isOffline = true
  await unsaved.click()
  await expect.element(unsaved).toBeVisible()
  expect(savedPlayers()).toBeUndefined()

  isOffline = false
  await unsaved.click()
  await expect.element(unsaved).not.toBeInTheDocument()
  // Arrays must match in length and order: Bo is expected after Cleo although he was ticked first.
  expect(savedPlayers()).toMatchObject([
    { userId: 'Ana', status: 'starter', positionGroupId: '1', collectAnswers: true },
    { userId: 'Cleo', status: 'convened' },
    { userId: 'Bo', status: 'convened', isCaptain: true },
  ])
  // Convened players have no place on the pitch, so Ana's is the one position expected in the
  // lineup.
  const lineup = sent.find(({ request }) => request.includes('/lineups/period/full'))
  expect(lineup?.body).toMatchObject({
    teamLineups: [{ lineupDefinitionId: '4-4-2', playerPositions: [{ userId: 'Ana', positionId: '1' }] }],
  })
  await expect.element(page.getByRole('button', { name: /A\.Reyes/ })).toBeVisible()
})

test('players found or created elsewhere join those who were ticked for the opponent', async () => {
  const screen = await render(<Screen />)
  await press('First team')
  await press('Away, Substitute, Add a player')
  await tick(/Sand Kim/)
  await press('Search a player')
  // The same key names the outgoing search and, below, the entry in which its result comes back.
  expect(navigation.onNavigateSearchPlayer).toHaveBeenCalledWith('game_player_selection')
  const playerData = { userId: 'max', firstName: 'Max', lastName: 'Mole', positionGroupId: '4' }
  await screen.rerender(
    <Screen selectionMap={{ game_player_selection: { id: 'max', label: 'Max Mole', playerData } }} />,
  )
  expect(onRemoveSelectionInMap).toHaveBeenCalledWith('game_player_selection')

  const newUsers = [{ korvelUserId: 'ned', firstName: 'Ned', lastName: 'Owl', positionGroupId: '2' }]
  // Carries another event's id. Its player 'no' must not turn up in the list checked at the end.
  PubSub.notify('createScoutingPlayers', {
    genericEventId: 'other',
    teamId: 'guest',
    newUsers: [{ korvelUserId: 'no' }],
  })
  // Brings its own status, so Ned is expected as convened, while Kim and Max take 'substitute'
  // from the slot that was opened.
  PubSub.notify('createScoutingPlayers', { genericEventId: 'E', teamId: 'guest', newUsers, status: 'convened' })
  await expect.element(page.getByText('N.Owl')).toBeVisible()
  await press('Save')
  // The press does not wait for the request, so the body is polled until it has been recorded.
  await expect.poll(savedPlayers).toMatchObject([
    { userId: 'kim', status: 'substitute', teamId: 'guest' },
    { userId: 'max', status: 'substitute', positionGroupId: '4', teamId: 'guest' },
    { userId: 'ned', status: 'convened', positionGroupId: '2', teamId: 'guest' },
  ])
})
