/*
 * Draws the same hospital icon whatever the provider is, and nothing without one.
 */
import { Icon } from '#/ui/components/Icon'

type Props = { provider: string | null | undefined; size?: number; color?: string }

export const MedicalProviderSyncIcon = ({ provider, size = 26, color }: Props) =>
  provider ? <Icon name="hospital-box" size={size} color={color} /> : null
