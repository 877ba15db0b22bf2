/*
 * Draws a fixed two-colour SVG through SvgIcon and leaves the other icon props to the caller.
 */
import { SvgIcon, type SvgIconProps } from '#/ui/components/SvgIcon'

/**
 * Both paths name their own fill, and the second lies on top because SVG paints in document order.
 */
const drawing =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 109"><defs><clipPath id="edge"><path d="M0 0H100V108.539H0Z"/></clipPath></defs><g clip-path="url(#edge)"><path fill="#FF0000" d="M96.17 68.59A49.9 49.9 0 1 0 65.32 97.36Q76.77 97.5 92.89 108.86Q87.13 86.75 96.17 68.59Z"/><path fill="#FFFFFF" d="M31.54 26.15L43.08 26.15L43.08 44.23L55.38 26.15L70 26.15L52.69 48.85L71.54 73.85L56.92 73.85L43.08 55L43.08 73.85L31.54 73.85Z"/></g></svg>'

export const KorvelAColorIcon = (props: Omit<SvgIconProps, 'xml'>) => <SvgIcon {...props} xml={drawing} />
