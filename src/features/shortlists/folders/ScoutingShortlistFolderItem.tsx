/*
 * Shows a folder as a card with the number of its shortlists and subfolders, and opens it when
 * pressed. The subfolder count covers direct children only: a folder with two subfolders shows 2,
 * whatever those contain.
 */
import type { ShortlistFolder } from '#/club/shortlists/shortlistRecords'
import { type FolderStep, getFolderShortlistsCount } from '#/club/shortlists/shortlistTree'
import { translateScouting } from '#/i18n/toolkit'
import { FactLine } from '../ShortlistFacts'
import { FolderCard } from './FolderCard'
import type { FolderNavigation } from './ScoutingShortlistFoldersList'

/**
 * Takes only the one callback it needs from the list's navigation props.
 */
type Props = Pick<FolderNavigation, 'onNavigateToFolder'> & {
  folder: ShortlistFolder
  parentFolders?: FolderStep[] | null
}

export const ScoutingShortlistFolderItem = ({ folder, parentFolders, onNavigateToFolder }: Props) => (
  <FolderCard
    iconName="folder-outline"
    label={folder.label}
    parentFolders={parentFolders}
    onPress={() => onNavigateToFolder(folder.id, folder.label)}
  >
    <FactLine
      sharing={folder.sharing}
      facts={[
        [
          'format-list-bulleted',
          translateScouting('shortlist.x_shortlists', { count: getFolderShortlistsCount(folder) }),
        ],
        ['folder-outline', translateScouting('shortlist.x_folders', { count: folder.subFolders.length })],
      ]}
    />
  </FolderCard>
)
