/*
 * Renders GameDefaultLoader in a real browser page, with hand-made contexts around it and a fake
 * navigation object that copies the header options into React state. The header is thus drawn next
 * to the tabs, and the tests press its buttons as a user would. Calls are checked on the mocked
 * store functions and on the stubbed navigation. The store object is shared by the tests, so its
 * mocks are cleared before each one.
 */
import type { NavigationProp } from '@react-navigation/native'
import { type ReactNode, useState } from 'react'
import { TextInput, View } from 'react-native'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { GameAssignment, GameV2 } from '#/club/games/gameRecords'
import { createGame } from '#/club/games/testGames'
import { ScoutingContext, type ScoutingValue } from '#/club/scouting/ScoutingContext'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { GameV2Context, type GameV2Value } from '../GameV2Context'
import { GameDefaultLoader } from './GameDefaultLoader'

/**
 * Locker mode has to be off, or the loader puts no buttons in the header. The id 'me' matches the
 * scout of one assignment below.
 */
const coach = {
  connectedUserId: 'me',
  lockerModeEnabled: false,
  accountSubscriptionId: 'A',
  dao: {},
} as unknown as SdkContextValue
/**
 * Lists the scout 'lou', whose assignment is then offered for editing although the connected user
 * is 'me'.
 */
const scouting = {
  calendarUserPermissions: { permissions: { delete_event: [{ id: 'lou' }] } },
} as unknown as ScoutingValue
/**
 * Empty maps mean that nothing loads and nothing failed, so the tabs are uncovered and the buttons
 * enabled. onGetAllGame has to return a promise, because the loader calls catch on its result.
 */
const store = {
  gamePermissions: { edit: true, delete: true },
  loadingMap: {},
  errorMap: {},
  onGetAllGame: vi.fn(async () => undefined),
  onRefreshGame: vi.fn(async () => undefined),
  onDeleteGame: vi.fn(),
  onResyncOfficialGame: vi.fn(),
}

type Header = { title?: string; headerRight?: () => ReactNode }

/** The screen with its header. */
const Screen = ({ value }: { value: object }) => {
  // Options are merged into the former ones, so setting one of them keeps the others.
  const [header, setHeader] = useState<Header>({})
  // Created once and kept in state, because the loader's effect depends on the navigation object.
  // A new one at each render would run the effect again, which sets the header, which renders
  // again without end.
  const [navigation] = useState(() => ({
    getState: () => undefined,
    setOptions: (options: Header) => setHeader((former) => ({ ...former, ...options })),
  }))
  return (
    <SdkContext value={coach}>
      <StoreProvider context={ScoutingContext} value={scouting}>
        <StoreProvider context={GameV2Context} value={{ ...store, ...value } as unknown as GameV2Value}>
          <View style={{ height: 600 }}>
            <View role="heading">{header.headerRight?.()}</View>
            <GameDefaultLoader navigation={navigation as unknown as NavigationProp<RouteParams>}>
              <TextInput aria-label="Tab" />
            </GameDefaultLoader>
          </View>
        </StoreProvider>
      </StoreProvider>
    </SdkContext>
  )
}

/**
 * The second argument overrides single fields of the shared store, such as the permissions or the
 * error map.
 */
const open = (game: GameV2, value: object = {}) => render(<Screen value={{ game, ...value }} />)
const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Stubbed for the whole file, so no navigator is needed and the target routes can be checked.
 */
const navigate = vi.spyOn(Navigation, 'onNavigate').mockImplementation(() => undefined)

beforeEach(() => {
  // Clears the recorded calls but keeps the stub of onNavigate in place.
  vi.clearAllMocks()
})

/**
 * The id doubles as the title and the scout's first name as his id, so a label such as 'Marin me -
 * late' tells which assignment it stands for.
 */
const createAssignment = (id: string, startDate: string, scoutId: string): GameAssignment => ({
  event: { id, title: id, startDate },
  scouts: [{ id: scoutId, firstName: scoutId, lastName: 'Marin' }],
  observedPlayers: [],
})

