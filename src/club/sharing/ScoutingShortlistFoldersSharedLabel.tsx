/*
 * Draws a small chip with the word for shared, followed by an icon and a figure for groups and for
 * people. Both figures come from the lengths of the lists in the sharing record, which may be
 * missing altogether.
 */
import { StyleSheet, View } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { Chip } from '#/ui/components/Chip'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import type { EntitySharing } from './sharingRecords'

/** Tells that something is shared and, when the shares are known, with how many. */
export const ScoutingShortlistFoldersSharedLabel = ({ sharing }: { sharing?: EntitySharing | null }) => {
  // A missing list counts as undefined and an empty one as 0. Boolean() below turns both into
  // false, since a bare 0 would be rendered as text outside a Text element, which React Native
  // rejects. With 2 groups and no users, only the group icon and its 2 appear.
  const counts = [
    { icon: 'account-multiple', count: sharing?.groups?.length },
    { icon: 'account', count: sharing?.users?.length },
  ]
  return (
    <Chip size="xs" startIconName="account-details-outline">
      <View style={styles.row}>
        <Typography fontSize="2xs">{translateScouting('shortlist.shared')}</Typography>
        {counts.map(
          ({ icon, count }) =>
            Boolean(count) && (
              <View key={icon} style={styles.row}>
                <Icon name={icon} size="xs" />
                <Typography fontSize="2xs">{count}</Typography>
              </View>
            ),
        )}
      </View>
    </Chip>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 4 } })
