/*
 * Shows one phase of a questionnaire with its response rate and, below, what the user can do. A
 * few flags worked out from the props choose between an answer button, a button to see answers, a
 * reason why answering isn't possible and a plain note. Both buttons may stand side by side, but
 * the reason and the note never appear together.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { translate, translateScouting } from '#/i18n/toolkit'
import type { QuestionnairePhase } from '#/model/enums'
import { usePresentMinute } from '#/session/usePresentMinute'
import { Button } from '#/ui/components/Button'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'

type Props = {
  phase: QuestionnairePhase
  /** In percent. */
  responseRate?: number | null
  eventDate?: string | null
  canAnswerQuestionnaire: boolean
  disabledAnswering?: boolean
  displayAnswers: boolean
  /** Tells that there are no answers where they could be read. */
  displayNoAnswers?: boolean
  lockerModeEnabled?: boolean
  isScoutingWording?: boolean
  onPressAnswer: () => void
  onPressSee: () => void
}

/** Why a phase can't be answered. */
export const QuestionnaireAnsweringNotAvailable = ({ eventDate }: Pick<Props, 'eventDate'>) => {
  // What comes after an event can be answered from the next minute on.
  const hasBegun = dayjs(usePresentMinute()).isAfter(eventDate, 'minute')
  // With an event at 18:00 the text says "yet" throughout that minute and "anymore" from 18:01 on.
  return <Typography>{translate(`questionnaire.${hasBegun ? 'cant_answer_anymore' : 'cant_answer_yet'}`)}</Typography>
}

/** One phase of an event's questionnaire: how many have answered, and what can be done. */
export const EventQuestionnaireAnswersButton = ({ phase, responseRate, canAnswerQuestionnaire, ...props }: Props) => {
  const { disabledAnswering, displayAnswers, displayNoAnswers, lockerModeEnabled, isScoutingWording } = props
  // A rate of 0 is a rate and is shown; null, a missing one or a negative number leaves just the
  // phase's name.
  const hasRate = typeof responseRate === 'number' && responseRate >= 0
  // At 100 percent the answer button goes away, since nobody is left to answer.
  const isComplete = hasRate && responseRate >= 100
  // Three things can take the button away: the caller, the phase itself, or a full rate.
  const canAnswer = !disabledAnswering && canAnswerQuestionnaire && !isComplete
  // In locker mode answers stay hidden even when displayAnswers is set, and there is no button
  // when there is nothing to read.
  const canSee = displayAnswers && !lockerModeEnabled && !displayNoAnswers
  // The reason is given only when the phase itself is closed and nothing else is on offer. An open
  // phase at 100 percent with displayAnswers off gets the "no_data" note instead, and a closed one
  // with displayNoAnswers the note that no player has answered.
  const isUnavailable = !canAnswerQuestionnaire && !canSee && !displayNoAnswers
  return (
    <View style={styles.phase}>
      <Typography>
        {hasRate
          ? translate(`questionnaire.${phase.toLowerCase()}_rate`, { rate: responseRate })
          : translate(`questionnaire.${phase}`)}
      </Typography>
      <View style={styles.buttons}>
        {canAnswer && (
          <Button flex={1} variant="outlined" borderRadius="full" onPress={props.onPressAnswer}>
            {isScoutingWording ? translateScouting('fill_report') : translate('questionnaire.answer')}
          </Button>
        )}
        {isUnavailable && <QuestionnaireAnsweringNotAvailable eventDate={props.eventDate} />}
        {canSee && (
          <Button flex={1} borderRadius="full" onPress={props.onPressSee}>
            {isScoutingWording ? translateScouting('view_report_data') : translate('questionnaire.see_answers')}
          </Button>
        )}
        {!canAnswer && !isUnavailable && !canSee && (
          <Typography>{translate(displayNoAnswers ? 'questionnaire.no_player_answers' : 'no_data')}</Typography>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  phase: { gap: VIEW_SPACING },
  buttons: { flexDirection: 'row', gap: VIEW_SPACING },
})
