/*
 * Shows one row with the folder's owner and its sharing state, and a slide with the details that
 * opens when the row is pressed. Whether the slide is open is not kept here: the row and the slide
 * both report to the caller through onSetShowSharingModal, and the caller hands the flag back
 * down.
 */
import { StyleSheet } from 'react-native'
import { ScoutingShortlistFoldersSharedLabel } from '#/club/sharing/ScoutingShortlistFoldersSharedLabel'
import type { EntitySharing } from '#/club/sharing/sharingRecords'
import { isShared } from '#/club/shortlists/shortlistRecords'
import { translatePlayer } from '#/i18n/labels'
import { translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import {
  ScoutingShortlistListFoldersSharingSlide,
  type SharingSlideProps,
} from './ScoutingShortlistListFoldersSharingSlide'

/**
 * Sharing may be missing here but not in the slide, so the slide is only rendered after the null
 * check below.
 */
type Props = Omit<SharingSlideProps, 'sharing'> & { sharing?: EntitySharing | null }

/** The line that tells whose folder it is and opens the rest. */
export const ScoutingShortlistListFoldersSharing = ({ sharing, ...slide }: Props) => {
  const { connectedUserId } = useSdk()
  if (!sharing) return null
  const { owner } = sharing
  // Decides between two marks: the shared label for a folder with members, or the cog for an
  // unshared folder whose owner is the connected user. Another owner's unshared folder gets
  // neither.
  const hasMembers = isShared(sharing)
  return (
    <>
      <Touchable style={styles.row} onPress={() => slide.onSetShowSharingModal(true)}>
        {owner && (
          <Typography sub>{translateScouting('shortlist.created_by_x', { name: translatePlayer(owner) })}</Typography>
        )}
        {hasMembers && <ScoutingShortlistFoldersSharedLabel sharing={sharing} />}
        {owner && !hasMembers && owner.id === connectedUserId && <Icon name="account-cog" size="xs" />}
      </Touchable>
      <ScoutingShortlistListFoldersSharingSlide sharing={sharing} {...slide} />
    </>
  )
}

export default ScoutingShortlistListFoldersSharing

const styles = StyleSheet.create({ row: SB_ROW })
