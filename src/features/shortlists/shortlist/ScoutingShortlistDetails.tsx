/*
 * Draws a shortlist as one grouped list, with a section for each category, a row for each player
 * and a header with the status error and the lineup's name. It keeps no selection of its own: a
 * press goes to a callback from the props together with the section and, for a row, the entry, so
 * the owner of the state decides which slide opens. Sections without players get a footer with an
 * empty notice in place of the plain gap.
 */
import { StyleSheet, View } from 'react-native'
import { useAccount } from '#/club/account/AccountContext'
import { ErrorRetryUserStatus } from '#/club/scouting-players/status/ErrorRetryUserStatus'
import type { ShortlistEntry } from '#/club/shortlists/shortlistRecords'
import { translate, translateScouting } from '#/i18n/toolkit'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { Button } from '#/ui/components/Button'
import { Chip } from '#/ui/components/Chip'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { GroupedList } from '#/ui/components/GroupedList'
import { Skeleton } from '#/ui/components/Skeleton'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { CategoryItem } from './CategoryItem'
import { openPlayer } from './openPlayer'
import { PlayerItem } from './PlayerItem'
import { type CategorySection, listUserIds } from './shortlistSections'
import type { ShortlistState } from './shortlistStore'

type Props = Pick<ShortlistState, 'isReadOnly' | 'rawShortlist' | 'displayOptions' | 'sectionCategories'> & {
  /**
   * Called only from the footer of a section without entries, and only when the list can be
   * edited.
   */
  onAddPlayerToEmptyCategory: (section: CategorySection) => void
  onShowCategoryOptsSlide: (section: CategorySection) => void
  /**
   * Not called when read-only, since a press on a row then goes straight to the player's page.
   */
  onShowPlayerOptsSlide: (section: CategorySection, entry: ShortlistEntry) => void
  onRefresh: () => Promise<unknown>
}

/** More headers than this would cost too much while they stick. */
const mostStickyHeaders = 50

/**
 * A row's key joins the entry's id with its index, so an id that occurs twice, at 0 and 1, still
 * gives two keys. The key of a row therefore changes when an entry before it is removed. Headers
 * stick with up to 50 sections; from 51 on they scroll away with their rows.
 */
export const ScoutingShortlistDetails = ({ isReadOnly, sectionCategories, displayOptions, ...props }: Props) => {
  const [refreshing, refresh] = useRefreshControl(props.onRefresh)
  return (
    <GroupedList<ShortlistEntry, CategorySection>
      sections={sectionCategories}
      keyExtractor={({ id }, index) => `${id}-${index}`}
      initialNumToRender={20}
      hideKeyboardOnScroll
      stickySectionHeadersEnabled={sectionCategories.length <= mostStickyHeaders}
      refreshing={refreshing}
      onRefresh={refresh}
      ListHeaderComponent={
        <>
          <ErrorRetryUserStatus userIds={listUserIds(sectionCategories)} style={styles.error} />
          <LineupName definitionId={props.rawShortlist?.lineupDefinitionId} />
        </>
      }
      renderSectionHeader={({ section }) => (
        <CategoryItem
          section={section}
          isReadOnly={isReadOnly}
          onPress={() => props.onShowCategoryOptsSlide(section)}
        />
      )}
      renderItem={({ item, section }) => (
        <PlayerItem
          entry={item}
          displayOptions={displayOptions}
          onPress={() => (isReadOnly ? openPlayer(item) : props.onShowPlayerOptsSlide(section, item))}
        />
      )}
      renderSectionFooter={({ section }) =>
        section.data.length > 0 ? (
          <View style={styles.sectionEnd} />
        ) : (
          <EmptyComponent title={translate('x_players', { count: 0 })} style={styles.empty}>
            {!isReadOnly && (
              <Button
                variant="ghost"
                startIconName="account-search-outline"
                onPress={() => props.onAddPlayerToEmptyCategory(section)}
              >
                {translateScouting('search.search_player')}
              </Button>
            )}
          </EmptyComponent>
        )
      }
      contentContainerStyle={styles.content}
    />
  )
}

/** The formation that the shortlist fills. */
const LineupName = ({ definitionId }: { definitionId?: string | null }) => {
  // The flag belongs to the load that the shortlist's store starts once a loaded shortlist names a
  // lineup. A definition that is not in the map gives an undefined name instead of an error.
  const { name, isLoading } = useAccount((account) => ({
    name: account.lineupDefinitionMap[definitionId ?? '']?.name,
    isLoading: Boolean(account.loadingMap.onLazyGetLineupDefinitons),
  }))
  // A running load alone is not enough: without an id there is nothing to wait for, and no
  // placeholder appears. As this check comes before the name, a name that is already known also
  // gives way to the placeholder during a load.
  if (definitionId && isLoading) return <Skeleton height={30} width={100} style={styles.lineup} />
  return name ? (
    <Chip startIconName="soccer-field" style={styles.lineup}>
      {name}
    </Chip>
  ) : null
}

const styles = StyleSheet.create({
  content: { paddingBottom: 4 * VIEW_SPACING },
  sectionEnd: { height: VIEW_SPACING },
  empty: { margin: VIEW_SPACING },
  error: { marginTop: VIEW_SPACING, marginHorizontal: VIEW_SPACING },
  lineup: { margin: VIEW_SPACING, alignSelf: 'flex-start' },
})
