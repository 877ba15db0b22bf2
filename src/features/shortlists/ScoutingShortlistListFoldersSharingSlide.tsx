/*
 * Shows who created the entry and, below, the members it is shared with. It holds no state: the
 * caller owns the open flag, and closing or managing is passed up through callbacks.
 */
import { ScoutingSharingMembers } from '#/club/sharing/ScoutingSharingMembers'
import { SharingPersonRow } from '#/club/sharing/SharingMemberRow'
import type { EntitySharing } from '#/club/sharing/sharingRecords'
import { translateScouting } from '#/i18n/toolkit'
import { Slide } from '#/ui/components/Slide'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_3 } from '#/ui/theme/spacing'

export type SharingSlideProps = {
  sharing: EntitySharing
  showSharingModal: boolean
  onSetShowSharingModal: (isOpen: boolean) => void
  onNavigateToManageSharing: () => void
}

export const ScoutingShortlistListFoldersSharingSlide = ({
  sharing,
  showSharingModal,
  onSetShowSharingModal,
  onNavigateToManageSharing,
}: SharingSlideProps) => (
  <Slide isOpen={showSharingModal} onClose={() => onSetShowSharingModal(false)} viewStyle={{ gap: THEME_SPACING_3 }}>
    {sharing.owner && (
      <>
        <Typography bold>{translateScouting('shortlist.created_by')}</Typography>
        <SharingPersonRow person={sharing.owner} />
      </>
    )}
    <ScoutingSharingMembers
      sharing={sharing}
      onNavigateToManageSharing={() => {
        // Navigating does not change the caller's flag, so the slide is closed first; without this
        // call showSharingModal would still be true when the user comes back.
        onSetShowSharingModal(false)
        onNavigateToManageSharing()
      }}
    />
  </Slide>
)
