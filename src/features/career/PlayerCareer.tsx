/*
 * Loads the career of one user and shows it grouped by season, team or competition. The records
 * come from the shared career store, while the chosen grouping and the filters live in a local
 * store of this view. Records and filters are turned into maps, which go down to
 * PlayerCareerAggregation together with the grouping. Pressed games come back up as ids, first
 * into the shared store and then to onNavigateToGames.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSearch } from '#/club/search/SearchContext'
import { translate, translateScouting } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { noOp } from '#/session/PreferenceManager'
import { useLocalStore } from '#/store/useLocalStore'
import { ButtonGroup } from '#/ui/components/ButtonGroup'
import { LoadingCard } from '#/ui/components/LoadingCard'
import { FLEX1 } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { computePlayerCareerMapsWithFilters } from './careerMaps'
import { CareerContext } from './careerTree'
import { PlayerCareerAggregation } from './PlayerCareerAggregation'
import { usePlayerCareer } from './PlayerCareerContext'
import { PlayerCareerHeader } from './PlayerCareerHeader'
import { playerCareerConfig } from './playerCareerViewStore'
import { useDeferredCompute } from './useDeferredCompute'

type Props = {
  /**
   * Without an id nothing is loaded, and a reload does nothing.
   */
  userId?: string | null
  /** Told after some games were picked for the history. */
  onNavigateToGames?: (gameIds: string[]) => void
  isWidget?: boolean
  /** How many rows there are at most. */
  maxItems?: number
}

/** What a player has played, season by season, team by team or competition by competition. */
export const PlayerCareer = ({ userId, onNavigateToGames, isWidget = false, maxItems }: Props) => {
  const availableOfficialSources = useSearch((search) => search.availableOfficialSources)
  const career = usePlayerCareer((store) => ({
    games: store.games,
    seasons: store.seasons,
    competitions: store.competitions,
    teams: store.teams,
    onGetPlayerCareer: store.onGetPlayerCareer,
    onLazyGetPlayerCareer: store.onLazyGetPlayerCareer,
    onSetSelectedGameIds: store.onSetSelectedGameIds,
    isLoading: Boolean(store.loadingMap.onGetPlayerCareer),
    hasFailed: Boolean(store.errorMap.onGetPlayerCareer),
  }))
  const { onLazyGetPlayerCareer, onSetSelectedGameIds } = career
  const { state, actions } = useLocalStore(playerCareerConfig, { isWidget, availableOfficialSources })
  // Maps are built from the filtered games, so changed filters need no new request, just another
  // pass over the records already loaded.
  const maps = useDeferredCompute(
    computePlayerCareerMapsWithFilters,
    career.games,
    career.seasons,
    career.competitions,
    career.teams,
    availableOfficialSources,
    state.filters,
  )
  // The lazy load leaves a career alone that is already there, so several views can ask for the
  // same user. A rejection is dropped here because the error view is driven by errorMap.
  useEffect(() => {
    if (userId) onLazyGetPlayerCareer(userId).catch(noOp)
  }, [userId, onLazyGetPlayerCareer])

  const isLoading = career.isLoading || maps.loading
  // Uses the full load, since the lazy one would skip a career that is present. The catch lets the
  // promise resolve after a failure too, so that a refresh waiting for it can end.
  const reload = async () => {
    if (userId) await career.onGetPlayerCareer(userId).catch(noOp)
  }
  // The selection is stored before the callback runs, and it is stored even when no callback was
  // given.
  const showGames = (gameIds: string[]) => {
    onSetSelectedGameIds(gameIds)
    onNavigateToGames?.(gameIds)
  }

  // Loading is checked before failure, so a reload after an error shows the loading card and not
  // the old message.
  const renderBody = () => {
    if (isLoading) return <LoadingCard disabledBackground={isWidget} />
    if (career.hasFailed) {
      return (
        <ErrorComponent
          isSmall
          disabledBackground={isWidget}
          message={translateScouting('player.e_get')}
          onReload={reload}
        />
      )
    }
    return (
      <PlayerCareerAggregation
        maps={maps.data}
        careerContext={state.careerContext}
        isWidget={isWidget}
        maxItems={maxItems}
        onRefresh={reload}
        onPressGames={showGames}
      />
    )
  }
  // A widget gets the body alone. Without header and buttons its grouping and filters stay as
  // playerCareerConfig set them up.
  if (isWidget) return renderBody()
  return (
    <View style={[FLEX1, styles.view]}>
      <PlayerCareerHeader
        {...state}
        {...actions}
        availableOfficialSources={availableOfficialSources}
        loading={isLoading}
      />
      <ButtonGroup
        fullWidth
        value={state.careerContext}
        onChange={actions.onChangeCareerContext}
        disabled={isLoading}
        items={[
          { id: CareerContext.Season, label: translate('seasons') },
          { id: CareerContext.Team, label: translate('teams') },
          { id: CareerContext.Competition, label: translate('ft_search.types.competition') },
        ]}
      />
      {renderBody()}
    </View>
  )
}

const styles = StyleSheet.create({ view: { padding: VIEW_SPACING, gap: VIEW_SPACING } })
