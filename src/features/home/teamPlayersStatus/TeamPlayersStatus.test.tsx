/*
 * Runs the whole status widget in a browser with its real context providers and replaces only the
 * outermost parts: the API client, the session and the toasts. The fake client records each
 * request, can fail or hold chosen ones, and otherwise answers from a small fixed world of two
 * teams and three players. The tests steer it through the shared variables failing and
 * statusSaved, then act by button labels as a user would. Those variables are reset before each
 * test, so a test must set them itself.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { APIClient } from '#/api/APIClient'
import { FormTypesContextProvider } from '#/club/players/FormTypesContextProvider'
import { PlayersContextProvider } from '#/club/players/PlayersContextProvider'
import { initTranslator } from '#/i18n/toolkit'
import { NavigatorContextProvider } from '#/navigation/NavigatorContextProvider'
import { ToastRef } from '#/navigation/toasts'
import { ParseContext } from '#/session/ParseContext'
import { userPreferences } from '#/session/PreferenceManager'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { DashboardContextProvider } from '../DashboardContextProvider'
import { TeamPlayersStatus } from './TeamPlayersStatus'

/**
 * The user id is the bare first name while the player id starts with p-, so mixing up the two
 * would show in the request urls and in the callback.
 */
const player = (firstName: string, teamId: string, status: string, groupId?: string) => ({
  playerId: `p-${firstName}`,
  userId: firstName,
  firstName,
  lastName: 'Li',
  status,
  positionGroupId: '1',
  teams: [{ teamId }],
  groups: groupId ? [{ groupId }] : [],
})
const formType = (id: string, label: string) => ({ id, label, color: '#f97316', activeInAccount: true })

/**
 * Holds verb and url in the order of sending, including requests that then fail.
 */
let sent: string[]
/**
 * Requests matching this throw. Leave the g flag off such a pattern, since test would then
 * remember its position from one call to the next.
 */
let failing: RegExp | null
/** A new status is saved once this is. */
let statusSaved: Promise<void>

/**
 * The first matching condition wins, and the request is the verb and the url in one string. The
 * body is used only where the reply has to reflect what was sent.
 */
const answer = (request: string, body?: unknown): unknown => {
  if (request.includes('/form-types'))
    return { types: [formType('apte', 'Fit'), formType('to_check', 'To check'), formType('blesse', 'Injured')] }
  if (request.includes('/community-group')) return { groups: [{ id: 'keepers', name: 'Keepers' }] }
  // The reply holds the players of both teams whatever the request asks for, so the widget itself
  // has to keep Cleo of team B out of team A's cards.
  if (/seasons.*players/.test(request))
    return [player('Ana', 'A', 'apte', 'keepers'), player('Bo', 'A', 'partiel'), player('Cleo', 'B', 'apte')]
  if (request.includes('/football-games')) {
    // The team's letter is reused as the id of its game, which lets the lineup reply below tell
    // the teams apart.
    const [, team] = request.match(/football-teams\/(\w)/) ?? []
    return { _embedded: { 'kv:footballGame': [{ _links: { self: { href: `/football-games/${team}` } } }] } }
  }
  // In team A's game both get 0 minutes, which checks that zero is shown and not treated as
  // missing. In another game Ana gets 70 and Cleo, at index 1, gets 71.
  if (request.endsWith('/lineup'))
    return ['Ana', 'Cleo'].map((name, index) => ({
      playerIdentity: { playerId: `p-${name}` },
      playedTime: request.includes('/games/A') ? 0 : 70 + index,
    }))
  if (request.endsWith('/status')) return body
  if (request.endsWith('/filtered')) {
    // Bo alone has comments. They come oldest first although the row is expected to show the newer
    // one, and just the older one is by the connected user.
    const isOfBo = request.includes('/Bo/')
    return isOfBo
      ? [
          { id: '1', content: 'Old ankle', date: '2026-01-01T10:00:00.000Z', authorUserId: 'me' },
          { id: '2', content: 'New ankle', date: '2026-02-01T10:00:00.000Z', authorUserId: 'other' },
        ]
      : []
  }
  // Sends the posted body back with an id and an author added. A deletion's url ends in the
  // comment's id, so it does not match here and gets null.
  if (request.endsWith('/comments-v2')) return { id: '3', authorUserId: 'me', ...(body as object) }
  return null
}
/**
 * The order matters: record, then fail, then wait. A status request that is being held is
 * therefore already in sent, and a failing one does not wait.
 */
