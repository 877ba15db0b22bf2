/*
 * Puts the squad tab together: the scouting team store supplies the request flags and the reload,
 * and a local store built from teamPlayerConfig supplies the state and actions of the view. A
 * failure shows an error with a reload, a first load shows placeholder rows, and otherwise the
 * view is rendered through DeferredRender.
 */
import { StyleSheet } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { DeferredRender } from '#/ui/components/DeferredRender'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { LoadingRows } from '../LoadingRows'
import { useScoutingTeam } from '../ScoutingTeamContext'
import { ScoutingTeamPlayersView } from './ScoutingTeamPlayersView'
import { teamPlayerConfig } from './teamPlayerStore'

/** The squad, once it is there. */
export const ScoutingTeamPlayers = () => {
  const { sportId } = useSdk()
  // Loading the club or the team counts as loading too, so the placeholders cover all three
  // requests. Only a failure of the players' request shows the error here.
  const { clubTeamId, seasonClubTeamCompetitions, isLoading, hasFailed, onLazyGetTeamPlayers } = useScoutingTeam(
    ({ loadingMap, errorMap, ...store }) => ({
      clubTeamId: store.clubTeamId,
      seasonClubTeamCompetitions: store.seasonClubTeamCompetitions,
      isLoading: Boolean(loadingMap.onLazyGetTeamPlayers || loadingMap.onGetClub || loadingMap.onGetTeam),
      hasFailed: Boolean(errorMap.onLazyGetTeamPlayers),
      onLazyGetTeamPlayers: store.onLazyGetTeamPlayers,
    }),
  )
  // Created before the early returns, as hooks must run in each render.
  const { state, actions } = useLocalStore(teamPlayerConfig, { clubTeamId, seasonClubTeamCompetitions, sportId })
  const reload = () => onLazyGetTeamPlayers(true, clubTeamId)
  const [refreshing, onRefresh] = useRefreshControl(reload)

  if (hasFailed) {
    return (
      <CenterView style={styles.padding}>
        <ErrorComponent message={translateScouting('team.e_players_get')} onReload={reload} />
      </CenterView>
    )
  }
  // During a pull to refresh the list stays in place with its own indicator instead of giving way
  // to placeholders.
  if (isLoading && !refreshing) return <LoadingRows />
  return (
    <DeferredRender>
      <ScoutingTeamPlayersView {...state} {...actions} refreshing={refreshing} onRefresh={onRefresh} />
    </DeferredRender>
  )
}

const styles = StyleSheet.create({ padding: { padding: VIEW_SPACING } })
