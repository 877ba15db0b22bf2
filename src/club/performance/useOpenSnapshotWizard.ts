import { Navigation } from '#/navigation/Navigation'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import type { SnapshotCreateParams } from './linkedEntities'

/** Opens the creation of a report. Nothing for those who may not create any. */
export const useOpenSnapshotWizard = (): ((params: SnapshotCreateParams) => void) | undefined => {
  const { onSetCreateSnapshotWizardParams } = useNavigatorContext()
  const { featureAccess } = useSdk()
  if (!featureAccess.create_snapshot) return undefined
  return (params) => {
    onSetCreateSnapshotWizardParams(params)
    Navigation.onNavigate('PerfbiSnapshotCreateWizard')
  }
}
