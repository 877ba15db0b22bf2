/*
 * Reshapes server answers into the flat records and indexes that the rest of the program can read.
 * Answers in HAL form pass through two small helpers, one that reads an embedded relation and one
 * that takes an id from a record's own address, so the converters need not check for missing
 * levels themselves. Other functions fold contact rows into users, index lineups and analysis
 * results by id, and sort items by order or label. None of them changes its input.
 */
import { compareLabels } from './compareTexts'
import { ReportFlowMode, SportId } from './enums'

/** A record that carries its own address, with its relations embedded under "kv:" names. */
export type LinkedRecord = {
  _links?: { self?: { href?: string } }
  /**
   * A relation is an array even where one record is expected, which is why readers take the first
   * element.
   */
  _embedded?: Record<string, LinkedRecord[] | undefined>
  [field: string]: unknown
}
type Answer = LinkedRecord | null | undefined

export type PitchPosition = { positionId: string; groupId: string; isForLineup: unknown }
export type LinkedComment = { id: string; content: unknown; userId: string }

/** The id at the end of a record's address. */
export const extractIdFromHref = (href: unknown): string => String(href).split('/').at(-1) ?? ''
export const extractIdFromHalHref = extractIdFromHref

/**
 * A missing answer, missing _embedded or missing relation all become an empty array, so callers
 * can loop or take [0] without a check.
 */
const related = (record: Answer, relation: string) => record?._embedded?.[relation] ?? []
/**
 * The fallback matters because extractIdFromHref passes its argument through String, which would
 * turn a missing address into the id 'undefined'.
 */
const idOf = (record: LinkedRecord) => extractIdFromHref(record._links?.self?.href ?? '')

/**
 * Both ends are included: '2001' and '2011' match, '2012' does not. An id that is not a number
 * becomes NaN, fails both comparisons and counts as not numbered.
 */
const isNumberedFootballPosition = (id: string) => Number(id) >= 2001 && Number(id) <= 2011

/** The sport stands on the group, not on the position. */
const extractPostionDataFromHAL = (position: LinkedRecord) => {
  const group = related(position, 'kv:pitchPositionGroup')[0]
  // Without a group the result is undefined, which convertHalPositions then drops because no sport
  // can match.
  return (
    group && { sportId: group.sportId, id: idOf(position), groupId: idOf(group), isForLineup: position.isForLineup }
  )
}

export const convertHalPositions = (answer: Answer, sportId: string): PitchPosition[] =>
  related(answer, 'kv:pitchPosition').flatMap((position) => {
    const data = extractPostionDataFromHAL(position)
    // Also removes positions without a group, and lets the compiler treat data as present below.
    // The comparison is strict, so a sport id sent as a number would not match.
    if (data?.sportId !== sportId) return []
    // The number range counts only for football; another sport's position with the id '2005' is
    // kept.
    if (sportId === SportId.Football && isNumberedFootballPosition(data.id)) return []
    return [{ positionId: data.id, groupId: data.groupId, isForLineup: data.isForLineup }]
  })

/** Ends at the first incomplete comment and keeps those before it. */
export const convertHalComment = (answer: Answer): LinkedComment[] => {
  const comments: LinkedComment[] = []
  for (const comment of related(answer, 'kv:comment')) {
    const href = comment._links?.self?.href
    // The userId of a comment comes from the first 'kv:givenTo' record, so it names the person who
    // received it.
    const receiver = related(comment, 'kv:givenTo')[0]?._links?.self?.href
    // Of three comments whose second has no receiver, only the first is returned, even if the
    // third is complete.
    if (href === undefined || receiver === undefined) break
    comments.push({ id: extractIdFromHref(href), content: comment.content, userId: extractIdFromHref(receiver) })
  }
  return comments
}

export const convertHalLastGame = (answer: Answer): LinkedRecord | undefined => related(answer, 'kv:footballGame')[0]

type LineupEntry = { playerIdentity: { playerId: string }; playedTime: number }

/**
 * If a player appears twice, the later playedTime replaces the earlier one; times are not added
 * up.
 */
