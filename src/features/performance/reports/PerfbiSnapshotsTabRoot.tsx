/*
 * Shows the reports as a bottom tab, without a create button.
 */
import { PerfbiSnapshotsRoot } from './PerfbiSnapshotsRoot'

export const PerfbiSnapshotsTabRoot = () => <PerfbiSnapshotsRoot type="BottomTab" />
