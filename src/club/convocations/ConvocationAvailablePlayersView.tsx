/*
 * Draws the sheet for picking players: a button for the filters, a summary with a box for all, the
 * sorted list and a footer that confirms the choice. It holds no state of its own; ticks, filters
 * and visibility come in as props, and each press goes back out through an action. Ticks stay in
 * the sheet's state until a footer button sends them. The filters open as a second sheet from
 * within the first.
 */
import { StyleSheet, View } from 'react-native'
import type { AccountFilters } from '#/club/account/AccountContext'
import { getSortByName } from '#/forms/getSortByName'
import { translate } from '#/i18n/toolkit'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Checkbox } from '#/ui/components/Checkbox'
import { Divider } from '#/ui/components/Divider'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Slide } from '#/ui/components/Slide'
import { Typography } from '#/ui/components/Typography'
import { VirtualList } from '#/ui/components/VirtualList'
import { CENTER_ROW, SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'
import { ConvocationFilters } from './ConvocationFilters'
import { ConvocationPlayerRow, type ConvocationPlayerRowProps } from './ConvocationPlayerRow'
import type { AvailablePlayersActions, AvailablePlayersDerivedState, AvailablePlayersState } from './convocationStores'

/**
 * Combines the store's state, derived state and bound actions with what the container adds, so a
 * new field in the store reaches this view without being listed here.
 */
type Props = AvailablePlayersState &
  AvailablePlayersDerivedState &
  BoundActions<AvailablePlayersActions> &
  Pick<ConvocationPlayerRowProps, 'teamId' | 'renderPlayerSubInfo'> & {
    isOpen: boolean
    onClose: () => void
    /**
     * Tells whether there are players before filtering. The summary therefore stays when the
     * filters leave nobody.
     */
    hasPlayers: boolean
    sportId: string | null
    /**
     * The choices offered in the filter sheet, not the values chosen there; those are in
     * `filters`.
     */
    filtersValues: AccountFilters | null
    /** The wizard's next step, when the sheet offers it. */
    wizardStep: 'next' | 'done' | null
    /**
     * Used by the second footer button, which exists only with a `wizardStep`.
     */
    onSendAndMoveOn: () => void
  }

const rowsAtFirst = 20
/**
 * The checkbox and the box around it share this size, so change both through it.
 */
const boxSize = 18

/**
 * The first footer button sends the selection in either case. When the wizard's step is offered,
 * it steps back to the outlined look and the second button, which sends and moves on, becomes the
 * prominent one.
 */
export const ConvocationAvailablePlayersView = (props: Props) => (
  <Slide
    isOpen={props.isOpen}
    onClose={props.onClose}
    modalProps={{ 'aria-label': translate('convocation.manage_convocation') }}
    renderScrollItem={() => <AvailablePlayers {...props} />}
    renderFooter={
      <View style={[CENTER_ROW, styles.footer]}>
        <Button
          flex={1}
          borderRadius="full"
          variant={props.wizardStep ? 'outlined' : 'contained'}
          onPress={() => props.onSendSelectedPlayers()}
        >
          {translate('validate')}
        </Button>
        {props.wizardStep && (
          <Button flex={1} borderRadius="full" onPress={props.onSendAndMoveOn}>
            {translate(props.wizardStep)}
          </Button>
        )}
      </View>
    }
  />
)

/**
 * Sorts a copy by last name, as the filtered players belong to the store's state. Ticks live in
 * the map and not in the players, which is why the map is also passed as `extraData`. The filter
 * sheet is mounted only while it is shown and filters exist.
 */
const AvailablePlayers = ({ filteredPlayers, availableSelectedPlayersMap, filters, ...props }: Props) => {
  // Counts keys, so a deselected player must be removed from the map; a key set to false would
  // still count. The box for all is ticked at 2 of 2, but not at 1 of 2, and the check for more
  // than zero keeps it empty at 0 of 0.
  const selectedCount = Object.keys(availableSelectedPlayersMap).length
  return (
    <View style={styles.body}>
      <Button variant="ghost" endIconName="filter-variant" onPress={() => props.onShowFilter()} style={styles.filters}>
        {translate('filters')}
      </Button>
      {props.hasPlayers && (
        <View style={[SB_ROW, styles.summary]}>
          <Typography>
            {translate('x_selected', { count: selectedCount })} -{' '}
            {translate('x_available', { count: filteredPlayers.length })}
          </Typography>
          <View style={styles.box}>
            <Checkbox
              size={boxSize}
              checked={selectedCount > 0 && selectedCount === filteredPlayers.length}
              onValueChange={props.onToggleAllPlayers}
              accessibilityLabel={translate('select_all')}
            />
          </View>
        </View>
      )}
      <Divider style={styles.divider} />
      <VirtualList
        data={[...filteredPlayers].sort(getSortByName('lastName'))}
        extraData={availableSelectedPlayersMap}
        keyExtractor={({ playerId }) => playerId}
        initialNumToRender={rowsAtFirst}
        style={styles.list}
        renderItem={({ item }) => (
          <ConvocationPlayerRow
            player={item}
            teamId={props.teamId}
            isSelected={Boolean(availableSelectedPlayersMap[item.playerId])}
            renderPlayerSubInfo={props.renderPlayerSubInfo}
            onToggleSelectPlayer={props.onToggleSelectPlayer}
          />
        )}
        ListEmptyComponent={<EmptyComponent title={translate('no_players_found')} />}
      />
      {filters && props.showFilter && (
        <ConvocationFilters
          filters={filters}
          filtersValues={props.filtersValues}
          filteredPlayers={filteredPlayers}
          sportId={props.sportId}
          showFilter={props.showFilter}
          onFilterChange={props.onFilterChange}
          onResetFilter={props.onResetFilter}
          onHideFilter={props.onHideFilter}
        />
      )}
    </View>
  )
}

/**
 * The list takes the height of its rows and shrinks, together with the body, when the sheet has
 * less room than that.
 */
const styles = StyleSheet.create({
  body: { flexShrink: 1, width: '100%', gap: THEME_SPACING_2 },
  filters: { alignSelf: 'center' },
  summary: { paddingHorizontal: THEME_SPACING_4 },
  box: { width: boxSize, height: boxSize },
  divider: { opacity: 0.2 },
  list: { flexGrow: 0, flexShrink: 1 },
  footer: { gap: THEME_SPACING_2 },
})
