import { Icon } from './Icon'

export type SportIconProps = { size?: number; color?: string; sportId?: string | null }

export const PlayerIcon = ({ size, color }: SportIconProps) => (
  <Icon name="account-multiple-outline" size={size} color={color} />
)
