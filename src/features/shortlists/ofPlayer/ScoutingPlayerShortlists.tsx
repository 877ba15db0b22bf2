/*
 * Lists the shortlists that hold one player and keeps them up to date. The store loads them on
 * mount; after that, a message about a changed shortlist starts a delayed reload. The body is a
 * placeholder, an error or the list, chosen by the loading and error flags and by whether
 * shortlists are there already.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { guid } from '#/api/guid'
import { useScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { translateScouting } from '#/i18n/toolkit'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Skeleton } from '#/ui/components/Skeleton'
import { VirtualList } from '#/ui/components/VirtualList'
import { FLEX1 } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { configScoutingPlayerShortlists } from './playerShortlistsStore'
import { ScoutingPlayerShortlistsItem } from './ScoutingPlayerShortlistsItem'

/** Several changes in a row give one reload. */
const reloadDelay = 1000

type Props = {
  userId: string
  onNavigateToShortlist: (shortlistId: string) => void
  /**
   * Without it the button for adding is left out.
   */
  onNavigateToAddToShortlist?: () => void
}

/** Every shortlist that holds a player. */
export const ScoutingPlayerShortlists = ({ userId, onNavigateToShortlist, onNavigateToAddToShortlist }: Props) => {
  const { dao, accountSubscriptionId, localeShort } = useSdk()
  const onGetEntityAdditionalData = useScoutingUserData((data) => data.onGetEntityAdditionalData)
  const props = { dao, accountSubscriptionId, localeShort, userId }
  const { state, actions, loadingMap, errorMap } = useLocalStore(configScoutingPlayerShortlists, props)
  const { onRefresh } = actions

  useEffect(() => {
    // The guid keeps two mounted lists of the same player apart, as the listener is removed by
    // this id.
    const listenerId = `ScoutingPlayerShortlists-${userId}-${guid()}`
    let reload: ReturnType<typeof setTimeout> | undefined
    PubSub.addListener(PubSubMessageType.UpdateShortlist, listenerId, (change) => {
      // A message without a userId may concern this player too, so it passes; one that names
      // somebody else is dropped.
      if (change.userId && change.userId !== userId) return
      // Restarts the wait: messages at 0, 400 and 900 ms lead to one reload at 1900 ms.
      clearTimeout(reload)
      reload = setTimeout(() => {
        onRefresh()
        // Where the player is named, his counts follow by themselves.
        if (!change.userId) onGetEntityAdditionalData(userId, 'player')
      }, reloadDelay)
    })
    // Runs on unmount and when a dependency changes; the pending reload goes too, so it can't fire
    // for a player no longer shown.
    return () => {
      clearTimeout(reload)
      PubSub.removeListener(PubSubMessageType.UpdateShortlist, listenerId)
    }
  }, [userId, onRefresh, onGetEntityAdditionalData])

  const hasNone = state.shortlists.length === 0
  const renderBody = () => {
    // onInit covers the first load. A retry runs through onRefresh, so the second condition keeps
    // the empty message away until the answer is there.
    if (loadingMap.onInit || (loadingMap.onGetUserShortlists && hasNone))
      return [1, 2, 3, 4, 5].map((row) => <Skeleton key={row} height={75} />)
    // With shortlists from an earlier load the list stays in view when a reload fails.
    if (errorMap.onGetUserShortlists && hasNone) return <ErrorComponent onReload={() => onRefresh()} />
    return (
      <VirtualList
        data={state.shortlists}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <ScoutingPlayerShortlistsItem shortlist={item} userId={userId} onPress={onNavigateToShortlist} />
        )}
        refreshing={Boolean(loadingMap.onRefresh)}
        onRefresh={onRefresh}
        ListEmptyComponent={<EmptyComponent title={translateScouting('shortlist.no_shortlists')} />}
        contentContainerStyle={styles.list}
      />
    )
  }
  return (
    <View style={[FLEX1, styles.view]}>
      {onNavigateToAddToShortlist && (
        <Button
          variant="half-contained"
          borderRadius="full"
          isSmall
          startIconName="playlist-plus"
          style={styles.add}
          onPress={() => onNavigateToAddToShortlist()}
        >
          {translateScouting('shortlist.add_player_to_shortlist')}
        </Button>
      )}
      {renderBody()}
    </View>
  )
}

const styles = StyleSheet.create({
  view: { padding: VIEW_SPACING, gap: VIEW_SPACING },
  list: { gap: VIEW_SPACING, paddingBottom: VIEW_SPACING },
  add: { alignSelf: 'center', width: '100%', maxWidth: 400 },
})
