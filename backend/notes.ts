/*
 * Serves the page in which notes are written and the routes to search, create, change, share, pin
 * and delete them. Whatever a request does with an existing note depends on roleOf, which gives
 * the viewer's role or undefined if the note is not theirs to see. Lists are filtered by it and
 * single notes answer 404 without it. Notes leave through describe, which shapes them for the one
 * who reads, with that person's own pin and role.
 */
import { randomUUID } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { type Context, Hono } from 'hono'
import type { NotesSearch, SharingInput } from '#/api/services/notes'
import type { NoteInput, NoteLink, NoteRecord } from '#/club/notes/noteRecords'
import { SharingRole } from '#/model/enums'
import { bundlePage, pages } from './bundlePage'
import type { ClubEvent } from './demo/clubEvents'
import { createDocuments } from './demo/documents'
import { type ClubNote, createNotes, scoutingGroups } from './demo/notes'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import { readBody } from './requests'
import type { SignedIn } from './session'

/** The page in which notes are written. It stores nothing: the app hands it the text and takes it back. */
export const noteEditorRoutes = () =>
  new Hono()
    .get('/note-editor', (c) => {
      // Everything not listed is blocked by default-src, including requests made by the page's
      // script. Scripts load from the same origin only, styles may be inline, and images must be
      // embedded as data.
      c.header(
        'content-security-policy',
        "default-src 'none'; script-src 'self'; style-src 'unsafe-inline'; img-src data:",
      )
      // The file is read at every request, so a changed page shows without a restart.
      return c.html(readFileSync(join(pages, 'noteEditor.html'), 'utf8'))
    })
    .get('/note-editor.js', async (c) =>
      c.body(await bundlePage('noteEditor'), 200, { 'content-type': 'text/javascript' }),
    )

const notes = '/notes/account-subscriptions/:account'
const account = '/scouting/account-subscriptions/:account'

