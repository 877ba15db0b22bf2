/*
 * Checks which page and filters a retry sends, using the real store engine and a mocked request.
 */
import { expect, test, vi } from 'vitest'
import { initialSnapshotFilters } from '#/club/performance/snapshotFilters'
import { createStore } from '#/store/engine'
import { configPerfbiSnapshots, type PerfbiSnapshotsProps } from './snapshotsStore'

test('a retry asks for the page that failed, so that reports by other filters never join the list', async () => {
  const onGetPerfbiSnapshots = vi.fn(async () => undefined)
  const { actions, mount } = createStore(configPerfbiSnapshots, {
    keyId: 'all',
    entry: { snapshots: [{ id: '1' }], page: 0, totalPage: 3 },
    onGetPerfbiSnapshots,
  } as unknown as PerfbiSnapshotsProps)
  mount()
  const unread = { ...initialSnapshotFilters, readStatus: 'unread' }
  // Only the next call fails, which is the one that the filter change sets off for page 0.
  onGetPerfbiSnapshots.mockRejectedValueOnce(new Error('Error HTTP 503'))
  await actions.onFiltersChange(unread)
  actions.onRetry()
  expect(onGetPerfbiSnapshots).toHaveBeenLastCalledWith('all', 0, unread, undefined)
  // This call succeeds, yet it moves the remembered page to 1, so the retry follows it.
  await actions.onGetSnapshots(1)
  actions.onRetry()
  expect(onGetPerfbiSnapshots).toHaveBeenLastCalledWith('all', 1, unread, undefined)
})
