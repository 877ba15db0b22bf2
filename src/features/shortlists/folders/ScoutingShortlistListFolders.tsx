/*
 * Browses the folder tree that the shortlist context holds. The local store keeps the search text
 * and the state of the sharing dialog and triggers loading; the tree itself is read from the
 * context, so a reload shows up here once the context changes. From the tree and the text one
 * folder is chosen, either the open one or a search result, and the sharing row and the list draw
 * it. Loading or a failure covers the content.
 */
import { StyleSheet, View } from 'react-native'
import { useShortlistFolders } from '#/club/shortlists/ShortlistFoldersContext'
import {
  convertStringToSearchable,
  getCurrentFolder,
  getFolderShortlistSearchResult,
} from '#/club/shortlists/shortlistTree'
import { translate } from '#/i18n/toolkit'
import { CoveredContent } from '#/navigation/views/CoveredContent'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useLocalStore } from '#/store/useLocalStore'
import { SearchInput } from '#/ui/components/SearchInput'
import { Skeleton } from '#/ui/components/Skeleton'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ScoutingShortlistListFoldersSharing } from '../ScoutingShortlistListFoldersSharing'
import { configScoutingShortlistListFolders } from './folderBrowserStore'
import { ScoutingShortlistFolderBreadcrumb } from './ScoutingShortlistFolderBreadcrumb'
import { type FolderNavigation, ScoutingShortlistFoldersList } from './ScoutingShortlistFoldersList'

type Props = FolderNavigation & {
  folderId: string | null
  /**
   * Gets a real id: at the top, where folderId is null, the handler below does not call it.
   */
  onNavigateToManageSharing: (folderId: string) => void
}

/** What one folder holds. A search goes through all of them. */
export const ScoutingShortlistListFolders = ({ folderId, onNavigateToManageSharing, ...navigation }: Props) => {
  const tree = useShortlistFolders(({ folders, foldersMap, shortlistFolderMap, onGetFolders }) => ({
    folders,
    foldersMap,
    shortlistFolderMap,
    onGetFolders,
  }))
  // The selected tree serves as the props of the store too, which reads folders and onGetFolders
  // from it.
  const { state, actions, loadingMap, errorMap } = useLocalStore(configScoutingShortlistListFolders, tree)
  const { searchValue } = state
  // Without true the store would answer with the tree it already has, and neither pulling down nor
  // a retry would reach the service.
  const reload = () => actions.onLazyGetFolders(true)

  const failure = Boolean(errorMap.onLazyGetFolders) && (
    <ErrorComponent style={styles.error} onReload={() => reload()} />
  )
  // Needs both a text with something to search for and a loaded tree; otherwise the open folder is
  // shown. For 'keep' the whole tree is searched; for two blanks the open folder stays, though
  // isSearching is then true and the list shows paths.
  const folder =
    convertStringToSearchable(searchValue) && tree.folders
      ? getFolderShortlistSearchResult(tree.folders, searchValue)
      : getCurrentFolder(tree.folders, folderId)
  // Loading is checked before the failure, so a retry shows placeholders in place of the error.
  return (
    <CoveredContent cover={loadingMap.onLazyGetFolders ? <LoadingFolders /> : failure}>
      <View style={styles.search}>
        <SearchInput
          isFloating
          placeholder={translate('search')}
          searchValue={searchValue}
          onSearchChange={actions.onSearchValueChange}
        />
      </View>
      <ScoutingShortlistFolderBreadcrumb
        folders={tree.foldersMap}
        currentFolderId={folderId}
        onNavigateToFolder={navigation.onNavigateToFolder}
      />
      <View style={styles.sharing}>
        <ScoutingShortlistListFoldersSharing
          sharing={folder?.sharing}
          showSharingModal={state.showSharingModal}
          onSetShowSharingModal={actions.onSetShowSharingModal}
          onNavigateToManageSharing={() => folderId && onNavigateToManageSharing(folderId)}
        />
      </View>
      <ScoutingShortlistFoldersList
        {...navigation}
        folder={folder}
        foldersMap={tree.foldersMap}
        shortlistFolderMap={tree.shortlistFolderMap}
        isSearching={searchValue !== ''}
        onRefresh={reload}
      />
    </CoveredContent>
  )
}

const LoadingFolders = () => (
  <View style={styles.loading}>
    {[1, 2, 3, 4, 5].map((row) => (
      <Skeleton key={row} height={70} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  loading: { padding: VIEW_SPACING, gap: VIEW_SPACING },
  error: { margin: VIEW_SPACING },
  search: { paddingHorizontal: VIEW_SPACING, paddingTop: VIEW_SPACING },
  sharing: { paddingHorizontal: VIEW_SPACING },
})
