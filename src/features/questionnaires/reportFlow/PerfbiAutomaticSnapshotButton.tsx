import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { Chip } from '#/ui/components/Chip'
import type { AutomaticSnapshot } from './useGetAutomaticSnapshot'

/** Opens the report made of the answers, or tells that there will be one. A draft can't be submitted here yet. */
export const PerfbiAutomaticSnapshotButton = ({ automaticSnapshot }: { automaticSnapshot: AutomaticSnapshot }) => {
  const { flow, snapshot, isLoading } = automaticSnapshot
  if (snapshot && !snapshot.isDraft && !isLoading) {
    const { id, title } = snapshot
    return (
      <Chip
        variant="outlined"
        startIconName="file-check-outline"
        onPress={() =>
          Navigation.onNavigate('PerfbiSnapshotViewer', {
            snapshotId: id,
            label: title ?? undefined,
            shouldFinalizeSnapshot: false,
          })
        }
      >
        {translate('perfbi.snapshots.snapshot_finalized.one')}
      </Chip>
    )
  }
  if (!flow && !isLoading) return null
  return (
    <Chip size="xs" startIconName="transit-connection-variant" loading={isLoading}>
      {translate('perfbi.snapshots.flow')}
    </Chip>
  )
}
