/*
 * Shows the top card of the player list: filter button, season name, player count, sort buttons
 * and search field. It keeps no state of its own; what it shows comes from its props, and presses
 * and typing go to the actions. While loading, the filter button is disabled and placeholders
 * replace the sort buttons.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import type { LocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { ScrollView } from '#/ui/components/ScrollView'
import { SearchInput } from '#/ui/components/SearchInput'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { PlayerListActions, PlayerListDerivedState, PlayerListState } from './playerListStore'
import { PlayerSort } from './playerSections'

type Store = LocalStore<PlayerListState, PlayerListActions, PlayerListDerivedState>
type Props = Pick<Store, 'state' | 'actions'> & { seasonName?: string; loading: boolean }

/**
 * The order here is the order of the buttons on screen. The keys are translated while rendering,
 * not when the module loads.
 */
const sorts = [
  { id: PlayerSort.Position, titleKey: 'filters_sort.position' },
  { id: PlayerSort.Team, titleKey: 'filters_sort.team' },
  { id: PlayerSort.Alphabetical, titleKey: 'filters_sort.alphabetical' },
  { id: PlayerSort.FormType, titleKey: 'filters_sort.form_type' },
  { id: PlayerSort.Group, titleKey: 'filters_sort.group' },
]

/**
 * Decides on the dot at the filter button by comparing lengths, which is enough as long as the
 * filters hold only offered ids without repeats. With three teams offered and two ticked, 2 !== 3
 * and the dot shows.
 */
const isNarrowed = ({ filters, options }: Store['state']) =>
  filters.positionGroupIds.length !== options.positionGroups.length ||
  filters.teamIds.length !== options.teams.length ||
  filters.groupIds.length !== options.groups.length ||
  filters.formTypes.length !== options.formTypes.length

export const PlayerListHeader = ({ state, actions, seasonName, loading }: Props) => {
  const { sort, searchValue, list, options } = state
  // Sorting by position needs at least two position groups to make a difference, so with one or
  // none the button is left out.
  const offeredSorts = sorts.filter(({ id }) => id !== PlayerSort.Position || options.positionGroups.length > 1)
  // The count gives way to a placeholder only while loading with zero players; during a reload
  // with 25 players, the 25 stays visible.
  return (
    <HeaderNavigationCard style={styles.header}>
      <View style={SB_ROW}>
        <Button
          variant="ghost"
          color="text"
          endIconName="filter-variant"
          disabled={loading}
          displayDot={isNarrowed(state)}
          onPress={() => actions.onOpenFilters()}
        >
          {translate('filters')}
        </Button>
        <View>
          {seasonName ? (
            <Typography sub textAlign="right">
              {translate('season_name', { name: seasonName })}
            </Typography>
          ) : null}
          {loading && list.playersCount === 0 ? (
            <Skeleton width={70} height={16} style={styles.count} />
          ) : (
            <Typography sub textAlign="right">
              {translate('x_players', { count: list.playersCount })}
            </Typography>
          )}
        </View>
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.sorts}
        contentContainerStyle={styles.chips}
      >
        {loading
          ? ['first', 'second', 'third'].map((place) => <Skeleton key={place} width={100} height={16} />)
          : offeredSorts.map(({ id, titleKey }) => (
              <Button
                key={id}
                isSmall
                borderRadius="full"
                startIconName="sort-variant"
                variant={sort === id ? 'contained' : 'outlined'}
                color={sort === id ? 'primary' : 'text'}
                isSelected={sort === id}
                onPress={() => actions.onSortChange(id)}
              >
                {translate(titleKey)}
              </Button>
            ))}
      </ScrollView>
      <SearchInput
        placeholder={translate('search_player')}
        searchValue={searchValue}
        onSearchChange={actions.onSearchChange}
        loadingSearch={loading}
        textContentType="name"
        autoComplete="name"
      />
    </HeaderNavigationCard>
  )
}

/**
 * flexGrow 0 keeps the horizontal scroller from taking spare height, and minHeight 32 keeps the
 * row from shrinking to the 16 of its placeholders.
 */
const styles = StyleSheet.create({
  header: { gap: THEME_SPACING_2 },
  count: { alignSelf: 'flex-end' },
  sorts: { flexGrow: 0 },
  chips: { gap: THEME_SPACING, minHeight: 32, alignItems: 'center' },
})
