/*
 * Spreads the visible players over the configured status cards and renders one card for each entry
 * of the configuration, in its order. The view holds no state: it passes its whole props to the
 * cards, which take the folded state and the toggle action from there.
 */
import { StyleSheet, View } from 'react-native'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import type { SportId } from '#/model/enums'
import type { BoundActions } from '#/store/useLocalStore'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { computePlayersByWidget, DEFAULT_PS_WIDGETS_CONFIG } from './playerStatusCards'
import type { TeamPlayersStatusActions, TeamPlayersStatusState } from './teamPlayersStatusStore'
import { WidgetCard } from './WidgetCard'

export type OnPressPlayer = (playerId: string, label: string, initialRouteName: 'Rtt' | undefined) => void

export type TeamPlayersStatusViewProps = TeamPlayersStatusState &
  Pick<BoundActions<TeamPlayersStatusActions>, 'onShowComments' | 'onToggleWidgetExpandCollapse'> & {
    filteredPlayers: TeamSeasonPlayer[]
    sportId: SportId | null
    isRefereeAccount: boolean
    /** The users whose comments are on their way. */
    commentsLoadingMap: { readonly [userId: string]: boolean | undefined }
    /** The user looks after the health of the team. */
    canManagePlayerStatus: boolean
    onPressPlayer: OnPressPlayer
  }

export const TeamPlayersStatusView = (props: TeamPlayersStatusViewProps) => {
  // Each card id gets an array, empty if nobody has its statuses, so WidgetCard can read the
  // length without a check. A player whose status is on no card does not appear.
  const playersByCard = computePlayersByWidget(props.filteredPlayers)
  return (
    <View style={styles.cards}>
      {DEFAULT_PS_WIDGETS_CONFIG.map(({ id, color }) => (
        <WidgetCard key={id} cardId={id} color={color} players={playersByCard[id]} widget={props} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ cards: { gap: VIEW_SPACING } })
