/*
 * Picks one view from the state of the automatic report: a button for a draft, a chip that opens a
 * finished report, or a chip that announces the flow. The order of the checks matters, as a draft
 * wins even while loading.
 */
import { openSnapshot } from '#/club/performance/openSnapshot'
import { PerfbiGenerateSnapshotButton } from '#/club/performance/PerfbiGenerateSnapshotButton'
import { translate } from '#/i18n/toolkit'
import { Chip } from '#/ui/components/Chip'
import type { AutomaticSnapshot } from './useGetAutomaticSnapshot'

/** Submits or opens the report made of the answers, or tells that there will be one. */
export const PerfbiAutomaticSnapshotButton = ({ automaticSnapshot }: { automaticSnapshot: AutomaticSnapshot }) => {
  const { flow, snapshot, isLoading } = automaticSnapshot
  const open = (id: string) => openSnapshot(id, snapshot?.title, false)
  if (snapshot?.isDraft) {
    return <PerfbiGenerateSnapshotButton isSmall isAuto isDraft snapshotId={snapshot.id} onNavigateToSnapshot={open} />
  }
  if (snapshot && !isLoading) {
    return (
      <Chip variant="outlined" startIconName="file-check-outline" onPress={() => open(snapshot.id)}>
        {translate('perfbi.snapshots.snapshot_finalized.one')}
      </Chip>
    )
  }
  // A finished report that is being loaded again gets here too and shows the loading chip until
  // the search ends.
  if (!flow && !isLoading) return null
  return (
    <Chip size="xs" startIconName="transit-connection-variant" loading={isLoading}>
      {translate('perfbi.snapshots.flow')}
    </Chip>
  )
}
