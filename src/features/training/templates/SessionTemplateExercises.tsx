import { StyleSheet } from 'react-native'
import { getDurationFormattedLabel } from '#/club/exercises/getDurationFormattedLabel'
import type { SessionTemplateRecord } from '#/club/training/templates/templateRules'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'

type Props = { template: SessionTemplateRecord; accountSubscriptionId?: string | null }

/** What is done in the session, in its order. */
export const SessionTemplateExercises = ({ template: { exercises, teamIds }, accountSubscriptionId }: Props) => {
  const { teamAccountSubscriptionMap } = useSdk()
  if (!exercises?.length || !teamIds?.length) return null
  const ordered = [...exercises].sort((one, other) => one.order - other.order)
  const open = (defaultIndex: number) =>
    Navigation.onNavigate('ExerciseDetails', {
      accountSubscriptionId: accountSubscriptionId || teamAccountSubscriptionMap[teamIds[0]],
      parameters: ordered,
      exerciseIds: ordered.map(({ id }) => id),
      defaultIndex,
      title: ordered[defaultIndex].base?.title,
    })
  return (
    <Card style={styles.card}>
      <Heading>{translate('exercises')}</Heading>
      {ordered.map(({ id, order, duration, title, base }, index) => (
        <Touchable key={`${order}-${id}`} role="button" style={styles.row} onPress={() => open(index)}>
          <Typography style={styles.title}>{base?.title ?? title}</Typography>
          {duration ? <Typography color="sub">{getDurationFormattedLabel(duration)}</Typography> : null}
        </Touchable>
      ))}
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { gap: VIEW_SPACING },
  row: { ...SB_ROW, gap: THEME_SPACING_2, minHeight: 36 },
  title: { flexShrink: 1 },
})