export const convertGameLineupToPlayer = (entries: LineupEntry[]): Record<string, number> =>
  Object.fromEntries(entries.map(({ playerIdentity, playedTime }) => [playerIdentity.playerId, playedTime]))

export type ContactRow = {
  userId: string
  firstName: string
  lastName: string
  photo?: string | null
  teams?: { id: string }[]
  type?: string | null
  email?: string | null
  landlinePhoneNumber?: string | null
  mobilePhoneNumber?: string | null
}
export type ContactUser = Omit<ContactRow, 'photo' | 'teams' | 'type'> & {
  imageUrl: ContactRow['photo']
  teamIds: string[]
  types: string[]
}

/** One record a user; later rows of the same user only add their type. */
export const convertContactToContactUser = (rows: ContactRow[]): ContactUser[] => {
  // A Map gives users back in the order of their first row.
  const users = new Map<string, ContactUser>()
  for (const { photo, teams = [], type, ...person } of rows) {
    const known = users.get(person.userId)
    if (!known) {
      // Naming the fields one by one keeps anything else a row may carry at run time out of the
      // user, which spreading person would let through.
      const { userId, firstName, lastName, email, landlinePhoneNumber, mobilePhoneNumber } = person
      users.set(userId, {
        userId,
        firstName,
        lastName,
        email,
        landlinePhoneNumber,
        mobilePhoneNumber,
        imageUrl: photo,
        teamIds: teams.map(({ id }) => id),
        types: type ? [type] : [],
      })
    } else if (type) known.types.push(type)
  }
  return [...users.values()]
}

type AnalysisResult = { id: string; [field: string]: unknown }
type AnalysisAnswer = { playerResults?: { userId: string; results: AnalysisResult[] }[] }

/**
 * Indexes by user id and then by result id, so a reader can go straight to one result. A repeated
 * id keeps its last entry, and an answer without playerResults gives an empty object.
 */
export const convertAnalysisVarResult = (answer: AnalysisAnswer): Record<string, Record<string, AnalysisResult>> =>
  Object.fromEntries(
    (answer.playerResults ?? []).map(({ userId, results }) => [
      userId,
      Object.fromEntries(results.map((result) => [result.id, result])),
    ]),
  )

/** Gives the snapshots that a player reads the fields of those that staff read. */
export const playerSnapshotsOutputTransform = <Snapshot extends object>(snapshots: Snapshot[] | null | undefined) =>
  (snapshots ?? []).map((snapshot) => ({
    ...snapshot,
    revisionId: null,
    isDraft: false,
    mode: ReportFlowMode.Manual,
    sharing: { owner: { id: null, firstName: '', lastName: '' }, connectedUserRole: null, users: [], groups: [] },
    links: [],
  }))

type Ordered = { order?: number; label?: string }

/** Ordered items first, by rising order, then the others by label. The presence of the field decides, not its value. */
export const sortByOrder = (a: Ordered, b: Ordered): number => {
  // Orders 2 and 10 give -8, so 2 comes first; the comparison is numeric, not textual.
  if ('order' in a && 'order' in b) return Number(a.order) - Number(b.order)
  if ('order' in a) return -1
  if ('order' in b) return 1
  return compareLabels(a, b)
}

/**
 * Sorts a copy, because sort works in place and would reorder the caller's answer. Without types,
 * the same object is returned.
 */
export const sortTrainingTypesOutput = <Answer extends { types?: Ordered[] }>(answer: Answer): Answer =>
  answer.types ? { ...answer, types: [...answer.types].sort(sortByOrder) } : answer

/**
 * Counts only the record's own keys, not inherited ones such as 'toString'. A key that holds
 * undefined still exists; an empty key never does.
 */
export const doesKeyExistinObject = (key: string | null | undefined, record: unknown): boolean =>
  Boolean(key) && typeof record === 'object' && record !== null && Object.hasOwn(record, key ?? '')

/**
 * Does not convert: 0 passes, while '5', NaN and Infinity fail.
 */
export const shouldRenderNumber = (value: unknown): value is number => Number.isFinite(value)