const send = (verb: string) => async (url: string, body?: unknown) => {
  const request = `${verb} ${url}`
  sent.push(request)
  if (failing?.test(request)) throw new Error('Error HTTP 503')
  if (request.endsWith('/status')) await statusSaved
  return answer(request, body)
}
/**
 * Has just these three verbs, so code that used another one would throw here.
 */
const dao = { baseUri: '', get: send('GET'), post: send('POST'), del: send('DELETE') } as unknown as APIClient

/**
 * Both teams get the same modules, so the argument alone sets what the user may do, whichever team
 * is chosen.
 */
const open = (modules: object, onPressPlayer = vi.fn()) => {
  const team = (teamId: string, fullName: string) => ({ teamId, fullName })
  const doctor = {
    dao,
    accountSubscriptionId: 'acc',
    accountStatus: 'connected',
    connectedUserId: 'me',
    profileUserType: 'coach',
    locale: 'en-GB',
    sportId: 'football',
    seasonId: 's',
    lastActiveSeasonId: 's',
    teamsPerSeason: { s: ['A', 'B'] },
    allTeamsMap: { A: team('A', 'First team'), B: team('B', 'Under 19') },
    allTeamsPermissionsMap: { A: modules, B: modules },
    permissions: {},
    teamAccountSubscriptionMap: {},
    featureAccess: defaultAppConfiguration,
  } as unknown as SdkContextValue
  return render(
    <SdkContext value={doctor}>
      <ParseContext value={{ featureUpdater: [], loadingMap: {} } as never}>
        <NavigatorContextProvider>
          <PlayersContextProvider>
            <FormTypesContextProvider>
              <DashboardContextProvider dashboardSeasonId="s">
                <TeamPlayersStatus onPressPlayer={onPressPlayer} />
              </DashboardContextProvider>
            </FormTypesContextProvider>
          </PlayersContextProvider>
        </NavigatorContextProvider>
      </ParseContext>
    </SdkContext>,
  )
}

/**
 * A string matches part of a name, so 'Injured' also finds the card 'Injured / RTT'. That is why
 * press takes the last match.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name })
/** On the topmost sheet. */
const press = (name: string | RegExp) => button(name).last().click()
const text = (content: string | RegExp) => page.getByText(content)

const notifySuccess = vi.fn()
const notifyError = vi.fn()

// The toast ref is shared by the whole app, so mocks are put in before a test and taken out after
// it. The resolved promise lets status requests through at once unless a test replaces it.
beforeEach(() => {
  initTranslator('en-GB')
  userPreferences.init()
  sent = []
  failing = null
  statusSaved = Promise.resolve()
  ToastRef.current = { notifySuccess, notifyError, notifyInfo: vi.fn(), notifyWarning: vi.fn() }
})
afterEach(() => {
  ToastRef.current = null
  // Resets the calls of the shared notify mocks, so that counts such as the two successes below
  // belong to one test.
  vi.clearAllMocks()
})

