/**
 * Turns a named size into its number, passes numbers through, 0 included, and falls back to 48.
 */
const sizes = { xs: 24, sm: 32, md: 40, lg: 64, xl: 96, '2xl': 128 } as const
const defaultSize = 48

export type AvatarSize = keyof typeof sizes | number

export const getAvatarSize = (size?: AvatarSize | null): number =>
  typeof size === 'number' ? size : ((size && sizes[size]) ?? defaultSize)
