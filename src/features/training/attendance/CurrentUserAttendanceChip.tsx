import { Chip } from '#/ui/components/Chip'
import { IconButton } from '#/ui/components/IconButton'
import type { AttendanceOption } from './useAttendanceOptions'

export type AttendanceFaceProps = {
  loading?: boolean
  isEditable: boolean
  isSmall?: boolean
  /** Opens the choice. */
  onShowModal: () => void
}

/** The pale colours are too faint for a glyph alone: they fill the disc behind it. */
export const CurrentUserAttendanceChip = ({
  currentStatus: { label, icon, color },
  loading,
  isEditable,
  isSmall,
  onShowModal,
}: AttendanceFaceProps & { currentStatus: AttendanceOption }) =>
  isSmall ? (
    <IconButton
      size="xs"
      color={color}
      loading={loading}
      disabledPressable={!isEditable}
      buttonProps={isEditable ? undefined : { role: 'img' }}
      accessibilityLabel={label}
      onPress={onShowModal}
    >
      {icon}
    </IconButton>
  ) : (
    <Chip
      color={color}
      startIcon={icon}
      loading={loading}
      endIconName={isEditable ? 'chevron-down' : undefined}
      onPress={isEditable ? onShowModal : undefined}
    >
      {label}
    </Chip>
  )
