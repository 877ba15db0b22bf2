import { getSportGroupsBySport, isSubstitutePositionGroup } from '#/model/positions'

/** The position groups that a player can be given. The bench is none. */
export const listSettablePositionGroup = (sportId?: string | null) =>
  getSportGroupsBySport(sportId).filter((groupId) => !isSubstitutePositionGroup(groupId))
