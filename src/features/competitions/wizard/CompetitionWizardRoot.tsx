/*
 * Shows the wizard as a screen of its own and takes the competition id from the route.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { CompetitionWizard } from './CompetitionWizard'

const leave = () => Navigation.onPop()

/** Creates a competition of the account, or edits one. */
export const CompetitionWizardRoot = () => {
  // The params may be missing altogether; the id is then undefined and the wizard starts a new
  // competition.
  const { params } = useRoute<RouteProp<RouteParams, 'CompetitionWizard'>>()
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <CompetitionWizard competitionId={params?.competitionId} onLeave={leave} />
    </ScreenWrapper>
  )
}
