/*
 * Shows an avatar for a user and a common icon for any group. Both take the same width, so labels
 * beside them line up in a list.
 */
import { StyleSheet, View } from 'react-native'
import type { SharingEntity } from '#/club/sharing/sharingEntities'
import { Icon } from '#/ui/components/Icon'
import { UserAvatar } from '#/ui/components/UserAvatar'

const size = 32

export const SharingEntityIcon = ({ entity: { type, id, label } }: { entity: SharingEntity }) =>
  type === 'user' ? (
    <UserAvatar userId={id} name={label} avatarProps={{ size }} />
  ) : (
    <View style={styles.group}>
      <Icon name="account-group" size="lg" />
    </View>
  )

const styles = StyleSheet.create({ group: { width: size, alignItems: 'center' } })
