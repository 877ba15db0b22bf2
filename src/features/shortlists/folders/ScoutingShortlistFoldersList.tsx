/*
 * Draws the content of one folder in a scrollable view: its subfolders first, then its shortlists,
 * as two titled grids. Both lists are sorted by label here, and a section without entries leaves
 * out its title too. The same layout serves the open folder and a search result; isSearching
 * switches on the paths and the wording for no results. Presses go back to the caller through the
 * navigation callbacks.
 */
import { StyleSheet } from 'react-native'
import type { ShortlistFolder } from '#/club/shortlists/shortlistRecords'
import { type FolderMap, getShortlistPath } from '#/club/shortlists/shortlistTree'
import { translate, translateScouting } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Grid } from '#/ui/components/Grid'
import { ScrollView } from '#/ui/components/ScrollView'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ScoutingShortlistFolderItem } from './ScoutingShortlistFolderItem'
import { ScoutingShortlistFolderShortlistItem } from './ScoutingShortlistFolderShortlistItem'

/**
 * Shared with the folder browser, which takes the same two callbacks and passes them down, so a
 * change here reaches both components.
 */
export type FolderNavigation = {
  /** Without an id to the top. */
  onNavigateToFolder: (folderId: string | null, label: string | null) => void
  onNavigateToShortlist: (shortlistId: string, label: string) => void
}

type Props = FolderNavigation & {
  folder: ShortlistFolder | null
  foldersMap: FolderMap
  /**
   * Goes from shortlist id to folder id; a second lookup in foldersMap then yields the path shown
   * during a search.
   */
  shortlistFolderMap: Record<string, string | undefined>
  /** Each result tells where it lies. */
  isSearching: boolean
  onRefresh: () => Promise<unknown>
}

export const ScoutingShortlistFoldersList = ({ folder, foldersMap, isSearching, ...props }: Props) => {
  const [refreshing, refresh] = useRefreshControl(props.onRefresh)
  // The spread copies the array first, because sort works in place and would otherwise reorder the
  // folder that was passed in. A null folder gives an empty list.
  const folders = [...(folder?.subFolders ?? [])].sort(compareLabels)
  const shortlists = [...(folder?.shortLists ?? [])].sort(compareLabels)
  // True for a null folder as well, so the message for no data appears then too.
  const isEmpty = folders.length + shortlists.length === 0
  return (
    <ScrollView refreshing={refreshing} onRefresh={refresh} contentContainerStyle={styles.content}>
      {isEmpty && (
        <EmptyComponent title={isSearching ? translateScouting('shortlist.no_data_search') : translate('no_data')} />
      )}
      {folders.length > 0 && (
        <>
          <SectionTitle title={translateScouting('shortlist.folders.title')} />
          <Grid container spacing={VIEW_SPACING}>
            {folders.map((subFolder) => (
              <Grid key={subFolder.id} item xs={12} lg={6}>
                <ScoutingShortlistFolderItem
                  folder={subFolder}
                  parentFolders={isSearching ? foldersMap[subFolder.id]?.parentFolders : null}
                  onNavigateToFolder={props.onNavigateToFolder}
                />
              </Grid>
            ))}
          </Grid>
        </>
      )}
      {shortlists.length > 0 && (
        <>
          <SectionTitle title={translateScouting('shortlist.title_plurial')} />
          <Grid container spacing={VIEW_SPACING}>
            {shortlists.map((shortlist) => (
              <Grid key={shortlist.id} item xs={12} lg={6}>
                <ScoutingShortlistFolderShortlistItem
                  shortlist={shortlist}
                  parentFolders={
                    isSearching ? getShortlistPath(foldersMap[props.shortlistFolderMap[shortlist.id] ?? '']) : null
                  }
                  onNavigateToShortlist={props.onNavigateToShortlist}
                />
              </Grid>
            ))}
          </Grid>
        </>
      )}
    </ScrollView>
  )
}

/**
 * The heading role lets screen readers jump from one section to the next.
 */
const SectionTitle = ({ title }: { title: string }) => (
  <Typography bold color="primary" fontSize="md" role="heading">
    {title}
  </Typography>
)

const styles = StyleSheet.create({ content: { padding: VIEW_SPACING, gap: VIEW_SPACING } })
