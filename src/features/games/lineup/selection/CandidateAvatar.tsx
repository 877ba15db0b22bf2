/*
 * Draws a candidate's avatar by handing GamePlayerAvatar the id and translated name taken from the
 * player's user info.
 */
import type { GamePlayer } from '#/club/games/gameRecords'
import { translatePlayer } from '#/i18n/labels'
import { GamePlayerAvatar } from '../players/GamePlayerAvatar'

export const CandidateAvatar = ({ player }: { player: GamePlayer }) => {
  const { userInfo } = player.participant
  return <GamePlayerAvatar player={player} userId={userInfo.id} name={translatePlayer(userInfo, true)} />
}
