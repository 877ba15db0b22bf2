/*
 * Lists the documents of the current game and sends the user on to the gallery or to the edition
 * screen. The game comes from the store, which also supplies the right to edit, and its people are
 * converted into the users that the list and the edition screen work with.
 */
import { DocumentsList } from '#/club/documents/list/DocumentsList'
import { CalendarEventTypes, FileContext, FileType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useGameV2 } from '../GameV2Context'
import { convertGameToDocumentUsers } from './convertGameToDocumentUsers'

/** The tab of a game with the documents attached to it. */
export const GameDocuments = () => {
  // The one flag serves as both isAdmin and enabledEdition, so whoever isn't an admin of the game
  // gets a list without edition.
  const { game, isAdmin } = useGameV2((store) => ({ game: store.game, isAdmin: store.gamePermissions.isAdmin }))
  return (
    <ViewWrapper disabledPadding>
      <DocumentsList
        entity={{
          entityId: game?.eventId,
          type: FileType.GameV2Perf,
          context: FileContext.Hpt,
          eventType: CalendarEventTypes.GameV2,
        }}
        linkedEntities={[]}
        users={convertGameToDocumentUsers(game)}
        isAdmin={isAdmin}
        enabledEdition={isAdmin}
        onNavigateVisuals={(visuals, initialIndex) => Navigation.onNavigate('Gallery', { visuals, initialIndex })}
        onNavigateToEdition={(entity, linkedEntities, users) =>
          Navigation.onNavigate('DocumentsEdition', { entity, users, linkedEntities })
        }
      />
    </ViewWrapper>
  )
}
