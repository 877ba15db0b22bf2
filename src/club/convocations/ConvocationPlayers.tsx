/*
 * Shows who is called up for an event and opens the sheet in which that choice is changed. The
 * selection belongs to the owner: the map comes in as a prop, and changes go out through
 * `onSelectPlayers` for a whole new set or `onRemovePlayer` for one player. The local store here
 * decides whether the sheet is open. The list is drawn from the map and the known players unless
 * the owner passes a list of its own.
 */
import { type ReactElement, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAccount } from '#/club/account/AccountContext'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { getSortByName } from '#/forms/getSortByName'
import { translate } from '#/i18n/toolkit'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { noOp } from '#/session/PreferenceManager'
import { useLocalStore } from '#/store/useLocalStore'
import { askToDelete } from '#/ui/components/askToDelete'
import { Button } from '#/ui/components/Button'
import { Divider } from '#/ui/components/Divider'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { IconButton } from '#/ui/components/IconButton'
import { RecyclerList } from '#/ui/components/RecyclerList'
import { removeOnce } from '#/ui/components/removeOnce'
import { Switch } from '#/ui/components/Switch'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_3, THEME_SPACING_4 } from '#/ui/theme/spacing'
import { ConvocationAvailablePlayers } from './ConvocationAvailablePlayers'
import { ConvocationPlayerRow, type ConvocationPlayerRowProps } from './ConvocationPlayerRow'
import { computeSelectedPlayerList } from './convocationFilterRules'
import { type ConvocationPlayersInputs, configConvocationPlayers } from './convocationStores'

export type ConvocationPlayersProps = ConvocationPlayersInputs &
  Pick<ConvocationPlayerRowProps, 'renderPlayerSubInfo' | 'disableAllLinePressable'> & {
    /** The list to show, in the owner's order. Those of `players` who are selected when absent. */
    selectedPlayers?: TeamSeasonPlayer[]
    /**
     * Keeps the given order in place of sorting by last name.
     */
    disabledPlayersSort?: boolean
    /**
     * Gets a single id; the owner has to take it out of `selectedPlayerMap`, or the player stays
     * in the list.
     */
    onRemovePlayer: (playerId: string) => void
    /** Loads anew who may be called up. */
    onRefresh?: () => Promise<unknown>
    /** Draws a selected player in place of the usual row. */
    renderPlayerRow?: (player: TeamSeasonPlayer) => ReactElement | null
    /** The teams whose players may take part. */
    playerTeamIds?: string[]
    /** Whether the players are asked if they come. */
    invitePlayers?: boolean
    /**
     * Its presence decides whether the switch is drawn at all.
     */
    onToggleInvitePlayers?: () => void
  }

