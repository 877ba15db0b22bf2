/*
 * Stacks the cards of the session's first tab in one scroll view: details, questionnaire,
 * instructions and shortcuts, plus performance figures and the comment for a coach. The outer
 * component waits for the training in the store and the inner one lays it out. Pulling to refresh
 * runs the store's onRefresh.
 */
import { StyleSheet, View } from 'react-native'
import type { TrainingSession } from '#/club/training/trainingRecords'
import { translate } from '#/i18n/toolkit'
import { Shortcuts } from '#/ui/components/Shortcuts'
import { TextCard } from '#/ui/components/TextCard'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { usePlayerSessionShortcuts } from '../information/useTrainingShortcuts'
import { TrainingPerfInformationsView } from '../TrainingPerfInformationsView'
import { usePlayerSession } from './PlayerSessionContext'
import { PlayerSessionDetails } from './PlayerSessionDetails'
import { PlayerSessionQuestionnaire } from './PlayerSessionQuestionnaire'

/** The first tab of a player's session: all there is to know about it in short. */
export const PlayerSessionInformations = () => {
  const training = usePlayerSession((store) => store.training)
  // training is null until the first load succeeds, and then nothing is drawn. With the split the
  // inner component can rely on a session, and its hooks can read training.date without a check.
  return training && <PlayerSessionInformationsView training={training} />
}

const PlayerSessionInformationsView = ({ training }: { training: TrainingSession }) => {
  const { isCoach, teamId, onRefresh } = usePlayerSession(({ isCoach, teamId, onRefresh }) => ({
    isCoach,
    teamId,
    onRefresh,
  }))
  const shortcuts = usePlayerSessionShortcuts(isCoach, teamId, training.date)
  // The comment and the performance figures depend on isCoach, so a player does not see them here,
  // while his instructions are shown to both.
  return (
    <ViewWrapper hasScrollView onRefresh={() => onRefresh()}>
      <View style={styles.blocks}>
        <PlayerSessionDetails training={training} isCoach={isCoach} />
        {isCoach && <TrainingPerfInformationsView rpePost={training.rpePost} duration={training.duration} />}
        <PlayerSessionQuestionnaire training={training} />
        {isCoach && <TextCard title={translate('coach_comment')} text={training.comment} />}
        <TextCard title={translate('instruction')} text={training.playerInstructions} />
        <Shortcuts shortcuts={shortcuts} />
      </View>
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({ blocks: { gap: VIEW_SPACING } })
