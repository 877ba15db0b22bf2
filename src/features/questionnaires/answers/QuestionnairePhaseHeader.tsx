/*
 * Renders the controls above the answers: the switch between raw answers and the player's own
 * reference, the choice of phase, and the buttons for managing answers and for the automatic
 * snapshot. It holds no state; each change goes to a callback, and the new value returns through
 * the props. Controls without a use in the current situation are left out.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { QuestionnairePhase } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { ButtonGroup } from '#/ui/components/ButtonGroup'
import { Card } from '#/ui/components/Card'
import { Switch } from '#/ui/components/Switch'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { PerfbiAutomaticSnapshotButton } from '../reportFlow/PerfbiAutomaticSnapshotButton'
import type { AutomaticSnapshot } from '../reportFlow/useGetAutomaticSnapshot'
import type { AnswersReference } from './answersStore'

type Props = {
  phase: QuestionnairePhase
  /**
   * The view computes both flags after filtering, so a phase whose questions are all hidden for
   * lack of answers counts as having none.
   */
  hasPreQuestions: boolean
  hasPostQuestions: boolean
  reference: AnswersReference
  hasAnalysisVar: boolean
  isLoading: boolean
  automaticSnapshot: AutomaticSnapshot | null
  onChangePhase: (phase: QuestionnairePhase) => void
  onChangeReference: (reference: AnswersReference) => void
  /** Only for whoever may answer for others. */
  onManageAnswers?: () => void
}

/**
 * The label is a function so that translation happens on render and not when the module loads,
 * when the language may not be settled yet.
 */
const phases = Object.values(QuestionnairePhase).map((id) => ({ id, getLabel: () => translate(`questionnaire.${id}`) }))

/** Chooses whose and which answers are shown. */
export const QuestionnairePhaseHeader = ({ hasPreQuestions, hasPostQuestions, isLoading, ...props }: Props) => {
  const { phase, reference, hasAnalysisVar, onChangePhase, onChangeReference, onManageAnswers, automaticSnapshot } =
    props
  // While loading, the whole card ignores touches. That also covers the manage button, which has
  // no disabled prop of its own. The phase buttons need questions in both phases; otherwise a
  // plain label names the one there is, falling back to POST when there are none.
  return (
    <Card hideElevation style={[styles.card, isLoading && styles.untouchable]}>
      <View style={styles.row}>
        {hasAnalysisVar && (
          <Switch
            label={translate('questionnaire.player_reference')}
            value={reference === 'player'}
            disabled={isLoading}
            isLoading={isLoading}
            onPress={(isOn) => onChangeReference(isOn ? 'player' : 'raw')}
          />
        )}
        {hasPreQuestions && hasPostQuestions ? (
          <ButtonGroup
            items={phases.map(({ id, getLabel }) => ({ id, label: getLabel() }))}
            value={phase}
            onChange={onChangePhase}
            disabled={isLoading}
          />
        ) : (
          <Typography bold>{translate(`questionnaire.${hasPreQuestions ? 'PRE' : 'POST'}`)}</Typography>
        )}
      </View>
      {(onManageAnswers || automaticSnapshot) && (
        <View style={styles.row}>
          {onManageAnswers && (
            <Button
              isSmall
              variant="underline"
              borderRadius="full"
              startIconName="file-cog-outline"
              onPress={onManageAnswers}
            >
              {translate('questionnaire.manage_answers')}
            </Button>
          )}
          {automaticSnapshot && <PerfbiAutomaticSnapshotButton automaticSnapshot={automaticSnapshot} />}
        </View>
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { gap: VIEW_SPACING },
  untouchable: { pointerEvents: 'none' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: VIEW_SPACING },
})
