/*
 * Draws the player step of the report wizard: switches for the report, a search field, the
 * selection controls and a list of players that can be ticked. It keeps no state of its own; each
 * press or change calls a handler from the props, and the new selection comes back through
 * visibleUsersMap. That map, usersWithData and usersDataSource are all looked up by the id that
 * getUserId gives.
 */
import { StyleSheet, View } from 'react-native'
import { Select } from '#/forms/Select'
import type { SelectOption } from '#/forms/SelectOption'
import { SwitchForm } from '#/forms/SwitchForm'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Icon } from '#/ui/components/Icon'
import { RecyclerList } from '#/ui/components/RecyclerList'
import { SearchInput } from '#/ui/components/SearchInput'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW, SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { CreateSnapshotValue } from './CreateSnapshotContext'
import { getUserId, type ReportPlayer } from './snapshotData'

type Props = Pick<
  CreateSnapshotValue,
  | 'formData'
  | 'isScouting'
  | 'visibleUsersMap'
  | 'usersWithData'
  | 'dataSourceId'
  | 'searchValue'
  | 'onFormChange'
  | 'onToggleVisibleUser'
  | 'onToggleAllVisibleUsers'
  | 'onDataSourceChange'
  | 'onSearchChange'
> & {
  /**
   * The players to list, already narrowed by the caller; the search field here only reports its
   * value.
   */
  players: ReportPlayer[]
  /** By user id. */
  usersDataSource: Record<string, string | null>
  /**
   * Expected in display order, as the select receives them unchanged.
   */
  dataSourceOptions: SelectOption<string>[]
}

export const CreateSnapshotPlayersPanelView = (props: Props) => {
  // The lookups are also given to the list as extraData, because ticking a player changes the map
  // and not the players array; without it, rows already drawn could keep their old tick.
  const { players, formData, visibleUsersMap, usersWithData, usersDataSource, onFormChange } = props
  return (
    <Card style={styles.card}>
      <SwitchForm
        label={translate('perfbi.snapshots.create.exclude_no_data_player')}
        value={formData.excludeNoDataPlayer}
        onValueChange={(isOn) => onFormChange('excludeNoDataPlayer', isOn)}
      />
      <SwitchForm
        label={translate('perfbi.snapshots.create.one_report_by_player')}
        helperProps={{ text: translate('perfbi.snapshots.create.one_report_by_player_desc') }}
        value={formData.oneReportByPlayer}
        onValueChange={(isOn) => onFormChange('oneReportByPlayer', isOn)}
      />
      {!props.isScouting && (
        <SwitchForm
          label={translate('perfbi.snapshots.create.share_to_players')}
          helperProps={{ text: translate('perfbi.snapshots.create.share_to_players_desc') }}
          value={formData.shareToLinkedPlayers}
          onValueChange={(isOn) => onFormChange('shareToLinkedPlayers', isOn)}
        />
      )}
      <SearchInput searchValue={props.searchValue} onSearchChange={props.onSearchChange} />
      <ListControls {...props} />
      <View style={styles.list}>
        <RecyclerList
          data={players}
          extraData={[visibleUsersMap, usersWithData, usersDataSource]}
          keyExtractor={getUserId}
          renderItem={({ item: player }) => {
            // The same function supplies the list's key, so a row, its tick and its data source
            // text refer to the same player. An id missing from visibleUsersMap counts as not
            // selected.
            const userId = getUserId(player)
            return (
              <PlayerRow
                player={player}
                isSelected={Boolean(visibleUsersMap[userId])}
                hasData={usersWithData.has(userId)}
                text={usersDataSource[userId]}
                onPress={() => props.onToggleVisibleUser(userId)}
              />
            )
          }}
          ListEmptyComponent={<EmptyComponent title={translate('no_data')} />}
        />
      </View>
    </Card>
  )
}

/**
 * The row above the list: on the left, the number selected and a press that toggles everybody; on
 * the right, the choice of data source. The toggle is wrapped so that the press event does not
 * reach the action as an argument, and a cleared select is passed on as null, not undefined.
 */
