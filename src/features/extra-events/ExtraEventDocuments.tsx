/*
 * Connects the general documents list to the current event. The event's owner gets it with
 * administration and editing switched on, others with both off, and the gallery and the editing of
 * documents open as separate screens.
 */
import { DocumentsList } from '#/club/documents/list/DocumentsList'
import { FileContext, FileType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useExtraEvent } from './ExtraEventContext'

/** The tab of what is attached to the event. */
export const ExtraEventDocuments = () => {
  const { connectedUserId } = useSdk()
  const { eventId, ownerId } = useExtraEvent(({ eventId, event }) => ({ eventId, ownerId: event?.userId }))
  // Without an event the owner's id is undefined, which differs from a null user id, so nobody
  // counts as the owner.
  const isOwner = ownerId === connectedUserId
  return (
    <ViewWrapper disabledPadding>
      <DocumentsList
        entity={{ entityId: eventId, type: FileType.CalendarEvent, context: FileContext.Hpt }}
        isAdmin={isOwner}
        enabledEdition={isOwner}
        onNavigateVisuals={(visuals, initialIndex) => Navigation.onNavigate('Gallery', { visuals, initialIndex })}
        onNavigateToEdition={(entity, linkedEntities, users) =>
          Navigation.onNavigate('DocumentsEdition', { entity, users, linkedEntities })
        }
      />
    </ViewWrapper>
  )
}
