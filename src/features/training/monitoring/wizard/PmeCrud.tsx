/*
 * Opens the monitoring event wizard with what the route parameters give, all of them optional.
 * Leaving and a saved change both pop the screen, whereas a created event replaces it with its own
 * 'Pme' screen, so going back does not lead to the finished form.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { PmeWizard } from './PmeWizard'

const leave = () => Navigation.onPop()

/** Plans a monitoring event of a team, or changes one. */
export const PmeCrud = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'PmeCrud'>>()
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <PmeWizard
        teamId={params?.teamId}
        pmeId={params?.monitoringEventId}
        preSelectedUserIds={params?.preSelectedUserIds}
        wizardIndex={params?.wizardIndex}
        onLeave={leave}
        onUpdateSideEffect={leave}
        onCreateSideEffect={({ id }, teamId) => Navigation.onReplace('Pme', { monitoringEventId: id, teamId })}
      />
    </ScreenWrapper>
  )
}
