/*
 * Lists the convened players of the store's event, with avatar and name, and lets the user pull to
 * load the event again. Refreshing goes through the store, and the list changes when the new
 * pmeEvent arrives there.
 */
import { StyleSheet, View } from 'react-native'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VirtualList } from '#/ui/components/VirtualList'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_4, VIEW_SPACING } from '#/ui/theme/spacing'
import type { MonitoredPlayer } from './monitoringRecords'
import { usePme } from './PmeContext'

/** The tab of a monitoring event with who is convened. */
export const PmePlayers = () => {
  // The error is taken from onGetPme, the action that loads the event and that onRefresh runs, so
  // a failed refresh shows up here.
  const { playerInfos, teamId, hasFailed, onRefresh } = usePme(({ errorMap, ...store }) => ({
    playerInfos: store.pmeEvent?.playerInfos,
    teamId: store.teamId,
    hasFailed: Boolean(errorMap.onGetPme),
    onRefresh: store.onRefresh,
  }))
  const [refreshing, refresh] = useRefreshControl(() => onRefresh())
  // The error gives way while a refresh runs. Object.values drops the keys of the map, which are
  // player ids; rows are keyed by the entry's own id, a user id, which the avatar needs too.
  return (
    <ViewWrapper
      disabledPadding
      paperBackground
      showError={hasFailed && !refreshing}
      errorProps={{ onReload: refresh }}
    >
      <VirtualList
        data={Object.values(playerInfos ?? {})}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <PlayerItem player={item} teamId={teamId} />}
        ListEmptyComponent={<EmptyComponent title={translate('questionnaire.no_players')} />}
        contentContainerStyle={styles.list}
        refreshing={refreshing}
        onRefresh={refresh}
      />
    </ViewWrapper>
  )
}

const PlayerItem = ({ player, teamId }: { player: MonitoredPlayer; teamId: string }) => (
  <View style={[CENTER_ROW, styles.player]}>
    <UserAvatar userId={player.id} teamId={teamId} name={player.lastName} />
    <Typography bold style={styles.name}>
      {translatePlayer(player)}
    </Typography>
  </View>
)

/**
 * React Native doesn't shrink flex items by default, so flexShrink lets a long name wrap inside
 * the row instead of running past its edge.
 */
const styles = StyleSheet.create({
  list: { gap: THEME_SPACING_4, padding: VIEW_SPACING },
  player: { gap: VIEW_SPACING },
  name: { flexShrink: 1 },
})
