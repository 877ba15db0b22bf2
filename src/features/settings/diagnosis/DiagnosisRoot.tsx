/*
 * Takes the refresh and reload callbacks from the app context and hands them to the diagnosis page
 * inside the screen frame, so the page itself doesn't depend on that context.
 */
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useAppContext } from '#/session/AppContext'
import { Diagnosis } from './Diagnosis'

export const DiagnosisRoot = () => {
  const { onRefreshProfile, onRefreshSessionId, onReloadApplication } = useAppContext()
  return (
    <ScreenWrapper havePaperBottom>
      <Diagnosis
        onRefreshProfile={onRefreshProfile}
        onRefreshSessionId={onRefreshSessionId}
        onRelaodApplication={onReloadApplication}
      />
    </ScreenWrapper>
  )
}
