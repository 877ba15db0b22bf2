/*
 * Shows linked entities in a slide that is open while `data` isn't null, even for an empty list.
 */
import { translate } from '#/i18n/toolkit'
import { Slide } from '#/ui/components/Slide'
import type { SnapshotLink } from '../../PerfbiSnapshotContext'
import { PerfbiSnapshotEntities } from '../../snapshots/PerfbiSnapshotEntities'

type Props = { data: SnapshotLink[] | null; onClose: () => void; onPressEntityLinked?: (link: SnapshotLink) => void }

export const PerfbiDashboardSnapshotEntities = ({ data, onClose, onPressEntityLinked }: Props) =>
  data && (
    <Slide isOpen onClose={onClose} title={translate('perfbi.snapshots.linked_entities')}>
      <PerfbiSnapshotEntities
        links={data}
        onPressEntity={
          onPressEntityLinked &&
          ((link) => {
            // The link is reported before closing. Without a handler the list gets none either, so
            // a press does nothing here.
            onPressEntityLinked(link)
            onClose()
          })
        }
      />
    </Slide>
  )
