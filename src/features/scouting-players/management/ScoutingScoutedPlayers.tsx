/*
 * Lists the players seen by the account's scouts over the last SCOUTED_DAYS days. A local store,
 * fed with the session, the reload signal and the shared user data, loads them and holds the
 * display switches. Its loading and error maps are checked first and replace the whole screen;
 * only then are the header and the list drawn. Players come as one list without paging, and each
 * is converted to the shape of the card that the managed players use too.
 */
import { StyleSheet, View } from 'react-native'
import type { ScoutedPlayer } from '#/api/services/scouting'
import { ScoutingPlayerManagementCard } from '#/club/scouting-players/card/ScoutingPlayerManagementCard'
import { ScoutingPlayerListRepresentation } from '#/club/scouting-players/ScoutingPlayerListRepresentation'
import { useScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { ErrorRetryUserStatus } from '#/club/scouting-players/status/ErrorRetryUserStatus'
import { translateScouting } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { CardPlaceholders } from '#/ui/components/CardPlaceholders'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { Typography } from '#/ui/components/Typography'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { FLEX1, SB_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { PlayerColumns } from './PlayerColumns'
import type { PlayersManagementNavigation } from './ScoutingPlayersManagementView'
import { configScoutingScoutedPlayers, SCOUTED_DAYS } from './scoutedPlayersStore'

/**
 * Taken from the other list's type so that a card press has the same signature in both tabs. The
 * whole object is spread onto each card.
 */
type Props = Pick<PlayersManagementNavigation, 'onPressScoutingUser' | 'onPressFixtureAction'>

/**
 * The card expects other field names than the scouted players carry, for example birthDate where
 * they have dateOfBirth. Only these six fields pass through, so a card that needs more must have
 * it added here.
 */
const toManagementPlayer = (player: ScoutedPlayer) => ({
  korVelUserId: player.userId,
  firstName: player.firstname,
  lastName: player.lastname,
  nickName: player.nickname,
  birthDate: player.dateOfBirth,
  pictureUrl: player.profilePictureUrl,
})

/** Whom the account's scouts saw lately. */
export const ScoutingScoutedPlayers = (navigation: Props) => {
  const { dao, accountSubscriptionId, locale } = useSdk()
  const { reloadScoutedPlayers } = useNavigatorContext()
  // Selects just the two functions the store needs; they are spread into its props below under the
  // same names, so renaming one here breaks the link.
  const userData = useScoutingUserData(({ onGetUsersStatuses, onLazyGetEntitiesAdditionalsData }) => ({
    onGetUsersStatuses,
    onLazyGetEntitiesAdditionalsData,
  }))
  // Both maps are keyed by action name, which is how the screen tells a first load
  // (onGetScoutedPlayers) from a pull to refresh (onRefresh).
  const { state, actions, loadingMap, errorMap } = useLocalStore(configScoutingScoutedPlayers, {
    dao,
    accountSubscriptionId,
    locale,
    reloadScoutedPlayers,
    ...userData,
  })
  // Checked before the error, so that a retry shows placeholders even if the earlier error were
  // still in the map. The header is left out as well, since its count would have nothing to count
  // yet.
  if (loadingMap.onGetScoutedPlayers) {
    return (
      <ViewWrapper>
        <CardPlaceholders />
      </ViewWrapper>
    )
  }
  // Trying again calls the same action whose error is shown here, which leads back through the
  // loading branch above.
  if (errorMap.onGetScoutedPlayers) {
    return (
      <ViewWrapper>
        <ErrorComponent onReload={() => actions.onGetScoutedPlayers()} />
      </ViewWrapper>
    )
  }
  // Reached once the load is neither running nor failed. The header's count can therefore be
  // players.length: the array is the whole result, not a first page. An empty array shows a count
  // of 0 and the plain empty message. Refreshing keeps this view in place, because it reports
  // under its own key and only turns the list's spinner.
  const { players, isDisplayDense, isDisplayNickname } = state
  return (
    <>
      <HeaderNavigationCard disabledPadding>
        <View style={[SB_ROW, styles.header]}>
          <Typography style={FLEX1}>
            {translateScouting('scouted_players.x_players_scouted_x_days', {
              count: players.length,
              days: SCOUTED_DAYS,
            })}
          </Typography>
          <ScoutingPlayerListRepresentation
            isDisplayDense={isDisplayDense}
            onChangeDisplayDense={actions.onChangeDisplayDense}
            isDisplayNickname={isDisplayNickname}
            onChangeDisplayNickname={actions.onChangeDisplayNickname}
          />
        </View>
      </HeaderNavigationCard>
      <PlayerColumns
        data={players}
        extraData={[isDisplayDense, isDisplayNickname]}
        keyExtractor={({ userId }) => userId}
        renderItem={({ item }) => (
          <ScoutingPlayerManagementCard
            disabledMargin
            player={toManagementPlayer(item)}
            isDisplayDense={isDisplayDense}
            isDisplayNickname={isDisplayNickname}
            {...navigation}
          />
        )}
        ListHeaderComponent={<ErrorRetryUserStatus userIds={players.map(({ userId }) => userId)} />}
        ListEmptyComponent={<EmptyComponent />}
        refreshing={Boolean(loadingMap.onRefresh)}
        onRefresh={actions.onRefresh}
      />
    </>
  )
}

/**
 * The header card has its own padding disabled, so the text needs this inset from the left edge.
 */
const styles = StyleSheet.create({ header: { paddingLeft: VIEW_SPACING } })
