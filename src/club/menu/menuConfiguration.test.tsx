/*
 * Checks the default menus as plain data, then the menu store through its provider in a rendered
 * tree. The store tests fill the user preferences and localStorage beforehand, sign in, and
 * compare the visible tabs with what was saved. A shared mock takes the place of the preferences'
 * writer, so a test can see what would be sent.
 */
import { Text } from 'react-native'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { stopSavingUserPreferences, userPreferences } from '#/session/PreferenceManager'
import { type AppConfiguration, defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { getMenuConfiguration } from './getMenuConfiguration'
import {
  type MenuConfigItem,
  MenuConfigurationContext,
  type MenuConfigurationContextValue,
} from './MenuConfigurationContext'
import { MenuConfigurationContextProvider } from './MenuConfigurationContextProvider'
import { getMainMenuConfiguration, getSecondaryMenuConfiguration } from './menuConfigurationRules'
import { MENU_PREFERENCE } from './menuConfigurationStore'

/**
 * Joins the ids into one string, so that a single comparison covers both the members and their
 * order.
 */
const idsOf = (menu: MenuConfigItem[]) => menu.map(({ id }) => id).join(' ')
const tabsOf = (menu: MenuConfigItem[] | null) => idsOf(getMainMenuConfiguration(menu))

/**
 * Switches on the named features and leaves all else at the defaults, including the scouting
 * rights and the exercises flag.
 */
const grant = (...features: (keyof AppConfiguration['feature'])[]): AppConfiguration => ({
  ...defaultAppConfiguration,
  feature: { ...defaultAppConfiguration.feature, ...Object.fromEntries(features.map((feature) => [feature, true])) },
})
const documents = 'my-documents my-administrative-documents'

// Each case gives a name, the access, the player flag, the expected tabs and the expected other
// entries. In 'both', seven granted rows ask for a tab but five stay: the players management and
// the shortlist come later in the table and move out, while the menu entry keeps its place.
test.each([
  ['nothing known', undefined, false, 'calendar menu', documents],
  [
    'a coach',
    grant('dashboard', 'effectif', 'perfbi', 'mediaCenter'),
    false,
    'dashboard calendar players menu',
    `${documents} perfbi media-center`,
  ],
  [
    'a scout',
    grant('dashboard', 'scouting'),
    false,
    'dashboard calendar scouting-competitions scouting-players-management menu',
    `scouting-shortlist ${documents}`,
  ],
  [
    'both',
    grant('dashboard', 'effectif', 'scouting', 'database'),
    false,
    'dashboard calendar players scouting-competitions menu',
    `account-database scouting-players-management scouting-shortlist ${documents}`,
  ],
  ['a player', grant('dashboard', 'snapshot'), true, 'dashboard calendar perfbi-snapshots menu', documents],
  ['a player without reports', grant('dashboard'), true, 'dashboard calendar menu', documents],
])('the default menu of %s', (_, featureAccess, isPlayer, tabs, others) => {
  const menu = getMenuConfiguration(featureAccess, 'football', isPlayer)
  expect([tabsOf(menu), idsOf(getSecondaryMenuConfiguration(menu))]).toEqual([tabs, others])
  // The order must equal the position, with no gaps left from the table.
  expect(menu.map(({ order }) => order)).toEqual(menu.map((_item, index) => index))
  // The default sort compares as text and puts false before true, so this holds only if the
  // disabled entries stand at the end.
  expect(menu.map(({ disabled }) => disabled)).toEqual(menu.map(({ disabled }) => disabled).sort())
})

/**
 * The parts are user, user type, sport, account and club; the dash takes the place of the club,
 * which this account lacks.
 */
const profileKey = 'u-1_coach_football_a-1_-'
const coach = {
  featureAccess: grant('dashboard', 'effectif'),
  sportId: 'football',
  profileUserType: 'coach',
  accountSubscriptionId: 'a-1',
  connectedUserId: 'u-1',
  accountStatus: 'connected',
} as SdkContextValue
const signedOut = { ...coach, connectedUserId: null, accountStatus: 'logout' } as SdkContextValue

/**
 * Takes the dashboard and the players out of the bar. Of the coach's four tabs, calendar and menu
 * remain, which makes a saved menu easy to tell from the default.
 */
const calendarOnly = { dashboard: { order: 99, isBottomBar: false }, players: { order: 98, isBottomBar: false } }
const write = vi.fn(async (_key: string, _value: unknown) => undefined)

beforeEach(() => {
  localStorage.clear()
  // Forgets the calls of the test before, because one test reads the first recorded write.
  write.mockReset()
  userPreferences.init({}, write)
})

/** Starts before anybody is signed in, as the app does, and then opens an account. */
const signIn = async () => {
  // Replaced on each render of the consumer. A test has to call getMenu again after a change,
  // since a value taken earlier keeps its old state.
  let menu = null as never as MenuConfigurationContextValue
  const show = (account: SdkContextValue) => (
    <SdkContext value={account}>
      <MenuConfigurationContextProvider>
        <MenuConfigurationContext.Consumer>
          {(value) => {
            menu = value
            return <Text>{`Tabs: ${tabsOf(value.menuConfiguration)}`}</Text>
          }}
        </MenuConfigurationContext.Consumer>
      </MenuConfigurationContextProvider>
    </SdkContext>
  )
  const screen = await render(show({ ...signedOut, accountStatus: null }))
  // Waits until reading the device is no longer under way, so that the account opens with the
  // stored menus already at hand.
  await expect.poll(() => menu.loadingMap.onGetLocalConfiguration).toBeFalsy()
  await screen.rerender(show(coach))
  return {
    getMenu: () => menu,
    open: (account: SdkContextValue) => screen.rerender(show(account)),
    seeTabs: (tabs: string) => expect.element(screen.getByText(`Tabs: ${tabs}`, { exact: true })).toBeVisible(),
  }
}

test('the first sign-in saves the defaults', async () => {
  const { seeTabs } = await signIn()
  await seeTabs('dashboard calendar players menu')
  // Saving follows the render, so the keys are polled. The comparison is with the full list of
  // keys, which also shows that nothing else was stored.
  await expect.poll(() => Object.keys(localStorage)).toEqual(['menuConfigurationMap'])
  const [[key, map]] = write.mock.calls
  expect(key).toBe(MENU_PREFERENCE)
  expect(JSON.parse(localStorage.menuConfigurationMap)).toEqual(map)
  // This coach isn't granted perfbi, yet it is saved as a tab: its row starts as one while the
  // feature is missing.
  expect(map).toMatchObject({
    [profileKey]: { dashboard: { order: 0, isBottomBar: true }, perfbi: { isBottomBar: true } },
  })
})

// The server's map goes before the device's, even without an entry for this profile: the last case
// has a device entry that hides two tabs and still shows the defaults.
test.each([
  ['the server', { server: { [profileKey]: calendarOnly } }, 'calendar menu'],
  ['the device', { menuConfigurationMap: { [profileKey]: calendarOnly } }, 'calendar menu'],
  ['an earlier version', { menuConfiguration: calendarOnly }, 'calendar menu'],
  [
    'the server, though it lacks this profile',
    { server: { other: {} }, menuConfigurationMap: { [profileKey]: calendarOnly } },
    'dashboard calendar players menu',
  ],
])('takes the menu from %s', async (_, { server, ...stored }: Record<string, object>, tabs) => {
  // Cases without a server map keep the empty preferences from beforeEach. All of this has to be
  // in place before signIn, which reads the device at its start.
  if (server) userPreferences.init({ [MENU_PREFERENCE]: server }, write)
  for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, JSON.stringify(value))
  const { seeTabs } = await signIn()
  await seeTabs(tabs)
  // The entry of the earlier version must be gone in each case, whether or not it was there at
  // first.
  await expect.poll(() => localStorage.getItem('menuConfiguration')).toBeNull()
})

