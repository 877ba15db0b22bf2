/*
 * Shows the entities linked to a report in a sheet; null keeps it shut, while an empty list still
 * opens it.
 */
import type { SnapshotLink } from '#/club/performance/PerfbiSnapshotContext'
import { translate } from '#/i18n/toolkit'
import { Slide } from '#/ui/components/Slide'
import { PerfbiSnapshotEntities } from '../../reports/PerfbiSnapshotEntities'

type Props = { data: SnapshotLink[] | null; onClose: () => void; onPressEntityLinked?: (link: SnapshotLink) => void }

export const PerfbiDashboardSnapshotEntities = ({ data, onClose, onPressEntityLinked }: Props) =>
  data && (
    <Slide isOpen onClose={onClose} title={translate('perfbi.snapshots.linked_entities')}>
      <PerfbiSnapshotEntities
        links={data}
        onPressEntity={
          onPressEntityLinked &&
          ((link) => {
            // The link is handed on before the sheet closes. Without onPressEntityLinked the list
            // gets no press handler at all.
            onPressEntityLinked(link)
            onClose()
          })
        }
      />
    </Slide>
  )
