/*
 * Shows the competition's details with shortcuts to the page's other tabs. The competition comes
 * from the page's store, while its country and confederation are looked up by id in the scouting
 * store's maps. Placeholders stay until none of these is loading, so the details do not appear
 * first without their country.
 */
import { StyleSheet, View } from 'react-native'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { ScrollView } from '#/ui/components/ScrollView'
import { Shortcuts } from '#/ui/components/Shortcuts'
import { Skeleton } from '#/ui/components/Skeleton'
import { THEME_SPACING_4, VIEW_SPACING } from '#/ui/theme/spacing'
import { useCompetition } from './CompetitionContext'
import { getAvailableCompetitionTabs } from './competitionTabs'
import { ScoutingCompetitionInformationsView } from './ScoutingCompetitionInformationsView'
import { useCompetitionShortcuts } from './useCompetitionShortcuts'

export const CompetitionInformations = () => {
  const { featureAccess } = useSdk()
  const { competition, isCompetitionLoading } = useCompetition((store) => ({
    competition: store.competition,
    isCompetitionLoading: Boolean(store.loadingMap.onGetCompetition),
  }))
  // Computed before the early returns, and with a competition that may still be null, because the
  // shortcuts hook below has to run on each render. No tournaments and no competition both count
  // as false.
  const availableTabs = getAvailableCompetitionTabs(featureAccess, Boolean(competition?.tournaments?.length))
  const shortcuts = useCompetitionShortcuts((tab) => Navigation.onJumpToTab(tab), availableTabs)
  // isLoading is split off so that maps holds just the two lookup tables. Loading either of them
  // is enough to keep the placeholders.
  const { isLoading, ...maps } = useScouting((scouting) => ({
    confederationsMap: scouting.confederationsMap,
    countriesMap: scouting.countriesMap,
    isLoading: Boolean(scouting.loadingMap.onGetConfederations || scouting.loadingMap.onGetCountries),
  }))

  if (isCompetitionLoading || isLoading) {
    return (
      <View style={styles.content}>
        <Card>
          <Skeleton />
          <Skeleton style={styles.middle} />
          <Skeleton />
        </Card>
      </View>
    )
  }
  // Reached when loading is over but no competition is held; the tab then stays blank.
  if (!competition) return null
  // A competition may name no country or confederation. The fallback key keeps the lookup valid in
  // that case, and the details view has to cope with an undefined result.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <ScoutingCompetitionInformationsView
        competition={competition}
        country={maps.countriesMap[competition.countryId ?? '']}
        confederation={maps.confederationsMap[competition.confederation ?? '']}
      />
      <View style={styles.shortcuts}>
        <Shortcuts shortcuts={shortcuts} />
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { padding: VIEW_SPACING },
  middle: { marginVertical: THEME_SPACING_4 },
  shortcuts: { marginTop: THEME_SPACING_4 },
})