test('a doctor marks a player, says why, and moves him to the injured', async () => {
  const onPressPlayer = vi.fn()
  await open({ player: true, game: true, medical: true }, onPressPlayer)
  // This is Bo's comment, shown in his row before any dialog is open.
  await expect.element(text('New ankle')).toBeVisible()
  await expect.element(button("Li Ana (0')")).toBeVisible()

  failing = /status$/
  await press("Update player's status, Fit")
  await press('To check')
  await expect.poll(() => notifyError).toHaveBeenCalledOnce()
  failing = null
  // The label still says Fit, so the failed request has left the status as it was.
  await press("Update player's status, Fit")
  await press('To check')
  // Marking a player as to check leads to a question named after him, and Yes opens the comment
  // field.
  await expect.element(page.getByRole('alertdialog', { name: 'Li Ana' })).toBeVisible()
  await press('Yes')

  failing = /comments-v2$/
  const comment = page.getByRole('textbox', { name: 'Comment' })
  await comment.fill('Sore knee')
  await press('Add comment')
  await expect.element(page.getByRole('alert')).toHaveTextContent('An error occured while creating a comment')
  // The failed creation must not cost the user the text; the second press sends it again.
  await expect.element(comment).toHaveValue('Sore knee')
  failing = null
  await press('Add comment')
  await expect.element(text('Sore knee')).toBeVisible()
  await expect.element(button("Li Ana (0')")).toBeVisible()

  await press("Update player's status, To check")
  // The card behind the sheet is called "Injured / RTT".
  await press(/Injured(?! \/)/)
  await expect.element(button('Injured / RTT - 1 player')).toBeVisible()
  // Two statuses and one comment were saved by now, yet just two success toasts are expected.
  expect(notifySuccess).toHaveBeenCalledTimes(2)
  await press("Li Ana (0')")
  // The third argument is there because Ana now stands on the injured card.
  expect(onPressPlayer).toHaveBeenCalledExactlyOnceWith('p-Ana', 'Li Ana', 'Rtt')
  // Two status changes and a comment must not fetch the game again.
  expect(sent.filter((request) => request.includes('football-games'))).toHaveLength(1)
})

test('what is being written about a player stays while a new status moves him to another card', async () => {
  // Keeps the status request open until resolve is called, so the dialog can be opened and filled
  // while the change is still under way.
  const { promise, resolve } = Promise.withResolvers<void>()
  statusSaved = promise
  await open({ player: true, medical: true })
  await press("Update player's status, Fit")
  await press('Injured')
  await press('Medical comments, Li Ana')
  const comment = page.getByRole('textbox', { name: 'Comment' })
  await comment.fill('Sore knee')
  resolve()
  // Waits until Ana has changed cards, and with that her row has been drawn anew. The text must
  // survive this, so it cannot live inside the row.
  await expect.element(text('Injured / RTT - 1 player')).toBeInTheDocument()
  await expect.element(comment).toHaveValue('Sore knee')
  await press('Add comment')
  // The url carries the user id Ana and not the player id p-Ana.
  await expect.poll(() => sent.at(-1)).toBe('POST /product/account-subscriptions/acc/users/Ana/comments-v2')
})

test('one deletes only what one has written', async () => {
  // The paramedical module takes the place of medical here and has to open the comments as well.
  await open({ player: true, game: true, paramedical: true })
  await press('Medical comments, Li Bo')
  await expect.element(text('Old ankle')).toBeVisible()
  await press('Delete')
  await press('Confirm')
  await expect.element(text('Old ankle')).not.toBeInTheDocument()
  expect(sent).toContain('DELETE /product/account-subscriptions/acc/users/Bo/comments-v2/1')
  // The remaining comment is by somebody else, so no delete button may be left.
  await expect.element(button('Delete')).not.toBeInTheDocument()
})

test('the settings narrow the players, and another team has its own minutes', async () => {
  await open({ player: true, game: true })
  await expect.element(button('Team - 2 players')).toBeVisible()
  await press('Settings')
  await press('Groups')
  await press('Keepers')
  await press('Done')
  await press('Validate')
  // Of Ana and Bo only Ana belongs to the keepers, so the count drops from 2 to 1.
  await expect.element(button('Team - 1 player')).toBeVisible()

  await press('Settings')
  await press(/^Team, First team/)
  await press('Under 19')
  await press('Validate')
  // Cleo's 71 minutes come from team B's game; had team A's minutes been kept, they would read 0.
  await expect.element(button("Li Cleo (71')")).toBeVisible()
  // The group chosen for the first team is gone: changing the team empties groupIds in the saved
  // settings.
  expect(userPreferences.get('mobile.app.dashboard.team_players_status')).toEqual({ activeTeamId: 'B', groupIds: [] })
  // This user has neither medical module, so comments must not even be requested.
  expect(sent.some((request) => request.includes('comments'))).toBe(false)
})
