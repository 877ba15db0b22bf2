/*
 * Draws a row with avatar, name, details and a checkbox for one player. It keeps no tick of its
 * own: a press on the row or on the box calls `onToggle`, and the owner hands the result back as
 * `isTicked`. Further data about the player comes from the shared user data store and may arrive
 * after the first drawing.
 */
import { StyleSheet, View } from 'react-native'
import type { GamePlayer } from '#/club/games/gameRecords'
import { useUserDataManager } from '#/club/people/UserDataManagerContext'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { translatePlayer } from '#/i18n/labels'
import { useToday } from '#/session/useToday'
import { Checkbox } from '#/ui/components/Checkbox'
import { Skeleton } from '#/ui/components/Skeleton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { buildExtraDataUserSubtitle, buildGameSubtitile } from './observedPlayers'

type Props = { player: GamePlayer; isTicked: boolean; onToggle: () => void }

/** A player of the game who can be watched. */
export const GamePlayerTickRow = ({ player, isTicked, onToggle }: Props) => {
  const { userInfo } = player.participant
  // The loading flags belong to the whole store, not to this player. The row therefore tests for
  // his data as well, so that data already there stays visible while others load. If loading ends
  // without any, the subtitle is built without it.
  const { additionalData, isLoading } = useUserDataManager(({ userAdditionalDataMap, loadingMap }) => ({
    additionalData: userAdditionalDataMap[userInfo.id],
    isLoading: Boolean(loadingMap.onLazyGetUsersAdditionnalData || loadingMap.onGetUsersAdditionnalData),
  }))
  const today = useToday()
  const countriesMap = useScouting((scouting) => scouting.countriesMap)
  const name = translatePlayer({ ...userInfo, nickName: additionalData?.nickName }, true)
  // The touchable is hidden from accessibility and focus because the checkbox offers the same
  // action under the player's name. Otherwise assistive technology would meet the control twice.
  return (
    <Touchable role="none" accessible={false} focusable={false} onPress={onToggle} style={[CENTER_ROW, styles.row]}>
      <UserAvatar userId={userInfo.id} name={name} avatarProps={{ size: 'sm' }} />
      <View style={FLEX1}>
        <Typography bold numberOfLines={1}>
          {name}
        </Typography>
        <Typography sub>{buildGameSubtitile(player)}</Typography>
        {isLoading && !additionalData ? (
          <Skeleton height={15} />
        ) : (
          <Typography sub>{buildExtraDataUserSubtitle(true, countriesMap, additionalData, player, today)}</Typography>
        )}
      </View>
      <View style={styles.box}>
        <Checkbox checked={isTicked} onValueChange={onToggle} accessibilityLabel={name} />
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { gap: THEME_SPACING_2, paddingVertical: THEME_SPACING, paddingHorizontal: VIEW_SPACING },
  box: { width: 18 },
})
