/*
 * Wires the shared documents list to one medical entity of a user, with editing enabled. Opening a
 * picture or the edition form is passed on to the navigator.
 */
import { DocumentsList } from '#/club/documents/list/DocumentsList'
import { FileContext, type FileType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useDocumentPlayers } from './useDocumentPlayers'

type Props = { type: typeof FileType.Medical | typeof FileType.Allergy; entityId: string; userId: string }

/** The documents of a consultation or an allergy. */
export const MedicalDocuments = ({ type, entityId, userId }: Props) => {
  // Their ids joined, such as 'a-b', form the reload key: an array rebuilt with the same players
  // leaves that string unchanged, another player alters it.
  const users = useDocumentPlayers(userId)
  return (
    <ViewWrapper disabledPadding>
      <DocumentsList
        entity={{ userId, entityId, type, context: FileContext.Hpt }}
        isAdmin
        enabledEdition
        users={users}
        forceReloadUUID={users.map((user) => user.userId).join('-')}
        onNavigateVisuals={(visuals, initialIndex) => Navigation.onNavigate('Gallery', { visuals, initialIndex })}
        onNavigateToEdition={(entity, linkedEntities, documentUsers) =>
          Navigation.onNavigate('DocumentsEdition', { entity, users: documentUsers, linkedEntities })
        }
      />
    </ViewWrapper>
  )
}
