/*
 * Lists the groups and then the people with whom a record is shared, with a button beneath them
 * for the record's owner. The record comes in through props and the signed-in user's id from the
 * SDK context. Pressing the button only calls the caller's callback, so where it leads is decided
 * outside.
 */
import { translate, translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { Typography } from '#/ui/components/Typography'
import { SharingBlock } from './SharingBlock'
import { ScoutingShortlistListFoldersSharingSlidePlayer, SharingGroupRow } from './SharingMemberRow'
import type { EntitySharing } from './sharingRecords'

type Props = {
  sharing: EntitySharing
  haveCardWrappers?: boolean
  onNavigateToManageSharing: () => void
}

/** With whom something is shared. Its owner can change that. */
export const ScoutingSharingMembers = ({ sharing, haveCardWrappers, onNavigateToManageSharing }: Props) => {
  const { connectedUserId } = useSdk()
  const users = sharing.users ?? []
  const groups = sharing.groups ?? []
  // This is false for anyone but the owner, and React renders false as nothing, so it can stand in
  // the JSX below as it is.
  const manageButton = sharing.owner?.id === connectedUserId && (
    <Button
      variant="outlined"
      borderRadius="full"
      startIconName="account-cog"
      onPress={() => onNavigateToManageSharing()}
    >
      {translate('sharing_editor.manage_sharing')}
    </Button>
  )
  // With nobody to list, the block and its heading are left out. An owner still gets the bare
  // button, so a first share can be made; for others the false becomes null.
  if (users.length + groups.length === 0) return manageButton || null
  return (
    <SharingBlock isCard={haveCardWrappers}>
      <Typography bold>{translateScouting('shortlist.shared_with')}</Typography>
      {groups.map((group) => (
        <SharingGroupRow key={group.group.id} group={group} />
      ))}
      {users.map((user) => (
        <ScoutingShortlistListFoldersSharingSlidePlayer key={user.user.id} user={user} />
      ))}
      {manageButton}
    </SharingBlock>
  )
}
