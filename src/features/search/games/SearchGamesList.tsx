/*
 * Loads the games of the surrounding search context when it mounts and lists those of one phase.
 * The context holds the games, the loading flag and the error, and the selector narrows it to what
 * this list needs. Until the games are there a placeholder is shown; a failure offers a reload,
 * and an empty list has its own message. When onPressGame is given, the rows serve for picking and
 * their actions are hidden.
 */
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import type { GameRowProps } from '#/club/games/GameRow'
import { SearchGameRow } from '#/club/games/SearchGameRow'
import type { PressFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { useSearchGames } from '#/club/search/SearchGamesContext'
import { translateScouting } from '#/i18n/toolkit'
import { GameLookup } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { Chip } from '#/ui/components/Chip'
import { Skeleton } from '#/ui/components/Skeleton'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { CARD_PADDING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

type Props = Pick<GameRowProps, 'onPressTeam' | 'onPressCompetition'> & {
  phase: GameLookup
  onPressFixtureAction: PressFixtureAction
  /** Given when the user picks a game: a card then does nothing else. */
  onPressGame?: GameRowProps['onPressCard']
}

/**
 * onPressGame is taken out of the rest because the row knows it as onPressCard, and because its
 * presence also hides the actions.
 */
export const SearchGamesList = ({ phase, onPressGame, ...presses }: Props) => {
  // Any phase but Past reads the future games. Loading and error are kept under the name of the
  // action, not by phase, so lists of both phases show the same progress and the same failure.
  const { games, isLoading, hasFailed, onLazySearchAllGames } = useSearchGames((search) => ({
    games: phase === GameLookup.Past ? search.pastGames : search.futureGames,
    isLoading: Boolean(search.loadingMap.onLazySearchAllGames),
    hasFailed: Boolean(search.errorMap.onLazySearchAllGames),
    onLazySearchAllGames: search.onLazySearchAllGames,
  }))
  const isScout = useSdk().featureAccess.feature.scouting
  const { background } = useTheme()
  // The screen shows the failure.
  const load = (isForced?: boolean) => void onLazySearchAllGames(isForced).catch(noOp)
  // As an effect event it can call the latest load without being a dependency of the effect below.
  const open = useEffectEvent(() => load())
  // Runs on mount only and doesn't force the search; the reload after a failure is what passes
  // true.
  useEffect(() => open(), [])
  return (
    <ViewWrapper
      deferRender
      hasScrollView
      isLoading={isLoading}
      renderLoading={<Placeholder />}
      style={hasFailed && styles.inset}
      showError={hasFailed}
      errorProps={{ message: translateScouting('fixtures.e_get_fixtures'), onReload: () => load(true) }}
      isEmpty={games.length === 0}
      emptyProps={{ title: translateScouting('fixtures.no_fixtures') }}
    >
      <Chip size="xs">{translateScouting('fixtures.x_fixtures', { count: games.length })}</Chip>
      {games.map((game) => (
        <SearchGameRow
          key={game.eventId}
          gameData={game}
          isScout={isScout}
          backgroundColor={background.paper}
          hideActions={Boolean(onPressGame)}
          onPressCard={onPressGame}
          {...presses}
        />
      ))}
    </ViewWrapper>
  )
}

const rowHeight = 95
/**
 * Built once, outside the component; the numbers 0 to 9 serve as keys for ten placeholder rows.
 */
const rows = Array.from({ length: 10 }, (_, index) => index)

const Placeholder = () => (
  <View style={styles.rows}>
    {rows.map((row) => (
      <Skeleton key={row} height={rowHeight} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  inset: { padding: CARD_PADDING },
  rows: { gap: THEME_SPACING_2, padding: CARD_PADDING },
})
