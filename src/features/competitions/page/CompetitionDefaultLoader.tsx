/*
 * Guards the competition page: its tabs appear once the competition has loaded without error, and
 * until then a spinner or an error with reload and exit takes their place. Alongside, it asks the
 * scouting store for confederations and countries, and it keeps the navigation header in step with
 * the competition. The three concerns run independently, so missing countries do not hold back the
 * tabs.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { noOp } from '#/session/PreferenceManager'
import { Spinner } from '#/ui/components/Spinner'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useCompetition } from './CompetitionContext'
import { CompetitionTournamentSelect } from './CompetitionTournamentSelect'

/** Shows the tabs once the competition is there, and its seasons in the header. */
export const CompetitionDefaultLoader = ({ children }: { children: ReactNode }) => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { competition, tournament, isLoading, hasFailed, onGetCompetition, onChangeTournament, onGoBack } =
    useCompetition((store) => ({
      competition: store.competition,
      tournament: store.tournament,
      isLoading: Boolean(store.loadingMap.onGetCompetition),
      hasFailed: Boolean(store.errorMap.onGetCompetition),
      onGetCompetition: store.onGetCompetition,
      onChangeTournament: store.onChangeTournament,
      onGoBack: store.onGoBack,
    }))
  const { onLazyGetConfederations, onLazyGetCountries } = useScouting((scouting) => ({
    onLazyGetConfederations: scouting.onLazyGetConfederations,
    onLazyGetCountries: scouting.onLazyGetCountries,
  }))
  useEffect(() => {
    // Beside the competition itself. What can't be loaded is left out.
    onLazyGetConfederations().catch(noOp)
    // Each call has its own catch, so a failure of one neither affects the other nor surfaces as
    // an unhandled rejection.
    onLazyGetCountries().catch(noOp)
  }, [onLazyGetConfederations, onLazyGetCountries])
  useEffect(() => {
    // Until a competition is known, the header keeps the options it already has.
    if (!competition) return
    // The select is offered just when loading has ended well and there is at least one tournament;
    // otherwise headerRight returns false, which React renders as nothing.
    const showsTournaments = !isLoading && !hasFailed && Boolean(competition.tournaments?.length)
    // The header receives its data as props captured here, so whatever the select uses has to be
    // in the dependency list. Leaving out tournament, for example, would keep the old season
    // displayed after a change.
    Navigation.onSetOptions(navigation, {
      title: competition.name,
      // The header lies outside the provider.
      headerRight: () =>
        showsTournaments && (
          <CompetitionTournamentSelect
            competition={competition}
            tournament={tournament}
            onChangeTournament={onChangeTournament}
          />
        ),
    })
  }, [navigation, competition, tournament, isLoading, hasFailed, onChangeTournament])

  // A reload of the competition also passes through the spinner. The tabs are unmounted meanwhile,
  // and their own loading effects run again when they return.
  if (!isLoading && !hasFailed) return children
  return (
    <CenterView style={styles.center}>
      {isLoading ? (
        <Spinner />
      ) : (
        <ErrorComponent message={translate('errors.get')} onReload={() => onGetCompetition()} onExit={onGoBack} />
      )}
    </CenterView>
  )
}

const styles = StyleSheet.create({ center: { padding: VIEW_SPACING } })
