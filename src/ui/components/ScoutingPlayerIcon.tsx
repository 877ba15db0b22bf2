import { Icon } from './Icon'

export const ScoutingPlayerIcon = ({ size, color }: { size?: number; color?: string }) => (
  <Icon name="account-search-outline" size={size} color={color} />
)
