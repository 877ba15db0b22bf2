/*
 * Fixes the list's type to a bottom tab, for use without props.
 */
import { PerfbiDashboardListRoot } from './PerfbiDashboardListRoot'

export const PerfbiDashboardListTabRoot = () => <PerfbiDashboardListRoot type="BottomTab" />
