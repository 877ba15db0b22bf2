/*
 * Shows the upcoming games of a player's team from the scouting player store, or a message or
 * placeholders in their place. The component itself asks for the calendar only when the user
 * retries after a failure; otherwise it draws what the store holds. Presses on a team or
 * competition open that entity, while the fixture action is passed up to the parent.
 */
import { StyleSheet, View } from 'react-native'
import { SearchGameRow } from '#/club/games/SearchGameRow'
import { onNavigateToScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import type { PressFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { GAMES_LIMIT } from '#/club/scouting-players/upcomingGames'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Skeleton } from '#/ui/components/Skeleton'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { useScoutingPlayer } from '../screen/ScoutingPlayerContext'
import { PlayerCardWrapper } from './PlayerCardWrapper'
import { SeeMoreActionLine } from './SeeMoreActionLine'

type Props = { team: { id: string; name?: string | null }; onPressFixtureAction: PressFixtureAction }

/** The next games of the player's team. */
export const ScoutingPlayerCalendarPreview = ({ team, onPressFixtureAction }: Props) => {
  const { games, isLoading, hasFailed, onLazyGetTeamCalendar } = useScoutingPlayer((store) => ({
    games: store.upcomingTeamGames,
    isLoading: Boolean(store.loadingMap.onLazyGetTeamCalendar),
    hasFailed: Boolean(store.errorMap.onLazyGetTeamCalendar),
    onLazyGetTeamCalendar: store.onLazyGetTeamCalendar,
  }))
  const isScout = useSdk().featureAccess.feature.scouting
  const { background } = useTheme()
  // Opens the team's screen directly on its schedule. A null name becomes undefined, so the label
  // is then simply not set.
  const openSchedule = () =>
    Navigation.onNavigate('ScoutingTeam', {
      teamId: team.id,
      label: team.name ?? undefined,
      initialRouteName: 'Schedule',
    })

  // The order of the checks matters. An empty list is also what a failed or running load can leave
  // behind, so both are ruled out before the team is said to have no games.
  const renderBody = () => {
    if (hasFailed) {
      return (
        <ErrorComponent message={translateScouting('calendar.e_get')} onReload={() => onLazyGetTeamCalendar(true)} />
      )
    }
    // Three grey blocks stand in for rows until the games arrive.
    if (isLoading) return [1, 2, 3].map((row) => <Skeleton key={row} height={100} />)
    if (games.length === 0) return <EmptyComponent title={translateScouting('team.no_upcoming_games')} />
    // The link to the full schedule appears only when the list reaches GAMES_LIMIT, as there may
    // then be more games than are shown here. A shorter list has no link.
    return (
      <>
        {games.map((game) => (
          <SearchGameRow
            key={game.eventId}
            gameData={game}
            ownTeamId={team.id}
            isScout={isScout}
            backgroundColor={background.paper}
            disabledMargin
            style={styles.square}
            onPressTeam={(id, label) => onNavigateToScoutingEntity(ScoutingEntityType.Team, { id, label })}
            onPressCompetition={(id, label) =>
              onNavigateToScoutingEntity(ScoutingEntityType.Competition, { id, label })
            }
            onPressFixtureAction={onPressFixtureAction}
          />
        ))}
        {games.length >= GAMES_LIMIT && (
          <SeeMoreActionLine title={translateScouting('see_more')} onPress={openSchedule} />
        )}
      </>
    )
  }
  // The count in the title is fixed and doesn't follow the list, so the title reads the same for
  // two games as for ten. The card drops its background and padding because each row brings its
  // own background.
  return (
    <PlayerCardWrapper
      title={translate('upcoming_club_games', { count: 10 })}
      cardProps={{ disabledBackground: true, disabledPadding: true }}
    >
      <View style={styles.games}>{renderBody()}</View>
    </PlayerCardWrapper>
  )
}

/**
 * The rows get square corners, and the gap between them replaces the margin that is disabled on
 * each row.
 */
const styles = StyleSheet.create({ games: { gap: THEME_SPACING }, square: { borderRadius: 0 } })
