/*
 * Fills a screen with the documents of one note and turns the list's requests into navigation. The
 * route supplies the note's id and whether editing is enabled; visuals open in the Gallery at the
 * given index, and edition goes to DocumentsEdition with its entity, linked entities and users.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { NoteDocuments } from './NoteDocuments'

export const ScoutingNoteDcoumentsRoot = () => {
  // The route name picks the type of the params from RouteParams; it has no effect at run time.
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingNoteDocuments'>>()
  return (
    <ScreenWrapper>
      <ViewWrapper disabledPadding>
        <NoteDocuments
          noteId={params.noteId}
          isAdmin
          enabledEdition={params.enabledEdition}
          onNavigateVisuals={(visuals, initialIndex) => Navigation.onNavigate('Gallery', { visuals, initialIndex })}
          onNavigateToEdition={(entity, linkedEntities, users) =>
            Navigation.onNavigate('DocumentsEdition', { entity, users, linkedEntities })
          }
        />
      </ViewWrapper>
    </ScreenWrapper>
  )
}
