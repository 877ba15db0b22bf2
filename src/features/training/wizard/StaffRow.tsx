/*
 * Shows one staff member as a checkbox row with an avatar, the name and, if the role has a label,
 * a chip. The row keeps no selection: a toggle reports the member's id, and the tick changes once
 * the parent passes a new isSelected.
 */
import type { TrainingStaff } from '#/club/training/trainingRecords'
import { translatePlayer } from '#/i18n/labels'
import { CheckboxRow } from '#/ui/components/CheckboxRow'
import { Chip } from '#/ui/components/Chip'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'

type Props = { member: TrainingStaff; isSelected: boolean; onPress: (staffId: string) => void }

export const StaffRow = ({ member, isSelected, onPress }: Props) => {
  // Serves as both the visible text and the label of the checkbox.
  const name = translatePlayer(member)
  return (
    <CheckboxRow label={name} isChecked={isSelected} onToggle={() => onPress(member.id)}>
      <UserAvatar userId={member.id} name={member.lastName} />
      <Typography bold isTruncated flex={1}>
        {name}
      </Typography>
      {member.role?.label ? <Chip size="xs">{member.role.label}</Chip> : null}
    </CheckboxRow>
  )
}
