/*
 * Holds what differs between sports when a line-up is put together: the order of position groups,
 * the number of starters, whether sequences are shown, and which positions and groups may be
 * chosen. The ranks and numbers are plain tables looked up by sport id, while the allowed lists
 * are filtered from the general position tables. A sport that a table does not know gives
 * undefined rather than an error.
 */
import {
  getOtherPositionBySport,
  getSportGroupsBySport,
  getSportPositionsBySport,
  getSubstitutionPositionBySport,
  getSubstitutionPositionGroupBySport,
} from '#/model/positions'
import { SportGroup } from '#/model/positionTables'

type Id = string | null | undefined
/**
 * The undefined in the type makes callers decide where a group without a rank belongs.
 */
type GroupRanks = Record<string, number | undefined>

/**
 * Ranks follow the order of the array in steps of 5. Football gets goalkeeper 0, defender 5,
 * midfielder 10, forward 15 and other 100. The rank of 100 stays last only up to 20 groups, as the
 * one at index 20 would also get 100. The longest list here has eight and ends at 35. Moving an
 * entry in one of the arrays below therefore changes the order of the lists.
 */
const rankGroups = (groups: string[], otherGroup: string): GroupRanks => ({
  ...Object.fromEntries(groups.map((group, index) => [group, index * 5])),
  [otherGroup]: 100,
})

/** The place of each position group in the lists of a sport. */
export const positionGroupOrderMap: Record<string, GroupRanks | undefined> = {
  football: rankGroups(
    [
      SportGroup.FOOTBALL_GOALKEEPER,
      SportGroup.FOOTBALL_DEFENDER,
      SportGroup.FOOTBALL_MIDFIELDER,
      SportGroup.FOOTBALL_FORWARD,
    ],
    SportGroup.FOOTBALL_OTHER,
  ),
  rugby: rankGroups(
    [SportGroup.RUGBY_FORWARD, SportGroup.RUGBY_THIRD_LINE, SportGroup.RUGBY_HALF, SportGroup.RUGBY_BACK],
    SportGroup.RUGBY_OTHER,
  ),
  handball: rankGroups(
    [
      SportGroup.HANDBALL_GOALKEEPER,
      SportGroup.HANDBALL_BACKCOURT,
      SportGroup.HANDBALL_HALF_CENTER,
      SportGroup.HANDBALL_WINGMAN,
      SportGroup.HANDBALL_PIVOT,
      SportGroup.HANDBALL_1,
      SportGroup.HANDBALL_2,
      SportGroup.HANDBALL_3,
    ],
    SportGroup.HANDBALL_OTHER,
  ),
  volleyball: rankGroups(
    [
      SportGroup.VOLLEYBALL_LIBERO,
      SportGroup.VOLLEYBALL_POINTU,
      SportGroup.VOLLEYBALL_PASSEUR,
      SportGroup.VOLLEYBALL_CENTRAL,
      SportGroup.VOLLEYBALL_RECEPTIONNEUR_ATTAQUANT,
    ],
    SportGroup.VOLLEYBALL_OTHER,
  ),
  futsal: rankGroups(
    [
      SportGroup.FUTSAL_GOALKEEPER,
      SportGroup.FUTSAL_BACK,
      SportGroup.FUTSAL_PIVOT,
      SportGroup.FUTSAL_RIGHT_WINGER,
      SportGroup.FUTSAL_LEFT_WINGER,
    ],
    SportGroup.FUTSAL_OTHER,
  ),
  fieldhockey: rankGroups(
    [
      SportGroup.FIELDHOCKEY_GOALKEEPER,
      SportGroup.FIELDHOCKEY_BACK,
      SportGroup.FIELDHOCKEY_MIDFIELDER,
      SportGroup.FIELDHOCKEY_FORWARD,
    ],
    SportGroup.FIELDHOCKEY_OTHER,
  ),
  basketball: rankGroups(
    [
      SportGroup.BASKET_SHOOTING_GUARD,
      SportGroup.BASKET_POINT_GUARD,
      SportGroup.BASKET_CENTER,
      SportGroup.BASKET_FORWARD,
    ],
    SportGroup.BASKET_OTHER,
  ),
}

/** The same for all sports at once. */
export const allPositionGroupOrderMap: GroupRanks = Object.assign({}, ...Object.values(positionGroupOrderMap))

/**
 * Only these sports have a default. For others, such as futsal, the lookup gives undefined, and
 * callers need an answer for that.
 */
const playersOnLineup: Record<string, number | undefined> = {
  football: 11,
  basketball: 5,
  handball: 7,
  rugby: 15,
  volleyball: 6,
}
export const getDefaultNbOfPlayersOnLineupForSportId = (sportId: Id): number | undefined =>
  playersOnLineup[sportId ?? '']

/** The sequences that each player played are counted. */
export const shouldShowSequence = (sportId: Id): boolean => sportId === 'rugby' || sportId === 'volleyball'

/** Where a player can stand on the pitch. */
export const retrieveAllowedPitchPositionBySport = (sportId: Id): string[] => {
  // Substitutes and the catch-all position belong to the sport's list but have no place on the
  // pitch. The remaining positions keep their order.
  const offPitch = [getSubstitutionPositionBySport(sportId), getOtherPositionBySport(sportId)]
  return getSportPositionsBySport(sportId).filter((positionId) => !offPitch.includes(positionId))
}

/**
 * Drops the substitutes and the unknown group. Unlike the positions above, the sport's catch-all
 * group is not filtered out here.
 */
export const retrieveAllowedPositionGroupBySport = (sportId: Id): string[] => {
  const substitutes = getSubstitutionPositionGroupBySport(sportId)
  return getSportGroupsBySport(sportId).filter((groupId) => groupId !== substitutes && groupId !== SportGroup.UNKNOWN)
}
