/*
 * Renders the lazy, hide-when-empty card in a real browser page against hand-made stores, and
 * checks what a user can see and press. The open helper builds the contexts around the card and
 * returns the navigation mock. The fake list never changes after a request, so each test fixes the
 * outcome through the list it passes in and through what its request mock does.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import {
  AccountGenericStatusesContext,
  type AccountGenericStatusesValue,
} from '#/club/account/AccountGenericStatusesContext'
import { PerfbiSnapshotContext, type PerfbiSnapshotValue } from '#/club/performance/PerfbiSnapshotContext'
import { NavigatorContextProvider } from '#/navigation/NavigatorContextProvider'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { PerfbiLastSnapshotsCard } from './PerfbiLastSnapshotsCard'

/**
 * The casts let the stores hold only what the card reads. There is no onRemoveSnapshotMapItem
 * here: the card calls it only when isLazy is off.
 */
const open = async (snapshots: object[], onGetPerfbiSnapshots: () => Promise<unknown>) => {
  const onNavigateToSnapshot = vi.fn()
  const dashboardMap = { d: { dashboardId: 'd', label: 'Player report', type: 'snapshot', mode: 'scouting' } }
  const store = {
    snapshotsMap: { key: { snapshots, dashboardMap } },
    onGetPerfbiSnapshots,
    loadingMap: {},
    loadingParallelMap: { onChangeSnapshotStatus: {} },
  }
  // The first report's statusId s has to lead to the label Validated through this list.
  const statuses = {
    accountGenericStatuses: { statuses: { snapshot_scouting: [{ id: 's', label: 'Validated' }] } },
    loadingMap: {},
    onLazyGetAccountGenericStatuses: async () => undefined,
  }
  await render(
    <SdkContext value={{ connectedUserId: 'me', featureAccess: {} } as SdkContextValue}>
      <NavigatorContextProvider>
        <StoreProvider
          context={AccountGenericStatusesContext}
          value={statuses as unknown as AccountGenericStatusesValue}
        >
          <StoreProvider context={PerfbiSnapshotContext} value={store as unknown as PerfbiSnapshotValue}>
            <PerfbiLastSnapshotsCard
              isLazy
              hideEmpty
              keyId="key"
              entity={{ id: 'G', type: 'scouting_game_v2' }}
              getCount={50}
              onNavigateToSnapshot={onNavigateToSnapshot}
            />
          </StoreProvider>
        </StoreProvider>
      </NavigatorContextProvider>
    </SdkContext>,
  )
  return onNavigateToSnapshot
}

test('reports that are there are shown without asking again', async () => {
  const onGet = vi.fn(async () => undefined)
  const createdAt = '2024-06-17T08:00:00.000Z'
  const onNavigateToSnapshot = await open(
    [
      { id: '1', title: 'Finished', createdAt, dashboardId: 'd', statusId: 's' },
      { id: '2', title: 'Draft', createdAt, isDraft: true, sharing: { connectedUserRole: 'editor' } },
    ],
    onGet,
  )
  // Clicks wait for their element, so the skeleton of the first render needs no wait of its own.
  // The third argument is true only for the draft, whose user is an editor.
  for (const title of ['Finished', 'Draft']) await page.getByText(title, { exact: true }).click()
  expect(onNavigateToSnapshot.mock.calls).toEqual([
    ['1', 'Finished', false],
    ['2', 'Draft', true],
  ])
  await expect.element(page.getByText('Player report')).toBeVisible()
  await expect.element(page.getByLabelText('Validated')).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Submit report' })).toBeVisible()
  // A lazy card with a filled list returns before it makes the request.
  expect(onGet).not.toHaveBeenCalled()
})

test('a failure can be mended, and no report leaves no card', async () => {
  // The first call, made on mounting, fails and brings up Retry. Later calls resolve, but the list
  // stays empty.
  const onGet = vi
    .fn<() => Promise<unknown>>()
    .mockRejectedValueOnce(new Error('Error HTTP 503'))
    .mockResolvedValue(null)
  await open([], onGet)
  await page.getByRole('button', { name: 'Retry' }).click()
  // The card still shows its heading while the second request runs, so its absence has to be
  // polled for.
  await expect.poll(() => page.getByText('Last reports').query()).toBeNull()
  expect(onGet).toHaveBeenCalledTimes(2)
})
