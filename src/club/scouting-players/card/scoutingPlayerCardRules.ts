/*
 * Works out the badge number and footer shade of a player card.
 */
import { darken, lighten } from '#/ui/theme/colors'

const largestCount = 99

/** What a badge tells; nothing for no count. */
export const getScoutingPlayerDataCount = (count?: number | string | null): number | undefined => {
  // Text such as "12" counts too. Null and "abc" parse to NaN, which like 0 gives nothing, while
  // 150 gives 99.
  const number = Number.parseInt(String(count), 10)
  return number ? Math.min(number, largestCount) : undefined
}

const shade = 0.1

export const getScoutingPlayerCardFooterColor = (color: string, isDark: boolean) =>
  isDark ? lighten(color, shade) : darken(color, shade)