test('an official game is synchronised, reported on and opened in its other contexts', async () => {
  // Both permissions are granted in the shared store, yet an official game must not offer to be
  // edited.
  await open(createGame({ context: 'official', info: { contexts: ['official', 'performance'] } }))
  await button('Resynchronize').click()
  expect(store.onResyncOfficialGame).toHaveBeenCalled()
  await button('Actions').click()
  await expect.element(page.getByText('Start report')).toBeVisible()
  await expect.element(page.getByText('Edit', { exact: true })).not.toBeInTheDocument()
  await page.getByText('Switch to own team game').click()
  await expect.poll(() => store.onRefreshGame).toHaveBeenCalledWith('performance')
})

test('whoever edits a scouted game chooses between it and the assignments', async () => {
  // Given from earliest to latest, while the choices are expected latest first. The one of
  // 'somebody' must not be offered, since he is neither the connected user nor listed in the
  // permissions.
  const children = [
    createAssignment('early', '2024-06-15T13:00:00.000Z', 'lou'),
    createAssignment('foreign', '2024-06-16T13:00:00.000Z', 'somebody'),
    createAssignment('late', '2024-06-17T13:00:00.000Z', 'me'),
  ]
  await open(createGame({ context: 'scouting', info: { contexts: ['scouting'] }, children }))
  await button('Actions').click()
  // Deleting is disabled while a scouted game has assignments, so the click has to be forced. The
  // sheet must stay open after it, as the next step presses Edit in it.
  await page.getByText('Delete', { exact: true }).click({ force: true })
  await page.getByText('Edit', { exact: true }).click()
  await expect.element(page.getByText('Marin me - late')).toBeVisible()
  const texts = page.getByText(/Marin/).all()
  // Takes what follows ' - ' in each label, so 'Marin me - late' gives 'late'.
  expect(texts.map((text) => text.element().textContent?.split(' - ')[1])).toEqual(['late', 'early'])
  await texts[1].click()
  await expect
    .poll(() => navigate)
    .toHaveBeenCalledWith('ScoutingEventWizard', { eventId: 'early', gameGroupingId: 'G' })
  // Both the sheet of actions and the sheet of choices have to be gone once a choice is made.
  expect(document.querySelector('dialog')).toBeNull()
})

test('the only thing to do is a button of its own', async () => {
  const info = { contexts: ['performance', 'analysis'] } as GameV2['info']
  // Without permissions, switching to the other context is all that is left, so it takes the place
  // of the menu.
  await open(createGame({ info }), { gamePermissions: { edit: false, delete: false } })
  await button('Switch to opponent analysis').click()
  expect(store.onRefreshGame).toHaveBeenCalledWith('analysis')
  await expect.element(button('Actions')).not.toBeInTheDocument()
})

test('a game is deleted once that is confirmed', async () => {
  await open(createGame())
  await button('Actions').click()
  await page.getByText('Delete', { exact: true }).click()
  // Cancelling must leave the game alone, and the same path has to work a second time.
  await button('Cancel').click()
  expect(store.onDeleteGame).not.toHaveBeenCalled()
  await button('Actions').click()
  await page.getByText('Delete', { exact: true }).click()
  await button('Confirm').click()
  expect(store.onDeleteGame).toHaveBeenCalled()
})

test('a failed refresh covers the tabs, which keep what was entered', async () => {
  const game = createGame()
  const screen = await open(game)
  await page.getByLabelText('Tab').fill('half a comment')
  // The game is still there and only the refresh failed, so the tabs are covered rather than
  // removed.
  await screen.rerender(<Screen value={{ game, errorMap: { onRefreshGame: new Error('offline') } }} />)
  await expect.element(button('Actions')).toBeDisabled()
  await button('Retry').click()
  expect(store.onGetAllGame).toHaveBeenCalledWith()
  // Without the override the error map is empty again, which lifts the cover.
  await screen.rerender(<Screen value={{ game }} />)
  await expect.element(button('Retry')).not.toBeInTheDocument()
  // The field holds its text in the component itself, so this passes only if the tabs stayed
  // mounted under the cover.
  await expect.element(page.getByLabelText('Tab')).toHaveValue('half a comment')
})
