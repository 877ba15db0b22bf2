/*
 * The home as one of the bottom tabs.
 */
import { DashboardRoot } from './DashboardRoot'

export const DashboardTabRoot = () => <DashboardRoot type="BottomTab" />
