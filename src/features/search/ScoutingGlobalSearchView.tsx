/*
 * Draws the results of a search as foldable sections, one for each kind, below a header with chips
 * and the teams or competitions that can be picked without searching. The entities are grouped by
 * type, and the map of collapsed types decides which sections hand their rows to the list. Chips
 * and section headings change that same map, so they stay in step. An error or an empty result is
 * shown through the list's empty component.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { ErrorRetryUserStatus } from '#/club/scouting-players/status/ErrorRetryUserStatus'
import type { SearchEntity } from '#/club/search/SearchContext'
import { groupEntityByType, type SearchSection } from '#/club/search/searchRules'
import { translate, translateScouting } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { GroupedColumns } from '#/ui/components/GroupedColumns'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'
import { SeachItem, type SearchItemProps } from './SeachItem'
import { SearchGenericCompetition } from './SearchGenericCompetition'
import { SearchOwnTeam } from './SearchOwnTeam'
import { SearchSectionsChip } from './SearchSectionsChip'
import { SectionIcon } from './SectionIcon'
import { SectionRow } from './SectionRow'
import { allExpanded, useExpandCollapse, useMultipleExpandCollapse } from './useExpandCollapse'

/**
 * The entity is left out because each card gets its own from the list, while the other item props
 * are the same for all cards.
 */
type Props = Omit<SearchItemProps, 'entity'> & {
  searchEntities: SearchEntity[]
  /** A search has answered. */
  isDirty: boolean
  isSearchLoading: boolean
  hasSearchError: boolean
  hptTeamIdsToDisplay?: string[]
  competitionToDisplay?: { value: string; label: string }[]
  canCreatePlayer: boolean
  onCreatePlayer: () => void
  onSearch: () => void
  onRefresh: () => Promise<unknown>
}

/**
 * The rows are emptied when a section is folded, so found keeps the full result. A folded section
 * with 3 teams has no data, yet its heading still says (3).
 */
type Section = SearchSection & { found: SearchEntity[] }

/** What can be picked without a search makes room once there are results. */
const useExtraCollapse = (hasResults: boolean) => {
  const section = useExpandCollapse(hasResults)
  const [hadResults, setHadResults] = useState(hasResults)
  // Setting state during rendering makes React render again at once, before anything is painted,
  // so the open section does not flash. The comparison ends the loop. Only the change from no
  // results to some folds the section: going from 5 results to 3 leaves it as the user set it, and
  // losing all results does not open it again.
  if (hadResults !== hasResults) {
    setHadResults(hasResults)
    if (hasResults) section.onCollapse()
  }
  return section
}

export const ScoutingGlobalSearchView = (props: Props) => {
  const { searchEntities, hptTeamIdsToDisplay, competitionToDisplay, onPressEntity } = props
  const [refreshing, refresh] = useRefreshControl(props.onRefresh)
  const hasResults = searchEntities.length > 0
  // The two extras have separate states, so the user can open one and leave the other folded.
  const ownTeamsCollapse = useExtraCollapse(hasResults)
  const competitionsCollapse = useExtraCollapse(hasResults)

  const sections = groupEntityByType(searchEntities)
  // This state lives above the list, whose key changes with the results. A kind that was folded
  // therefore stays folded when a new search answers and the list is built anew.
  const { collapsedMap, onExpandCollapse, onExpandCollapseAll } = useMultipleExpandCollapse(
    allExpanded,
    sections.map(({ type }) => type),
  )
  // After an error the list gets no sections, even if earlier results are still there, so that the
  // empty component can show the error and its retry. The chips still receive the earlier
  // sections.
  return (
    <GroupedColumns<SearchEntity, Section>
      // A list remembers where its rows were: other results begin at the top, in a new one.
      key={searchEntities.map(({ id }) => id).join()}
      sections={
        props.hasSearchError
          ? []
          : sections.map(({ type, data }) => ({ type, found: data, data: collapsedMap[type] ? [] : data }))
      }
      getKey={({ id }) => id}
      hideKeyboardOnScroll
      // The first press picks a result, although the keyboard is open.
      keyboardShouldPersistTaps="handled"
      refreshing={refreshing}
      onRefresh={refresh}
      contentContainerStyle={styles.content}
      ListHeaderComponentStyle={styles.header}
      ListHeaderComponent={
        <>
          <SearchSectionsChip
            sections={sections}
            collapsedMap={collapsedMap}
            onExpandCollapse={onExpandCollapse}
            onExpandCollapseAll={onExpandCollapseAll}
          />
          {hptTeamIdsToDisplay?.length ? (
            <SearchOwnTeam
              {...ownTeamsCollapse}
              onPressEntity={onPressEntity}
              hptTeamIdsToDisplay={hptTeamIdsToDisplay}
            />
          ) : null}
          {competitionToDisplay?.length ? (
            <SearchGenericCompetition
              {...competitionsCollapse}
              onPressEntity={onPressEntity}
              competitionToDisplay={competitionToDisplay}
            />
          ) : null}
        </>
      }
      ListEmptyComponent={
        props.hasSearchError ? (
          <ErrorComponent message={translate('ft_search.e_search')} onReload={props.onSearch} />
        ) : (
          <NothingFound {...props} />
        )
      }
      renderSectionHeader={({ section: { type, found } }) => {
        // The retry for user statuses is offered only while the players are unfolded, and it
        // covers every player of the section.
        const isCollapsed = collapsedMap[type]
        return (
          <>
            <SectionRow
              icon={<SectionIcon type={type} />}
              title={`${translate(`ft_search.types.${type}`)} (${found.length})`}
              isCollapsed={isCollapsed}
              onPress={() => onExpandCollapse(type)}
            />
            {!isCollapsed && type === FullTextUnifiedDataType.Player && (
              <ErrorRetryUserStatus userIds={found.map(({ id }) => id)} />
            )}
          </>
        )
      }}
      renderCard={(entity) => (
        <SeachItem
          entity={entity}
          isDisplayDense={props.isDisplayDense}
          isDisplayNickname={props.isDisplayNickname}
          isPicking={props.isPicking}
          onPressEntity={onPressEntity}
          onLongPressEntity={props.onLongPressEntity}
        />
      )}
    />
  )
}

/**
 * Before any search has answered there is only the prompt to type. Afterwards the text says that
 * nothing was found, a retry is offered, and creating a player is added where allowed. Creation
 * waits while a search is running, since its answer may still bring the player.
 */
const NothingFound = ({ isDirty, isSearchLoading, canCreatePlayer, onCreatePlayer, onSearch }: Props) => (
  <EmptyComponent title={translateScouting(isDirty ? 'search.no_search_results' : 'search.no_search_empty')}>
    {isDirty && canCreatePlayer && (
      <Button
        variant="outlined"
        borderRadius="full"
        startIconName="account-plus"
        disabled={isSearchLoading}
        onPress={onCreatePlayer}
      >
        {translateScouting('search.create_the_player')}
      </Button>
    )}
    {isDirty && (
      <Button borderRadius="full" startIconName="reload" loading={isSearchLoading} onPress={onSearch}>
        {translate('ft_search.retry_search')}
      </Button>
    )}
  </EmptyComponent>
)

const styles = StyleSheet.create({ content: { padding: CARD_PADDING }, header: { gap: VIEW_SPACING } })
