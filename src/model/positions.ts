/*
 * Answers questions about positions and their groups from lookups that are built once, when the
 * module loads, out of the tables in positionTables. Questions about a sport go through `ofSport`,
 * while checks on a single id use sets that pool the ids of all sports. An unknown or absent id
 * leads to null, false or an empty list, never to an exception.
 */
import { positionRows, positionsBySport, RefereeGroup } from './positionTables'

type Id = string | null | undefined

/**
 * Should two rows share an id, the later one decides the group.
 */
const groupOfPosition = new Map<string, string>(positionRows.map(([, id, , groupId]) => [id, groupId]))
/**
 * An entry without a sport becomes an empty array, which flatMap drops, so the sets below can read
 * each sport without a check.
 */
const sportsWithPositions = Object.values(positionsBySport).flatMap((sport) => sport ?? [])
const otherPositions = new Set(sportsWithPositions.map((sport) => sport.otherPosition))
const substitutePositions = new Set(sportsWithPositions.map((sport) => sport.substitutePosition))
const substituteGroups = new Set(sportsWithPositions.map((sport) => sport.substituteGroup))

const ofSport = (sportId: Id) => positionsBySport[sportId ?? '']

export const getSportPositionsBySport = (sportId: Id, addNumberedPositions = false): string[] => {
  const sport = ofSport(sportId)
  // The outer brackets cover both a flag that is false and a sport without numbered positions. The
  // result is a new array, so a caller may sort or extend it without changing the tables.
  return [...(sport?.positions ?? []), ...((addNumberedPositions && sport?.numberedPositions) || [])]
}

/**
 * For a referee's account the sport is not looked at.
 */
export const getSportGroupsBySport = (sportId: Id, isRefereeAccount = false): string[] =>
  isRefereeAccount ? Object.values(RefereeGroup) : [...(ofSport(sportId)?.groups ?? [])]

export const getPositionGroupOfPosition = (positionId: Id) => groupOfPosition.get(positionId ?? '') ?? null

/** The player who is not on the score sheet. */
export const getOtherPositionBySport = (sportId: Id) => ofSport(sportId)?.otherPosition ?? null
export const getOtherPositionGroupBySport = (sportId: Id) => ofSport(sportId)?.otherGroup ?? null
/** The bench. */
export const getSubstitutionPositionBySport = (sportId: Id) => ofSport(sportId)?.substitutePosition ?? null
export const getSubstitutionPositionGroupBySport = (sportId: Id) => ofSport(sportId)?.substituteGroup ?? null

/** Also true for the groups of this kind: they share their ids with the positions. */
export const isOtherPosition = (id: Id) => otherPositions.has(id ?? '')
export const isSubstitutePosition = (id: Id) => substitutePositions.has(id ?? '')
export const isSubstitutePositionGroup = (id: Id) => substituteGroups.has(id ?? '')