test('keeps what the user changed when the preferences cannot be loaded again', async () => {
  const { getMenu, open, seeTabs } = await signIn()
  const { menuConfiguration, onSetMenuConfiguration } = getMenu()
  onSetMenuConfiguration(
    (menuConfiguration ?? []).map((item) => (item.id === 'players' ? { ...item, isBottomBar: false } : item)),
  )
  userPreferences.init()
  // The copy has equal content but a new identity, so the store receives a changed featureAccess
  // and the edit must outlast it.
  await open({ ...coach, featureAccess: { ...coach.featureAccess } })
  await seeTabs('dashboard calendar menu')
})

test('a reset forgets this profile only, a sign-out what the device holds', async () => {
  const other = { calendar: { order: 1, isBottomBar: true } }
  userPreferences.init({ [MENU_PREFERENCE]: { [profileKey]: calendarOnly, other } }, write)
  const { getMenu, open, seeTabs } = await signIn()
  await seeTabs('calendar menu')
  getMenu().onResetSortConfiguration()
  await seeTabs('dashboard calendar players menu')
  // The write carries the whole map without this profile's key, so the other profile's menu has to
  // be in it unchanged.
  expect(write).toHaveBeenLastCalledWith(MENU_PREFERENCE, { other })

  // Saving stops before the sign-out. The device's storage then ends up empty, while the last
  // check still finds the other profile in the preferences.
  stopSavingUserPreferences()
  await open(signedOut)
  await expect.poll(() => getMenu()).toMatchObject({ menuConfiguration: null, menuPreferenceMap: null })
  await expect.poll(() => Object.keys(localStorage)).toEqual([])
  expect(userPreferences.get(MENU_PREFERENCE)).toEqual({ other })
})
