/*
 * Opens the report wizard as a screen, behind two nested feature wrappers and inside the provider
 * of its store. The same close function serves the wrappers and the wizard, so they leave the
 * screen in the same way.
 */
import type { SnapshotCreateParams } from '#/club/performance/linkedEntities'
import { AppFeature, MinorAppFeature } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useCloseScreen } from '#/navigation/useCloseScreen'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { CreateSnapshotContextProvider } from './CreateSnapshotContextProvider'
import { CreateSnapshotWizard } from './CreateSnapshotWizard'

export const CreateSnapshotWizardRoot = () => {
  const leave = useCloseScreen()
  // The parameters may be null. Spreading null into props adds nothing, and onLeave is written
  // after the spread so that no parameter can replace it.
  const params = useNavigatorContext().createSnapshotWizardParams as SnapshotCreateParams | null
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <FeatureUpdater featureId={AppFeature.Perfbi} onLeave={leave}>
        <FeatureUpdater featureId={MinorAppFeature.CreateSnapshot} onLeave={leave}>
          <CreateSnapshotContextProvider {...params} onLeave={leave}>
            <CreateSnapshotWizard />
          </CreateSnapshotContextProvider>
        </FeatureUpdater>
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
