/*
 * Lays out the sharing of a note in blocks: its author and last editor, the members who can see
 * it, and the entities it is linked to. Blocks with nothing to show are left out, so no empty card
 * appears. The props meant for the linked entities are gathered by the rest parameter and passed
 * on whole to EntityLinked.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { ScoutingSharingMembers } from '#/club/sharing/ScoutingSharingMembers'
import { SharingBlock } from '#/club/sharing/SharingBlock'
import { SharingPersonRow } from '#/club/sharing/SharingMemberRow'
import type { EntitySharing, SharingPerson } from '#/club/sharing/sharingRecords'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { EntityLinked, type EntityLinkedProps } from './EntityLinked'

/**
 * The date is whichever one belongs to the title: the owner's row receives createdAt in
 * lastUpdatedAt.
 */
type RowProps = { title: string; user: SharingPerson; lastUpdatedAt?: string | null; isLegacy?: boolean }

/**
 * One person with a heading, an import remark for legacy notes, and a date where one is known. The
 * 'lll' format is localized and needs the localizedFormat plugin of dayjs.
 */
const EntityRow = ({ title, user, lastUpdatedAt, isLegacy }: RowProps) => (
  <>
    <Typography bold>{title}</Typography>
    <SharingPersonRow
      person={user}
      details={
        <>
          {isLegacy && <Typography sub>{translate('note.imported_from_qws')}</Typography>}
          {lastUpdatedAt && <Typography sub>{dayjs(lastUpdatedAt).format('lll')}</Typography>}
        </>
      }
    />
  </>
)

export type SharingDetailsViewProps = EntityLinkedProps & {
  sharing?: EntitySharing | null
  createdAt?: string | null
  lastUpdatedAt?: string | null
  lastUpdatedBy?: SharingPerson | null
  isLegacy?: boolean
  /**
   * Handed to each block, the members' one included, so that all of them are drawn as cards or
   * none is.
   */
  haveCardWrappers?: boolean
  onNavigateToManageSharing: () => void
}

/** Who wrote a note and changed it last, who can see it, and what it is about. */
export const SharingDetailsView = ({
  sharing,
  createdAt,
  lastUpdatedAt,
  lastUpdatedBy,
  isLegacy,
  haveCardWrappers,
  onNavigateToManageSharing,
  ...linked
}: SharingDetailsViewProps) => {
  // Without a sharing record nothing is drawn, not even the links.
  if (!sharing) return null
  // Equal date strings mean that the note was never edited, and the editor's row would only repeat
  // the owner's. If either date is missing this is false, so a known editor is still shown.
  const isUnchanged = Boolean(createdAt && lastUpdatedAt && createdAt === lastUpdatedAt)
  // The link count is turned into a boolean below because a bare 0 would be rendered as text
  // directly inside a View, which React Native does not allow.
  return (
    <View style={styles.column}>
      {(sharing.owner || (lastUpdatedBy && !isUnchanged)) && (
        <SharingBlock isCard={haveCardWrappers}>
          {sharing.owner && (
            <EntityRow
              title={translateScouting('shortlist.created_by')}
              user={sharing.owner}
              lastUpdatedAt={createdAt}
              isLegacy={isLegacy}
            />
          )}
          {lastUpdatedBy && !isUnchanged && (
            <EntityRow title={translate('last_edited')} user={lastUpdatedBy} lastUpdatedAt={lastUpdatedAt} />
          )}
        </SharingBlock>
      )}
      <ScoutingSharingMembers
        sharing={sharing}
        haveCardWrappers={haveCardWrappers}
        onNavigateToManageSharing={onNavigateToManageSharing}
      />
      {Boolean(linked.links?.length) && (
        <SharingBlock isCard={haveCardWrappers}>
          <EntityLinked {...linked} />
        </SharingBlock>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ column: { gap: THEME_SPACING_2 } })
