/*
 * The screen for creating or editing a club. The route parameters decide the mode: a club id means
 * editing and leaves only the club's own panel, while without one a second panel for the teams
 * follows. The provider holds the store around both panels, so entries are shared between them.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import type { WizardPanel } from '#/forms/WizardContext'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ScoutingClubTeamWizard } from './ScoutingClubTeamWizard'
import { ScoutingClubTeamWizardContextProvider } from './ScoutingClubTeamWizardContextProvider'
import { ScoutingClubTeamWizardInfoPanel } from './ScoutingClubTeamWizardInfoPanel'
import { ScoutingClubTeamWizardTeamsPanels } from './ScoutingClubTeamWizardTeamsPanels'

/**
 * Used for leaving early as well as after a save. It takes no argument, so the save result passed
 * on by the frame is dropped.
 */
const leave = () => Navigation.onPop()

/**
 * Each panelIndex has to equal the panel's place in the returned array, as validators are
 * registered by it.
 */
const computeWizardPanelsDefinition = (disabledTeamsPanel: boolean): WizardPanel[] => {
  const informations: WizardPanel = {
    id: 'informations',
    title: translate('informations'),
    hasPaperBackground: true,
    children: <ScoutingClubTeamWizardInfoPanel panelIndex={0} />,
  }
  if (disabledTeamsPanel) return [informations]
  return [
    informations,
    {
      id: 'teams',
      title: translateScouting('club.teams'),
      children: <ScoutingClubTeamWizardTeamsPanels panelIndex={1} />,
    },
  ]
}

/** Creates a club of the account with its teams, or edits such a club. */
export const ScoutingClubWizardRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingClubWizard'>>()
  // disabledSelectClub hides the picker, so the club form is the only way on this screen. The
  // search callback is still passed because the inputs require it.
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <ScoutingClubTeamWizardContextProvider
        disabledSelectClub
        editClubId={params?.clubId}
        preSelectedCountryCode={params?.countryCode}
        onNavigateToSearch={(search) => Navigation.onNavigate('ScoutingGlobalSearch', search)}
      >
        <ScoutingClubTeamWizard panels={computeWizardPanelsDefinition(Boolean(params?.clubId))} onLeave={leave} />
      </ScoutingClubTeamWizardContextProvider>
    </ScreenWrapper>
  )
}
