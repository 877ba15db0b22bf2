/*
 * Draws one selectable person as a checkbox row with an avatar and the translated name. It holds
 * no state of its own: a toggle only passes the user's id up, and the row changes once the parent
 * sends a new isSelected.
 */
import { translateUserName } from '#/i18n/labels'
import { CheckboxRow } from '#/ui/components/CheckboxRow'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import type { ConvocationUser } from './extraEventRecords'

type Props = { user: ConvocationUser; isSelected: boolean; onPress: (userId: string) => void }

/** Somebody to invite. */
export const UserRow = ({ user, isSelected, onPress }: Props) => {
  // Computed once because the name serves twice, as the label of the checkbox and as the visible
  // text.
  const name = translateUserName(user)
  return (
    <CheckboxRow label={name} isChecked={isSelected} onToggle={() => onPress(user.id)}>
      <UserAvatar userId={user.id} name={user.lastName} />
      <Typography bold isTruncated flex={1}>
        {name}
      </Typography>
    </CheckboxRow>
  )
}
