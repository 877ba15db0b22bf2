/** Colours that keep their meaning in light and dark mode. */
export const kvColor = {
  blue: { light: '#93c5fd', main: '#3b82f6', dark: '#1e3a8a' },
  green: { light: '#86efac', main: '#22c55e', dark: '#388E3C' },
  red: { lighter: '#fddfdf', light: '#fca5a5', main: '#dc2626', dark: '#7f1d1d' },
  orange: { light: '#fdba74', main: '#f97316', dark: '#c2410c' },
  yellow: { light: '#fff176', main: '#eab308', dark: '#f57f17' },
  purple: { light: '#8861ff', main: '#6c3bff', dark: '#651FFF' },
  grey: { lighter: '#f0f0f0', light: '#e0e0e0', main: '#9e9e9e', dark: '#616161', darker: '#424242' },
  blueGrey: { lighter: '#CFD8DC', light: '#cbd5e1', main: '#64748b', dark: '#334155', darker: '#263238' },
  disabled: '#737373',
} as const

/**
 * Flattened in the order above, so moving a shade changes what interpolateKvColors returns; the
 * single disabled grey is left out.
 */
const shades: string[] = Object.values(kvColor).flatMap((group) =>
  typeof group === 'string' ? [] : Object.values(group),
)

/** That many colours, spread evenly over the palette. */
export const interpolateKvColors = (count?: number | null): string[] => {
  if (!count || !(count > 0)) return []
  // With 29 shades, 3 colours give a step of 9 and the places 0, 9 and 18. Above 29 the step stays
  // 1 and the remainder starts the palette over, so colours repeat.
  const step = Math.max(1, Math.floor(shades.length / count))
  return Array.from({ length: count }, (_, index) => shades[(index * step) % shades.length])
}
