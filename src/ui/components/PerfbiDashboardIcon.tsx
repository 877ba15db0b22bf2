import { Icon } from './Icon'

export const PerfbiDashboardIcon = ({ size, color }: { size?: number; color?: string }) => (
  <Icon name="brain" size={size} color={color} />
)
