/*
 * Drives the player wizard in a browser, inside its context providers, with a test client in place
 * of the API. Requests collect in `sent`, and each test answers or refuses them itself, so it can
 * act while one is still open. `openWizard` settles the requests of the start and empties the
 * list, which makes a test's own first request `sent[0]`. The tests are mostly about entered data:
 * what must survive a failure, a close or a double tap.
 */
import { View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { createTestClient } from '#/api/createTestClient'
import { ScoutingContextProvider } from '#/app/ScoutingContextProvider'
import { UserDataManagerContextProvider } from '#/club/people/UserDataManagerContextProvider'
import { useSearch } from '#/club/search/SearchContext'
import { SearchContextProvider } from '#/club/search/SearchContextProvider'
import { SportId } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { NavigatorContextProvider } from '#/navigation/NavigatorContextProvider'
import { AppStateContextProvider } from '#/session/AppStateContext'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { holdClock } from '#/testClock'
import { ScoutingPlayerWizard } from './ScoutingPlayerWizard'
import { ScoutingPlayerWizardContextProvider } from './ScoutingPlayerWizardContextProvider'

/**
 * `vi.mock` is moved above the imports, so a plain constant would not be initialized yet when the
 * mocked module is loaded. `vi.hoisted` creates the set early enough.
 */
const backButton = vi.hoisted(() => ({ answers: new Set<() => boolean>() }))
vi.mock('#/platform/backButton', () => ({
  // The returned function takes the handler out again, so the set holds just the handlers
  // registered at the moment.
  interceptBackButton: (answer: () => boolean) => {
    backButton.answers.add(answer)
    return () => backButton.answers.delete(answer)
  },
}))

const button = (name: string) => page.getByRole('button', { name, exact: true })
const lastName = page.getByLabelText('Last name', { exact: true })

/** What the wizard of teams does when it is done. */
const TeamMaker = ({ name }: { name: string }) => {
  const { onSetCreatedTeamOrClubDatabase } = useNavigatorContext()
  // The name doubles as the id, which keeps the two teams apart.
  const create = () => onSetCreatedTeamOrClubDatabase({ type: 'team', data: { id: name, name } })
  return (
    <button type="button" onClick={create}>
      Make {name}
    </button>
  )
}

/**
 * Starts an unrelated search in the same search context as the wizard's player check, to show
 * whether one disturbs the other.
 */
const OtherSearch = () => {
  const { onInitialize } = useSearch((search) => ({ onInitialize: search.onInitialize }))
  return (
    <button type="button" onClick={() => onInitialize('teams')}>
      Search teams
    </button>
  )
}

/**
 * Opens the wizard ready for use. Without a `userId` the last name is typed in; with one it comes
 * from the answered request, so both ways end with 'Quist'.
 */
const openWizard = async (userId?: string) => {
  const { dao, sent } = createTestClient()
  const onLeave = vi.fn()
  const featureAccess = {
    ...defaultAppConfiguration,
    scouting: { ...defaultAppConfiguration.scouting, search: true },
  }
  const session = { dao, locale: 'en-GB', accountSubscriptionId: 'acc', sportId: SportId.Football, featureAccess }
  await render(
    <SdkContext value={session as SdkContextValue}>
      <NavigatorContextProvider>
        <UserDataManagerContextProvider>
          <AppStateContextProvider>
            <ScoutingContextProvider>
              <SearchContextProvider>
                <TeamMaker name="Old Mill" />
                <TeamMaker name="New Mill" />
                <OtherSearch />
                <View style={{ height: 700 }}>
                  <ScoutingPlayerWizardContextProvider userId={userId} onLeave={onLeave}>
                    <ScoutingPlayerWizard />
                  </ScoutingPlayerWizardContextProvider>
                </View>
              </SearchContextProvider>
            </ScoutingContextProvider>
          </AppStateContextProvider>
        </UserDataManagerContextProvider>
      </NavigatorContextProvider>
    </SdkContext>,
  )
  // A `userId` adds one request to the two of the start, so 3 are expected instead of 2. Waiting
  // for the full number matters: a late one would land in the emptied list and be taken for the
  // test's own.
  await expect.poll(() => sent.length).toBe(userId ? 3 : 2)
  // `splice(0)` empties the very array that is returned below, so the tests go on watching the
  // same list. All requests get the same answer.
  for (const request of sent.splice(0)) request.answer({ lastName: 'Quist' })
  if (!userId) await lastName.fill('Quist')
  return { sent, onLeave }
}

test('what could not be saved is still there, and is not left behind without a question', async () => {
  const { sent, onLeave } = await openWizard()
  await button('Done').click()
  // The save is now under way and unanswered, which is the moment the back button has to be held
  // off.
  await expect.poll(() => sent.length).toBe(1)
  // A phone's back button would leave it behind before the answer.
  expect([...backButton.answers].some((answer) => answer())).toBe(true)
  sent[0].refuse()
  await expect.element(lastName).toHaveValue('Quist')
  await button('Close').click()
  // Cancel answers the question raised by Close. Had Close left straight away, there would be no
  // such button and `onLeave` would have been called.
  await button('Cancel').click()
  expect(onLeave).not.toHaveBeenCalled()
})

test('positions that were ticked but not confirmed are not shown', async () => {
  await openWizard()
  await button('Position on pitch').click()
  await button('Goalkeeper').click()
  // Escape closes the choice without confirming it. The button is then looked up by its exact
  // name, so the test fails if the ticked position has found its way into the label.
  await userEvent.keyboard('{Escape}')
  await expect.element(button('Position on pitch')).toBeVisible()
})

test('a check that has failed finds nobody missing, whatever other searches do', async () => {
  const { sent } = await openWizard()
  await page.getByText('Check if the player').click()
  await expect.poll(() => sent.length).toBe(1)
  // A refused search has to show as an error and not as zero results, which would read as a player
  // who is not known yet.
  sent[0].refuse()
  const failure = page.getByText('An error occurred while searching')
  await expect.element(failure).toBeVisible()
  // The failure must outlast this other search, although both go through one context.
  await button('Search teams').click()
  await expect.element(failure).toBeVisible()
})

test('players of the same name are shown above what was entered, also to whoever came from the search', async () => {
  const { sent } = await openWizard()
  const dispatch = vi.fn()
  // The search screen already lies below the wizard. Going back to it would drop the wizard and
  // the entered name with it.
  const routes = [{ name: 'ScoutingGlobalSearch' }, { name: 'ScoutingPlayerWizard' }]
  Navigation.setNavigator({ isReady: () => true, getRootState: () => ({ routes }), dispatch } as never)
  await page.getByText('Check if the player').click()
  await expect.poll(() => sent.length).toBe(1)
  sent[0].answer({ results: [{ id: 'u-1', type: 'player', label: 'Quist' }], total: 1 })
  await page.getByText(/Tap to show search/).click()
  // 'PUSH' proves that a new search screen goes on top of the wizard, even though a route of that
  // name exists further down.
  expect(dispatch.mock.lastCall?.[0]).toMatchObject({
    type: 'PUSH',
    payload: { params: { defaultSearchTxt: 'Quist' } },
  })
  // `Navigation` is shared by the tests in this module, so the fake navigator is taken out again.
  Navigation.setNavigator(null)
})

test('a contract is not left behind without a question either', async () => {
  const { onLeave } = await openWizard('u-1')
  await button('Next').click()
  // An empty contract is enough to count as an edit, because the history is no longer the one from
  // the mount.
  await button('Add a contract').click()
  await button('Close').click()
  await button('Cancel').click()
  expect(onLeave).not.toHaveBeenCalled()
})

test('the second of two quick taps does not delete the next contract, too', async () => {
  await openWizard('u-1')
  await button('Next').click()
  for (const club of ['Eastgate', 'Northshore']) {
    await button('Add a contract').click()
    // A new contract goes to the top, so `first()` is the one just added. The list ends as
    // Northshore, Eastgate.
    await page.getByLabelText('Club name').first().fill(club)
  }
  const pass = holdClock()
  // The first tap removes Northshore, and Eastgate moves up under the pointer. If the second tap
  // counted, no club name would be left for the next line to find.
  await userEvent.dblClick(button('Delete').first())
  await expect.element(page.getByLabelText('Club name')).toHaveValue('Eastgate')
  pass(500)
})

test('the team is the one created now, needs a season, and can be done without', async () => {
  await openWizard()
  // This team exists before the panel asks for one, so it must not be the one that gets selected.
  await button('Make Old Mill').click()
  await button('Next').click()
  await button('Next').click()
  await button('Create a team').click()
  await button('Make New Mill').click()
  await expect.element(page.getByText('New Mill', { exact: true })).toBeVisible()
  // A team is chosen but no season, so Next has to stay on the panel and mark the gap.
  await button('Next').click()
  await expect.element(page.getByText('Input required')).toBeVisible()
  await button('Back to team choice').click()
  // With the team gone the season is no longer demanded, and the same button now leads on to the
  // summary.
  await button('Next').click()
  await expect.element(page.getByRole('heading')).toHaveTextContent('Summary')
})
