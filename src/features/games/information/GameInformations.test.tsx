/*
 * Renders parts of the game tab in a real browser and checks what can be pressed and read there.
 * The contexts are filled with small hand-made objects cast to the full store types, so they hold
 * only the fields a test relies on. Spies stand in for the callbacks and collect their calls. The
 * last test mounts the entire tab, with permissions worked out by computeGamePermissions rather
 * than written by hand.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { createTestClient } from '#/api/createTestClient'
import { AccountContextProvider } from '#/club/account/AccountContextProvider'
import { GameHeader } from '#/club/games/GameHeader'
import type { GameV2 } from '#/club/games/gameRecords'
import { createGame, fullPeriod } from '#/club/games/testGames'
import { PlayersContext, type PlayersValue } from '#/club/players/PlayersContext'
import { ScoutingContext, type ScoutingValue } from '#/club/scouting/ScoutingContext'
import { NavigatorContextProvider } from '#/navigation/NavigatorContextProvider'
import { ParseContext, type ParseContextValue } from '#/session/ParseContext'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { GameEventsContext, type GameEventsValue } from '../GameEventsContext'
import { GameV2Context, type GameV2Value } from '../GameV2Context'
import { computeGamePermissions } from '../gamePermissions'
import { GameContextChips } from './GameContextChips'
import { GameInformations } from './GameInformations'
import { OldAssignments } from './OldAssignments'

/**
 * The exact match matters because names can be part of longer texts on the same screen.
 */
const press = (name: string) => page.getByText(name, { exact: true }).click()

test('the header opens the competition, the opponent and the score', async () => {
  // The shootout hangs below the full period as a child, so the game stands at 0-0 with 4-3 on
  // penalties. The 'pen.' expected later depends on this nesting.
  const shootout = { ...fullPeriod, type: 'penalty_shootout', score: { home: 4, away: 3 } } as const
  const game = createGame({
    competition: { id: 'cup', name: 'Cup', countryId: 'FR' },
    info: { periods: [{ ...fullPeriod, score: { home: 0, away: 0 }, children: [shootout] }] },
  })
  const onPresScoutingsEntity = vi.fn()
  const onPressScore = vi.fn()
  // Lets the same header be drawn again with a few changed fields, while both spies stay the same
  // and go on counting.
  const renderHeader = (changes?: Partial<GameV2>, readOnly?: boolean) => (
    <GameHeader
      game={{ ...game, ...changes }}
      allTeamsMap={{ own: {} }}
      readOnly={readOnly}
      onPresScoutingsEntity={onPresScoutingsEntity}
      onPressScore={onPressScore}
    />
  )
  const { rerender } = await render(renderHeader())
  // Pressing 'First team' must add nothing: the expected list holds two calls for three presses.
  for (const name of ['Cup', 'Visitors', 'First team']) await press(name)
  expect(onPresScoutingsEntity.mock.calls).toEqual([
    ['competition', { id: 'cup', label: 'Cup' }],
    ['team', { id: 'guest', label: 'Visitors' }],
  ])
  await expect.element(page.getByText('pen.')).toBeVisible()

  // Cleared so that the check for no calls below covers just the two renders that follow.
  onPresScoutingsEntity.mockClear()
  // First case without links: the header is read-only, though the game still has its competition.
  await rerender(renderHeader({}, true))
  for (const name of ['Cup', 'Visitors']) await press(name)
  // Second case: readOnly is left out again, but the game is an analysis and has a competition
  // type in place of a competition. Neither 'League' nor the opponent may open anything.
  await rerender(renderHeader({ context: 'analysis', competition: null, competitionType: { id: '2', name: 'League' } }))
  for (const name of ['League', 'Visitors']) await press(name)
  expect(onPresScoutingsEntity).not.toHaveBeenCalled()
  // Both teams have 0 goals, so the text can match more than once and first() picks one. This runs
  // on the analysis header, which shows that the score still reacts where the names do not.
  await page.getByText('0', { exact: true }).first().click()
  expect(onPressScore).toHaveBeenCalledOnce()
})

test('the official copy of a game comes first, and the current one is no choice', async () => {
  const onPressContext = vi.fn()
  await render(
    <GameContextChips
      contexts={['scouting', 'analysis', 'official']}
      currentContext="official"
      onPressContext={onPressContext}
    />,
  )
  // The contexts go in as scouting, analysis, official. Official has to jump to the front, and the
  // other two follow by label, 'Opponent analysis' before 'Scouting'.
  const names = page.getByRole('button').elements()
  expect(names.map(({ textContent }) => textContent)).toEqual(['Official', 'Opponent analysis', 'Scouting'])
  // Two presses and one expected call: 'Official' is the current context and stays silent.
  for (const name of ['Official', 'Scouting']) await press(name)
  expect(onPressContext.mock.calls).toEqual([['scouting']])
})

