/*
 * Plays a failed list load in the browser with the real providers, the retry message and one
 * status per player. Requests wait in `sent`, and each step takes the oldest one off to answer or
 * refuse it. The test then recovers first one player and then the whole list.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { createTestClient } from '#/api/createTestClient'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { useScoutingUserData } from '../ScoutingUserDataManagerContext'
import { ScoutingUserDataManagerContextProvider } from '../ScoutingUserDataManagerContextProvider'
import { ErrorRetryUserStatus } from './ErrorRetryUserStatus'
import { ScoutingPlayerStatus } from './ScoutingPlayerStatus'
import { ScoutingPlayerStatusesProvider } from './ScoutingPlayerStatusesProvider'

const userIds = ['one', 'two']

const List = () => {
  const onGetUsersStatuses = useScoutingUserData((data) => data.onGetUsersStatuses)
  return (
    <>
      <button type="button" onClick={() => onGetUsersStatuses(userIds)}>
        Search
      </button>
      <ErrorRetryUserStatus userIds={userIds} />
      {userIds.map((userId) => (
        <ScoutingPlayerStatus key={userId} userId={userId} />
      ))}
    </>
  )
}

test('after a failed load of a list each player, or all at once, can be given a status again', async () => {
  const { dao, sent } = createTestClient()
  const { scouting, ...access } = defaultAppConfiguration
  // The defaults are copied with viewing and changing allowed, since without the first no status
  // is drawn and without the second no "Add a status" appears.
  const actions = { ...scouting.actions, change_status: true }
  const featureAccess = { ...access, scouting: { ...scouting, view_status: true, actions } }
  await render(
    <SdkContext value={{ dao, locale: 'en-GB', accountSubscriptionId: 'a', featureAccess } as SdkContextValue}>
      <ScoutingPlayerStatusesProvider>
        <ScoutingUserDataManagerContextProvider>
          <List />
        </ScoutingUserDataManagerContextProvider>
      </ScoutingPlayerStatusesProvider>
    </SdkContext>,
  )
  const add = page.getByText('Add a status')
  // Only the list's message bears this name: players who never loaded offer "Get status" instead.
  const retry = page.getByRole('button', { name: 'Retry' })
  await page.getByText('Search').click()
  sent.shift()?.refuse()
  await expect.element(page.getByRole('alert')).toHaveTextContent('retrieving one or more player statuses')

  // The first such button belongs to "one".
  await page.getByText('Get status').first().click()
  // An empty answer still counts as loaded, so "one" moves on to "Add a status" while "two" keeps
  // his button and the message remains.
  sent.shift()?.answer({ userStatuses: {} })
  await expect.poll(() => add.elements().length).toBe(1)

  await retry.click()
  // The retry names both players, although "one" is known by now.
  expect(sent[0].body).toEqual({ userIds })
  sent.shift()?.answer({ userStatuses: {} })
  await expect.poll(() => add.elements().length).toBe(2)
  await expect.element(page.getByRole('alert')).not.toBeInTheDocument()
})
