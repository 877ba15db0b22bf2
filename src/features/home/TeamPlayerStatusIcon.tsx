/*
 * Draws a shield with a plus in it.
 */
import { type DrawingProps, SvgIcon } from '#/ui/components/SvgIcon'
import { draw } from '#/ui/icons/draw'

/**
 * Built once, when the module loads, and shared by all icons; the path stays within 20 by 25.
 */
const shieldWithPlus = draw(
  '20 25',
  'M10 .5l9 3.4v8.3q0 7.9-9 12.3-9-4.4-9-12.3V3.9zM10 2.6L3 5.3v6.9q0 6.2 7 10 7-3.8 7-10V5.3zM9 8h2v3.5h3.5v2H11V17H9v-3.5H5.5v-2H9z',
)

export const TeamPlayerStatusIcon = (props: DrawingProps) => <SvgIcon {...props} xml={shieldWithPlus} />