test('a scout who changes his kind of report leaves the referee in the game', async () => {
  const onUpdateScoutsAssignation = vi.fn()
  const game = createGame({ context: 'scouting' })
  const scout = { id: 'scout', firstName: 'Lou', lastName: 'Marin' }
  const session = {
    ...createTestClient(),
    connectedUserId: 'me',
    locale: 'en-GB',
    acls: [],
  } as unknown as SdkContextValue
  // The list must contain 'me', since GameScouts offers to assign the connected user only if that
  // id is among the users of view_calendar. The second user keeps 'me' from being the only
  // possible scout.
  const scouting = {
    calendarUserPermissions: { permissions: { view_calendar: [scout, { id: 'me' }] } },
    loadingMap: {},
    errorMap: {},
  } as unknown as ScoutingValue
  const store = { onUpdateScoutsAssignation, loadingMap: {} } as unknown as GameV2Value
  const roles = { isPlayer: false, isQuestionnaireAdmin: true, canAnswer: false }
  await render(
    <SdkContext value={session}>
      <StoreProvider context={ScoutingContext} value={scouting}>
        <StoreProvider context={GameV2Context} value={store}>
          <OldAssignments isStaff game={game} roles={roles} />
        </StoreProvider>
      </StoreProvider>
    </SdkContext>,
  )
  // Pressing the scout's present report type opens the choice, and 'Video' then picks another.
  await press('Stadium')
  await press('Video')
  // The referee is staff but no scout. Updates carry the entire staff, so leaving him out of the
  // call would drop him from the game.
  const referee = { userId: 'referee', role: 'referee', reportType: undefined }
  // Polled because the call may arrive some time after the press. The inner array is the one
  // expected call with its two arguments, the staff list and true.
  await expect
    .poll(() => onUpdateScoutsAssignation.mock.calls)
    .toEqual([[[referee, { userId: 'scout', role: 'scout', reportType: 'video' }], true]])
  // The game prop was not replaced after the first update, so the scout is back at 'stadium' in
  // this call. 'me' is added at the end without a report type.
  await press('Assign me')
  expect(onUpdateScoutsAssignation).toHaveBeenLastCalledWith(
    [referee, { userId: 'scout', role: 'scout', reportType: 'stadium' }, { userId: 'me', role: 'scout' }],
    undefined,
  )
})

/**
 * Texts that only staff may see. They stand in the order used for the comparison at the end of the
 * test.
 */
const staffTexts = ['Visible to players', 'Called up by phone', 'Bring the bibs']

// Each row gives a name for the title, the locker mode flag and the texts that should be found.
// The user and the game are the same in both rows, so the flag alone makes the difference.
test.each([
  ['staff', false, [...staffTexts, 'Meet at noon', 'Shortcuts']],
  ['the locker room', true, ['Meet at noon']],
])('%s sees what is meant for it', async (_who, lockerModeEnabled, expected) => {
  const game = createGame({
    comment: 'Called up by phone',
    staffInstructions: 'Bring the bibs',
    playerInstructions: 'Meet at noon',
  })
  // A coach with the game permission for the owning team. Locker mode is the only value that
  // varies.
  const account = {
    ...createTestClient(),
    featureAccess: defaultAppConfiguration,
    allTeamsPermissionsMap: { own: { game_v2: true } },
    accountSubscriptionPermissionsMap: {},
    accountSubscriptionId: 'A',
    connectedUserId: 'me',
    profileUserType: 'coach',
    locale: 'en-GB',
    acls: [],
    lockerModeEnabled,
  } as const
  const session = account as unknown as SdkContextValue
  // The permissions are derived from the same session that goes into the context, so the locker
  // mode flag acts on both.
  const store = {
    game,
    loadingMap: {},
    gamePermissions: computeGamePermissions(game, session),
    lineupViewType: 'all',
    sportDescriptor: null,
    // Resolves to null so that mounting the tab loads nothing; the events loader below does the
    // same.
    onGetGameSportDescriptor: async () => null,
  } as unknown as GameV2Value
  const events = { eventActions: [], loadingMap: {}, onGetGameEvents: async () => null } as unknown as GameEventsValue
  await render(
    <SdkContext value={session}>
      <ParseContext value={{ featureUpdater: [], loadingMap: {} } as unknown as ParseContextValue}>
        <NavigatorContextProvider>
          <AccountContextProvider>
            <StoreProvider context={GameV2Context} value={store}>
              <StoreProvider context={GameEventsContext} value={events}>
                <StoreProvider context={PlayersContext} value={{ usersMap: {} } as unknown as PlayersValue}>
                  <GameInformations />
                </StoreProvider>
              </StoreProvider>
            </StoreProvider>
          </AccountContextProvider>
        </NavigatorContextProvider>
      </ParseContext>
    </SdkContext>,
  )
  // This text is expected in both rows, so waiting for it proves the tab is drawn. The query()
  // calls below do not wait and would find nothing on an unfinished screen.
  await expect.element(page.getByText('Meet at noon')).toBeVisible()
  const texts = [...staffTexts, 'Meet at noon', 'Shortcuts']
  // filter keeps the order of texts, so the expected lists must use that order too.
  expect(texts.filter((text) => page.getByText(text, { exact: true }).query())).toEqual(expected)
})
