/*
 * Draws a performance icon from a fixed SVG, which the caller's props can't replace. The even-odd
 * rule leaves the board hollow, so the tick, a path of its own, stays visible inside it.
 */
import { type DrawingProps, SvgIcon } from '#/ui/components/SvgIcon'

/** A clipboard with a tick. */
const drawing =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 43.71 57.99"><path fill-rule="evenodd" d="M13 5.5A4 4 0 0 1 17 2H26.7A4 4 0 0 1 30.7 5.5H38.7A5 5 0 0 1 43.7 10.5V53A5 5 0 0 1 38.7 58H5A5 5 0 0 1 0 53V10.5A5 5 0 0 1 5 5.5ZM13 9.5H5A1 1 0 0 0 4 10.5V53A1 1 0 0 0 5 54H38.7A1 1 0 0 0 39.7 53V10.5A1 1 0 0 0 38.7 9.5H30.7A4 4 0 0 1 26.7 13H17A4 4 0 0 1 13 9.5Z"/><path d="M12.4 31.6 19.2 38.4 32.2 25.4 35 28.2 19.2 44 9.6 34.4Z"/></svg>'

/**
 * The view box is taller than wide, about 44 by 58, unlike a square icon.
 */
export const PerformanceIcon = (props: DrawingProps) => <SvgIcon {...props} xml={drawing} />
