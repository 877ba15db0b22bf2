/*
 * Shows how many things a report is linked to as a small chip, and nothing when the links are
 * missing or empty.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { Chip } from '#/ui/components/Chip'
import type { SnapshotLink } from './PerfbiSnapshotContext'

type Props = { links: SnapshotLink[] | null | undefined; style?: StyleProp<ViewStyle> }

export const PerfbiSnapshotEntitiesChip = ({ links, style }: Props) =>
  links?.length ? (
    <Chip size="xs" startIconName="link-variant" style={style}>
      {String(links.length)}
    </Chip>
  ) : null
