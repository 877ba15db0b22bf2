/*
 * Draws the system's activity indicator, in the theme's readable primary colour unless another is
 * given.
 */
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native'
import { useTheme } from '#/ui/theme/useTheme'

export const Spinner = ({ color, ...props }: ActivityIndicatorProps) => {
  const { readable } = useTheme()
  return <ActivityIndicator color={color || readable.primary} {...props} />
}
