/*
 * Shows the calendar as a stack screen, without tab bar height.
 */
import { CalendarRoot } from './CalendarRoot'

export const CalendarTabRoot = () => <CalendarRoot type="Stack" />
