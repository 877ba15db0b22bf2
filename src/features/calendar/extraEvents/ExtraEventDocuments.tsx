/*
 * Binds a general documents list to the event held by the surrounding event context. The list gets
 * the event's id as its entity, and its two callbacks lead on to the gallery and the edition
 * screen.
 */
import { FileContext, FileType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { placeholderScreen } from '#/navigation/placeholderScreen'
import { useSdk } from '#/session/SdkContext'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useExtraEvent } from './ExtraEventContext'

/**
 * The component below is made from a name alone, so this type is what checks the props handed to
 * it.
 */
type DocumentsListProps = {
  entity: { entityId: string; type: FileType; context: FileContext }
  isAdmin: boolean
  enabledEdition: boolean
  onNavigateVisuals: (visuals: object[], initialIndex: number) => void
  onNavigateToEdition: (entity: object, linkedEntities?: object[], users?: object[]) => void
}

const DocumentsList = placeholderScreen<DocumentsListProps>('DocumentsList')

/** The tab of what is attached to the event. */
export const ExtraEventDocuments = () => {
  const { connectedUserId } = useSdk()
  const { eventId, ownerId } = useExtraEvent(({ eventId, event }) => ({ eventId, ownerId: event?.userId }))
  // Until the event is there ownerId is undefined, which matches no real user id, so the list
  // starts without the rights of an owner. Those rights cover both administration and edition.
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
