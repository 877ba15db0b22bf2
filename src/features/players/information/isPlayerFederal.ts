/*
 * Decides by sport which record of the player shows that a federation knows him.
 */
import { SportId } from '#/model/enums'
import type { Player } from '../playerRecords'

/** A national federation keeps data of the player. */
export const isPlayerFederal = (sport: SportId | null | undefined, player: Player): boolean => {
  switch (sport) {
    case SportId.Football:
      // An empty number doesn't count, even if the record exists.
      return Boolean(player.xRFData?.individualNumber)
    case SportId.Judo:
      return Boolean(player.xRjdaData)
    case SportId.Handball:
      return Boolean(player.xRHandballData)
    case SportId.Escrime:
      return Boolean(player.xrescrimeData)
    case SportId.Baseball:
      return Boolean(player.xrbsData)
    default:
      // Riders count without any record; other sports left over here never do.
      return sport === SportId.Equitation
  }
}
