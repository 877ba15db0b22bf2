/*
 * Checks what a dashboard page is opened with and what is dropped when it ends: its address, its
 * view of the session, its token and its requests. The store test runs the screen's config in a
 * real store, while the others call the functions directly. One session fixture serves the context
 * and token tests.
 */
import { expect, test } from 'vitest'
import { settings } from '#/settings'
import { createStore } from '#/store/engine'
import { configPerfbiDashboard, type PerfbiDashboardProps } from './dashboardScreenStore'
import { computeDefaultUri } from './pageAddress'
import { createPageContext, type PageSession, renewToken } from './pageContext'

// Characters that mean something in an address must stay inside their own segment or parameter:
// '../d?1' becomes '..%2Fd%3F1'. The comma between two players stays bare, which tells it from one
// inside an id. A null date and an empty session leave no parameter.
test('ids from records can lead the page nowhere else', () => {
  const address = computeDefaultUri('../d?1', null, 'light', false, null, 't&1', '', ['p,1', 'p2'])
  expect(address).toBe(`${settings.dashboardsUriProd}/app/view/..%2Fd%3F1?theme=light&teamId=t%261&playerIds=p%2C1,p2`)
  expect(computeDefaultUri('d', 's', 'dark', true)).toBe(`${settings.dashboardsUriQa}/snapshots/s?theme=dark`)
})

// Both endings run on one store, with the flag and a request set again before each. An empty list
// is enough as a request, since it isn't null. The reload isn't awaited, so the check sees what is
// cleared before the pause.
test('what a page asked for ends with it', () => {
  const { actions, getView } = createStore(configPerfbiDashboard, { dashboards: [] } as unknown as PerfbiDashboardProps)
  for (const end of [actions.onSetErrorHandler, actions.onForceReload]) {
    actions.onSetReportStatus(true)
    actions.onSetVisibleLinkedEntities([])
    end()
    expect(getView().state).toMatchObject({ isDownloadReportEnabled: false, linkedEntities: null })
  }
})

/**
 * Team 3 has no permission entry and team 4 no record in teamsMap, so neither may come out. Team 2
 * stands before 1 to show that the result is sorted by name.
 */
const session = {
  dao: { token: 'secret', baseUri: 'https://club', storageUri: 'https://files' },
  accountSubscriptionId: 'A',
  profileUserType: 'coach',
  sportId: null,
  seasons: [{ id: '25' }],
  permissions: { performance_bi: true },
  visibleTeamIds: ['2', '1', '3', '4'],
  allTeamsPermissionsMap: { 1: { performance_bi: true }, 2: { performance_bi: true }, 4: { performance_bi: true } },
  teamsMap: { 1: { teamId: '1', fullName: 'A' }, 2: { teamId: '2', fullName: 'B' }, 3: { teamId: '3', fullName: 'C' } },
  featureAccess: { feature: { gameV2: true }, scouting: { view_status: true, actions: { change_status: true } } },
} as unknown as PageSession

// The same rights give 'rw' on a dashboard and 'r' on a report. The null accountSubscriptionId is
// what turns the session into a player's.
test.each([
  ['a dashboard', {}, null, { scoutingStatusAccess: 'rw', readonly: false, hasPerfBI: true }],
  ['a report', {}, 's', { scoutingStatusAccess: 'r', readonly: true, hasPerfBI: true }],
  [
    'a player',
    { accountSubscriptionId: null },
    's',
    { scoutingStatusAccess: 'n', readonly: true, hasPerfBI: false, isPlayer: true, accountSubscriptionId: null },
  ],
])('what the page of %s is told', (_name, change, snapshotId, expected) => {
  // The fixture has no club, so clubLogoUrl is undefined and must vanish once the context goes
  // through JSON.
  const context = createPageContext({ ...session, ...change } as PageSession, { snapshotId, isDark: true }, {})
  expect(context).toMatchObject({ ...expected, sso: 'secret', sportId: 'omnisports', theme: 'dark', hasGameV2: true })
  expect(context.visibleTeams.map(({ name }) => name)).toEqual(['A', 'B'])
  expect(JSON.parse(JSON.stringify(context))).not.toHaveProperty('clubLogoUrl')
})

test('each time that a page asks, it gets a valid token', async () => {
  const context = createPageContext(session, { isDark: false }, {})
  const dao = {
    token: 'outdated',
    // Writes the token on the object itself, so the test passes only if the token is read after
    // the wait.
    async preHandler() {
      this.token = 'valid'
    },
  }
  expect(await renewToken(context, dao)).toEqual({ ...context, sso: 'valid' })
})
