import { StyleSheet, View } from 'react-native'
import { onNavigateToScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { ScoutingPlayerCard } from '#/club/scouting-players/card/ScoutingPlayerCard'
import type { ScoutingPlayerTab } from '#/club/scouting-players/scoutingPlayerTabs'
import { ScoutingPlayerStatus } from '#/club/scouting-players/status/ScoutingPlayerStatus'
import type { SearchEntity } from '#/club/search/SearchContext'
import { translatePlayer } from '#/i18n/labels'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

type Props = {
  entity: SearchEntity
  isDisplayDense: boolean
  isDisplayNickname: boolean
  /** Somebody is to be chosen, so nothing else is offered. */
  isPicking: boolean
  /** With a tab of the player's page when its shortcut was pressed. */
  onPress: (tab?: ScoutingPlayerTab) => void
  onLongPress: () => void
}

/** A player that a search has found: his card, or one line. */
export const ScoutingSearchPlayerItem = ({
  entity,
  isDisplayNickname,
  isPicking,
  onPress,
  onLongPress,
  ...props
}: Props) => {
  const { id: korvelUserId, label, playerData } = entity
  const player = playerData
    ? { ...playerData, korvelUserId, position: playerData.positionGroupId }
    : { korvelUserId, firstName: label, lastName: '' }
  if (!props.isDisplayDense) {
    return (
      <ScoutingPlayerCard
        disabledMargin
        player={player}
        displayOptions={{ useNickname: isDisplayNickname, hideActions: isPicking, hideShortcut: isPicking }}
        onPressPlayer={(_userId, _label, tab) => onPress(tab)}
        onPressFixtureAction={onNavigateToScoutingFixtureAction}
        onLongPressUser={onLongPress}
      />
    )
  }
  const name = translatePlayer(player, isDisplayNickname)
  return (
    <Card disabledPadding role="button" onPress={() => onPress()} onLongPress={onLongPress} style={styles.row}>
      <UserAvatar
        userId={korvelUserId}
        name={name}
        shirtNumber={playerData?.shirtNumber}
        avatarProps={{ size: 'xs' }}
      />
      <View style={styles.name}>
        <Typography numberOfLines={2}>{name}</Typography>
      </View>
      <ScoutingPlayerStatus userId={korvelUserId} isSmall />
    </Card>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME_SPACING_2,
    paddingHorizontal: THEME_SPACING_2,
    paddingVertical: 4,
  },
  name: { flex: 1 },
})
