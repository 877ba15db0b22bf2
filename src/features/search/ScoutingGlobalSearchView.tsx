import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ErrorRetryUserStatus } from '#/club/scouting-players/status/ErrorRetryUserStatus'
import type { SearchEntity } from '#/club/search/SearchContext'
import { groupEntityByType } from '#/club/search/searchRules'
import { translate, translateScouting } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { ScrollView, type ScrollViewRef } from '#/ui/components/ScrollView'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'
import { ResultGrid } from './ResultGrid'
import { SearchGenericCompetition } from './SearchGenericCompetition'
import { SearchItem, type SearchItemProps } from './SearchItem'
import { SearchOwnTeam } from './SearchOwnTeam'
import { SearchSectionsChip } from './SearchSectionsChip'
import { SectionIcon } from './SectionIcon'
import { SectionRow } from './SectionRow'
import { chooseSection, toggleAllSections, toggleSection } from './sectionCollapse'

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

export const ScoutingGlobalSearchView = (props: Props) => {
  const { searchEntities, hptTeamIdsToDisplay, competitionToDisplay, onPressEntity } = props
  const [collapsed, setCollapsed] = useState<readonly FullTextUnifiedDataType[]>([])
  const [refreshing, refresh] = useRefreshControl(props.onRefresh)
  const scroll = useRef<ScrollViewRef>(null)
  const hasResults = searchEntities.length > 0
  useEffect(() => {
    if (searchEntities.length > 0) scroll.current?.scrollTo({ y: 0, animated: true })
  }, [searchEntities])

  const sections = groupEntityByType(searchEntities)
  const shown = sections.map(({ type }) => type)
  const extra = { hideSection: hasResults, onPressEntity }
  return (
    <ScrollView
      ref={scroll}
      hideKeyboardOnScroll
      // The first press picks a result, although the keyboard is open.
      keyboardShouldPersistTaps="handled"
      refreshing={refreshing}
      onRefresh={refresh}
      contentContainerStyle={styles.content}
    >
      <SearchSectionsChip
        sections={sections}
        collapsed={collapsed}
        onChoose={(type) => setCollapsed(chooseSection(collapsed, shown, type))}
        onToggleAll={() => setCollapsed(toggleAllSections(collapsed, shown))}
      />
      {hptTeamIdsToDisplay?.length ? <SearchOwnTeam {...extra} hptTeamIdsToDisplay={hptTeamIdsToDisplay} /> : null}
      {competitionToDisplay?.length ? (
        <SearchGenericCompetition {...extra} competitionToDisplay={competitionToDisplay} />
      ) : null}
      {props.hasSearchError && <ErrorComponent message={translate('ft_search.e_search')} onReload={props.onSearch} />}
      {!props.hasSearchError && !hasResults && <NothingFound {...props} />}
      {!props.hasSearchError &&
        sections.map(({ type, data }) => {
          const isCollapsed = collapsed.includes(type)
          return (
            <View key={type}>
              <SectionRow
                icon={<SectionIcon type={type} />}
                title={`${translate(`ft_search.types.${type}`)} (${data.length})`}
                isCollapsed={isCollapsed}
                onPress={() => setCollapsed(toggleSection(collapsed, type))}
              />
              {!isCollapsed && type === FullTextUnifiedDataType.Player && (
                <ErrorRetryUserStatus userIds={data.map(({ id }) => id)} />
              )}
              {!isCollapsed && (
                <ResultGrid>
                  {data.map((entity) => (
                    <SearchItem
                      key={entity.id}
                      entity={entity}
                      isDisplayDense={props.isDisplayDense}
                      isDisplayNickname={props.isDisplayNickname}
                      isPicking={props.isPicking}
                      onPressEntity={onPressEntity}
                      onLongPressEntity={props.onLongPressEntity}
                    />
                  ))}
                </ResultGrid>
              )}
            </View>
          )
        })}
    </ScrollView>
  )
}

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

const styles = StyleSheet.create({ content: { gap: VIEW_SPACING, padding: CARD_PADDING } })
