/*
 * Shows the evaluation of a game's players as a table or as a grid of cards, whichever was last
 * chosen. The lineup and ratings come with the game, while play times come from a separate request
 * started when the tab mounts. Each request therefore has its own loading state, and a failure of
 * the play times is reported above the players without hiding them. Both views get their data from
 * here and request nothing themselves.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { shouldShowSequence } from '#/club/games/compositionRules'
import { translate } from '#/i18n/toolkit'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { AlertMessage } from '#/ui/components/AlertMessage'
import { Button } from '#/ui/components/Button'
import { ButtonGroup } from '#/ui/components/ButtonGroup'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ConvocationSectionGrid } from '../convocation/ConvocationSectionList'
import { useLegacyGame } from '../LegacyGameContext'
import { LegacyEvaluationPlayerCard } from './LegacyEvaluationPlayerCard'
import { LegacyGameEvaluationTable } from './LegacyGameEvaluationTable'
import { useSwipePause } from './useSwipePause'

type ViewType = 'table' | 'grid'

/**
 * The view is stored under this key. Changing it would leave earlier choices unread, and the tab
 * would fall back to the table.
 */
const viewPreference = 'mobile.app.game.evualuation_view_type'

/** The tab of a game with the players' times, ratings and comments. Nothing is changed here. */
export const GameEvaluationRoot = () => {
  const { sportId } = useSdk()
  const { lineupPlayers, playersRepartitions, isLoadingGame, onGetGame, ...store } = useLegacyGame((game) => ({
    ratings: game.game?.gamePlayers?.ratings,
    lineupPlayers: game.lineupPlayers,
    playersRepartitions: game.playersRepartitions,
    lineupPlayersPlayTimeMap: game.lineupPlayersPlayTimeMap,
    isLoadingGame: Boolean(game.loadingMap.onGetGame),
    isLoadingPlayTime: Boolean(game.loadingMap.onGetGameLineupPlayTime),
    hasFailed: Boolean(game.errorMap.onGetGameLineupPlayTime),
    onGetGame: game.onGetGame,
    onGetGameLineupPlayTime: game.onGetGameLineupPlayTime,
  }))
  const { lineupPlayersPlayTimeMap, isLoadingPlayTime, onGetGameLineupPlayTime } = store
  // The preference is read once, by the initialiser on the first render; after that the state
  // leads and the preference only follows.
  const [viewType, setViewType] = useState(() => userPreferences.get<ViewType>(viewPreference) ?? 'table')
  // Handed to the table alone, which calls it with whether it is being touched; the grid has no
  // use for it.
  const onTableTouchStart = useSwipePause()
  // Runs on mount, and again if the store ever supplies a different function.
  useEffect(() => {
    onGetGameLineupPlayTime()
  }, [onGetGameLineupPlayTime])

  // Choosing the current view again writes nothing. Otherwise the view switches at once, without
  // waiting for the preference to be stored, and if storing fails the choice still holds while the
  // tab stays mounted.
  const changeView = (chosen: ViewType) => {
    if (chosen === viewType) return
    setViewType(chosen)
    userPreferences.set(viewPreference, chosen).catch(noOp)
  }
  // Ratings are keyed by user id, whereas play times are keyed by player id, so the two maps must
  // not be looked up with the same id. Without ratings the map is empty, and if a user occurs
  // twice the later rating wins.
  const playersRatingMap = Object.fromEntries((store.ratings ?? []).map(({ toUser, rating }) => [toUser, rating]))
  const evaluation = { isLoadingPlayTime, sportId, showSequence: shouldShowSequence(sportId) }

  const renderPlayers = () => {
    // This check comes before the choice of view, so neither the table nor the grid is rendered
    // for an empty lineup.
    if (lineupPlayers.length === 0) return <EmptyComponent title={translate('convocation.no_players')} />
    if (viewType === 'table') {
      return (
        <LegacyGameEvaluationTable
          {...evaluation}
          lineupPlayers={lineupPlayers}
          playersRatingMap={playersRatingMap}
          lineupPlayersPlayTimeMap={lineupPlayersPlayTimeMap}
          onTableTouchStart={onTableTouchStart}
        />
      )
    }
    // Pulling down reloads the game and the play times together, since a card shows values from
    // both. Promise.all settles once both have succeeded or as soon as one fails. While the game
    // loads, each card shows placeholders. The table is returned earlier and has no such refresh.
    return (
      <ViewWrapper
        hasScrollView
        disabledPadding
        disabledSafeArea
        disabledScrollViewPadding
        onRefresh={() => Promise.all([onGetGame(), onGetGameLineupPlayTime()])}
      >
        <ConvocationSectionGrid
          players={playersRepartitions}
          renderItem={(player) => (
            <LegacyEvaluationPlayerCard
              {...evaluation}
              player={player}
              rating={playersRatingMap[player.userId ?? '']}
              playTime={lineupPlayersPlayTimeMap[player.playerId]}
              isLoadingGame={isLoadingGame}
            />
          )}
        />
      </ViewWrapper>
    )
  }
  // The retry repeats only the play time request, because that is the only error shown here. The
  // players' block takes the height left under the message and the buttons.
  return (
    <ViewWrapper>
      <View style={styles.blocks}>
        {store.hasFailed && (
          <AlertMessage status="error">
            <Typography>{translate('game.e_get_playtime')}</Typography>
            <Button variant="ghost" onPress={() => onGetGameLineupPlayTime()}>
              {translate('retry')}
            </Button>
          </AlertMessage>
        )}
        <ButtonGroup
          items={[
            { id: 'table', label: translate('table'), startIcon: (color) => <Icon name="table" color={color} /> },
            {
              id: 'grid',
              label: translate('grid'),
              startIcon: (color) => <Icon name="view-grid-outline" color={color} />,
            },
          ]}
          value={viewType}
          onChange={changeView}
          style={styles.views}
        />
        <View style={styles.players}>{renderPlayers()}</View>
      </View>
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({
  blocks: { flex: 1, gap: VIEW_SPACING },
  views: { alignSelf: 'center' },
  players: { flex: 1 },
})
