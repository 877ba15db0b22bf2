/*
 * Shows a team's last played and upcoming games as two lists, each with its own loading, error and
 * empty state. ScoutingTeamCalendarPreview reads both lists and their flags from the scouting team
 * store, and first handles the cases that concern the two together: both failed, or no game at
 * all. Otherwise it passes each list to ScoutingTeamGamesPreview, which draws the rows and takes
 * the press handlers from the same store. The result boxes of ScoutingTeamDynamic come on top when
 * past games are there.
 */
import { StyleSheet, View } from 'react-native'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { SearchGameRow } from '#/club/games/SearchGameRow'
import { GAMES_LIMIT } from '#/club/scouting-players/upcomingGames'
import { translateScouting } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Heading } from '#/ui/components/Heading'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { ClubTeam } from '../clubRecords'
import { useScoutingTeam } from '../ScoutingTeamContext'
import { ScoutingTeamDynamic } from './ScoutingTeamDynamic'

type PreviewProps = {
  title: string
  emptyText: string
  games: GameSearchItem[]
  team: ClubTeam
  isLoading: boolean
  hasFailed: boolean
  onReload: () => void
}

/**
 * Loading is tested before failure, so a reload shows the skeleton even if the old error is still
 * set. The button to the Schedule tab appears only when the list holds exactly GAMES_LIMIT games,
 * a sign that there may be more; a shorter list is taken as complete.
 */
const ScoutingTeamGamesPreview = ({ title, emptyText, games, team, isLoading, hasFailed, onReload }: PreviewProps) => {
  const { featureAccess } = useSdk()
  const { background } = useTheme()
  // These names must match the props of SearchGameRow, because the whole object is spread onto
  // each row.
  const handlers = useScoutingTeam((store) => ({
    onPressTeam: store.onPressTeamCalendar,
    onPressCompetition: store.onPressCompetition,
    onPressFixtureAction: store.onPressFixtureAction,
  }))
  if (isLoading) return <Skeleton height={140} />
  if (hasFailed) return <ErrorComponent message={translateScouting('calendar.e_get')} onReload={onReload} />
  return (
    <View style={styles.games}>
      <Heading>{title}</Heading>
      {games.length === 0 && (
        <Card>
          <Typography bold>{emptyText}</Typography>
        </Card>
      )}
      {games.map((game) => (
        <SearchGameRow
          key={game.eventId}
          gameData={game}
          ownTeamId={team.id}
          isScout={featureAccess.feature.scouting}
          backgroundColor={background.paper}
          {...handlers}
        />
      ))}
      {games.length === GAMES_LIMIT && (
        <Card>
          <Button
            variant="ghost"
            isSmall
            typographyProps={{ bold: true }}
            onPress={() => Navigation.onJumpToTab('Schedule')}
          >
            {translateScouting('see_more')}
          </Button>
        </Card>
      )}
    </View>
  )
}

/** How the team has played, and whom it meets next. */
export const ScoutingTeamCalendarPreview = ({ team }: { team: ClubTeam }) => {
  // Inside the selector, team is the rest of the store and hides the prop of the same name. The
  // two maps are keyed by the name of the store method that loads the data, so renaming a method
  // means changing its keys here too. What the destructuring doesn't name, the two load methods,
  // ends up in store.
  const { lastPlayedGames, upcomingGames, isLoadingPast, isLoadingFuture, hasPastFailed, hasFutureFailed, ...store } =
    useScoutingTeam(({ loadingMap, errorMap, ...team }) => ({
      lastPlayedGames: team.lastPlayedGames,
      upcomingGames: team.upcomingGames,
      isLoadingPast: Boolean(loadingMap.onGetLastPlayedGames),
      isLoadingFuture: Boolean(loadingMap.onGetUpcomingGames),
      hasPastFailed: Boolean(errorMap.onGetLastPlayedGames),
      hasFutureFailed: Boolean(errorMap.onGetUpcomingGames),
      onGetLastPlayedGames: team.onGetLastPlayedGames,
      onGetUpcomingGames: team.onGetUpcomingGames,
    }))
  const reloadPast = () => store.onGetLastPlayedGames()
  const reloadFuture = () => store.onGetUpcomingGames()

  // Two failures give one message, and its reload starts both requests. If just one list failed,
  // the other stays visible and the failed one gets its own reload below.
  if (hasPastFailed && hasFutureFailed) {
    const reload = () => {
      reloadPast()
      reloadFuture()
    }
    return <ErrorComponent message={translateScouting('calendar.e_get')} onReload={reload} />
  }
  // An empty total says nothing while a request is still running, so this waits for both. With 0
  // past and 3 upcoming games the sum is 3, and the past list shows its own empty text instead.
  if (lastPlayedGames.length + upcomingGames.length === 0 && !isLoadingPast && !isLoadingFuture) {
    return (
      <Card>
        <Heading>{translateScouting('calendar.title')}</Heading>
        <EmptyComponent title={translateScouting('team.no_games_found_for_season')} />
      </Card>
    )
  }
  // Keeps the result boxes away while the past games are reloading or after they failed, even if
  // older games are still in the store.
  const isPastShown = lastPlayedGames.length > 0 && !isLoadingPast && !hasPastFailed
  return (
    <>
      {isPastShown && <ScoutingTeamDynamic games={lastPlayedGames} teamId={team.id} />}
      <ScoutingTeamGamesPreview
        title={translateScouting('last_played_games')}
        emptyText={translateScouting('team.no_past_games')}
        games={lastPlayedGames}
        team={team}
        isLoading={isLoadingPast}
        hasFailed={hasPastFailed}
        onReload={reloadPast}
      />
      <ScoutingTeamGamesPreview
        title={translateScouting('games_to_come', { count: GAMES_LIMIT })}
        emptyText={translateScouting('team.no_upcoming_games')}
        games={upcomingGames}
        team={team}
        isLoading={isLoadingFuture}
        hasFailed={hasFutureFailed}
        onReload={reloadFuture}
      />
    </>
  )
}

const styles = StyleSheet.create({ games: { gap: THEME_SPACING } })
