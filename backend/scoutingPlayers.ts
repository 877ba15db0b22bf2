/*
 * Serves the players that scouts follow, the statuses given to them, and the shortlists and
 * folders that hold them. Club players and scouted players are two collections read through one
 * lookup; the writes here touch the scouted ones alone. Shortlists store user ids, and the
 * describing helpers turn these into full players, teams and people for each answer. Writes to a
 * list or folder first find it within the account of the path, then check that the viewer's role
 * is editor, and only then store a changed copy.
 */
import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import type { SharingInput } from '#/api/services/notes'
import type { ScoutingTeamData, ScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import type { EntitySharing, ShortlistFolder, ShortlistSummary } from '#/club/shortlists/shortlistRecords'
import type { ImageInput } from '#/forms/convertImageToPlayerInput'
import { SharingRole } from '#/model/enums'
import { countActivities, openActivities } from './activities'
import { clubs } from './demo/clubDatabase'
import type { ClubEvent } from './demo/clubEvents'
import { teams } from './demo/games'
import { scoutingGroups } from './demo/notes'
import { type ScoutedPlayer, scoutedPlayers } from './demo/opponents'
import { players } from './demo/players'
import {
  describeScoutedPlayer,
  givenStatuses,
  playerStatuses,
  type ShortlistRecord,
  shortlistFolders,
  shortlists,
} from './demo/scoutingPlayers'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody, refuse } from './requests'
import type { SignedIn } from './session'
import { listCompetitions, listScoutingSeasons } from './teamSeasons'

/**
 * The id is the account and the user joined by a colon, as in `acc:u-1`, so a player has one
 * status per account and a newly given one takes the place of the last. `getStatus` relies on the
 * same spelling.
 */
type GivenStatus = { id: string; statusId: string; date: string; authorId: string }
/**
 * The part that shortlists and folders have in common, which lets one set of role and sharing
 * helpers serve both.
 */
type Owned = Pick<ShortlistRecord, 'ownerId' | 'members' | 'groups'>
type ShareInput = { share: SharingInput }
/**
 * What the app sends for a player. The id and the team are set by the routes, and `statusId`
 * belongs in the statuses collection, not on the player.
 */
type PlayerInput = Omit<ScoutedPlayer, 'id' | 'teamId' | 'pictureUrl'> & {
  statusId?: string | null
  pictureUrl?: ImageInput
}
type UserStatusInput = { userStatuses: { userId: string; statusId: string }[] }

const account = '/scouting/account-subscriptions/:account'
const shortlist = `${account}/shortlists/:shortlist`
const category = `${shortlist}/categories/:category/players`

/** A new picture is kept as an address that holds it; the old one stays as it is. */
const readPicture = ({ pictureUrl, ...input }: Omit<PlayerInput, 'statusId'>) => {
  // Without an attachment the picture is dropped from the result, so spreading it over a stored
  // player can't overwrite the address there. With one, content `AAAA` and no mime type gives
  // `data:image/jpeg;base64,AAAA`.
  const attachment = pictureUrl && 'attachment' in pictureUrl ? pictureUrl.attachment : null
  return attachment
    ? { ...input, pictureUrl: `data:${attachment.mimeType ?? 'image/jpeg'};base64,${attachment.content}` }
    : input
}

