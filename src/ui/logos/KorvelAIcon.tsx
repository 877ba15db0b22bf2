/*
 * Draws a fixed SVG through SvgIcon; its single path names no fill, so the drawing brings no
 * colour of its own.
 */
import { SvgIcon, type SvgIconProps } from '#/ui/components/SvgIcon'

const drawing =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 130 142"><path d="M125.27 89.35A65 65 0 1 0 85.09 126.82Q100 127 121 141.8Q113.5 113 125.27 89.35ZM41 34L56 34L56 57.5L72 34L91 34L68.5 63.5L93 96L74 96L56 71.5L56 96L41 96Z"/></svg>'

export const KorvelAIcon = (props: Omit<SvgIconProps, 'xml'>) => <SvgIcon {...props} xml={drawing} />
