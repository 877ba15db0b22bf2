/*
 * The home as a screen of its own in a stack.
 */
import { DashboardRoot } from './DashboardRoot'

export const DashboardStackRoot = () => <DashboardRoot type="Stack" />
