/*
 * Asks whether to add a medical comment when a player's status becomes the one to check; the store
 * has no state or actions and serves only this side effect. Accepting calls onShowComments, and
 * without that callback nothing is asked.
 */
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { PlayerStatus } from '#/model/enums'
import { alert } from '#/platform/alert'
import type { StoreConfig } from '#/store/useLocalStore'

type Props = {
  player: TeamSeasonPlayer
  /** Absent without medical rights. */
  onShowComments?: () => void
}

/** The answer may have been slow, and another player be in mind by now. */
const askForComment = (player: TeamSeasonPlayer, onAccept: () => void) =>
  alert(
    translatePlayer(player),
    translate('dashboard.player_status.ask_add_comment'),
    [
      { text: translate('cancel'), style: 'cancel' },
      { text: translate('yes'), onPress: onAccept },
    ],
    { cancelable: true },
  )

export const actionsTeamPlayerRow: StoreConfig<object, Props, object> = {
  name: 'TeamPlayerRow',
  getInitialState: () => ({}),
  onPropsChange: {
    // Only the status counts, so reloaded player data with the same status does not ask again.
    getDeps: ({ player }) => [player.status],
    sideEffects: ({ p: { player, onShowComments } }) => {
      if (onShowComments && player.status === PlayerStatus.ToCheck) askForComment(player, onShowComments)
    },
  },
  actions: {},
}