const ListControls = ({ visibleUsersMap, dataSourceOptions, dataSourceId, ...props }: Props) => {
  // Counted from the map and not from the listed players. With 18 entries set to true and a search
  // that leaves 3 rows, it still says 18.
  const count = Object.values(visibleUsersMap).filter(Boolean).length
  // Undefined when no source is chosen or when its id is not among the options; the prompt is then
  // shown in italics in place of a label.
  const chosen = dataSourceOptions.find(({ value }) => value === dataSourceId)
  return (
    <View style={styles.controls}>
      <Touchable role="button" onPress={() => props.onToggleAllVisibleUsers()} style={styles.control}>
        <Typography bold underline fontSize="xs">
          {translate('players')}
        </Typography>
        <Typography sub fontSize="xs">
          {translate('x_selected', { count })}
        </Typography>
      </Touchable>
      <View style={styles.control}>
        <Select
          options={dataSourceOptions}
          value={dataSourceId}
          onChange={(value) => props.onDataSourceChange(value ?? null)}
          renderSelect={(open) => (
            <Touchable role="button" onPress={open}>
              <Typography bold underline fontSize="xs" textAlign="right">
                {translate('perfbi.data_source.label')}
              </Typography>
              <Typography sub fontSize="xs" textAlign="right" numberOfLines={1} italic={!chosen}>
                {chosen?.label ?? translate('perfbi.data_source.select_data_source')}
              </Typography>
            </Touchable>
          )}
        />
      </View>
    </View>
  )
}

type RowProps = {
  player: ReportPlayer
  isSelected: boolean
  /**
   * Only dims the avatar and the name; a player without data can still be ticked.
   */
  hasData: boolean
  /**
   * The data source text for this player, left out when null, missing or empty.
   */
  text?: string | null
  onPress: () => void
}

/**
 * One player as a checkbox. The name doubles as the accessibility label, so a screen reader
 * announces the player together with the checked state. The text is chosen with a ternary because
 * an empty string joined by && would end up as bare text inside a View, which React Native
 * rejects.
 */
const PlayerRow = ({ player, isSelected, hasData, text, onPress }: RowProps) => {
  const { isDark } = useTheme()
  const name = translatePlayer(player)
  // The selected row needs a background that suits the theme, so it is computed here and not
  // placed in the static styles.
  const highlight = { backgroundColor: isDark ? kvColor.grey.darker : kvColor.grey.lighter }
  return (
    <Touchable
      role="checkbox"
      aria-checked={isSelected}
      aria-label={name}
      onPress={onPress}
      style={[styles.row, isSelected && highlight]}
    >
      <View style={!hasData && styles.pale}>
        <UserAvatar userId={player.userId} name={name} />
      </View>
      <View style={styles.texts}>
        <Typography color={hasData ? undefined : 'sub'} numberOfLines={2}>
          {name}
        </Typography>
        {text ? (
          <Typography sub fontSize="xs">
            {text}
          </Typography>
        ) : null}
      </View>
      {isSelected && <Icon name="check" size={20} />}
    </Touchable>
  )
}

/**
 * Card and list both take flex: 1, which gives the list a bounded height; a recycling list needs
 * one to know which rows to draw. The two controls share the width equally, so a long data source
 * label is cut to one line instead of pushing the player count aside.
 */
const styles = StyleSheet.create({
  card: { flex: 1, marginHorizontal: VIEW_SPACING, gap: THEME_SPACING },
  controls: { ...SB_ROW, gap: THEME_SPACING_2 },
  control: { flex: 1, minHeight: 40, justifyContent: 'center' },
  list: { flex: 1 },
  row: { ...CENTER_ROW, gap: THEME_SPACING_2, minHeight: 48, marginBottom: 2, padding: 6, borderRadius: 8 },
  pale: { opacity: 0.8 },
  texts: { flex: 1 },
})
