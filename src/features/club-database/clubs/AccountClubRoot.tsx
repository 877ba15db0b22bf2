/*
 * Connects the list of clubs and teams to the navigation: presses open a team's page or a club's
 * wizard, and the create options open empty wizards for the current country.
 */
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { useContext } from 'react'
import type { Club } from '#/api/services/clubDatabase'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import { ScoutingClubTeamList } from './ScoutingClubTeamList'

type Props = {
  /** Clubs of this country alone. */
  countryCode?: string
}

const margin = 20

const openTeam = ({ id: teamId, name: label }: Club['teams'][number]) =>
  Navigation.onNavigate('ScoutingTeam', { teamId, label })

/** The account's clubs and teams, with the ways to their pages and wizards. */
export const AccountClubRoot = ({ countryCode }: Props) => {
  const mayCreate = useSdk().featureAccess.scouting.actions.create_club_team
  // Outside a bottom tab navigator the context has no value and the height counts as 0. A bar of
  // 50 puts the button at 70.
  const tabBarHeight = useContext(BottomTabBarHeightContext) ?? 0
  return (
    <ScoutingClubTeamList
      enabledCreate={mayCreate}
      countryCode={countryCode}
      speedDialPosition={{ bottom: tabBarHeight + margin, right: margin }}
      onPressClub={({ id: clubId, isOfficial, teams }) => {
        // Only an explicit false opens the wizard, not a missing value. Other clubs lead to their
        // first team, and one without teams to nothing.
        if (mayCreate && isOfficial === false) Navigation.onNavigate('ScoutingClubWizard', { clubId })
        else if (teams[0]) openTeam(teams[0])
      }}
      onPressTeam={openTeam}
      onNavigateToCreateClub={(code) => Navigation.onNavigate('ScoutingClubWizard', { countryCode: code })}
      onNavigateToCreateTeam={(code) =>
        Navigation.onNavigate('ScoutingTeamWizard', { countryCode: code, disabledCreateClub: true })
      }
    />
  )
}
