import { foldText } from '#/forms/convertDiacritics'
import { translatePlayer } from '#/i18n/labels'
import { compareTexts } from '#/model/compareTexts'
import { PlayerCompositionStatus } from '#/model/enums'
import type { GamePlayer } from './gameRecords'

const statusOrder: string[] = [
  PlayerCompositionStatus.Starter,
  PlayerCompositionStatus.Convened,
  PlayerCompositionStatus.Substitute,
  PlayerCompositionStatus.OffGameSheet,
]

/** Whoever has no status comes last. */
export const getGameCompositionStatusOrder = (status: PlayerCompositionStatus | null | undefined): number => {
  const place = statusOrder.indexOf(status ?? '')
  return place === -1 ? 1000 : place
}

const nameOf = ({ participant }: GamePlayer) => foldText(translatePlayer(participant.userInfo))

/** By status, then substitutes by their play time, then by position group, whose ids are compared as text, and name. */
export const sortGamePlayer = (one: GamePlayer, other: GamePlayer): number => {
  const byStatus = getGameCompositionStatusOrder(one.status) - getGameCompositionStatusOrder(other.status)
  if (byStatus !== 0) return byStatus
  if (one.status === PlayerCompositionStatus.Substitute) {
    const byPlayTime = (other.computedPlayTime ?? 0) - (one.computedPlayTime ?? 0)
    if (byPlayTime !== 0) return byPlayTime
  }
  return compareTexts(one.positionGroupId, other.positionGroupId) || compareTexts(nameOf(one), nameOf(other))
}

/** Gives a new list. */
export const sortGamePlayers = (players: GamePlayer[] | null | undefined): GamePlayer[] =>
  [...(players ?? [])].sort(sortGamePlayer)
