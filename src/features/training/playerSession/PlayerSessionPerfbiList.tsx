import { SessionPerfbiList } from '../screen/SessionPerfbiList'
import { usePlayerSession } from './PlayerSessionContext'

/** The tab of a player's session with the dashboards of that player. */
export const PlayerSessionPerfbiList = () => {
  const { player, ...session } = usePlayerSession((store) => ({
    teamId: store.teamId,
    sessionId: store.playerSessionId,
    date: store.training?.date,
    player: store.training?.players?.[0],
  }))
  return (
    <SessionPerfbiList
      {...session}
      playerIds={player?.playerId ? [player.playerId] : null}
      userIds={player?.userId ? [player.userId] : null}
    />
  )
}
