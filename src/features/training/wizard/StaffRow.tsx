import { StyleSheet, View } from 'react-native'
import { translatePlayer } from '#/i18n/labels'
import { Checkbox } from '#/ui/components/Checkbox'
import { Chip } from '#/ui/components/Chip'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'
import type { TrainingStaff } from '../trainingRecords'

type Props = { member: TrainingStaff; isSelected: boolean; onPress: (staffId: string) => void }

const boxSize = 18

export const StaffRow = ({ member, isSelected, onPress }: Props) => {
  const name = translatePlayer(member)
  const toggle = () => onPress(member.id)
  return (
    <View style={[CENTER_ROW, styles.row]}>
      {/* Screen readers and keyboards find the box alone. */}
      <Touchable role="none" accessible={false} focusable={false} onPress={toggle} style={[CENTER_ROW, styles.person]}>
        <UserAvatar userId={member.id} name={member.lastName} />
        <Typography bold isTruncated flex={1}>
          {name}
        </Typography>
        {member.role?.label ? <Chip size="xs">{member.role.label}</Chip> : null}
      </Touchable>
      <View style={styles.box}>
        <Checkbox size={boxSize} checked={isSelected} onValueChange={toggle} accessibilityLabel={name} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { gap: THEME_SPACING_2, paddingHorizontal: THEME_SPACING_4 },
  person: { flex: 1, gap: THEME_SPACING_2, minHeight: 48 },
  box: { width: boxSize, height: boxSize },
})
