/*
 * Builds the evaluation tab from a search and filter header, the list of players and, while it is
 * open, the filter panel. Search text and filters live in a local store and are passed down to the
 * list, which does the selecting. Beside them a listener hands what the wizard publishes to the
 * game store, from which the list gets its game.
 */
import { useEffect, useState } from 'react'
import { guid } from '#/api/guid'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { useLocalStore } from '#/store/useLocalStore'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useGameV2 } from '../GameV2Context'
import { FilterSearchHeader } from '../statistics/FilterSearchHeader'
import { GameEvaluationFilters } from './GameEvaluationFilters'
import { GameEvaluationView } from './GameEvaluationView'
import { gameEvalConfig } from './gameEvalStore'

type Props = { onReview: (userId: string) => void }

/** Takes over at once what the wizard on top has saved. */
const useSavedEvaluations = () => {
  const { context, eventId, onLocallyUpdateTeamPlayersReview } = useGameV2((store) => ({
    context: store.game?.context,
    eventId: store.game?.event.id,
    onLocallyUpdateTeamPlayersReview: store.onLocallyUpdateTeamPlayersReview,
  }))
  // The lazy initialiser makes the id once per mounted tab, so adding and removing name the same
  // listener.
  const [listenerId] = useState(() => `GameEval-${guid()}`)
  useEffect(() => {
    PubSub.addListener(PubSubMessageType.UpdateGameEval, listenerId, (message) => {
      // Messages about another game or context are passed over. A matching one carries the changed
      // values by user id.
      if (message.context === context && message.eventId === eventId) onLocallyUpdateTeamPlayersReview(message.value)
    })
    return () => PubSub.removeListener(PubSubMessageType.UpdateGameEval, listenerId)
  }, [context, eventId, listenerId, onLocallyUpdateTeamPlayersReview])
}

export const GameEvaluationContent = ({ onReview }: Props) => {
  // Without admin rights the view gets no onReview, which makes the whole list read-only.
  const { game, canEdit } = useGameV2((store) => ({ game: store.game, canEdit: store.gamePermissions.isAdmin }))
  const { state, actions } = useLocalStore(gameEvalConfig, {})
  useSavedEvaluations()
  const { filters, searchValue } = state
  return (
    <ViewWrapper deferRender disabledPadding>
      <FilterSearchHeader
        hasActiveFilters={filters.onlyMyTeam || filters.status.length > 0}
        onPressFilters={actions.onShowFilters}
        searchValue={searchValue}
        onSearchChange={actions.onSetSearchValue}
      />
      <GameEvaluationView
        game={game}
        searchValue={searchValue}
        filters={filters}
        onReview={canEdit ? onReview : undefined}
      />
      {state.showFilters && (
        <GameEvaluationFilters filters={filters} onSave={actions.onSaveFilters} onClose={actions.onShowFilters} />
      )}
    </ViewWrapper>
  )
}
