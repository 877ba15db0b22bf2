/*
 * Draws one person with avatar, name and checkbox. Pressing the person or the box calls the same
 * toggle, and the selection itself is kept by the parent.
 */
import { StyleSheet, View } from 'react-native'
import { translateUserName } from '#/i18n/labels'
import { Checkbox } from '#/ui/components/Checkbox'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'
import type { ConvocationUser } from './extraEventRecords'

type Props = { user: ConvocationUser; isSelected: boolean; onPress: (userId: string) => void }

/**
 * Sizes both the checkbox and the View around it, which have to agree.
 */
const boxSize = 18

/** Somebody to invite. */
export const UserRow = ({ user, isSelected, onPress }: Props) => {
  // Also labels the checkbox, because the visible name sits in the part that screen readers skip.
  const name = translateUserName(user)
  // Only reports the id. The tick follows isSelected, so it changes once the parent passes a new
  // value.
  const toggle = () => onPress(user.id)
  return (
    <View style={[CENTER_ROW, styles.row]}>
      {/* Screen readers and keyboards find the box alone. */}
      <Touchable role="none" accessible={false} focusable={false} onPress={toggle} style={[CENTER_ROW, styles.person]}>
        <UserAvatar userId={user.id} name={user.lastName} />
        <Typography bold isTruncated flex={1}>
          {name}
        </Typography>
      </Touchable>
      <View style={styles.box}>
        <Checkbox size={boxSize} checked={isSelected} onValueChange={toggle} accessibilityLabel={name} />
      </View>
    </View>
  )
}

/**
 * The person fills the width left by the box and is at least 48 high, a far larger target than the
 * 18 of the box.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: THEME_SPACING_4 },
  person: { flex: 1, gap: THEME_SPACING_2, minHeight: 48 },
  box: { width: boxSize, height: boxSize },
})
