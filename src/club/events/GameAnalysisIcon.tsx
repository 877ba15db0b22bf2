/*
 * Draws the icon of a game analysis from a fixed SVG. The drawing is set after the caller's props,
 * so these can change its look but not replace it.
 */
import { type DrawingProps, SvgIcon } from '#/ui/components/SvgIcon'

/** A rising line and a magnifying glass. */
const drawing =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 960 960"><path d="M100 620 320 390 460 520 740 220H610V140H870V400H790V282L464 632 322 500 158 676Z"/><path fill-rule="evenodd" d="M640 480a160 160 0 0 1 131 252L890 851 834 907 715 788A160 160 0 1 1 640 480Zm0 80a80 80 0 1 0 0 160a80 80 0 0 0 0-160Z"/></svg>'

export const GameAnalysisIcon = (props: DrawingProps) => <SvgIcon {...props} xml={drawing} />
