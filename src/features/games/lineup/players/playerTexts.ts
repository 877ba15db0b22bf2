/*
 * Builds the two text lines of a player row; parts that are missing or hidden vanish together with
 * their separator.
 */
import type { GamePlayer } from '#/club/games/gameRecords'
import { translatePlayer, translatePlayerCompositionStatus, translateSportPositionGroup } from '#/i18n/labels'

/** The name with the shirt number on its outer side. */
export const getPlayerTitle = ({ participant, shirtNumber }: GamePlayer, isNumberLast = false): string => {
  const name = translatePlayer(participant.userInfo, true, true, true)
  // Null, undefined and 0 all give the bare name.
  if (!shirtNumber) return name
  return isNumberLast ? `${name} - ${shirtNumber}` : `${shirtNumber} - ${name}`
}

export const getPlayerSubtitle = (
  { status, positionGroupId }: Pick<GamePlayer, 'status' | 'positionGroupId'>,
  sportId?: string | null,
  hidePosition = false,
  hideStatus = false,
): string | null => {
  const statusLabel = !hideStatus && status && translatePlayerCompositionStatus(status)
  const groupLabel = !hidePosition && positionGroupId && translateSportPositionGroup(sportId, positionGroupId)
  // Falsy labels are dropped before joining, so "Starter" alone gets no dash, and an empty result
  // becomes null.
  return [statusLabel, groupLabel].filter(Boolean).join(' - ') || null
}
