/*
 * Puts an effort rating on a card and adds the workload that computeWorkload derives from it and
 * the duration.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { FLEX1 } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { KPI } from './KPI'
import { computeWorkload } from './workload'

type Props = { rpePost?: number | null; duration?: number | null }

/** How hard a session is meant to be. */
export const TrainingPerfInformationsView = ({ rpePost, duration }: Props) => {
  // A rating of 0 counts as missing, like null, and hides the whole card, not just its figure.
  if (!rpePost) return null
  // The ternary below drops an empty workload. A plain && would hand a 0 to the View, and React
  // Native fails on a bare number outside a text.
  const workload = computeWorkload(rpePost, duration)
  return (
    <Card style={styles.card}>
      <Heading>{translate('performance')}</Heading>
      <View style={styles.figures}>
        <KPI title={translate('session.estimated_rpe')} value={rpePost} wrapperStyle={FLEX1} />
        {workload ? <KPI title={translate('workload')} value={workload} wrapperStyle={FLEX1} /> : null}
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({ card: { gap: VIEW_SPACING }, figures: { flexDirection: 'row', gap: VIEW_SPACING } })
