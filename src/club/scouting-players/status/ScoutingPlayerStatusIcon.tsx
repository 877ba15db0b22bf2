import { SvgIcon } from '#/ui/components/SvgIcon'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'

type Props = { svg?: string | null; size?: number; color?: string }

/** The drawing that an account has given to a status. */
export const ScoutingPlayerStatusIcon = ({ svg, size = 18, color }: Props) => {
  const { background } = useTheme()
  return svg ? <SvgIcon xml={svg} size={size} color={color ?? getContrastColor(background.paper)} /> : null
}
