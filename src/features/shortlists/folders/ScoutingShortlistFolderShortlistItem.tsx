/*
 * Shows a shortlist as a card with the date of its last update, its sharing and its counts, and
 * opens it when pressed.
 */
import dayjs from 'dayjs'
import type { ShortlistSummary } from '#/club/shortlists/shortlistRecords'
import type { FolderStep } from '#/club/shortlists/shortlistTree'
import { IconFact, ShortlistFacts } from '../ShortlistFacts'
import { FolderCard } from './FolderCard'
import type { FolderNavigation } from './ScoutingShortlistFoldersList'

type Props = Pick<FolderNavigation, 'onNavigateToShortlist'> & {
  shortlist: ShortlistSummary
  parentFolders?: FolderStep[] | null
}

export const ScoutingShortlistFolderShortlistItem = ({ shortlist, parentFolders, onNavigateToShortlist }: Props) => {
  // The date and the categories may be missing: the date is then shown as a dash, and the
  // undefined length becomes 0 through the default in ShortlistFacts.
  const { id, label, lastUpdateDate, sharing, playerCount, categories } = shortlist
  return (
    <FolderCard
      iconName="format-list-bulleted"
      label={label}
      parentFolders={parentFolders}
      onPress={() => onNavigateToShortlist(id, label)}
    >
      <IconFact iconName="update" text={lastUpdateDate ? dayjs(lastUpdateDate).format('llll') : '-'} />
      <ShortlistFacts sharing={sharing} playerCount={playerCount} categoryCount={categories?.length} />
    </FolderCard>
  )
}
