/*
 * The screen for creating or editing a single team, with its club on the same page. The route
 * parameters go to the provider as inputs of the store, and the frame gets one panel that holds
 * both forms.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ScoutingClubTeamWizard } from './ScoutingClubTeamWizard'
import { ScoutingClubTeamWizardContextProvider } from './ScoutingClubTeamWizardContextProvider'
import { ScoutingTeamWizardPanel } from './ScoutingTeamWizardPanel'

/**
 * Drops the save result that the frame passes on, and serves for leaving early too.
 */
const leave = () => Navigation.onPop()

/** Creates a team in a club of the account or together with a new one, or edits a team. */
export const ScoutingTeamWizardRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingTeamWizard'>>()
  // forceOneTeam removes adding and deleting of teams. With disabledCreateClub and no club
  // selected, the user has to pick an existing club before the panel is valid.
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <ScoutingClubTeamWizardContextProvider
        forceOneTeam
        editTeamId={params?.teamId}
        preSelectedClubId={params?.clubId}
        preSelectedCountryCode={params?.countryCode}
        disabledCreateClub={params?.disabledCreateClub}
        onNavigateToSearch={(search) => Navigation.onNavigate('ScoutingGlobalSearch', search)}
      >
        <ScoutingClubTeamWizard
          panels={[
            {
              id: 'informations',
              title: translate('informations'),
              hasPaperBackground: true,
              children: <ScoutingTeamWizardPanel />,
            },
          ]}
          onLeave={leave}
        />
      </ScoutingClubTeamWizardContextProvider>
    </ScreenWrapper>
  )
}
