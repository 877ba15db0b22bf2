/*
 * Shows the reports as a stack screen, without a create button.
 */
import { PerfbiSnapshotsRoot } from './PerfbiSnapshotsRoot'

export const PerfbiSnapshotsStackRoot = () => <PerfbiSnapshotsRoot type="Stack" />
