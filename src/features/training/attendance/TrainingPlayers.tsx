/*
 * Lists the players of the current training by last name and opens the form for the one that is
 * pressed. Data and actions come from the training's store, while the edited player is local
 * state. Convocations are loaded on mounting if the training invites its players, and pulling the
 * list or reloading after an error fetches both training and convocations. What the form has saved
 * goes back to the store through onUpdateTrainingPlayer.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import type { TrainingPlayer } from '#/club/training/trainingRecords'
import { translate as translateApp } from '#/i18n/app'
import { compareTexts } from '#/model/compareTexts'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { Divider } from '#/ui/components/Divider'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VirtualList } from '#/ui/components/VirtualList'
import { useTraining } from '../TrainingContext'
import { PlayerItem } from './PlayerItem'
import { TrainingPlayerUpdate } from './TrainingPlayerUpdate'

/** The tab in which coaches enter who was there, for how long and how it went. */
export const TrainingPlayers = () => {
  // Joins the flags of the two loads, so that either one makes the rows show spinners or the
  // wrapper show an error.
  const store = useTraining(({ loadingMap, errorMap, ...value }) => ({
    training: value.training,
    trainingId: value.trainingId,
    teamId: value.teamId,
    isCoach: value.isCoach,
    playerConvocationMap: value.playerConvocationMap,
    isLoading: Boolean(loadingMap.onLazyGetConvocations || loadingMap.onGetTraining),
    hasFailed: Boolean(errorMap.onLazyGetConvocations || errorMap.onGetTraining),
    onGetTraining: value.onGetTraining,
    onLazyGetConvocations: value.onLazyGetConvocations,
    onUpdateTrainingPlayer: value.onUpdateTrainingPlayer,
  }))
  const { training, isCoach, onLazyGetConvocations } = store
  const invitePlayers = training?.invitePlayers
  // Also runs when the training arrives after mounting, as invitePlayers is undefined until then.
  useEffect(() => {
    if (invitePlayers) onLazyGetConvocations()
  }, [invitePlayers, onLazyGetConvocations])

  // allSettled waits for both loads and doesn't reject, so one failure neither ends the refreshing
  // early nor hides the other result. Failures reach the screen through errorMap instead.
  const [refreshing, refresh] = useRefreshControl(() =>
    Promise.allSettled([store.onGetTraining(), onLazyGetConvocations(true)]),
  )
  const isFocused = useIsFocused()
  // Holds the player as it was when pressed. A refresh of the list behind the form doesn't replace
  // it.
  const [editedPlayer, setEditedPlayer] = useState<TrainingPlayer | null>(null)
  // Leaving the tab closes the form and drops its draft. Setting state while rendering is allowed
  // here because the condition is false on the next pass; without the test of editedPlayer it
  // would loop.
  if (!isFocused && editedPlayer) setEditedPlayer(null)

  // Has to stay below the hooks, which React needs in the same order on every render.
  if (!training) return null
  // The players are copied before sorting, since sort works in place and would reorder the store's
  // own array. During a refresh the error is held back, so that a retry shows the list and its
  // progress.
  return (
    <>
      <ViewWrapper
        disabledPadding
        paperBackground
        showError={store.hasFailed && !refreshing}
        errorProps={{ onReload: refresh }}
      >
        <VirtualList
          data={[...(training.players ?? [])].sort((one, other) => compareTexts(one.lastName, other.lastName))}
          keyExtractor={({ playerId }) => playerId}
          renderItem={({ item }) => (
            <PlayerItem
              player={item}
              training={training}
              convocationStatus={store.playerConvocationMap[item.playerId]}
              isLoadingConvocation={store.isLoading}
              isCoach={isCoach}
              onShowModal={setEditedPlayer}
            />
          )}
          ItemSeparatorComponent={Divider}
          ListEmptyComponent={<EmptyComponent title={translateApp('no_players')} />}
          refreshing={refreshing}
          onRefresh={refresh}
        />
      </ViewWrapper>
      {/* Outside, so that a load that fails late doesn't take away what is being entered. */}
      {editedPlayer && (
        <TrainingPlayerUpdate
          player={editedPlayer}
          trainingId={store.trainingId}
          teamId={store.teamId}
          trainingDuration={training.duration}
          onPlayerDataChange={store.onUpdateTrainingPlayer}
          onClose={() => setEditedPlayer(null)}
        />
      )}
    </>
  )
}
