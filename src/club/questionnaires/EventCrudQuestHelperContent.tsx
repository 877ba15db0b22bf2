import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Stack } from '#/ui/components/Stack'
import { Typography } from '#/ui/components/Typography'

/** Explains the icon that marks some of the questionnaires which an event may have. */
export const EventCrudQuestHelperContent = () => (
  <Stack>
    <Typography>
      {translate('questionnaire.answer_by_desc.first')}
      <Icon name="shield-account-outline" />
      {translate('questionnaire.answer_by_desc.second')}
    </Typography>
    <Typography>{translate('questionnaire.answer_by_desc.third')}</Typography>
  </Stack>
)
