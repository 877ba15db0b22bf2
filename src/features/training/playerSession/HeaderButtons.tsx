/*
 * Puts the edit and delete buttons into the header, each only if its own flag allows it. It
 * decides nothing itself: the caller works out the rights and supplies both handlers. The progress
 * of a deletion reaches only the delete button.
 */
import { translate } from '#/i18n/toolkit'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { HeaderDeleteButton } from '#/ui/components/HeaderDeleteButton'
import { IconButton } from '#/ui/components/IconButton'

type Props = {
  playerSessionId: string
  teamId: string
  /**
   * Receives the two ids given above, so the caller can pass a function that is not bound to one
   * session.
   */
  onEditPlayerSession: (playerSessionId: string, teamId: string) => void
  onDeleteTraining: () => void
  /** It is being deleted. */
  isLoading?: boolean
  canUpdateSession: boolean
  canDeleteSession: boolean
}

/** What its player and the coaches can do with a player's own session. */
export const HeaderButtons = ({
  playerSessionId,
  teamId,
  onEditPlayerSession,
  onDeleteTraining,
  isLoading,
  canUpdateSession,
  canDeleteSession,
}: Props) => (
  <NavigationHeaderWrapper numberMaxOfButtons={2}>
    {canUpdateSession && (
      <IconButton
        variant="ghost"
        iconName="pencil-outline"
        accessibilityLabel={translate('edit')}
        onPress={() => onEditPlayerSession(playerSessionId, teamId)}
      />
    )}
    {canDeleteSession && <HeaderDeleteButton isLoading={isLoading} onDelete={onDeleteTraining} />}
  </NavigationHeaderWrapper>
)
