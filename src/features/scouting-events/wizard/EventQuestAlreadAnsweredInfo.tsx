import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Stack } from '#/ui/components/Stack'
import { Typography } from '#/ui/components/Typography'

/** Why the questionnaire of an assignment can't be exchanged any more. */
export const EventQuestAlreadAnsweredInfo = ({ onPressViewAnswers }: { onPressViewAnswers?: () => void }) => (
  <Stack spacing={2}>
    <Typography>{translate('questionnaire.cant_change_form')}</Typography>
    {onPressViewAnswers && (
      <Button borderRadius="full" onPress={() => onPressViewAnswers()}>
        {translate('questionnaire.see_answers')}
      </Button>
    )}
  </Stack>
)
