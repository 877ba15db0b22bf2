/*
 * Puts the note editor into its screen, inside the wrappers for layout and features, and passes
 * the route's params on as its props.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { AppFeature, MinorAppFeature, RouteViewType } from '#/model/enums'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { ScoutingNoteEditor } from './ScoutingNoteEditor'

export const ScoutingNoteRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingNote'>>()
  const { noteId, viewType } = params
  // Another key mounts the editor anew with a fresh store. For a new note it is only the view
  // type, so the noteId that the first save puts into the params does not remount it and lose what
  // is still being written.
  return (
    <ScreenWrapper haveNavigationBottom>
      <FeatureUpdater featureId={AppFeature.Scouting}>
        <FeatureUpdater featureId={MinorAppFeature.ScoutingNotes}>
          <ViewWrapper disabledPadding safeAreaProps={{ safeAreaBottom: true }}>
            <ScoutingNoteEditor
              key={viewType === RouteViewType.CREATE ? viewType : `${noteId} ${viewType}`}
              {...params}
            />
          </ViewWrapper>
        </FeatureUpdater>
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
