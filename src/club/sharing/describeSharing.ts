import { translate, translateScouting } from '#/i18n/toolkit'
import type { EntitySharing } from './sharingRecords'

/** In words, what the icons and figures of an entry's links and sharing show. */
export const describeSharing = (links?: readonly unknown[] | null, sharing?: EntitySharing | null) => {
  const sharedCount = (sharing?.groups?.length ?? 0) + (sharing?.users?.length ?? 0)
  const texts = [
    links?.length && `${translate('perfbi.snapshots.linked_entities')}: ${links.length}`,
    sharedCount > 0 ? `${translateScouting('shortlist.shared')}: ${sharedCount}` : translate('note.not_shared'),
  ]
  return texts.filter(Boolean).join(', ')
}
