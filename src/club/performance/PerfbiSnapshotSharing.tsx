/*
 * Sums up with whom something is shared, as icons and numbers. Groups and single users are counted
 * apart, and a plain note takes their place when there are neither.
 */
import { StyleSheet, View } from 'react-native'
import type { EntitySharing } from '#/club/sharing/sharingRecords'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Chip } from '#/ui/components/Chip'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'

/** With how many others something is shared. */
export const PerfbiSnapshotSharing = ({ sharing }: { sharing: EntitySharing }) => {
  // A missing list counts as empty, so a sharing without both lists reads as not shared.
  const groupCount = sharing.groups?.length ?? 0
  const userCount = sharing.users?.length ?? 0
  if (groupCount + userCount === 0) {
    return (
      <View style={styles.row}>
        <Icon name="account-cog" size={14} />
        <Typography fontSize="xs" style={styles.text}>
          {translate('note.not_shared')}
        </Typography>
      </View>
    )
  }
  return (
    <View style={styles.row}>
      <Chip size="xs" startIconName="account-details-outline">
        {translateScouting('shortlist.shared')}
      </Chip>
      <Count iconName="account-multiple" count={groupCount} />
      <Count iconName="account" count={userCount} />
    </View>
  )
}

/**
 * The comparison yields false for none, which React leaves out; the bare number 0 would be
 * rendered. With 2 groups and 0 users, only the group icon and its 2 appear.
 */
const Count = ({ iconName, count }: { iconName: string; count: number }) =>
  count > 0 && (
    <>
      <Icon name={iconName} size={14} />
      <Typography fontSize="xs">{count}</Typography>
    </>
  )

/**
 * Row and note may both shrink, so a long translation gives way in a narrow card.
 */
const styles = StyleSheet.create({ row: { ...CENTER_ROW, flexShrink: 1, gap: THEME_SPACING }, text: { flexShrink: 1 } })
