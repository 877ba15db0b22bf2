/*
 * Ties one search in the store to the search bar and the result list, and decides what a press on
 * a result does. The bar gets only the search id, and what the store then holds under that id is
 * read back here and handed to the list. The entry is initialized after mounting and removed on
 * unmounting. Without a selectionId a press opens the entity. With one, it leads to the games of
 * that entity or, when hideGameSelection is set, stores the entity for the asking screen and goes
 * back.
 */
import { useEffect, useState } from 'react'
import { type ScoutingUser, useScouting } from '#/club/scouting/ScoutingContext'
import type { ScoutingPlayerTab } from '#/club/scouting-players/scoutingPlayerTabs'
import { type SearchEntity, useSearch } from '#/club/search/SearchContext'
import { DEFAULT_SEARCH_ENTITY_TYPES, GLOBAL_SEARCH_ID } from '#/club/search/searchRules'
import { FullTextUnifiedDataType } from '#/model/enums'
import type { RouteParams } from '#/navigation/routes'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { GlobalSearchBar } from './GlobalSearchBar'
import { ScoutingGlobalSearchView } from './ScoutingGlobalSearchView'

/**
 * These two strings are the keys under which the switches are stored, so changing one makes users
 * lose the setting they had.
 */
const densePreference = 'mobile.app.scouting.search.players.display_dense'
const nicknamePreference = 'mobile.app.scouting.common.players.use_nickname'

/** A switch that the user finds again as it was left. */
const useStoredSwitch = (preference: string) => {
  // The preference is read once, on the first render, and a falsy value counts as off. Later
  // changes go to the state and to the preferences together, in change.
  const [isOn, setIsOn] = useState(() => Boolean(userPreferences.get(preference)))
  const change = (value: boolean) => {
    setIsOn(value)
    userPreferences.set(preference, value)
  }
  // Without the const assertion the type would be an array of mixed members, and callers could not
  // destructure a boolean and a function.
  return [isOn, change] as const
}

/**
 * Only entities with playerData give a user. For a team or a competition the fixture list is
 * opened with null.
 */
const getUser = ({ id, playerData }: SearchEntity): ScoutingUser | null =>
  playerData ? { id, firstName: playerData.firstName, lastName: playerData.lastName } : null

type Props = NonNullable<RouteParams['ScoutingGlobalSearch']> & {
  onGoBack: () => void
  onPressEntity: (entity: SearchEntity, tab?: ScoutingPlayerTab) => void
  onNavigateToFixtureList: (entity: SearchEntity, fromUser: ScoutingUser | null) => void
  onCreatePlayer: () => void
}

/** Finds players, teams, clubs and competitions, to open them or to hand one back to the screen that asked. */
export const ScoutingGlobalSearch = ({ selectionId, defaultSearchTxt, hideGameSelection, ...props }: Props) => {
  const { featureAccess } = useSdk()
  const onLazyGetCountries = useScouting((scouting) => scouting.onLazyGetCountries)
  const searchId = selectionId ?? GLOBAL_SEARCH_ID
  // The first render comes before onInitialize has run, so item may be undefined and is read with
  // a fallback below.
  const { item, isLoading, hasError, ...search } = useSearch((store) => ({
    item: store.searchMap[searchId],
    isLoading: Boolean(store.loadingMap.onSearchScouting),
    hasError: Boolean(store.errorMap.onSearchScouting),
    onInitialize: store.onInitialize,
    onRemoveSearchMapItem: store.onRemoveSearchMapItem,
    onSearchScouting: store.onSearchScouting,
    onRefresh: store.onRefresh,
    onSetSelectionMap: store.onSetSelectionMap,
  }))
  const [isDisplayDense, onChangeDisplayDense] = useStoredSwitch(densePreference)
  const [isDisplayNickname, onChangeDisplayNickname] = useStoredSwitch(nicknamePreference)
  // An empty list counts as no list and gives the defaults. The array is a dependency of the
  // effect below, so a caller must pass the same one on each render, or the search is removed and
  // initialized again every time.
  const types = props.searchableEntityTypes?.length ? props.searchableEntityTypes : DEFAULT_SEARCH_ENTITY_TYPES

  // Taken out of search because that object is new on each render and would rerun the effect if it
  // were a dependency.
  const { onInitialize, onRemoveSearchMapItem } = search
  // The cleanup also runs when a dependency changes, so the old entry is removed before the new
  // one is initialized.
  useEffect(() => {
    onInitialize(searchId, types, defaultSearchTxt)
    return () => {
      onRemoveSearchMapItem(searchId)
    }
  }, [searchId, types, defaultSearchTxt, onInitialize, onRemoveSearchMapItem])
  useEffect(() => {
    // Without the countries there are only no flags.
    onLazyGetCountries().catch(noOp)
  }, [onLazyGetCountries])

  const openGames = (entity: SearchEntity) => {
    // Games know teams, not clubs: those of everybody would come.
    if (entity.type !== FullTextUnifiedDataType.Club) props.onNavigateToFixtureList(entity, getUser(entity))
  }
  // With selectionId "home" and hideGameSelection, the entity is stored under "home" and the
  // screen closes. With "home" alone, the games of the entity open, and a club does nothing.
  const pick = (entity: SearchEntity, tab?: ScoutingPlayerTab) => {
    if (!selectionId) return props.onPressEntity(entity, tab)
    if (!hideGameSelection) return openGames(entity)
    // Stored before going back, so the asking screen finds the entity as soon as it shows again.
    search.onSetSelectionMap(selectionId, entity)
    props.onGoBack()
  }
  const display = { isDisplayDense, isDisplayNickname }
  const found = item?.searchEntities ?? []
  // Exclusion works on the answer and is not passed to the search. If the only result is an
  // excluded one, the list is empty and the user reads that nothing was found.
  const excluded = props.excludeEntityIds ?? []
  return (
    <ViewWrapper disabledPadding deferRender>
      <GlobalSearchBar
        {...display}
        searchId={searchId}
        searchableEntityTypes={types}
        autoFocus={props.forceAutoFocus}
        onChangeDisplayDense={onChangeDisplayDense}
        onChangeDisplayNickname={onChangeDisplayNickname}
      />
      <ScoutingGlobalSearchView
        {...display}
        searchEntities={excluded.length > 0 ? found.filter(({ id }) => !excluded.includes(id)) : found}
        isDirty={Boolean(item?.isDirty)}
        isSearchLoading={isLoading}
        hasSearchError={hasError}
        hptTeamIdsToDisplay={props.hptTeamIdsToDisplay}
        competitionToDisplay={props.competitionToDisplay}
        canCreatePlayer={featureAccess.scouting.actions.create_player && types.includes(FullTextUnifiedDataType.Player)}
        onCreatePlayer={props.onCreatePlayer}
        isPicking={Boolean(selectionId)}
        onPressEntity={pick}
        onLongPressEntity={(entity) => !hideGameSelection && openGames(entity)}
        onSearch={() => search.onSearchScouting(searchId)}
        onRefresh={() => search.onRefresh(searchId)}
      />
    </ViewWrapper>
  )
}
