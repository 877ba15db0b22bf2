/*
 * Opens the viewer screen for a snapshot, passing a null title on as undefined.
 */
import { Navigation } from '#/navigation/Navigation'
import type { OpenSnapshot } from './PerfbiSnapshotItem'

export const openSnapshot: OpenSnapshot = (snapshotId, title, shouldFinalizeSnapshot) =>
  Navigation.onNavigate('PerfbiSnapshotViewer', { snapshotId, label: title ?? undefined, shouldFinalizeSnapshot })
