/*
 * Shows a person as an avatar with the name centred below it, on two lines at most.
 */
import { StyleSheet, View } from 'react-native'
import type { UserInfo } from '#/club/people/personRecords'
import { translatePlayer } from '#/i18n/labels'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { THEME_SPACING } from '#/ui/theme/spacing'

type Props = { user: UserInfo; shortenName?: boolean }

export const GameUserPortrait = ({ user, shortenName }: Props) => {
  // Computed once, so that the avatar and the text below use the same name, shortened or not.
  const name = translatePlayer(user, true, true, shortenName)
  return (
    <View style={styles.portrait}>
      <UserAvatar userId={user.id} name={name} />
      <Typography textAlign="center" numberOfLines={2}>
        {name}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({ portrait: { alignItems: 'center', gap: THEME_SPACING } })
