/*
 * Renders the first panel of the wizard: search, filters, the list of licensees and a bar that
 * counts the chosen ones. Data comes in through props, is narrowed by filterPlayersXRF on each
 * render, and every change goes back to the store as an action. While the first load runs, a
 * skeleton takes the place of the list; after a failure an error with a reload button replaces the
 * whole panel. The selection is kept by id and apart from the filters, so narrowing the list
 * doesn't undo a choice.
 */
import { StyleSheet, View } from 'react-native'
import { useReportEdited } from '#/forms/useReportEdited'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { IconButton } from '#/ui/components/IconButton'
import { RecyclerList } from '#/ui/components/RecyclerList'
import { SearchInput } from '#/ui/components/SearchInput'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW, SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, VIEW_SPACING } from '#/ui/theme/spacing'
import { filterPlayersXRF, MAX_LICENSEES, type PlayerTeamsMap } from './licensees'
import type { LicenseesActions, LicenseesState } from './licenseesStore'
import { PlayerAddOfficialXRFFilters } from './PlayerAddOfficialXRFFilters'
import { PlayerAddOfficialXRFItem } from './PlayerAddOfficialXRFItem'

type Props = LicenseesState &
  BoundActions<LicenseesActions> & {
    playerTeamsMap: PlayerTeamsMap
    isLoading: boolean
    /**
     * Unlike isLoading, this leaves the list in place and only shows the refresh indicator.
     */
    isRefreshing: boolean
    hasFailed: boolean
  }

/** Whom the federation has licensed for the club. */
export const PlayerAddOfficialXRFPlayers = (props: Props) => {
  const { playerTeamsMap, selectedPlayerIds, searchName, filters, isLoading } = props
  // Counting keys works because the store removes the key of a deselected licensee instead of
  // setting it to undefined.
  const selectedCount = Object.keys(selectedPlayerIds).length
  // Has to stay above the early return below: React needs the same hooks in the same order on each
  // render.
  useReportEdited(selectedCount > 0)
  // A load in progress takes precedence over an earlier error, so pressing reload shows the
  // skeleton rather than the old failure. Reloading runs the whole initial load again, whichever
  // request had failed.
  if (props.hasFailed && !isLoading) {
    return (
      <View style={styles.panel}>
        <ErrorComponent onReload={() => props.onInit()} />
      </View>
    )
  }
  // The count in the header is that of this narrowed list, while the bar at the bottom counts the
  // chosen, including those whom the search or the filters hide.
  const licensees = filterPlayersXRF(props.playersXRF, playerTeamsMap, searchName, filters)
  // At 30 chosen, the rows of the others are disabled, but the chosen ones stay active so that a
  // place can be freed. The store applies the same limit itself.
  const isFull = selectedCount >= MAX_LICENSEES
  // The dot on the filter button marks a departure from the defaults. As noTeamAssigned is on by
  // default, the dot appears when it is switched off, or when a gender or a year is set. extraData
  // names the selection and the teams because the rows depend on them although they aren't part of
  // data; without it, visible rows could keep an outdated tick.
  return (
    <View style={styles.panel}>
      <Card style={styles.header}>
        <View style={SB_ROW}>
          <Button
            variant="ghost"
            startIconName="filter-variant"
            disabled={isLoading}
            displayDot={!filters.noTeamAssigned || Boolean(filters.gender || filters.searchYear)}
            onPress={() => props.onShowFilters()}
          >
            {translate('filters')}
          </Button>
          {!isLoading && <Typography sub>{translate('x_players', { count: licensees.length })}</Typography>}
        </View>
        <SearchInput
          searchValue={searchName}
          onSearchChange={props.onSearchNameChange}
          placeholder={translate('search_player')}
          textContentType="name"
          autoComplete="name"
          disabled={isLoading}
        />
      </Card>
      {isLoading ? (
        <Skeleton flex={1} />
      ) : (
        <Card disabledPadding style={styles.list}>
          <RecyclerList
            data={licensees}
            extraData={[selectedPlayerIds, playerTeamsMap]}
            keyExtractor={({ id }) => id}
            renderItem={({ item }) => (
              <PlayerAddOfficialXRFItem
                licensee={item}
                teams={playerTeamsMap[item.id]}
                isSelected={Boolean(selectedPlayerIds[item.id])}
                isDisabled={isFull && !selectedPlayerIds[item.id]}
                onSwitch={() => props.onSwitchPlayer(item.id)}
              />
            )}
            refreshing={props.isRefreshing}
            onRefresh={() => props.onRefresh()}
            ListEmptyComponent={<EmptyComponent title={translate('no_players_found')} />}
          />
        </Card>
      )}
      {selectedCount > 0 && (
        <View style={SB_ROW}>
          <Typography fontSize="xs" color={kvColor.red.main} style={styles.limit}>
            {isFull ? translate('player_add_official.max_players_reached') : ''}
          </Typography>
          <View style={CENTER_ROW}>
            <Typography>{translate('x_players_selected', { count: selectedCount })}</Typography>
            <IconButton
              variant="ghost"
              iconName="delete-forever"
              accessibilityLabel={translate('reset')}
              onPress={() => props.onResetPlayers()}
            />
          </View>
        </View>
      )}
      <PlayerAddOfficialXRFFilters
        isOpen={props.showFilters}
        filters={filters}
        onFilterChange={props.onFilterChange}
        onClose={props.onCloseFilters}
      />
    </View>
  )
}

/**
 * The panel and the list both stretch with flex, which gives the recycling list a bounded height
 * to scroll in. The limit message may shrink, so a long translation wraps instead of pushing the
 * counter aside.
 */
const styles = StyleSheet.create({
  panel: { flex: 1, gap: VIEW_SPACING, paddingHorizontal: VIEW_SPACING },
  header: { gap: THEME_SPACING },
  list: { flex: 1 },
  limit: { flexShrink: 1 },
})
