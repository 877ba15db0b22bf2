/*
 * Configures the general documents list for the open player: the entity is tied to the player's
 * user id, and the list's callbacks lead to a document's entity, the gallery or the edition
 * screen.
 */
import { DocumentsList } from '#/club/documents/list/DocumentsList'
import { onNavigateToDocumentEntity } from '#/club/documents/onNavigateToDocumentEntity'
import { usePlayers } from '#/club/players/PlayersContext'
import { FileContext, FileType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { usePlayer } from './PlayerContext'

/** The tab of a player with all documents that concern him. */
export const PlayerDocuments = () => {
  // Being a coach grants both the list's admin role and editing.
  const { isCoach } = useSdk()
  const userId = usePlayer(({ player }) => player?.userId)
  const players = usePlayers((store) => store.players)
  // Covers the players of the whole list, not just the open one, cut down to four fields. The
  // inner `userId` is that of each listed player and hides the outer one.
  const users = players.map(({ userId, playerId, firstName, lastName }) => ({ userId, playerId, firstName, lastName }))
  return (
    <ViewWrapper disabledPadding>
      <DocumentsList
        entity={{ userId, type: FileType.Player, context: FileContext.Hpt }}
        enabledFilters
        displayEntity
        isAdmin={isCoach}
        enabledEdition={isCoach}
        users={users}
        onPressEntity={onNavigateToDocumentEntity}
        onNavigateVisuals={(visuals, initialIndex) => Navigation.onNavigate('Gallery', { visuals, initialIndex })}
        onNavigateToEdition={(entity, linkedEntities, documentUsers) =>
          Navigation.onNavigate('DocumentsEdition', {
            entity,
            users: documentUsers,
            linkedEntities,
            disabledUploaded: true,
          })
        }
      />
    </ViewWrapper>
  )
}
