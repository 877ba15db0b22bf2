/*
 * Offers to enter an attendance, as a plus button where space is short and otherwise as a labelled
 * chip.
 */
import { translate } from '#/i18n/toolkit'
import { Chip } from '#/ui/components/Chip'
import { IconButton } from '#/ui/components/IconButton'
import type { AttendanceFaceProps } from './CurrentUserAttendanceChip'

/** Stands for an attendance that nobody has entered. */
export const AddUserAttendanceChip = ({ loading, isEditable, isSmall, onShowModal }: AttendanceFaceProps) => {
  // Both shapes share these props, so they lock and load alike. The translated label names the
  // icon button for screen readers.
  const common = { variant: 'outlined' as const, loading, disabled: !isEditable, onPress: onShowModal }
  return isSmall ? (
    <IconButton {...common} size="xs" iconName="plus" accessibilityLabel={translate('attendance_status')} />
  ) : (
    <Chip {...common} startIconName="plus">
      {translate('attendance_status')}
    </Chip>
  )
}
