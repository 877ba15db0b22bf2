/*
 * Builds the list of people and groups with whom something can be shared, and cuts it into
 * sections for display. loadSharingEntities picks the sources by mode, and the transform functions
 * turn each answer into the common SharingEntity shape, sorted and without the signed-in user.
 * getSharingSections then works on that finished list alone, so searching needs no further
 * request. A missing answer or list counts as empty, whereas a failed request rejects.
 */
import type { APIClient } from '#/api/APIClient'
import { listScoutingGroupsForAccount, listScoutingUsersForAccount } from '#/api/scoutingOperations'
import { foldText } from '#/forms/convertDiacritics'
import { compareBy } from '#/model/compareTexts'
import { ContactRole, type SharingRole } from '#/model/enums'

/** Somebody with whom a record can be shared. */
export type SharingEntity = {
  type: 'user' | 'group'
  id: string
  label: string
  /** Players can look, but not edit. */
  isPlayer?: boolean
}

/** On which side of the product the people are looked for. */
export type SharingMode = 'scouting' | 'hpt' | 'all'

export type SharingGroup = { id: string; name: string }
type Person = { firstName: string; lastName: string }
type Scout = Person & { id: string }
type Contact = Person & { userId: string; type: ContactRole }
export type TranslateUser = (lastName: string, firstName: string) => string

/**
 * The filter also makes a new array, so the sort, which works in place, leaves the caller's list
 * as it was. No isPlayer is set here, and getSharingSections therefore puts scouts among the
 * users.
 */
export const transformScoutIntoEntity = (
  users: Scout[] | null | undefined,
  connectedUserId: string | null,
  translateUser: TranslateUser,
): SharingEntity[] =>
  (users ?? [])
    .filter(({ id }) => id !== connectedUserId)
    .sort(compareBy(({ lastName }) => lastName))
    .map(({ id, lastName, firstName }) => ({ type: 'user', id, label: translateUser(lastName, firstName) }))

/** Contacts have a row for each team. Whoever is staff of one counts as staff. */
const keepOneRowEach = (contacts: Contact[] | null | undefined) => {
  const people = new Map<string, Contact>()
  for (const contact of contacts ?? []) {
    // An unknown person is treated as a player, so the first row is stored whatever its type. A
    // stored player row gives way to a later one, while a stored staff row stays. Rows of player,
    // staff, player for one userId thus leave the staff row.
    if ((people.get(contact.userId)?.type ?? ContactRole.Player) === ContactRole.Player) {
      people.set(contact.userId, contact)
    }
  }
  return [...people.values()]
}

/**
 * Rows must be merged before isPlayer is worked out, or somebody who is staff in one team and
 * player in another would appear twice.
 */
export const transformContactsIntoEntity = (
  contacts: Contact[] | null | undefined,
  connectedUserId: string | null,
  translateUser: TranslateUser,
): SharingEntity[] =>
  keepOneRowEach(contacts)
    .filter(({ userId }) => userId !== connectedUserId)
    .sort(compareBy(({ lastName }) => lastName))
    .map(({ userId: id, type, lastName, firstName }) => ({
      type: 'user',
      id,
      label: translateUser(lastName, firstName),
      isPlayer: type === ContactRole.Player,
    }))

/**
 * Copied first because sort changes its array in place, and no filter makes a new one here.
 */
export const transformGroupIntoEntity = (groups?: SharingGroup[] | null): SharingEntity[] =>
  [...(groups ?? [])].sort(compareBy(({ name }) => name)).map(({ id, name }) => ({ type: 'group', id, label: name }))

export const getContactUsers = async (dao: APIClient, connectedUserId: string | null, translateUser: TranslateUser) =>
  transformContactsIntoEntity(
    await dao.get<Contact[] | null>(`${dao.baseUri}/search/contacts`),
    connectedUserId,
    translateUser,
  )

export const getScoutingUsers = async (
  dao: APIClient,
  accountSubscriptionId: string | null,
  connectedUserId: string | null,
  translateUser: TranslateUser,
) => {
  const answer = await listScoutingUsersForAccount<{ users?: Scout[] }>(dao, { accountSubscriptionId })
  return transformScoutIntoEntity(answer?.users, connectedUserId, translateUser)
}

export const getSharingGroups = async (dao: APIClient, accountSubscriptionId: string | null) => {
  const answer = await listScoutingGroupsForAccount<{ groups?: SharingGroup[] }>(dao, { accountSubscriptionId })
  return answer?.groups ?? []
}

type Loader = {
  dao: APIClient
  accountSubscriptionId: string | null
  connectedUserId: string | null
  translateUser: TranslateUser
}

/** Everybody first, then the groups. */
export const loadSharingEntities = async (mode: SharingMode, loader: Loader): Promise<SharingEntity[]> => {
  const { dao, accountSubscriptionId, connectedUserId, translateUser } = loader
  // Both requests run at once, and if either fails the whole load rejects, so a partial list is
  // never returned. Scouting asks for scouts and groups, hpt for contacts alone, and all for
  // contacts and groups.
  const [users, groups] = await Promise.all([
    mode === 'scouting'
      ? getScoutingUsers(dao, accountSubscriptionId, connectedUserId, translateUser)
      : getContactUsers(dao, connectedUserId, translateUser),
    mode === 'hpt' ? [] : getSharingGroups(dao, accountSubscriptionId),
  ])
  return [...users, ...transformGroupIntoEntity(groups)]
}

export type SharingRoles = Record<string, SharingRole | undefined>
export type SharingSectionId = 'users' | 'players' | 'groups'
export type SharingSection = { title: SharingSectionId; data: SharingEntity[] }

/**
 * Applied to the search and the labels alike, so that "de jong" and "dejong" find the same people.
 */
const withoutSpaces = (text: string) => foldText(text).replace(/\s/g, '')

/** People, players and groups apart; a person who also plays is listed once. Empty sections are left out. */
export const getSharingSections = (entities: SharingEntity[], search = ''): SharingSection[] => {
  // A search of nothing but blanks shrinks to nothing, which every label contains, so it keeps all
  // entities.
  const wanted = withoutSpaces(search)
  const found = entities.filter(({ label }) => withoutSpaces(label).includes(wanted))
  const users = found.filter(({ type, isPlayer }) => type === 'user' && !isPlayer)
  // An id that is already among the users is dropped here. The comparison sees only users who
  // passed the search, because both lists are cut from what was found.
  const players = found.filter(
    ({ type, isPlayer, id }) => type === 'user' && isPlayer && !users.some((user) => user.id === id),
  )
  const sections: SharingSection[] = [
    { title: 'users', data: users },
    { title: 'players', data: players },
    { title: 'groups', data: found.filter(({ type }) => type === 'group') },
  ]
  return sections.filter(({ data }) => data.length > 0)
}
