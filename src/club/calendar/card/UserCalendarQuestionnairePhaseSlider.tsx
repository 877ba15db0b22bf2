/*
 * Asks for the phase, before or after the event, in a slide with a button for each and one to
 * cancel. Both phases are offered without a look at the event's questionnaires, so the caller
 * decides when the question makes sense.
 */
import { StyleSheet, View } from 'react-native'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { translate } from '#/i18n/toolkit'
import { QuestionnairePhase } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { Slide } from '#/ui/components/Slide'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

type Props = {
  /**
   * The owner holds this state. The slide goes away only once `onClose` has made it false.
   */
  isOpen: boolean
  onClose: () => void
  event: CalendarEvent
  onClickQuestionnairePhase: (event: CalendarEvent, phase: QuestionnairePhase) => void
}

/** Asks which of an event's questionnaires to open. */
export const UserCalendarQuestionnairePhaseSlider = ({ isOpen, onClose, event, onClickQuestionnairePhase }: Props) => (
  <Slide isOpen={isOpen} onClose={onClose} modalProps={{ 'aria-label': translate('questionnaire.select_phase') }}>
    <View style={styles.content}>
      <Typography bold textAlign="center" role="heading">
        {translate('questionnaire.select_phase')}
      </Typography>
      {[QuestionnairePhase.Pre, QuestionnairePhase.Post].map((phase) => (
        <Button
          key={phase}
          borderRadius="full"
          style={styles.button}
          onPress={() => {
            // The choice is reported first and the slide closed after it. Cancelling closes it
            // without a report.
            onClickQuestionnairePhase(event, phase)
            onClose()
          }}
        >
          {translate(`questionnaire.${phase}`)}
        </Button>
      ))}
      <Button variant="ghost" style={styles.button} onPress={onClose}>
        {translate('cancel')}
      </Button>
    </View>
  </Slide>
)

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: THEME_SPACING_2 },
  button: { width: '100%', maxWidth: 500 },
})