/** What the scouts of an account think of players: statuses and shortlists. */
export const scoutingPlayerRoutes = (open: OpenCollection, season: ClubEvent[]) => {
  const listActivities = openActivities(open, season)
  const members = createMembers(open)
  const squad = open('players', players)
  const scouted = open('scoutedPlayers', scoutedPlayers)
  const lists = open('shortlists', shortlists)
  const folders = open('shortlistFolders', shortlistFolders)
  const groups = open('scoutingGroups', scoutingGroups)
  const allClubs = open('clubs', clubs)
  const statuses = open<GivenStatus>('scoutingPlayerStatuses')

  // Looks in the squad first, so a club player wins over a scouted one with the same id. A squad
  // record is brought into the scouted shape: its `userId` becomes the id, and the first of its
  // teams becomes the team, or undefined if it has none.
  const findPlayer = (userId: string): ScoutedPlayer | undefined => {
    const own = squad.all().find((player) => player.userId === userId)
    return own ? { ...own, id: userId, teamId: own.teams[0]?.teamId } : scouted.get(userId)
  }
  // Tries the demo teams, then the teams inside the entered clubs, and gives null if neither has
  // the id. An entered team has no logo of its own here and shows that of its club.
  const findTeam = (teamId: string) => {
    const team = teams.find((candidate) => candidate.teamId === teamId)
    if (team) return { id: teamId, name: team.name, logoUrl: team.logoUrl }
    // One that somebody has entered.
    const club = allClubs.all().find((candidate) => candidate.teams.some(({ id }) => id === teamId))
    const entered = club?.teams.find(({ id }) => id === teamId)
    return entered ? { id: teamId, name: entered.name, logoUrl: club?.logo ?? null } : null
  }
  // The record is spread after the derived description, so a stored field wins over a derived one
  // of the same name. `id` and `teamId` are taken out because the answer carries `korvelUserId`
  // and a whole `team` instead.
  const describePlayer = (userId: string) => {
    const player = findPlayer(userId)
    if (!player) return null
    const { id: _id, teamId, ...record } = player
    return { korvelUserId: userId, ...describeScoutedPlayer(player), ...record, team: findTeam(teamId) }
  }
  // The form a player takes inside a shortlist, with the position group repeated as `position`. It
  // stays null for an id that no player has.
  const describeEntry = (userId: string) => {
    const player = describePlayer(userId)
    return player && { ...player, position: player.positionGroupId }
  }

  // A status given through the routes goes before the one from the demo data. A demo status has no
  // record, so its date is null and its author falls back to a fixed member. The label is the
  // translation for the locale if there is one, otherwise the plain label.
  const getStatus = (accountId: string, userId: string, locale = '') => {
    const given = statuses.get(`${accountId}:${userId}`)
    const status = playerStatuses.find(({ id }) => id === (given?.statusId ?? givenStatuses[userId]))
    if (!status) return undefined
    const { id, label, translations, color, icon } = status
    const author = members.get(given?.authorId ?? 'u-300')
    return { id, label: translations?.[locale] ?? label, color, icon, date: given?.date ?? null, author }
  }
  // A player without a status gets undefined here, and since JSON leaves such keys out, the answer
  // simply lacks that user id.
  const listStatuses = (accountId: string, userIds: string[], locale?: string) =>
    Object.fromEntries(userIds.map((userId) => [userId, getStatus(accountId, userId, locale)]))

  const describePerson = (id: string) => {
    const { firstName, lastName } = members.get(id) ?? {}
    return { id, firstName, lastName }
  }
  // Collects the roles given to the viewer directly and through groups. Owning the item or holding
  // editor anywhere makes an editor: a viewer by name who is an editor through a group may edit.
  // Otherwise the first role counts, direct ones before those of groups, and null means that
  // nothing is shared with the viewer.
  const roleOf = (viewerId: string, { ownerId, members: shared, groups: sharedGroups = [] }: Owned) => {
    const roles = [
      ...shared.filter(({ userId }) => userId === viewerId),
      ...sharedGroups.filter(({ groupId }) => groups.get(groupId)?.userIds.includes(viewerId)),
    ].map(({ role }) => role)
    return ownerId === viewerId || roles.includes(SharingRole.Editor) ? SharingRole.Editor : (roles[0] ?? null)
  }
  // The owner, users and groups are the same for everybody, but `connectedUserRole` depends on who
  // asks, so the result can't be reused for another viewer.
  const describeSharing = (owned: Owned, viewerId: string): EntitySharing => ({
    owner: describePerson(owned.ownerId),
    connectedUserRole: roleOf(viewerId, owned),
    users: owned.members.map(({ userId, role }) => ({ user: describePerson(userId), role })),
    groups: (owned.groups ?? []).map(({ groupId: id, role }) => ({
      group: { id, name: groups.get(id)?.name ?? '' },
      role,
    })),
  })
  // Throws instead of returning a result, so whatever follows the call runs for editors alone.
  // Call it before storing anything.
  const expectEditor = (c: Context<SignedIn>, owned: Owned) => {
    if (roleOf(c.var.userId, owned) !== SharingRole.Editor) throw refuse(403, 'READ_ONLY')
  }
  /** Shares a shortlist or a folder anew, for an editor. */
  const readShare = async (c: Context<SignedIn>, owned: Owned) => {
    // The result replaces both lists of the item when the caller spreads it over the record.
    // Whoever is left out of the new share therefore loses the role they had.
    const { share } = await readBody<ShareInput>(c, ['share'])
    expectEditor(c, owned)
    return { members: share.users, groups: share.groups }
  }
  const listsOf = (accountId: string) => lists.all().filter((list) => list.accountSubscriptionId === accountId)
  // Counts places, not people: somebody in two categories of a list adds two.
  const countPlayers = ({ categories }: ShortlistRecord) => categories.flatMap((entry) => entry.players).length
  // Takes the user first and the category second, so that `holds(userId)` can be handed straight
  // to `some` and `filter`.
  const holds =
    (userId: string) =>
    ({ players }: ShortlistRecord['categories'][number]) =>
      players.some((player) => player.userId === userId)

  // Categories come without their players here; `playerCount` stands in for them. Overviews use
  // this form, and `describeList` builds on it.
  const summarise = (list: ShortlistRecord, viewerId: string): ShortlistSummary => ({
    id: list.id,
    label: list.label,
    playerCount: countPlayers(list),
    creationDate: list.creationDate,
    lastUpdateDate: list.lastUpdateDate,
    sharing: describeSharing(list, viewerId),
    categories: list.categories.map(({ players: _players, ...entry }) => entry),
  })
  // The `categories` below must come after the spread, because they replace the ones without
  // players. The stored user id gives way to a described player, while the id of the place stays,
  // as that is what a deletion names.
  const describeList = (list: ShortlistRecord, viewerId: string) => ({
    ...summarise(list, viewerId),
    lineupDefinitionId: list.lineupDefinitionId,
    categories: list.categories.map((entry) => ({
      ...entry,
      players: entry.players.map(({ userId, ...place }) => ({ ...place, player: describeEntry(userId) })),
    })),
  })
  // Calls itself with each folder's id to fill `subFolders`. The first call passes no parent,
  // which matches folders whose `parentId` is undefined, not null. A folder whose parent doesn't
  // exist is never reached and so doesn't appear.
  const buildFolders = (accountId: string, viewerId: string, parentId?: string): ShortlistFolder[] =>
    folders
      .all()
      .filter((folder) => folder.accountSubscriptionId === accountId && folder.parentId === parentId)
      .map((folder) => ({
        id: folder.id,
        label: folder.label,
        sharing: describeSharing(folder, viewerId),
        shortLists: listsOf(accountId)
          .filter(({ folderId }) => folderId === folder.id)
          .map((list) => summarise(list, viewerId)),
        subFolders: buildFolders(accountId, viewerId, folder.id),
      }))

  // A list that doesn't exist and one of another account get the same 404, because an undefined
  // account differs from the one in the path too. That comparison is also why the cast below
  // holds.
  const expectList = (c: Context<SignedIn>) => {
    const list = lists.get(c.req.param('shortlist') ?? '')
    if (list?.accountSubscriptionId !== c.req.param('account')) throw refuse(404, 'NO_SHORTLIST')
    return list as ShortlistRecord
  }
  /** Changes the players of one category, for an editor. */
  const changePlayers = (
    c: Context<SignedIn>,
    change: (
      places: ShortlistRecord['categories'][number]['players'],
    ) => ShortlistRecord['categories'][number]['players'],
  ) => {
    // Checks go from list to role to category, and each throws before anything is stored. `change`
    // gets the places of the one category and must return a new array; the other categories pass
    // through untouched. Nothing is awaited between reading and storing, so no other request can
    // slip in between.
    const list = expectList(c)
    expectEditor(c, list)
    const categoryId = c.req.param('category')
    if (!list.categories.some(({ id }) => id === categoryId)) throw refuse(404, 'NO_CATEGORY')
    const categories = list.categories.map((entry) =>
      entry.id === categoryId ? { ...entry, players: change(entry.players) } : entry,
    )
    lists.put({ ...list, categories, lastUpdateDate: new Date().toISOString() })
  }

  return (
    new Hono<SignedIn>()
      .use(`${account}/*`, refuseStrangers(open))
      .get(`${account}/players/:user`, (c) => {
        const player = describePlayer(c.req.param('user'))
        const picture = `/images/account-subscriptions/${c.req.param('account')}/users/${c.req.param('user')}`
        // The address under the club's images is a default. It comes before the spread, so a
        // `pictureUrl` on the player replaces it.
        return player ? c.json({ pictureUrl: new URL(picture, c.req.url).href, ...player }) : c.notFound()
      })
      .post(`${account}/players`, async (c) => {
        // `statusId` is split off here so that it doesn't end up on the player record.
        const { statusId, ...input } = await readBody<PlayerInput>(c, ['lastName'])
        const id = randomUUID()
        // The generated id comes last, so an id in the body can't displace it. The team stays
        // blank until the squad route sets one.
        const player = scouted.put({ ...readPicture(input), firstName: input.firstName ?? '', teamId: '', id })
        const date = new Date().toISOString()
        // Stored after the player and under this account, so other accounts don't see this status.
        if (statusId) statuses.put({ id: `${c.req.param('account')}:${id}`, statusId, date, authorId: c.var.userId })
        return c.json(describePlayer(player.id), 201)
      })
      .put(`${account}/players/:user`, async (c) => {
        const input = await readBody<PlayerInput>(c, ['lastName'])
        // Looks among scouted players alone, so an id known just from the squad gets a 404 and
        // club players can't be changed here.
        const player = scouted.get(c.req.param('user'))
        if (!player) return c.notFound()
        // Fields that the body leaves out keep their stored values, since the input is spread over
        // the old record.
        scouted.put({ ...player, ...readPicture(input) })
        return c.json(describePlayer(player.id))
      })
      .put(`${account}/teams/:team/seasons/:season/squad`, async (c) => {
        const { userIds } = await readBody<{ userIds: string[] }>(c, ['userIds'])
        // An unknown id adds nothing to the array, so comparing lengths finds it. With three ids
        // of which one is unknown, two is less than three and the request is refused before any
        // player has moved.
        const newcomers = userIds.flatMap((id) => scouted.get(id) ?? [])
        if (newcomers.length < userIds.length) throw refuse(404, 'NO_PLAYER')
        const [teamId, seasonId] = [c.req.param('team'), c.req.param('season')]
        // The season replaces the player's earlier ones; it isn't added to them.
        for (const player of newcomers) scouted.put({ ...player, teamId, seasonIds: [seasonId] })
        return c.body(null, 204)
      })
      // A season for scouts runs from summer to summer.
      .get('/product/seasons', (c) => c.json({ seasons: listScoutingSeasons() }))
      .get(`${account}/statuses`, (c) => c.json({ statuses: playerStatuses }))
      .post(`${account}/user-statuses`, async (c) => {
        const { userIds } = await readBody<{ userIds: string[] }>(c, ['userIds'])
        return c.json({ userStatuses: listStatuses(c.req.param('account'), userIds, c.req.query('locale')) })
      })
      .put(`${account}/user-statuses`, async (c) => {
        const { userStatuses } = await readBody<UserStatusInput>(c, ['userStatuses'])
        const accountId = c.req.param('account')
        // All the statuses are checked before the first is stored, so one unknown or disabled
        // status leaves every player as before.
        if (
          !userStatuses.every(({ statusId }) => playerStatuses.some(({ id, disabled }) => id === statusId && !disabled))
        )
          throw refuse(400, 'UNKNOWN_STATUS')
        for (const { userId, statusId } of userStatuses) {
          const date = new Date().toISOString()
          statuses.put({ id: `${accountId}:${userId}`, statusId, date, authorId: c.var.userId })
        }
        const userIds = userStatuses.map(({ userId }) => userId)
        return c.json({ userStatuses: listStatuses(accountId, userIds, c.req.query('locale')) })
      })
      .post(`${account}/fulltext-additional-data`, async (c) => {
        const { userIds, teamIds } = await readBody<{ userIds: string[]; teamIds: string[] }>(c, ['userIds', 'teamIds'])
        // Lists and activities are gathered once for the whole request and shared by all the users
        // described below.
        const all = listsOf(c.req.param('account'))
        const activities = listActivities(c.var.userId, c.req.param('account'))
        // `shortlistsCount` counts lists, not places: a player in two categories of the same list
        // counts once.
        const describe = (userId: string): ScoutingUserData => ({
          currentTeam: findTeam(findPlayer(userId)?.teamId ?? ''),
          shortlistsCount: all.filter(({ categories }) => categories.some(holds(userId))).length,
          ...countActivities(activities, userId),
        })
        const describeTeam = (teamId: string): ScoutingTeamData => {
          // Searches the entered clubs for the team. The first competition found stands for it; if
          // there is none, `competition` is undefined and falls out of the JSON.
          const known = allClubs.all().flatMap((club) => club.teams.filter(({ id }) => id === teamId))
          const [competition] = listCompetitions(known, 0)
          return { competition: competition && { id: competition.id, name: competition.name } }
        }
        return c.json({
          userData: Object.fromEntries(userIds.map((id) => [id, describe(id)])),
          teamData: Object.fromEntries(teamIds.map((id) => [id, describeTeam(id)])),
        })
      })

      .get(`${account}/shortlist-folders`, (c) => {
        const accountId = c.req.param('account')
        // Each list appears once: inside the tree if it names a folder, or beside the tree if it
        // names none.
        return c.json({
          folders: buildFolders(accountId, c.var.userId),
          shortLists: listsOf(accountId)
            .filter(({ folderId }) => !folderId)
            .map((list) => summarise(list, c.var.userId)),
        })
      })
      .put(`${account}/shortlist-folders/:folder`, async (c) => {
        const folder = folders.get(c.req.param('folder'))
        if (folder?.accountSubscriptionId !== c.req.param('account')) throw refuse(404, 'NO_FOLDER')
        // The body is read and the role checked before `put` runs, so a refused share stores
        // nothing. The rest of the stored record still has the owner, members and groups that
        // `describeSharing` needs.
        const { id, label, ...shared } = folders.put({ ...folder, ...(await readShare(c, folder)) })
        return c.json({ id, label, sharing: describeSharing(shared, c.var.userId) })
      })
      .get(shortlist, (c) => c.json(describeList(expectList(c), c.var.userId)))
      .put(shortlist, async (c) => {
        const list = expectList(c)
        // Sharing doesn't touch `lastUpdateDate`, which follows changes to the players.
        return c.json(summarise(lists.put({ ...list, ...(await readShare(c, list)) }), c.var.userId))
      })
      .get(`${account}/user-shortlists/:user`, (c) => {
        const isIn = holds(c.req.param('user'))
        const found = listsOf(c.req.param('account')).filter(({ categories }) => categories.some(isIn))
        // The app's own spelling of the id in this answer alone.
        const respell = ({ categories, ...list }: ReturnType<typeof describeList>) => ({
          ...list,
          categories: categories.map((entry) => ({
            ...entry,
            players: entry.players.map(({ player, ...place }) => ({
              ...place,
              player: { ...player, korVelUserId: player?.korvelUserId },
            })),
          })),
        })
        return c.json({ shortlists: found.map((list) => respell(describeList(list, c.var.userId))) })
      })
      .post(`${account}/users-shortlists`, async (c) => {
        const { userIds } = await readBody<{ userIds: string[] }>(c, ['userIds'])
        // Gives the lists that hold the user, each with the categories concerned. A list without
        // the user returns an empty array, which `flatMap` removes.
        const findPlaces = (userId: string) =>
          listsOf(c.req.param('account')).flatMap(({ id, categories }) => {
            const categoryIds = categories.filter(holds(userId)).map((entry) => entry.id)
            return categoryIds.length > 0 ? { id, categoryIds } : []
          })
        return c.json({ users: Object.fromEntries(userIds.map((id) => [id, findPlaces(id)])) })
      })
      .post(category, async (c) => {
        const { userId } = await readBody<{ userId: string }>(c, ['userId'])
        if (!findPlayer(userId)) throw refuse(404, 'NO_PLAYER')
        // Each place has its own id apart from the user's, so one place can be removed without
        // touching another that holds the same player.
        const place = { id: randomUUID(), userId }
        changePlayers(c, (places) => [...places, place])
        return c.json({ id: place.id, player: describeEntry(userId) }, 201)
      })
      .delete(`${category}/:place`, (c) => {
        // An id that matches no place removes nothing, and the answer is still 204; the list's
        // update date moves all the same.
        changePlayers(c, (places) => places.filter(({ id }) => id !== c.req.param('place')))
        return c.body(null, 204)
      })
  )
}