/** Who is called up for an event. To be placed in a wizard, which keeps the selection. */
export const ConvocationPlayers = (props: ConvocationPlayersProps) => {
  const { players, selectedPlayerMap, selectedPlayers, hasFilter = false, teamId, onRefresh } = props
  const onGetAccountFilters = useAccount((account) => account.onGetAccountFilters)
  const { state, actions } = useLocalStore(configConvocationPlayers, props)
  // Hooks must run on each render, so this is set up even without `onRefresh`; the list then gets
  // no refresh handler.
  const [refreshing, refresh] = useRefreshControl(async () => onRefresh?.())

  // Loads the filter choices as soon as the panel appears, before the sheet needs them. A failure
  // is ignored here, since the list of players works without them.
  useEffect(() => {
    if (hasFilter) onGetAccountFilters().catch(noOp)
  }, [hasFilter, onGetAccountFilters])

  // Has to stay below the hooks, because their number may not change between renders. With no
  // players to choose from, the sheet isn't mounted either.
  if (players.length === 0) return <EmptyComponent title={translate('no_available_players')} style={styles.empty} />

  // An empty `selectedPlayers` counts as given and shows an empty list; only a missing one falls
  // back to the map.
  const called = selectedPlayers ?? computeSelectedPlayerList(selectedPlayerMap, players)
  // Sorts a copy, as the array may be the owner's.
  const sorted = props.disabledPlayersSort ? called : [...called].sort(getSortByName('lastName'))
  // Taken from the map and not from the list, so selected players who aren't among `players` are
  // counted, too.
  const count = Object.keys(selectedPlayerMap).length
  // One element for two places: above the list once somebody is selected, and within the message
  // of an empty list.
  const manage = (
    <Button
      variant="outlined"
      borderRadius="full"
      startIconName="account-multiple-plus-outline"
      onPress={() => actions.onShowAvailablePlayers()}
      style={styles.manage}
    >
      {translate('convocation.manage_convocation')}
    </Button>
  )
  // A press on a bin goes through `removeOnce`, as the next row moves up into the same place and
  // would catch a second quick tap. An owner who passes `renderPlayerRow` replaces the whole row,
  // including its bin, and must offer removal itself. Removing everybody reuses `onSelectPlayers`
  // with an empty list, which relies on that callback replacing the selection and not adding to
  // it.
  return (
    <View style={styles.column}>
      {count > 0 && (
        <>
          {manage}
          <CalledUpHeader
            count={count}
            invitePlayers={props.invitePlayers}
            onToggleInvitePlayers={props.onToggleInvitePlayers}
            onRemoveAllPlayers={() => props.onSelectPlayers([])}
          />
        </>
      )}
      <RecyclerList
        data={sorted}
        extraData={selectedPlayerMap}
        // Otherwise somebody newly called up at the top stays out of sight.
        maintainVisibleContentPosition={{ disabled: true }}
        keyExtractor={({ playerId }) => playerId}
        renderItem={({ item }) =>
          props.renderPlayerRow ? (
            props.renderPlayerRow(item)
          ) : (
            <ConvocationPlayerRow
              player={item}
              teamId={teamId}
              isSelected={Boolean(selectedPlayerMap[item.playerId])}
              onlyRemovable
              disableAllLinePressable={props.disableAllLinePressable}
              renderPlayerSubInfo={props.renderPlayerSubInfo}
              onToggleSelectPlayer={(playerId) => removeOnce(() => props.onRemovePlayer(playerId))}
            />
          )
        }
        ListEmptyComponent={
          <EmptyComponent title={translate('x_players', { count: 0 })} style={styles.empty}>
            {manage}
          </EmptyComponent>
        }
        refreshing={refreshing}
        onRefresh={onRefresh && refresh}
      />
      <ConvocationAvailablePlayers
        players={players}
        selectedPlayerMap={selectedPlayerMap}
        teamId={teamId}
        hasFilter={hasFilter}
        isEditing={props.isEditing}
        playerTeamIds={props.playerTeamIds}
        renderPlayerSubInfo={props.renderPlayerSubInfo}
        isOpen={state.showAvailablePlayers}
        onClose={actions.onHideAvailablePlayers}
        onSelectPlayers={props.onSelectPlayers}
      />
    </View>
  )
}

type HeaderProps = Pick<ConvocationPlayersProps, 'invitePlayers' | 'onToggleInvitePlayers'> & {
  /**
   * The number of selected players, which may differ from the number of rows.
   */
  count: number
  /**
   * Runs after the confirmation, so it needn't ask again.
   */
  onRemoveAllPlayers: () => void
}

/**
 * Sums up the selection above the list, with a bin for everybody and, if the owner handles it, the
 * question whether players are asked to confirm. The switch shows the owner's value and keeps none
 * itself.
 */
const CalledUpHeader = ({ count, invitePlayers, onToggleInvitePlayers, onRemoveAllPlayers }: HeaderProps) => {
  // The press on the bin merely opens the question; the removal is handed over as `onDelete`.
  const askToRemoveAll = () =>
    askToDelete({
      title: translate('warning'),
      message: translate('convocation.delete_all_confirmation'),
      onDelete: onRemoveAllPlayers,
    })
  return (
    <View style={styles.header}>
      <View style={SB_ROW}>
        <Typography>{translate('x_selected', { count })}</Typography>
        <IconButton
          isSmall
          variant="ghost"
          iconName="delete-outline"
          buttonProps={{ hitSlop: binTouchArea }}
          onPress={askToRemoveAll}
        />
      </View>
      {onToggleInvitePlayers && (
        <Switch
          isSmall
          label={translate('ask_attendance_confirmation')}
          labelPosition="right"
          touchableStyle={styles.question}
          value={invitePlayers}
          onPress={() => onToggleInvitePlayers()}
        />
      )}
      <Divider style={styles.divider} />
    </View>
  )
}

/**
 * The same reach as the bins in the rows. It is read when the header renders, so it may stand
 * below the component.
 */
const binTouchArea = { top: 30, right: 30, bottom: 30, left: 20 }

/**
 * The column fills the panel, which gives the list a bounded height to scroll in.
 */
const styles = StyleSheet.create({
  column: { flex: 1 },
  empty: { marginHorizontal: THEME_SPACING_3 },
  manage: { alignSelf: 'center' },
  header: { gap: THEME_SPACING_2, paddingHorizontal: THEME_SPACING_4, paddingBottom: THEME_SPACING_2 },
  question: { marginLeft: THEME_SPACING_2 },
  divider: { opacity: 0.2 },
})
