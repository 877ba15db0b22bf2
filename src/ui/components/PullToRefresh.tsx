/*
 * Tints the platform's refresh spinner white in dark themes and black in light ones, unless the
 * caller's props say otherwise.
 */
import { RefreshControl, type RefreshControlProps } from 'react-native'
import { useTheme } from '#/ui/theme/useTheme'

export const PullToRefresh = (props: RefreshControlProps) => {
  const { isDark } = useTheme()
  const tint = isDark ? '#ffffff' : '#000000'
  return <RefreshControl tintColor={tint} colors={[tint]} {...props} />
}
