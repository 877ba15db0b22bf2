/*
 * Sums up what is about to be made before the wizard is finished: how many reports, how many
 * players they cover, and which entities they are linked to. Its figures come from the store of
 * the creation wizard, so a change made on an earlier panel shows here without being passed on.
 * While onDone is running the summary gives way to CreationProgress.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { SnapshotEntityRow } from '../reports/PerfbiSnapshotEntities'
import { useCreateSnapshot } from './CreateSnapshotContext'
import { CreationProgress } from './CreationProgress'

/** How many reports there will be, and what they are attached to. */
export const CreateSnapshotRecapPanel = () => {
  const { linkedEntities, oneReportByPlayer, visibleUsersMap, isSaving } = useCreateSnapshot((store) => ({
    linkedEntities: store.linkedEntities,
    oneReportByPlayer: store.formData.oneReportByPlayer,
    visibleUsersMap: store.visibleUsersMap,
    isSaving: Boolean(store.loadingMap.onDone),
  }))
  // This return stands after the hook, so the hook runs on each render whichever view is drawn.
  if (isSaving) return <CreationProgress />
  // Players who were left out stay in the map with the value false, so values are counted and not
  // keys: { ana: true, leo: false } gives 1.
  const playersCount = Object.values(visibleUsersMap).filter(Boolean).length
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Card style={styles.card}>
        <Typography bold>{translate('summary')}</Typography>
        <Count label={translate('perfbi.snapshots.create.reports_to_create')}>
          {oneReportByPlayer ? playersCount : 1}
        </Count>
        {!oneReportByPlayer && (
          <Count label={translate('perfbi.snapshots.create.players_linked_to_report')}>{playersCount}</Count>
        )}
      </Card>
      <Card>
        <Typography bold>{translate('perfbi.snapshots.linked_entities')}</Typography>
        {linkedEntities.map(({ id, type, label }) =>
          type ? <SnapshotEntityRow key={`${type}-${id}`} link={{ id, type, label }} /> : null,
        )}
      </Card>
    </ScrollView>
  )
}

/**
 * The number goes through String, so a count of 0 is shown as "0".
 */
const Count = ({ label, children }: { label: string; children: number }) => (
  <View style={SB_ROW}>
    <Typography style={styles.label}>{label}</Typography>
    <Chip size="xs">{String(children)}</Chip>
  </View>
)

/**
 * The label may shrink, which leaves room for the chip when a translation is long.
 */
const styles = StyleSheet.create({
  content: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  card: { gap: THEME_SPACING_2 },
  label: { flexShrink: 1 },
})
