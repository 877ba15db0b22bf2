/*
 * Shows the button that takes a report to its next step. Whether the report is automatic, has an
 * id and is a draft decides the label, the icon and what a press does. The snapshot store tells
 * which draft is being submitted and whether the automatic report is being looked up, and both
 * feed the loading state.
 */
import { StyleSheet, View } from 'react-native'
import { translate, translateScouting } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { Chip } from '#/ui/components/Chip'
import { IconButton } from '#/ui/components/IconButton'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { usePerfbiSnapshots } from './PerfbiSnapshotContext'

type Props = {
  snapshotId?: string | null
  /** The back end makes the report by itself. */
  isAuto?: boolean
  isDraft?: boolean
  isChip?: boolean
  /** Adds a button that opens the report. */
  shouldSee?: boolean
  isSmall?: boolean
  isLoading?: boolean
  onNavigateToGenerateSnapshot?: () => void
  onNavigateToSnapshot?: (snapshotId: string, shouldFinalizeSnapshot: boolean) => void
}

const describe = ({ snapshotId, isAuto, isDraft }: Props) => {
  if (!isAuto) {
    return {
      label: translateScouting(snapshotId ? 'generate_new_report' : 'generate_report'),
      iconName: 'file-chart-outline',
    }
  }
  return isDraft
    ? { label: translate('perfbi.snapshots.finalize_snapshot'), iconName: 'file-check-outline' }
    : { label: translate('perfbi.snapshots.see_finalized_snapshot', { count: 1 }), iconName: 'file-eye-outline' }
}

/** Makes a report, submits the draft that was made by itself, or opens what was submitted. */
export const PerfbiGenerateSnapshotButton = (props: Props) => {
  const { snapshotId, isAuto, isDraft, isChip, isSmall, onNavigateToSnapshot } = props
  const { featureAccess } = useSdk()
  // A lookup makes this button busy only if it concerns the same report. Undefined and null ids
  // are evened out, so a button without a report is busy too while the store holds none.
  const { onFinalizeSnapshot, submittedId, isLookedUp } = usePerfbiSnapshots((store) => ({
    onFinalizeSnapshot: store.onFinalizeSnapshot,
    submittedId: store.loadingFinalizeSnapshotId,
    isLookedUp:
      Boolean(store.loadingMap.onLazyGetAutomaticSnapshot) &&
      (store.automaticSnapshot?.snapshot.id ?? null) === (snapshotId ?? null),
  }))
  // The right to create matters only for reports made by hand; an automatic one can be submitted
  // or opened without it. The return has to stay below the hooks, which must run on every render.
  if (!featureAccess.create_snapshot && !isAuto) return null

  // Opening waits for the submission. If that is rejected, the navigation is skipped and the press
  // handler drops the error, as the store has already told it.
  const submit = async (id: string) => {
    await onFinalizeSnapshot(id)
    onNavigateToSnapshot?.(id, false)
  }
  const onPress = () => {
    if (!isAuto) props.onNavigateToGenerateSnapshot?.()
    else if (snapshotId && isDraft) submit(snapshotId).catch(noOp)
    else if (snapshotId) onNavigateToSnapshot?.(snapshotId, false)
  }
  const isSubmitted = Boolean(snapshotId && isAuto && !isDraft)
  // While draft x is being submitted, its own button shows as loading and the button of draft y is
  // disabled.
  const isBusy = Boolean(props.isLoading || isLookedUp || (submittedId && submittedId === snapshotId))
  const { label, iconName } = describe(props)
  const common = {
    startIconName: iconName,
    loading: isBusy,
    disabled: Boolean(submittedId && submittedId !== snapshotId),
    onPress,
  }
  if (isChip) return <Chip {...common}>{label}</Chip>
  // A submitted automatic report is opened by the main button already, so a second way to it is
  // left out. The check also makes sure that the id and the handler exist for the row below.
  const canSee = props.shouldSee && snapshotId && onNavigateToSnapshot && !isSubmitted
  const button = (
    <Button
      {...common}
      isSmall={isSmall}
      borderRadius="full"
      variant={isDraft || isSubmitted ? 'contained' : 'outlined'}
      flex={canSee ? 1 : undefined}
    >
      {label}
    </Button>
  )
  if (!canSee) return button
  return (
    <View style={styles.row}>
      <IconButton
        variant="outlined"
        iconName="file-eye-outline"
        accessibilityLabel={translate('see')}
        isSmall={isSmall}
        disabled={isBusy}
        onPress={() => onNavigateToSnapshot(snapshotId, Boolean(isAuto && isDraft))}
      />
      {button}
    </View>
  )
}

const styles = StyleSheet.create({ row: { ...CENTER_ROW, gap: THEME_SPACING_2 } })
