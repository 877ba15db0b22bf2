/*
 * Builds the screen for the country named in the route, with one tab for certified competitions
 * and one for the account's own clubs. The root reads the country id and hands it to both tabs as
 * initial params, and the tabs read it back with the same hook. Presses in the certified tab are
 * turned into navigation calls here, so the list below it needs no knowledge of routes.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { AccountClubRoot } from '#/features/club-database/clubs/AccountClubRoot'
import { translateScouting } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useSdk } from '#/session/SdkContext'
import { ScoutingCertifiedCountryCompetitionsList } from './ScoutingCertifiedCountryCompetitionsList'

/**
 * useRoute returns the route of the nearest enclosing screen, which inside a tab can be the tab's
 * own. That is why both tabs need countryId among their initialParams.
 */
const useCountryId = () => useRoute<RouteProp<RouteParams, 'ScoutingCountryCompetitionsList'>>().params.countryId

const openTeam = (teamId: string, label: string) => Navigation.onNavigate('ScoutingTeam', { teamId, label })

const CertifiedTab = () => (
  <ScoutingCertifiedCountryCompetitionsList
    countryId={useCountryId()}
    onPressCompetition={(competitionId, label) => Navigation.onNavigate('Competition', { competitionId, label })}
    onPressTeam={openTeam}
    onNavigateToGlobalSearch={() => Navigation.onNavigate('ScoutingGlobalSearch')}
  />
)

const MyDataTab = () => <AccountClubRoot countryCode={useCountryId()} />

/** What a scout finds in one country. */
export const ScoutingCountryCompetitionsListRoot = () => {
  const countryId = useCountryId()
  // Access to scouting competitions decides whether the certified tab is hidden. The tab with the
  // account's data has no such condition.
  const { scouting } = useSdk().featureAccess
  return (
    <ScreenWrapper>
      <FeatureUpdater featureId="scouting">
        <NavigationTabs
          disabledOrderTab
          tabs={[
            {
              name: 'Certified',
              title: translateScouting('entities.types.data_certified'),
              component: CertifiedTab,
              initialParams: { countryId },
              hide: !scouting.competition,
            },
            {
              name: 'MyData',
              title: translateScouting('entities.types.my_data'),
              component: MyDataTab,
              initialParams: { countryId },
            },
          ]}
        />
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
