/*
 * Renders one pressable row of the list: avatar, name and, where there is something to add, a
 * second line. Which facts go there depends on the current sort. A press reports the player's id
 * with a translated label, and the caller decides what happens next.
 */
import { StyleSheet, View } from 'react-native'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { translatePlayer, translateSportPositionGroup, translateUserName } from '#/i18n/labels'
import type { SportId } from '#/model/enums'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { CARD_PADDING, THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { NO_POSITION_GROUP } from './playerListOptions'
import { PlayerSort } from './playerSections'

type Props = {
  player: TeamSeasonPlayer
  sort: PlayerSort
  sportId: SportId | null
  hasMultiClub: boolean
  onPress: (playerId: string, label: string) => void
}

/** What the heading above the row doesn't tell. */
const describe = ({ player, sort, sportId, hasMultiClub }: Props) => {
  const { positionGroupId, teams } = player
  const tellsPosition = sort === PlayerSort.Alphabetical || sort === PlayerSort.Team
  const tellsTeams = sort === PlayerSort.Alphabetical || sort === PlayerSort.Position
  const facts = [
    ...(tellsPosition && positionGroupId && positionGroupId !== NO_POSITION_GROUP
      ? [translateSportPositionGroup(sportId, positionGroupId)]
      : []),
    ...(tellsTeams
      ? teams.map(({ teamName, clubName }) =>
          [teamName, hasMultiClub && clubName && `(${clubName})`].filter(Boolean).join(' '),
        )
      : []),
  ]
  return facts.join(' - ')
}

export const PlayerListItem = (props: Props) => {
  const { player, onPress } = props
  const description = describe(props)
  // A player without teams gives the avatar an undefined teamId instead of throwing.
  return (
    <Touchable
      role="button"
      onPress={() => onPress(player.playerId, translatePlayer(player))}
      style={[CENTER_ROW, styles.row]}
    >
      <UserAvatar name={player.lastName} userId={player.userId} teamId={player.teams[0]?.teamId} />
      <View style={FLEX1}>
        <Typography numberOfLines={1}>{translateUserName(player)}</Typography>
        {description ? (
          <Typography sub numberOfLines={1}>
            {description}
          </Typography>
        ) : null}
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { gap: THEME_SPACING_2, minHeight: 52, paddingVertical: THEME_SPACING, paddingHorizontal: CARD_PADDING },
})
