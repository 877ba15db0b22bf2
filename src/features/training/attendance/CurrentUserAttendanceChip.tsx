/*
 * Draws a known attendance in its own colour and glyph, as a small icon button or as a chip with
 * its label.
 */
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

/**
 * Whoever may not edit still sees the full colour. The icon button then stops being pressable and
 * takes the role of an image, while the chip loses its chevron and its onPress.
 */
export const CurrentUserAttendanceChip = ({
  currentStatus: { label, glyph, color },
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
      {glyph}
    </IconButton>
  ) : (
    <Chip
      color={color}
      startIcon={glyph}
      loading={loading}
      endIconName={isEditable ? 'chevron-down' : undefined}
      onPress={isEditable ? onShowModal : undefined}
    >
      {label}
    </Chip>
  )
