/*
 * Shows one shortlist by category and ties its store to the rest of the app. Adding a player is a
 * round trip: a category is selected, the search opens under the id of that category, the choice
 * arrives in the search context, and an effect adds it and clears it there. Other effects copy
 * sharing changes from the folder context into the store and keep the header in step with the
 * loaded shortlist. A cover hides the content while the shortlist loads and after a failure.
 */
import type { NavigationProp } from '@react-navigation/native'
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { useAccount } from '#/club/account/AccountContext'
import { useScoutingPlayerStatuses } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import { useScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { useSearch } from '#/club/search/SearchContext'
import { useShortlistFolders } from '#/club/shortlists/ShortlistFoldersContext'
import { translateScouting } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { CoveredContent } from '#/navigation/views/CoveredContent'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Skeleton } from '#/ui/components/Skeleton'
import { Spinner } from '#/ui/components/Spinner'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { ScoutingShortlistDetails } from './ScoutingShortlistDetails'
import { ScoutingShortlistOptions } from './ScoutingShortlistOptions'
import { ShortlistSlides } from './ShortlistSlides'
import { transformSearchPlayerToShortlistPlayer } from './shortlistSections'
import { config } from './shortlistStore'

type Props = { shortlistId: string; navigation: NavigationProp<RouteParams>; onGoBack: () => void }

/**
 * Gathers what the store needs from the contexts into its props. The hooks inside the object run
 * unconditionally and in a fixed order, as React requires, so none of them may move behind a
 * condition.
 */
const useShortlistStore = ({ shortlistId, onGoBack }: Omit<Props, 'navigation'>) => {
  const { dao, accountSubscriptionId, locale } = useSdk()
  const { reloadScoutingShortlist } = useNavigatorContext()
  const userData = useScoutingUserData((data) => ({
    onLazyGetUsersStatuses: data.onLazyGetUsersStatuses,
    onLazyGetEntitiesAdditionalsData: data.onLazyGetEntitiesAdditionalsData,
  }))
  return useLocalStore(config, {
    dao,
    accountSubscriptionId,
    locale,
    shortlistId,
    onGoBack,
    reloadScoutingShortlist,
    ...userData,
    onLazyGetLineupDefinitons: useAccount((account) => account.onLazyGetLineupDefinitons),
    onLazyGetScoutingPlayerStatuses: useScoutingPlayerStatuses((store) => store.onLazyGetScoutingPlayerStatuses),
    onUpdateShortlistInformations: useShortlistFolders((folders) => folders.onUpdateShortlistInformations),
  })
}

/** Opens the search to choose a player; the key of the choice is the category. */
const searchPlayer = (categoryId: string) =>
  Navigation.onNavigate('ScoutingGlobalSearch', {
    selectionId: categoryId,
    forceAutoFocus: true,
    hideGameSelection: true,
    searchableEntityTypes: ['player'],
  })

/** The players of one shortlist by category. */
export const ScoutingShortlist = ({ navigation, ...props }: Props) => {
  const { state, actions, loading, loadingMap, errorMap } = useShortlistStore(props)
  const { rawShortlist, displayOptions, selectedCategory } = state
  const { onAddPlayerToCategory, onUpdateShortlistSharing, onChangeDisplayOptions, onGetShortlist } = actions
  // Decides which entry of selectionMap is watched below, so a choice made for another category is
  // left alone.
  const categoryId = selectedCategory?.id ?? ''
  const { picked, onRemoveSelectionInMap } = useSearch((search) => ({
    picked: search.selectionMap[categoryId],
    onRemoveSelectionInMap: search.onRemoveSelectionInMap,
  }))
  // Looks up the folder of the shortlist, then the shortlist within it. A miss at either step
  // gives undefined, and the effect for sharing then does nothing.
  const sharing = useShortlistFolders(
    ({ foldersMap, shortlistFolderMap }) =>
      foldersMap[shortlistFolderMap[props.shortlistId] ?? '']?.shortLists.find(({ id }) => id === props.shortlistId)
        ?.sharing,
  )
  // Holds the options back while an action runs and after a failed load.
  const isDisabled = loading || Boolean(errorMap.onGetShortlist)

  useEffect(() => {
    if (!picked) return
    onAddPlayerToCategory(categoryId, transformSearchPlayerToShortlistPlayer(categoryId, picked, new Date()))
    // Once removed, picked is empty and the next run returns early; left in the map, the same
    // choice could be added again.
    onRemoveSelectionInMap(categoryId)
  }, [categoryId, picked, onAddPlayerToCategory, onRemoveSelectionInMap])
  useEffect(() => {
    // Changed in the sharing editor.
    if (sharing) onUpdateShortlistSharing(sharing)
  }, [sharing, onUpdateShortlistSharing])
  useEffect(() => {
    // Without a shortlist there is no label to show. Afterwards the header is set again when a
    // dependency changes, because headerRight captures the values of its render.
    if (!rawShortlist) return
    Navigation.onSetOptions(navigation, {
      title: rawShortlist.label,
      headerRight: () => (
        <ScoutingShortlistOptions
          shortlist={rawShortlist}
          disabled={isDisabled}
          displayOptions={displayOptions}
          onChangeDisplayOptions={onChangeDisplayOptions}
        />
      ),
    })
  }, [navigation, rawShortlist, displayOptions, isDisabled, onChangeDisplayOptions])

  const failure = Boolean(errorMap.onGetShortlist) && (
    <ErrorComponent
      style={styles.error}
      message={translateScouting('shortlist.e_shortlist')}
      onReload={() => onGetShortlist()}
    />
  )
  // The spinner takes precedence over the failure, so a retry is visible as loading.
  return (
    <CoveredContent
      cover={
        loadingMap.onGetShortlist ? (
          <CenterView>
            <Spinner />
          </CenterView>
        ) : (
          failure
        )
      }
    >
      {state.sectionCategories.length === 0 ? (
        <ViewWrapper hasScrollView onRefresh={() => onGetShortlist()}>
          <EmptyComponent title={translateScouting('shortlist.empty_shortlist')} />
        </ViewWrapper>
      ) : (
        <>
          {loading && <Skeleton height={4} disabledBorderRadius style={styles.busy} />}
          <ScoutingShortlistDetails
            {...state}
            onAddPlayerToEmptyCategory={(section) => {
              // The selection has to be set for the choice to be noticed: for a category 'c1' the
              // search stores the choice under 'c1', and the component looks there just when
              // selectedCategory has that id.
              actions.onSetSelectedCategory(section)
              searchPlayer(section.id)
            }}
            onShowCategoryOptsSlide={actions.onShowCategoryOptsSlide}
            onShowPlayerOptsSlide={actions.onShowPlayerOptsSlide}
            onRefresh={() => onGetShortlist(true)}
          />
          {!state.isReadOnly && (
            <ShortlistSlides
              {...state}
              {...actions}
              isAdding={Boolean(loadingMap.onAddPlayerToCategory)}
              onSearchPlayer={searchPlayer}
            />
          )}
        </>
      )}
    </CoveredContent>
  )
}

/**
 * The strip lies over the list, so it does not push the content down when an action starts or
 * ends.
 */
const styles = StyleSheet.create({
  error: { margin: VIEW_SPACING },
  busy: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
})
