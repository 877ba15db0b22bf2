/*
 * Shows who can see a dashboard: a club icon, a lock or an eye.
 */
import { Visibility } from '#/model/enums'
import { ClubIcon } from './ClubIcon'
import { Icon } from './Icon'
import type { DrawingProps } from './SvgIcon'

type Props = DrawingProps & { type?: string | null }

/**
 * The eye also stands for a null or unknown `type`.
 */
export const PerfbiDashboardVisibilityIcon = ({ type, ...props }: Props) =>
  type === Visibility.Club ? (
    <ClubIcon {...props} />
  ) : (
    <Icon {...props} name={type === Visibility.Priv ? 'lock-outline' : 'eye-outline'} />
  )
