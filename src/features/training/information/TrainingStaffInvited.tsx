/*
 * Shows the staff of a training, the connected user first and the others by name. The card lists
 * the first few members, and a chip with the number of the rest opens a sheet with the full list.
 * Both come from the same sorted array, so the order is identical in each. A missing staff list is
 * treated like an empty one and gives a text instead of rows.
 */
import { StyleSheet, View } from 'react-native'
import type { TrainingStaff } from '#/club/training/trainingRecords'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { compareBy } from '#/model/compareTexts'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Heading } from '#/ui/components/Heading'
import { SlideActions } from '#/ui/components/SlideActions'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { CENTER_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'

/**
 * Rows in the card before the chip takes over. It is used for both the cut and the count, which
 * keeps the two in step.
 */
const shownCount = 5

/**
 * Names are compared in lower case, so that capitals do not affect the order.
 */
const byName = compareBy((member: TrainingStaff) => translatePlayer(member).toLowerCase())

/**
 * Copies the array first, because sort works in place and would reorder the caller's staff. The
 * subtraction gives 1 when the other one is the user, which moves him ahead, and -1 the other way
 * round. For two other members it gives 0, and the names decide.
 */
const sortStaff = (staff: TrainingStaff[], connectedUserId: string | null) =>
  [...staff].sort(
    (one, other) => Number(other.id === connectedUserId) - Number(one.id === connectedUserId) || byName(one, other),
  )

/** Who looks after a training. */
export const TrainingStaffInvited = ({ staff }: { staff?: TrainingStaff[] | null }) => {
  const { connectedUserId } = useSdk()
  const [isOpen, open, close] = useShowHideModal()
  const members = sortStaff(staff ?? [], connectedUserId)
  // With 7 members this is 2 and the chip appears; with 3 it is -2 and the chip is left out.
  const hiddenCount = members.length - shownCount
  return (
    <Card style={styles.card}>
      <Heading>{translate('staff_select.label')}</Heading>
      {members.length === 0 && <Typography style={styles.empty}>{translate('staff_select.not_specified')}</Typography>}
      {members.slice(0, shownCount).map((member) => (
        <View key={member.id} style={[CENTER_ROW, styles.member]}>
          <UserAvatar userId={member.id} name={member.lastName} />
          <Typography bold={member.id === connectedUserId} style={styles.name}>
            {translatePlayer(member)}
          </Typography>
          {member.role?.label ? <Chip size="xs">{member.role.label}</Chip> : null}
        </View>
      ))}
      {hiddenCount > 0 && (
        <Chip size="xs" onPress={open}>
          {translate('x_plus_staff_selected', { x: hiddenCount, staff: 'staffs' })}
        </Chip>
      )}
      <SlideActions
        isOpen={isOpen}
        onClose={close}
        options={members.map((member) => ({
          id: member.id,
          text: translatePlayer(member),
          subText: member.role?.label,
          icon: <UserAvatar userId={member.id} name={member.lastName} />,
        }))}
      />
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { gap: VIEW_SPACING },
  empty: { fontStyle: 'italic' },
  member: { gap: VIEW_SPACING },
  name: { flexShrink: 1 },
})
