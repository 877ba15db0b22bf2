/*
 * Composes the overview tab of a game from the game context, the session and the competitions. The
 * context supplies the game and the actions to reload and patch it; the session supplies the
 * sport, teams, permissions and locker mode. From these it works out which tabs are available and
 * offers them as shortcuts below the cards. Pulling down reloads the game.
 */
import { StyleSheet, View } from 'react-native'
import { useCompetitions } from '#/club/competitions/CompetitionsContext'
import { EventPlayerVisibilityToggle } from '#/club/events/EventPlayerVisibilityToggle'
import { getAvailableGameTabsMap, isGameIsInPast } from '#/club/games/gameTabs'
import { translate as translateApp } from '#/i18n/app'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import { usePresentMinute } from '#/session/usePresentMinute'
import { Shortcuts } from '#/ui/components/Shortcuts'
import { TextCard } from '#/ui/components/TextCard'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { GameAnalyticsCard } from '../analytics/GameAnalyticsCard'
import { useLegacyGame } from '../LegacyGameContext'
import { withCurrentScore } from '../legacyGameScore'
import { GameGeneralInformations } from './GameGeneralInformations'
import { GameHeader } from './GameHeader'
import { LegacyGameQuestionnaire } from './LegacyGameQuestionnaire'
import { getLegacyGameShortcuts } from './legacyGameShortcuts'

/** The first tab of a game: what there is to know about it in short. */
export const LegacyGameInformations = () => {
  const session = useSdk()
  const { sportId, lockerModeEnabled, connectedPlayerId } = session
  const competitionsMap = useCompetitions((competitions) => competitions.competitionsMap)
  // The selector picks just the values used here. The visibility toggle is tied to
  // onPatchGameInfo, both as its action and as its loading flag, so any other patch of the game
  // info under that key shows it as loading too.
  const { game, gameTitle, gameSide, teamId, isCoach, ...store } = useLegacyGame((value) => ({
    game: value.game,
    gameTitle: value.gameTitle,
    gameSide: value.gameSide,
    teamId: value.teamId,
    isCoach: value.isCoach,
    isSavingVisibility: Boolean(value.loadingMap.onPatchGameInfo),
    onGetGame: value.onGetGame,
    onPatchGameInfo: value.onPatchGameInfo,
  }))
  const now = usePresentMinute()
  // Stands after all the hooks, because React needs them to run in the same order on each render,
  // with or without a game.
  if (!game) return null

  // Locker mode hides the visibility toggle and the coach's comment even from a coach. The
  // questionnaire and the tab rules get the plain isCoach, and take locker mode into account
  // separately.
  const isUnlockedCoach = isCoach && !lockerModeEnabled
  const availableTabs = getAvailableGameTabsMap(
    sportId,
    game.date,
    isCoach,
    teamId,
    session.allTeamsPermissionsMap,
    session.featureAccess,
    lockerModeEnabled,
    now,
  )
  // Uses the same present minute as the tab rules above, so that both agree on whether the game
  // has begun.
  const shortcuts = getLegacyGameShortcuts(availableTabs, isGameIsInPast(game.date, now), Navigation.onJumpToTab)
  // The competition's name comes from the loaded competitions, and the label stored in the game
  // stands in when the id is not among them. A coach opens the analytics without a player, anyone
  // else with their own player id.
  return (
    <ViewWrapper hasScrollView disabledScrollViewPadding onRefresh={() => store.onGetGame()}>
      <GameHeader
        game={withCurrentScore(game, sportId)}
        gameTitle={gameTitle}
        gameSide={gameSide}
        competitionLabel={competitionsMap[game.competition?.id ?? '']?.name ?? game.competition?.label}
        sportId={sportId}
      />
      <View style={styles.blocks}>
        {isUnlockedCoach && (
          <EventPlayerVisibilityToggle
            value={game.visibleToPlayers ?? false}
            onToggle={store.onPatchGameInfo}
            isLoading={store.isSavingVisibility}
            description={translate('visible_to_players_game_desc')}
          />
        )}
        <GameGeneralInformations game={game} teamId={teamId} teamsMap={session.teamsMap} />
        <LegacyGameQuestionnaire game={game} teamId={teamId} isCoach={isCoach} />
        {isUnlockedCoach && <TextCard title={translateApp('coach_comment')} text={game.comment} />}
        <TextCard title={translateApp('player_instructions')} text={game.playerInstructions} />
        <GameAnalyticsCard
          teamId={teamId}
          gameId={game.id}
          officialGameId={game.officialGameId ? String(game.officialGameId) : null}
          onNavigateToAnalytics={(gameId) =>
            Navigation.onNavigate('LegacyGameAnalytics', { gameId, playerId: isCoach ? undefined : connectedPlayerId })
          }
        />
        <Shortcuts shortcuts={shortcuts} />
      </View>
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({ blocks: { gap: VIEW_SPACING, padding: VIEW_SPACING } })
