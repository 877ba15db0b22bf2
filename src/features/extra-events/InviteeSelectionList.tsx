/*
 * Lists the users under a row with the number selected and a switch for all of them. It keeps no
 * selection itself: it reads the map from its props and reports each toggle to the parent, whose
 * new map then updates the display.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { RecyclerList } from '#/ui/components/RecyclerList'
import { Switch } from '#/ui/components/Switch'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'
import type { ExtraEventConvocationPanelProps } from './ExtraEventConvocationPanel'
import { UserRow } from './UserRow'

/** Everybody whom one can invite. */
export const InviteeSelectionList = ({
  users,
  selectedUserMap,
  onToggleSelectUser,
  onToggleAllUsers,
  onRefresh,
}: ExtraEventConvocationPanelProps) => {
  const [refreshing, refresh] = useRefreshControl(onRefresh)
  // Counts keys, so a deselected user has to be removed from the map, not marked as false.
  const count = Object.keys(selectedUserMap).length
  // The switch is on only if the listed users are exactly the selected ones: with 3 listed and a
  // fourth selected elsewhere it stays off. The row is hidden for an empty list, where the check
  // would hold trivially. The map is also given as extraData, because a toggle leaves the users
  // themselves unchanged.
  return (
    <View style={styles.column}>
      {users.length > 0 && (
        <View style={[SB_ROW, styles.summary]}>
          <Typography>{translate('x_selected', { count })}</Typography>
          <Switch
            isSmall
            label={translate('select_all')}
            labelPosition="left"
            touchableStyle={styles.selectAll}
            value={users.every(({ id }) => selectedUserMap[id]) && count === users.length}
            onPress={onToggleAllUsers}
          />
        </View>
      )}
      <RecyclerList
        data={users}
        extraData={selectedUserMap}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <UserRow user={item} isSelected={Boolean(selectedUserMap[item.id])} onPress={onToggleSelectUser} />
        )}
        ListEmptyComponent={<EmptyComponent title={translate('no_available_players')} />}
        refreshing={refreshing}
        onRefresh={refresh}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  column: { flex: 1 },
  selectAll: { marginRight: THEME_SPACING_2 },
  summary: { paddingHorizontal: THEME_SPACING_4, paddingBottom: THEME_SPACING_2 },
})
