/*
 * Renders a session template that is already loaded, as a heading, two cards, the player
 * instructions and the exercises. The two cards get only the template and look up the rest in
 * contexts: team names and locale in the SDK, the session type in the event types, the
 * questionnaire's name in the account.
 */
import { StyleSheet } from 'react-native'
import { useAccount } from '#/club/account/AccountContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { EventTypesSvg } from '#/club/events/EventTypesSvg'
import { getTeamNames } from '#/club/training/templates/getTeamNames'
import type { SessionTemplateRecord } from '#/club/training/templates/templateRules'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { TextCard } from '#/ui/components/TextCard'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { KPI } from '../KPI'
import { TrainingTagsChips } from '../TrainingTagsChips'
import { SessionTemplateExercises } from './SessionTemplateExercises'

type CardProps = { template: SessionTemplateRecord }
/**
 * The subscription id is needed by the exercises alone; the cards do without it.
 */
type Props = CardProps & { accountSubscriptionId?: string | null }

export const SessionTemplateView = ({ template, accountSubscriptionId }: Props) => (
  <>
    <Typography bold fontSize="xl" textAlign="center" role="heading">
      {template.theme}
    </Typography>
    <InformationsCard template={template} />
    <PerformanceCard template={template} />
    <TextCard title={translate('description')} text={template.playerInstructions} />
    <SessionTemplateExercises template={template} accountSubscriptionId={accountSubscriptionId} />
  </>
)

const InformationsCard = ({ template }: CardProps) => {
  const { teamsMap, locale } = useSdk()
  // A type that the map doesn't know gives undefined, which is why svg and label are read with
  // optional chaining below.
  const sessionType = useEventTypes((types) => types.sessionTypesMap[template.type ?? ''])
  // A duration of 0 and an empty exercise list hide their rows. The ternaries end in null because
  // a bare 0 left in the JSX would be rendered as text outside a Text component, which React
  // Native refuses.
  const { duration, exercises, tags } = template
  return (
    <Card style={styles.card}>
      <TextWithIcon iconName="account-supervisor-outline" text={getTeamNames(template.teamIds, teamsMap)} />
      <TextWithIcon CustomIcon={<EventTypesSvg svg={sessionType?.svg} />} text={sessionType?.label} />
      {duration ? (
        <TextWithIcon iconName="clock-outline" text={translate('x_minutes_short', { count: duration })} />
      ) : null}
      {exercises?.length ? (
        <TextWithIcon iconName="run" text={translate('x_exercises', { count: exercises.length })} />
      ) : null}
      <TrainingTagsChips tags={tags} locale={locale} />
    </Card>
  )
}

/**
 * The template holds only the questionnaire's id; its name is found by that id in the account's
 * list.
 */
const PerformanceCard = ({ template: { questionnaireId, rpePost } }: CardProps) => {
  const { isLoading, questionnaire } = useAccount((account) => ({
    isLoading: account.loading,
    questionnaire: account.accountQuestionnaires.find(({ id }) => id === questionnaireId),
  }))
  // While the account loads, the card is held back even if rpePost is known. An rpePost of 0
  // counts as not set, here as in the row below.
  if (isLoading || (!questionnaireId && !rpePost)) return null
  return (
    <Card style={styles.card}>
      <Heading>{translate('performance')}</Heading>
      {questionnaire && <KPI title={translate('questionnaire.label')} value={questionnaire.name ?? ''} />}
      {rpePost ? <KPI title={translate('session.estimated_rpe')} value={rpePost} /> : null}
    </Card>
  )
}

const styles = StyleSheet.create({ card: { gap: VIEW_SPACING } })