/** The notes of scouts, each seen by its owner and by whom it is shared with. */
export const noteRoutes = (open: OpenCollection, season: ClubEvent[]) => {
  const members = createMembers(open)
  const all = open('notes', createNotes(season))
  const groups = open('scoutingGroups', scoutingGroups)
  const documents = open('documents', createDocuments(season))

  const nameOf = (userId: string) => {
    // For an unknown user the names are undefined and vanish from the JSON, which leaves the id
    // alone.
    const { firstName, lastName } = members.get(userId) ?? {}
    return { id: userId, firstName, lastName }
  }
  const roleOf = (userId: string, note: ClubNote) => {
    // The owner is an editor even though no share says so.
    if (note.ownerId === userId) return SharingRole.Editor
    const shares = [
      ...note.users.filter((share) => share.userId === userId),
      ...note.groups.filter(({ groupId }) => groups.get(groupId)?.userIds.includes(userId)),
    ]
    // The strongest share wins: somebody who may only read directly but is an editor through a
    // group gets Editor. Without any share the result is undefined, which callers take as not
    // visible.
    return shares.some(({ role }) => role === SharingRole.Editor) ? SharingRole.Editor : shares[0]?.role
  }
  const describeSharing = (userId: string, note: ClubNote): NoteRecord['sharing'] => ({
    owner: nameOf(note.ownerId),
    users: note.users.map(({ userId: id, role }) => ({ user: nameOf(id), role })),
    groups: note.groups.map(({ groupId: id, role }) => ({ group: { id, name: groups.get(id)?.name ?? '' }, role })),
    connectedUserRole: roleOf(userId, note),
  })
  const describe = (userId: string, note: ClubNote) => {
    const { id, title, content, tags, links, context, createdAt, lastUpdatedAt, lastUpdatedById, pinnedBy, legacyId } =
      note
    // The list of who pinned the note stays here; the reader learns only about their own pin. A
    // note that was never shared carries the viewer's role without owner or lists.
    return {
      ...{ id, title, content, tags, links, context, createdAt, lastUpdatedAt, legacyId },
      pinned: pinnedBy.includes(userId),
      lastUpdatedBy: nameOf(lastUpdatedById),
      sharing: note.wasNeverShared ? { connectedUserRole: roleOf(userId, note) } : describeSharing(userId, note),
      numberOfFiles: documents.all().filter(({ linkedEntityId }) => linkedEntityId === id).length,
    }
  }

  // Filtering makes a new array, so sorting doesn't reorder the one that the collection returned.
  // Newest notes come first, an order that the paging of the search builds on.
  const listVisible = (c: Context<SignedIn>) =>
    all
      .all()
      .filter((note) => note.accountSubscriptionId === c.req.param('account') && roleOf(c.var.userId, note))
      .sort((one, other) => other.createdAt.localeCompare(one.createdAt))

  const isWanted = (userId: string, search: NotesSearch) => (note: ClubNote) => {
    const { tags = [], onlyPinned, owners, includeSharedNotes = true, dateRange } = search
    const link = search.link as NoteLink | null
    if (dateRange && note.createdAt > dateRange.endDate) return false
    if (link && !note.links.some(({ id }) => id === link.id)) return false
    if (onlyPinned && !note.pinnedBy.includes(userId)) return false
    // A note needs all the wanted tags, not just one. With no tags wanted, each note passes.
    if (!tags.every((tag) => note.tags.includes(tag))) return false
    // With shared notes excluded, only those of the named owners remain, and none if no owners are
    // named.
    return includeSharedNotes || Boolean(owners?.includes(note.ownerId))
  }

  return new Hono<SignedIn>()
    .use(`${notes}/*`, refuseStrangers(open))
    .post(`${notes}/search`, async (c) => {
      const search = await readBody<NotesSearch>(c, ['limit'])
      const found = listVisible(c).filter(isWanted(c.var.userId, search))
      // The page starts after the note that refId names: found at index 19, it gives 20. If that
      // note is no longer among the results, findIndex gives -1 and the page starts at 0 again.
      // The total below counts all matches, not just the page.
      const start = search.refId ? found.findIndex(({ id }) => id === search.refId) + 1 : 0
      return c.json({
        notes: found.slice(start, start + search.limit).map((note) => describe(c.var.userId, note)),
        total: found.length,
      })
    })
    .post(`${notes}/note-tags`, async (c) => {
      const { prefix } = await readBody<{ prefix: string }>(c, [])
      // Tags are collected from visible notes alone, so suggestions don't reveal those of others.
      const tags = new Set(listVisible(c).flatMap((note) => note.tags))
      return c.json({ tags: [...tags].filter((tag) => tag.startsWith(prefix)).sort() })
    })
    .post(`${notes}/notes`, async (c) => {
      const { context, title, content, tags, links } = await readBody<NoteInput>(c, ['context', 'title'])
      const now = new Date().toISOString()
      // The fields are picked one by one, so a body can't set the owner, the shares or the dates.
      const note = all.put({
        ...{ context, title, content, tags, links },
        id: randomUUID(),
        accountSubscriptionId: c.req.param('account'),
        ownerId: c.var.userId,
        users: [],
        groups: [],
        pinnedBy: [],
        createdAt: now,
        lastUpdatedAt: now,
        lastUpdatedById: c.var.userId,
      })
      return c.json(describe(c.var.userId, note), 201)
    })
    .on(['GET', 'PUT', 'DELETE'], [`${notes}/notes/:note`, `${notes}/notes/:note/:aspect`], async (c) => {
      const { userId } = c.var
      const note = all.get(c.req.param('note'))
      const role = note && roleOf(userId, note)
      // A note that doesn't exist, one that isn't shared with the viewer and one of another
      // account get the same answer.
      if (!role || note.accountSubscriptionId !== c.req.param('account')) return c.notFound()
      const aspect = c.req.param('aspect' as never) as string | undefined
      // Pinning comes before the check for changes, because everybody who sees a note may pin it
      // for themselves, whatever their role.
      if (aspect === 'pin') {
        const { pinned } = await readBody<{ pinned: boolean }>(c, ['pinned'])
        // Taking the user out first keeps pins unique: if a pins again in [a, b], the list becomes
        // [b, a].
        const others = note.pinnedBy.filter((id) => id !== userId)
        all.put({ ...note, pinnedBy: pinned ? [...others, userId] : others })
        return c.body(null, 204)
      }
      if (c.req.method === 'GET') return c.json(describe(userId, note))
      // Sharing and deleting are for the owner, while the text may be changed by any editor. An
      // editor through a share can thus save the title but gets 403 for the sharing.
      const mayChange = aspect || c.req.method === 'DELETE' ? note.ownerId === userId : role === SharingRole.Editor
      if (!mayChange) return c.json({ code: 'FORBIDDEN' }, 403)
      if (c.req.method === 'DELETE') {
        all.remove(note.id)
        return c.body(null, 204)
      }
      if (aspect === 'sharing') {
        const { users, groups: shared } = await readBody<SharingInput>(c, ['users', 'groups'])
        // From now on the owner and the lists are described, even if the lists are emptied again
        // later.
        return c.json(describeSharing(userId, all.put({ ...note, users, groups: shared, wasNeverShared: false })))
      }
      const { title, content, tags, links } = await readBody<NoteInput>(c, ['title'])
      const lastUpdatedAt = new Date().toISOString()
      // Owner, shares, pins and context come from the stored note. Only this branch moves the date
      // of the last update; pinning and sharing leave it.
      return c.json(
        describe(userId, all.put({ ...note, title, content, tags, links, lastUpdatedAt, lastUpdatedById: userId })),
      )
    })

    .get(`${account}/users`, refuseStrangers(open), (c) => {
      // Anybody in the account without a player's role counts here.
      const isScout = ({ playerId, accountSubscriptionIds }: ReturnType<typeof members.all>[number]) =>
        !playerId && accountSubscriptionIds.includes(c.req.param('account'))
      return c.json({
        users: members
          .all()
          .filter(isScout)
          .map(({ userId }) => nameOf(userId)),
      })
    })
    .get(`${account}/groups`, refuseStrangers(open), (c) => {
      const own = groups.all().filter(({ accountSubscriptionId }) => accountSubscriptionId === c.req.param('account'))
      // The members of a group are not sent, only its id and name.
      return c.json({ groups: own.map(({ id, name }) => ({ id, name })) })
    })
}
