/*
 * Lists the shortlists the user may edit and lets one player be added to their categories. The
 * folder context supplies the tree and the place of each shortlist in it, the local store loads
 * the data and runs the calls, and each row gets its own view of the running and failed ones.
 * There is no final save: a choice is sent as soon as it is made, and the button at the bottom
 * only leaves.
 */
import { StyleSheet, View } from 'react-native'
import { useShortlistFolders } from '#/club/shortlists/ShortlistFoldersContext'
import { getShortlistPath } from '#/club/shortlists/shortlistTree'
import { translate } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { SecondTapGuard } from '#/ui/components/SecondTapGuard'
import { Skeleton } from '#/ui/components/Skeleton'
import { VirtualList } from '#/ui/components/VirtualList'
import { FLEX1 } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { AddToShortlistHeader } from './AddToShortlistHeader'
import { configScoutingAddPlayerToShortlist, generateAddShortlistId } from './addToShortlistStore'
import { getShortlistsSearchResult } from './offeredShortlists'
import { ScoutingAddPlayerToShortlistItem } from './ScoutingAddPlayerToShortlistItem'

/** Puts one player into categories of the user's shortlists, each at once. */
export const ScoutingAddPlayerToShortlist = ({ userId, onDone }: { userId: string; onDone: () => void }) => {
  const { dao, accountSubscriptionId, locale } = useSdk()
  const { onSetReloadScoutingShortlist } = useNavigatorContext()
  // The two maps are used for rendering only. What is left in tree, onGetFolders and
  // onUpdateShortlistInformations, goes to the store as props, so a callback added to this
  // selector ends up there too.
  const { foldersMap, shortlistFolderMap, ...tree } = useShortlistFolders((folders) => ({
    foldersMap: folders.foldersMap,
    shortlistFolderMap: folders.shortlistFolderMap,
    onGetFolders: folders.onGetFolders,
    onUpdateShortlistInformations: folders.onUpdateShortlistInformations,
  }))
  const session = { dao, accountSubscriptionId, locale, onSetReloadScoutingShortlist }
  const store = useLocalStore(configScoutingAddPlayerToShortlist, { ...tree, ...session, userId })
  const { state, actions, loadingMap, errorMap } = store
  // Assignments run in parallel, so their progress and errors are kept per call, under the id that
  // generateAddShortlistId builds. Rows must look them up with the same function.
  const runs = store.loadingParallelMap.onAssignPlayerToShortlists
  const failures = store.errorParallelMap.onAssignPlayerToShortlists
  // Either load is enough to hold the list back, since a row needs both the shortlist and the
  // categories in which the player already stands.
  const isLoading = Boolean(loadingMap.onGetShortlists || loadingMap.onGetUserShortlists)

  // Chooses between three views in this order: placeholders while loading, the error view when one
  // of the loads failed, then the list. Loading comes first, so a reload after an error shows
  // placeholders and not the old error.
  const renderBody = () => {
    if (isLoading) return [1, 2, 3, 4, 5].map((row) => <Skeleton key={row} height={75} style={styles.skeleton} />)
    // Reloading runs both loads again, even if only one failed.
    if (errorMap.onGetShortlists || errorMap.onGetUserShortlists)
      return <ErrorComponent style={styles.skeleton} onReload={() => actions.onRefresh()} />
    // Search and sorting are applied on each render and leave state.shortlists as it is. The taken
    // ids join the choices made here with the stored ones; an id may occur in both, which does no
    // harm because the row only tests whether it is contained.
    return (
      <VirtualList
        data={getShortlistsSearchResult(state.shortlists, state.searchValue, state.sortDirection, state.sortField)}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <ScoutingAddPlayerToShortlistItem
            shortlist={item}
            parentFolders={getShortlistPath(foldersMap[shortlistFolderMap[item.id] ?? ''])}
            takenCategoryIds={[
              ...(state.selectedShortlistIds[item.id] ?? []),
              ...(state.userShortlistMaps[item.id]?.categoryIds ?? []),
            ]}
            isAdding={(categoryId) => Boolean(runs[generateAddShortlistId(item.id, categoryId)])}
            hasFailed={(categoryId) => Boolean(failures[generateAddShortlistId(item.id, categoryId)])}
            onChoose={(categoryId) => actions.onPressShortlist(item.id, categoryId)}
            onRetry={(categoryId) => actions.onAssignPlayerToShortlists(item.id, categoryId)}
          />
        )}
        refreshing={Boolean(loadingMap.onRefresh)}
        onRefresh={actions.onRefresh}
        ListEmptyComponent={<EmptyComponent title={translate('no_data')} />}
        contentContainerStyle={styles.list}
      />
    )
  }
  // The button shows its loading state while at least one assignment is running, whichever
  // shortlist it belongs to.
  return (
    <View style={FLEX1}>
      <AddToShortlistHeader {...state} {...actions} disabled={isLoading} />
      <View style={FLEX1}>{renderBody()}</View>
      <SecondTapGuard>
        <Button
          borderRadius="full"
          style={styles.done}
          disabled={isLoading}
          loading={Object.values(runs).some(Boolean)}
          onPress={onDone}
        >
          {translate('done')}
        </Button>
      </SecondTapGuard>
    </View>
  )
}

const styles = StyleSheet.create({
  skeleton: { margin: VIEW_SPACING, marginBottom: 0 },
  list: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  done: { margin: VIEW_SPACING },
})
