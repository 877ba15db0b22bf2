/*
 * Draws a team's crest as an SVG data address, with a color chosen from its name, so no image file
 * is needed.
 */
import { choose } from './demo/clubEvents'

const colors = ['#1d4ed8', '#b91c1c', '#15803d', '#a16207', '#6d28d9', '#0f766e', '#be185d', '#1f2937']
const shield = 'M20 2 36 7v12c0 10-7 16-16 19C11 35 4 29 4 19V7z'

/** The address of a shield that always is the same for one team. */
export const drawCrest = (name: string) => {
  const color = colors[choose(name, colors.length)]
  // Later paths cover earlier ones: white shield, colored right half, then the outline.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40" width="160" height="160">
<path d="${shield}" fill="#fff"/><path d="M20 2 36 7v12c0 10-7 16-16 19z" fill="${color}"/>
<path d="${shield}" fill="none" stroke="${color}" stroke-width="3" stroke-linejoin="round"/>
</svg>`
  return `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`
}
