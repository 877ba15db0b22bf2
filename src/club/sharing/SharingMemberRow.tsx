/*
 * Draws one line for each party to a sharing record: an avatar or icon, a name and optional
 * details. Row holds the common layout; the person and group variants fill it, and Role supplies
 * the details where an entry carries a role. SharingPersonRow can also be used alone for a person
 * without one.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { translatePlayer } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import type { SharingRole } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { EntitySharing, SharingPerson } from './sharingRecords'

/**
 * One element of the users or groups list. NonNullable removes the null and undefined that the
 * record allows for the list as a whole.
 */
type Entry<Key extends 'users' | 'groups'> = NonNullable<EntitySharing[Key]>[number]
type RowProps = { icon: ReactNode; name: string; details?: ReactNode }

const Row = ({ icon, name, details }: RowProps) => (
  <View style={styles.row}>
    {icon}
    <View style={styles.texts}>
      <Typography>{name}</Typography>
      {details}
    </View>
  </View>
)

/**
 * The translation key is built from the role's value, so a new role also needs its own text under
 * shortlist.role.
 */
const Role = ({ role, kind }: { role: SharingRole; kind: string }) => (
  <Typography sub>{`${translateScouting(`shortlist.role.${role}`)} - ${kind}`}</Typography>
)

export const SharingPersonRow = ({ person, details }: { person: SharingPerson; details?: ReactNode }) => {
  const name = translatePlayer(person)
  return (
    <Row
      icon={<UserAvatar userId={person.id} name={name} avatarProps={{ size: slot }} />}
      name={name}
      details={details}
    />
  )
}

export const ScoutingShortlistListFoldersSharingSlidePlayer = ({ user: { user, role } }: { user: Entry<'users'> }) => (
  <SharingPersonRow person={user} details={<Role role={role} kind={translate('user')} />} />
)

export const SharingGroupRow = ({ group: { group, role } }: { group: Entry<'groups'> }) => (
  <Row
    icon={
      <View style={styles.slot}>
        <Icon name="account-multiple" size={22} />
      </View>
    }
    name={group.name}
    details={<Role role={role} kind={translate('group.title')} />}
  />
)

/**
 * Gives avatars and the box around the group icon the same width, so that names line up in both
 * kinds of row. It must stay above the styles, which read it as soon as the module loads.
 */
const slot = 32

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2, paddingVertical: 4 },
  texts: { flex: 1 },
  slot: { width: slot, alignItems: 'center' },
})
