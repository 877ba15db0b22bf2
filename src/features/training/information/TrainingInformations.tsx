/*
 * Lays out the summary tab of a training and decides which blocks a coach and a player see. The
 * outer component waits for the training in the store, and the inner one can then rely on it being
 * there. Convocations are requested when the inner view mounts, and pulling down reloads the
 * training and its periods. Most blocks get the training as a prop, while some read further data
 * from the same store.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventPlayerVisibilityToggle } from '#/club/events/EventPlayerVisibilityToggle'
import type { TrainingSession } from '#/club/training/trainingRecords'
import { translate as translateApp } from '#/i18n/app'
import { translate } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { Shortcuts } from '#/ui/components/Shortcuts'
import { TextCard } from '#/ui/components/TextCard'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTraining } from '../TrainingContext'
import { TrainingPerfInformationsView } from '../TrainingPerfInformationsView'
import { TrainingAttendanceCard } from './TrainingAttendanceCard'
import { TrainingDetails } from './TrainingDetails'
import { TrainingPeriods } from './TrainingPeriods'
import { TrainingQuestionnaire } from './TrainingQuestionnaire'
import { TrainingStaffInvited } from './TrainingStaffInvited'
import { useTrainingShortcuts } from './useTrainingShortcuts'

/** The first tab of a training: all there is to know about it in short. */
export const TrainingInformations = () => {
  const training = useTraining((store) => store.training)
  // Renders nothing until the store has a training. The split also keeps the inner component's
  // hooks and its effect from running before then.
  return training && <TrainingInformationsView training={training} />
}

const TrainingInformationsView = ({ training }: { training: TrainingSession }) => {
  const { lockerModeEnabled } = useSdk()
  // Saving the visibility goes through onPatchTrainingInfo, so its loading flag drives the toggle.
  const store = useTraining(({ loadingMap, ...value }) => ({
    isCoach: value.isCoach,
    teamId: value.teamId,
    isSavingVisibility: Boolean(loadingMap.onPatchTrainingInfo),
    onLazyGetConvocations: value.onLazyGetConvocations,
    onGetTraining: value.onGetTraining,
    onLazyGetPeriods: value.onLazyGetPeriods,
    onPatchTrainingInfo: value.onPatchTrainingInfo,
  }))
  const { isCoach, onLazyGetConvocations } = store
  const shortcuts = useTrainingShortcuts(isCoach, store.teamId, training.date)
  // Runs on mount, and again if the store hands out a new function. The attendance card shows a
  // spinner from the loading flag of this same action.
  useEffect(() => {
    onLazyGetConvocations()
  }, [onLazyGetConvocations])

  // The training is awaited before the periods, so if it fails the periods are not requested. The
  // rejection ends in the catch of onRefresh below.
  const refresh = async () => {
    await store.onGetTraining()
    await store.onLazyGetPeriods(true)
  }
  // In locker mode a coach loses the visibility toggle and the coach's comment. The blocks that
  // test isCoach alone, such as the invited staff, stay visible.
  const isStaff = isCoach && !lockerModeEnabled
  return (
    <ViewWrapper hasScrollView onRefresh={() => refresh().catch(noOp)}>
      <View style={styles.blocks}>
        {isStaff && (
          <EventPlayerVisibilityToggle
            value={training.visibleToPlayers}
            onToggle={store.onPatchTrainingInfo}
            isLoading={store.isSavingVisibility}
            description={translate('visible_to_players_desc')}
          />
        )}
        <TrainingDetails training={training} isCoach={isCoach} />
        {isCoach && <TrainingPerfInformationsView rpePost={training.rpePost} duration={training.duration} />}
        <TrainingQuestionnaire training={training} />
        <TrainingAttendanceCard training={training} />
        {isCoach && <TrainingStaffInvited staff={training.staff} />}
        <TrainingPeriods />
        {isStaff && <TextCard title={translateApp('coach_comment')} text={training.comment} />}
        <TextCard title={translateApp('player_instructions')} text={training.playerInstructions} />
        <Shortcuts shortcuts={shortcuts} />
      </View>
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({ blocks: { gap: VIEW_SPACING } })
