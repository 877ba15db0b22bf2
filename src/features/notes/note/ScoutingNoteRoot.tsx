import { type RouteProp, useRoute } from '@react-navigation/native'
import { AppFeature, MinorAppFeature } from '#/model/enums'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { ScoutingNoteEditor } from './ScoutingNoteEditor'

export const ScoutingNoteRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingNote'>>()
  return (
    <ScreenWrapper haveNavigationBottom>
      <FeatureUpdater featureId={AppFeature.Scouting}>
        <FeatureUpdater featureId={MinorAppFeature.ScoutingNotes}>
          <ViewWrapper disabledPadding safeAreaProps={{ safeAreaBottom: true }}>
            <ScoutingNoteEditor key={`${params.noteId} ${params.viewType}`} {...params} />
          </ViewWrapper>
        </FeatureUpdater>
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
