/*
 * Renders one status card: a coloured band with title and player count, and below it the players
 * under headings for their position groups. Whether the card is folded is kept in the store by
 * card id; pressing the band calls the toggle action, and the changed map comes back through the
 * widget props. Filing by position is left to PositionGroups, which is rendered only when there
 * are players.
 */
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { compareBy } from '#/model/compareTexts'
import { Card } from '#/ui/components/Card'
import { Collapse } from '#/ui/components/Collapse'
import { Divider } from '#/ui/components/Divider'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { SB_ROW } from '#/ui/theme/layout'
import { CARD_PADDING, THEME_SPACING } from '#/ui/theme/spacing'
import { computePlayersByPositionGroups, type DashboardFormType, NO_POS_GROUP } from './playerStatusCards'
import { TeamPlayerRow } from './TeamPlayerRow'
import type { TeamPlayersStatusViewProps } from './TeamPlayersStatusView'

type Props = {
  cardId: DashboardFormType
  color: string
  players: TeamSeasonPlayer[]
  /**
   * The props of the whole view, handed on to the rows as well.
   */
  widget: TeamPlayersStatusViewProps
}

/** The players of some statuses by position, under a coloured band that folds them away. */
export const WidgetCard = ({ cardId, color, players, widget }: Props) => {
  // The toggle action removes the entry of an unfolded card, so a missing one means that the card
  // is open.
  const isCollapsed = Boolean(widget.collapsedWidgetMap[cardId])
  const contrastColor = getContrastColor(color)
  // The card id is part of the translation key, injured_rtt giving
  // dashboard.player_status.injured_rtt, so a new or renamed card needs a matching text.
  const title = translate(`dashboard.player_status.${cardId}`)
  return (
    <Card disabledPadding>
      <Touchable
        role="button"
        aria-expanded={!isCollapsed}
        onPress={() => widget.onToggleWidgetExpandCollapse(cardId)}
        style={[SB_ROW, styles.band, { backgroundColor: color }]}
      >
        <Typography bold numberOfLines={2} color={contrastColor} style={styles.title}>
          {`${title} - ${translate('x_players', { count: players.length })}`}
        </Typography>
        <Icon name={isCollapsed ? 'chevron-right' : 'chevron-down'} size="md" color={contrastColor} />
      </Touchable>
      <Collapse isCollapsed={isCollapsed}>
        {players.length === 0 ? (
          <EmptyComponent />
        ) : (
          <PositionGroups cardId={cardId} players={players} widget={widget} />
        )}
      </Collapse>
    </Card>
  )
}

const PositionGroups = ({ cardId, players, widget }: Omit<Props, 'color'>) => {
  const { sportId, isRefereeAccount } = widget
  // Only groups with players appear. Number-like keys come in ascending order and NONE after them:
  // players filed under 4, NONE and 1 give the headings 1, 4, NONE.
  const groups = Object.entries(computePlayersByPositionGroups(players, sportId, isRefereeAccount))
  // Each group is copied before it is sorted by last name, as sort works in place. The first row
  // gets no divider, so dividers stand only between players.
  return (
    <View style={styles.body}>
      {groups.map(([groupId, groupPlayers]) => (
        <View key={groupId}>
          <Typography bold fontSize="md" role="heading">
            {groupId === NO_POS_GROUP ? translate('without_position') : translateSportPositionGroup(sportId, groupId)}
          </Typography>
          {[...groupPlayers].sort(compareBy(({ lastName }) => lastName)).map((player, index) => (
            <Fragment key={player.playerId}>
              {index > 0 && <Divider />}
              <TeamPlayerRow player={player} cardId={cardId} widget={widget} />
            </Fragment>
          ))}
        </View>
      ))}
    </View>
  )
}

/**
 * The title may shrink, so a long one gives way to the chevron beside it.
 */
const styles = StyleSheet.create({
  band: { minHeight: 44, gap: THEME_SPACING, padding: CARD_PADDING },
  title: { flexShrink: 1 },
  body: { gap: CARD_PADDING, padding: CARD_PADDING },
})
