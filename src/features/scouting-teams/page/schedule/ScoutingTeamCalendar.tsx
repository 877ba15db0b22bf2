/*
 * Joins the team store shared through context with a local store that holds the filters and the
 * sort order of the tab. The games pass from the first into the second, which derives the choice
 * of competitions from them. A failed calendar request takes precedence over loading, and the list
 * appears only when neither applies.
 */
import { StyleSheet } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useLocalStore } from '#/store/useLocalStore'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { LoadingRows } from '../LoadingRows'
import { useScoutingTeam } from '../ScoutingTeamContext'
import { GAME_ROW_HEIGHT, ScoutingTeamCalendarView } from './ScoutingTeamCalendarView'
import { teamCalendarConfig } from './teamCalendarStore'

/** The team's games of the season, once they are there. */
export const ScoutingTeamCalendar = () => {
  // Loading covers the whole chain: the club's answer leads to `onGetTeam`, which then requests
  // the calendar. Without the first two, an empty list could show between the steps.
  const { games, clubTeamId, isOfficialTeam, isLoading, hasFailed, onLazyGetTeamCalendar } = useScoutingTeam(
    ({ loadingMap, errorMap, ...store }) => ({
      games: store.games,
      clubTeamId: store.clubTeamId,
      isOfficialTeam: Boolean(store.clubTeamsMap[store.clubTeamId]?.isOfficial),
      isLoading: Boolean(loadingMap.onLazyGetTeamCalendar || loadingMap.onGetClub || loadingMap.onGetTeam),
      hasFailed: Boolean(errorMap.onLazyGetTeamCalendar),
      onLazyGetTeamCalendar: store.onLazyGetTeamCalendar,
    }),
  )
  // Stays above the early returns, since React needs the same hooks in every render.
  const { state, actions } = useLocalStore(teamCalendarConfig, { games, isOfficialTeam })
  // `true` forces a request even though games are already there.
  const reload = () => onLazyGetTeamCalendar(true, clubTeamId)

  if (hasFailed) {
    return (
      <CenterView style={styles.padding}>
        <ErrorComponent message={translateScouting('calendar.e_get')} onReload={reload} />
      </CenterView>
    )
  }
  if (isLoading) return <LoadingRows height={GAME_ROW_HEIGHT} />
  return (
    <ScoutingTeamCalendarView
      {...state}
      {...actions}
      games={games}
      teamId={clubTeamId}
      isOfficialTeam={isOfficialTeam}
      onRefresh={reload}
    />
  )
}

const styles = StyleSheet.create({ padding: { padding: VIEW_SPACING } })
