/*
 * Connects a player's plan to its store: it gathers what the store needs from several contexts and
 * hands state and actions to PlayerRttView. Two kinds of loading are kept apart. While onLoad runs
 * or after it has failed, a skeleton or an error replaces the whole view; for onGetRttPlanning the
 * view stays and only receives flags.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useMedical } from '#/club/medical/MedicalContext'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useParseContext } from '#/session/ParseContext'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Skeleton } from '#/ui/components/Skeleton'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useMedicalPlayer } from '../player/MedicalPlayerContext'
import { PlayerRttView } from './PlayerRttView'
import { rttActions } from './playerRttStore'

export type PlayerRttProps = {
  userId: string
  /** Where a training may be created for the player; without it none is offered. */
  defaultTrainingTeamId?: string
  /**
   * Unlike the editor's day below, this date arrives as a full ISO timestamp.
   */
  onCreateTraining?: (teamId: string, date: string) => void
  /** The date is a day, "YYYY-MM-DD". */
  onNavigateToRttEditor: (userId: string, categoryId: string, date: string) => void
}

/** What a player does day by day until he trains again. */
export const PlayerRtt = (props: PlayerRttProps) => {
  const { userId } = props
  const { dao, accountSubscriptionId } = useSdk()
  const { onLazyGetRitchTextSvgs } = useParseContext()
  const medical = useMedical(({ onLazyGetMedicalData, onLazyGetAccountRehabCategories }) => ({
    onLazyGetMedicalData,
    onLazyGetAccountRehabCategories,
  }))
  const onLazyGetUserInjuries = useMedicalPlayer((file) => file.onLazyGetUserInjuries)
  const { state, actions, loadingMap, errorMap } = useLocalStore(rttActions, {
    ...medical,
    dao,
    accountSubscriptionId,
    userId,
    onLazyGetUserInjuries,
    onLazyGetRitchTextSvgs,
  })

  const { onUpdateFromPubSub } = actions
  // Passes messages about edited plans to the store while this is mounted. The listener's id
  // contains the user, and the cleanup uses the same id, so a change of player removes the old
  // listener before the new one is added.
  useEffect(() => {
    const listenerId = `player-rtt-${userId}`
    PubSub.addListener(PubSubMessageType.RttEditor, listenerId, onUpdateFromPubSub)
    return () => PubSub.removeListener(PubSubMessageType.RttEditor, listenerId)
  }, [userId, onUpdateFromPubSub])

  // Asked before the error, so that a new attempt shows the skeleton even if the last error is
  // still set.
  if (loadingMap.onLoad) return <PlanSkeleton />
  if (errorMap.onLoad) {
    return (
      <CenterView style={styles.padded}>
        <ErrorComponent onReload={() => actions.onLoad()} />
      </CenterView>
    )
  }
  // A refresh passes true to onLoad, which the reload after an error doesn't. The rejection of a
  // retried planning is dropped here, because the view learns of the failure through hasFailed.
  return (
    <PlayerRttView
      {...props}
      currentDate={state.currentDate}
      rttPlanning={state.rttPlanning}
      isLoading={Boolean(loadingMap.onGetRttPlanning)}
      hasFailed={Boolean(errorMap.onGetRttPlanning)}
      onCurrentDateChange={actions.onCurrentDateChange}
      onRefresh={() => actions.onLoad(true)}
      onRetry={() => actions.onGetRttPlanning().catch(noOp)}
    />
  )
}

/**
 * The names serve only as keys for five equal placeholders.
 */
const PlanSkeleton = () => (
  <View style={styles.padded}>
    {['day', 'injuries', 'first', 'second', 'third'].map((card) => (
      <Skeleton key={card} height={90} />
    ))}
  </View>
)

const styles = StyleSheet.create({ padded: { padding: VIEW_SPACING, gap: VIEW_SPACING } })
