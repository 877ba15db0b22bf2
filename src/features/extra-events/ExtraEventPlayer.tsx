/*
 * Draws one row of the guest list, with the avatar, the name and a chip for the answer. The
 * connected user's name is bold, and the owner's has a second line below it.
 */
import { StyleSheet, View } from 'react-native'
import { PlayerConvocationChip } from '#/club/convocations/PlayerConvocationChip'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { Guest } from './extraEventRecords'

/**
 * Adds to the guest what depends on the event and on who is looking. If connectedUserId is null it
 * equals no guest's id, so no name is bold.
 */
type Props = Guest & { isOwner: boolean; connectedUserId: string | null }

/** A guest and the answer. */
export const ExtraEventPlayer = ({ user, status, isOwner, connectedUserId }: Props) => (
  <View style={[CENTER_ROW, styles.row]}>
    <UserAvatar userId={user.id} name={user.lastName} />
    <View style={FLEX1}>
      <Typography numberOfLines={2} bold={user.id === connectedUserId}>
        {translateUserName(user)}
      </Typography>
      {isOwner && <Typography sub>{translate('event_owner')}</Typography>}
    </View>
    <PlayerConvocationChip status={status} />
  </View>
)

const styles = StyleSheet.create({ row: { gap: THEME_SPACING_2 } })
