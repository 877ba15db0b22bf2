/*
 * Loads a player's career and shows its games, either as a full view with a filter header or as a
 * bare widget. The career store supplies games and the selection, while a local store holds the
 * filters. Both feed a deferred computation whose result goes to the list and, as a count, to the
 * header.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { noOp } from '#/session/PreferenceManager'
import { useLocalStore } from '#/store/useLocalStore'
import { LoadingCard } from '#/ui/components/LoadingCard'
import { FLEX1 } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import type { CareerGame } from '../careerRecords'
import { usePlayerCareer } from '../PlayerCareerContext'
import { useDeferredCompute } from '../useDeferredCompute'
import type { GamesHistoryNavigation } from './gameCardActions'
import { filterGameHistoryByFilters, type GamesHistoryFilters } from './gamesHistoryFilters'
import { configPlayerGamesHistory } from './gamesHistoryStore'
import { PlayerGamesHistoryHeader } from './PlayerGamesHistoryHeader'
import { PlayerGamesList } from './PlayerGamesList'

type Props = GamesHistoryNavigation & {
  userId?: string | null
  /** The latest games only, whatever is selected. */
  maxItems?: number
  /** A short form among other cards. */
  isWidget?: boolean
}

/**
 * The filter returns the newest games first, so cutting from the front keeps the latest. A limit
 * of 0 or undefined becomes an open end and leaves the list whole.
 */
const listGames = (
  games: CareerGame[],
  filters: GamesHistoryFilters,
  selectedGameIds: string[] | null,
  maxItems: number | undefined,
) => filterGameHistoryByFilters(games, filters, selectedGameIds).slice(0, maxItems || undefined)

/** Every game of a player's career. */
export const PlayerGamesHistory = ({ userId, maxItems, isWidget = false, ...navigation }: Props) => {
  // The loading and error entries are reduced to booleans, the only form in which they are needed
  // below.
  const career = usePlayerCareer((store) => ({
    games: store.games,
    teams: store.teams,
    competitions: store.competitions,
    selectedGameIds: store.selectedGameIds,
    onGetPlayerCareer: store.onGetPlayerCareer,
    onLazyGetPlayerCareer: store.onLazyGetPlayerCareer,
    onSetSelectedGameIds: store.onSetSelectedGameIds,
    isLoading: Boolean(store.loadingMap.onGetPlayerCareer),
    hasFailed: Boolean(store.errorMap.onGetPlayerCareer),
  }))
  const { selectedGameIds, onLazyGetPlayerCareer, onSetSelectedGameIds } = career
  // The selection is passed in as a prop so that the local store can watch it: picking games in
  // the career resets the filters, which could otherwise hide the picked games.
  const { state, actions } = useLocalStore(configPlayerGamesHistory, { selectedGameIds })
  // With a limit, null stands in for the selection, so the latest games appear even while others
  // are picked.
  const { data: games, loading } = useDeferredCompute(
    listGames,
    career.games,
    state.filters,
    maxItems ? null : selectedGameIds,
    maxItems,
  )
  // A rejection is swallowed because nothing here awaits the call; the body reads failure from the
  // store instead.
  useEffect(() => {
    if (userId) onLazyGetPlayerCareer(userId).catch(noOp)
  }, [userId, onLazyGetPlayerCareer])
  // Uses the plain request, not the lazy one of the effect. It resolves even after a failure, so
  // whoever awaits it can finish refreshing.
  const reload = async () => {
    if (userId) await career.onGetPlayerCareer(userId).catch(noOp)
  }

  const renderBody = () => {
    // Loading comes before failure, so that a retry shows the loading card in place of the old
    // error.
    if (career.isLoading || loading) return <LoadingCard />
    if (career.hasFailed) {
      return <ErrorComponent isSmall message={translateScouting('player.e_get')} onReload={reload} />
    }
    return (
      <PlayerGamesList
        games={games ?? []}
        teams={career.teams}
        competitions={career.competitions}
        navigation={navigation}
        isWidget={isWidget}
        onRefresh={reload}
      />
    )
  }
  // The widget leaves out the header, and with it the count and the filter controls.
  if (isWidget) return renderBody()
  return (
    <View style={[FLEX1, styles.view]}>
      <PlayerGamesHistoryHeader
        {...state}
        {...actions}
        teams={career.teams}
        competitions={career.competitions}
        count={games?.length ?? 0}
        selectedCount={selectedGameIds.length}
        onClearSelection={() => onSetSelectedGameIds([])}
      />
      {renderBody()}
    </View>
  )
}

const styles = StyleSheet.create({ view: { gap: VIEW_SPACING, padding: VIEW_SPACING, paddingBottom: 0 } })
