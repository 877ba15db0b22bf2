/*
 * Drives the search screen in a real browser, with requests going to the address in
 * settings.baseUriProd. Each test calls open, which signs in and renders Screens inside the
 * context providers, and then types and presses by role and name as a user would. Screens plays
 * the screen that asked: it shows the search until onGoBack and then the label found in the
 * selection map. Names, ids and counts such as team 304 belong to the data behind that address, so
 * the tests depend on it.
 */
import { type ComponentProps, useState } from 'react'
import { View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { APIClient } from '#/api/APIClient'
import { ScoutingContextProvider } from '#/app/ScoutingContextProvider'
import { useSearch } from '#/club/search/SearchContext'
import { SearchContextProvider } from '#/club/search/SearchContextProvider'
import { AppStateContextProvider } from '#/session/AppStateContext'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { settings } from '#/settings'
import { ScoutingGlobalSearch } from './ScoutingGlobalSearch'

/**
 * The login comes first because APIClient takes both tokens in its constructor.
 */
const signIn = async () => {
  const answer = await fetch(`${settings.baseUriProd}/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ principal: 'coach@demo.club', credential: 'demo-club' }),
  })
  const { jwtToken, refreshToken } = await answer.json()
  // The cast lets this object hold only part of an SdkContextValue. A field that a rendered
  // component starts to read must be added by hand, since the type checker will not report it. The
  // team under key 100 is the one the second test expects to see as its own.
  return {
    dao: new APIClient(settings.baseUriProd, [], jwtToken, refreshToken, 'en-GB'),
    locale: 'en-GB',
    sportId: 'football',
    accountSubscriptionId: '11111111-1111-4111-8111-111111111111',
    permissions: {},
    featureAccess: {
      ...defaultAppConfiguration,
      feature: { ...defaultAppConfiguration.feature, scouting: true },
    },
    teamsMap: { 100: { teamId: '100', fullName: 'First team' } },
    teamAccountSubscriptionMap: {},
    acls: [],
  } as unknown as SdkContextValue
}

/**
 * Both mocks are shared by the tests of this module and are not reset here, so assertions read the
 * last call and not a number of calls.
 */
const onPressEntity = vi.fn()
const onNavigateToFixtureList = vi.fn()

type Params = Partial<ComponentProps<typeof ScoutingGlobalSearch>>

/** The screen that opened the search, and the search itself. */
const Screens = (params: Params) => {
  const [isSearching, setIsSearching] = useState(true)
  // Read here and not inside the search, so the value can still be shown once the search has been
  // unmounted.
  const picked = useSearch(({ selectionMap }) => selectionMap[params.selectionId ?? ''])
  return isSearching ? (
    <View style={{ height: 800 }}>
      <ScoutingGlobalSearch
        {...params}
        onGoBack={() => setIsSearching(false)}
        onPressEntity={onPressEntity}
        onNavigateToFixtureList={onNavigateToFixtureList}
        onCreatePlayer={() => undefined}
      />
    </View>
  ) : (
    `Picked: ${picked?.label}`
  )
}

/**
 * The sign-in is awaited while the element is being built, so the first render already has a
 * complete SDK value.
 */
const open = async (params: Params) =>
  render(
    <SdkContext value={await signIn()}>
      <AppStateContextProvider>
        <ScoutingContextProvider>
          <SearchContextProvider>
            <Screens {...params} />
          </SearchContextProvider>
        </ScoutingContextProvider>
      </AppStateContextProvider>
    </SdkContext>,
  )

/**
 * Typing appends to what the box holds: "castle " followed by "hill" gives "castle hill".
 */
const type = async (text: string) => userEvent.type(page.getByRole('searchbox'), text)
/**
 * A string matches part of the accessible name, so one name can find both a chip and a heading.
 * Callers then choose with first or last.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name })

test('while somebody browses, results come as they type, by kind, and accents count for nothing', async () => {
  await open({ searchableEntityTypes: ['player', 'team', 'club'] })
  await expect.element(page.getByText('Start typing to search')).toBeVisible()
  await type('castle ')
  await expect.element(button('Club (1)').first()).toBeVisible()
  await type('hill')
  expect(page.getByRole('searchbox').element()).toHaveValue('castle hill')
  // Locators are looked up anew at each use, so these two can be made before both results are on
  // the page.
  const [team, club] = [button(/Castle Hill.*Professional/), button(/Castle Hill FC/)]
  await expect.element(team.getByText('Coast League')).toBeVisible()
  // The chips stand in the list header, above the section headings, so the first match is the chip
  // and the last one the heading.
  const [chip, heading] = [button('Teams (1)').first(), button('Teams (1)').last()]
  await chip.click()
  await expect.element(club).not.toBeInTheDocument()
  await button('All (2)').click()
  // A heading folds only its own section: the team goes and the club stays, whereas the chip above
  // left the teams alone on the page.
  await heading.click()
  await expect.element(team).not.toBeInTheDocument()
  await expect.element(club).toBeVisible()
  await heading.click()
  await team.click()
  expect(onPressEntity.mock.lastCall?.[0]).toMatchObject({ type: 'team', id: '304', label: 'Castle Hill' })

  await button('Clear').click()
  // Part of a surname, in the other word order and without the accent, must still find the player.
  await type('eric zem')
  await expect.element(button(/Zeman Éric/)).toBeVisible()
  await button('Clear').click()
  await type('nobody')
  await expect.element(page.getByText('No result found matching your search')).toBeVisible()
})

test('what is picked goes back to the screen that asked', async () => {
  const params: Params = { selectionId: 'home', hideGameSelection: true, searchableEntityTypes: ['team'] }
  // Id 304 is the team the first test finds with the same word, so excluding it must leave
  // nothing. The id "gone" has no entry in teamsMap and must not stop the other own team from
  // being shown.
  await open({ ...params, hptTeamIdsToDisplay: ['100', 'gone'], excludeEntityIds: ['304'] })
  await expect.element(button('First team')).toBeVisible()
  await type('castle')
  await expect.element(page.getByText('No result found matching your search')).toBeVisible()
  await button('First team').click()
  await expect.element(page.getByText('Picked: First team')).toBeVisible()
})
