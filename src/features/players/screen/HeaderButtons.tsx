/*
 * Builds the buttons of a player's header out of the record and the caller's decision on editing.
 * Either button can be absent, and the edit button opens the wizard with the player's id alone.
 */
import { PlayerStatusButton } from '#/club/players/PlayerStatusButton'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { IconButton } from '#/ui/components/IconButton'
import type { Player } from '../playerRecords'

/** The player's status, and the way to change the player's data. */
export const HeaderButtons = ({ player, canEdit }: { player: Player; canEdit: boolean }) => {
  const { playerId, additionalData, teams } = player
  // A null or empty status leaves the status button out, and missing teams reach it as an empty
  // list.
  const status = additionalData?.status
  return (
    <NavigationHeaderWrapper numberMaxOfButtons={2}>
      {status ? (
        <PlayerStatusButton playerId={playerId} status={status} teamIds={teams?.map(({ teamId }) => teamId) ?? []} />
      ) : null}
      {canEdit && (
        <IconButton
          variant="ghost"
          iconName="pencil-outline"
          accessibilityLabel={translate('edit')}
          onPress={() => Navigation.onNavigate('PlayerWizard', { playerId })}
        />
      )}
    </NavigationHeaderWrapper>
  )
}
