/*
 * Draws one chosen player, with a second line for the game if the event is linked to one, and lets
 * him be removed. Unlike the tick row it gets its data and loading flag as props, so the panel
 * reads the stores once for the whole list. Removal only reports the id; the row disappears when
 * the owner passes a list without him.
 */
import { StyleSheet, View } from 'react-native'
import type { Country } from '#/club/people/personLabels'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { useToday } from '#/session/useToday'
import { IconButton } from '#/ui/components/IconButton'
import { removeOnce } from '#/ui/components/removeOnce'
import { Skeleton } from '#/ui/components/Skeleton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { buildExtraDataUserSubtitle, buildGameSubtitile, type ObsPlayer } from './observedPlayers'

/**
 * `gameData` and `additionalData` come inside `player`, already joined. `isLoadingAddData` speaks
 * for the whole user data store, so it brings up the skeleton only for a player whose data is
 * still absent.
 */
type Props = {
  player: ObsPlayer
  isLoadingAddData: boolean
  countriesMap: Record<string, Country | undefined>
  isLinkedToAGame: boolean
  onRemovePlayer: (userId: string) => void
}

/** A player who is watched. A press takes him off the list. */
export const ObsPlayerRow = ({ player, isLoadingAddData, countriesMap, isLinkedToAGame, onRemovePlayer }: Props) => {
  const { id, gameData, additionalData } = player
  const name = translatePlayer({ ...player, nickName: additionalData?.nickName }, true)
  const today = useToday()
  // The row and its button share this function, so both ways of removing pass through
  // `removeOnce`, which receives the removal as a callback.
  const remove = () => removeOnce(() => onRemovePlayer(id))
  return (
    <Touchable role="none" accessible={false} focusable={false} onPress={remove} style={[CENTER_ROW, styles.row]}>
      <UserAvatar userId={id} name={name} avatarProps={{ size: 'sm' }} />
      <View style={FLEX1}>
        <Typography bold numberOfLines={1}>
          {name}
        </Typography>
        {isLinkedToAGame && <Typography sub>{buildGameSubtitile(gameData)}</Typography>}
        {isLoadingAddData && !additionalData ? (
          <Skeleton height={15} />
        ) : (
          <Typography sub>
            {buildExtraDataUserSubtitle(isLinkedToAGame, countriesMap, additionalData, gameData, today)}
          </Typography>
        )}
      </View>
      <IconButton
        variant="ghost"
        iconName="delete-outline"
        accessibilityLabel={`${translate('remove')}, ${name}`}
        onPress={remove}
      />
    </Touchable>
  )
}

const styles = StyleSheet.create({ row: { gap: THEME_SPACING_2, paddingVertical: THEME_SPACING } })
