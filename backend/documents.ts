/*
 * Serves the files that hang on events, consultations, allergies and notes: searching, uploading
 * or linking, editing and deleting them. Search runs each document through isWanted, for what was
 * asked, and maySee, for who is asking, then sorts and cuts the page. Editing and deletion find
 * the record first and then ask mayChange, which builds on maySee. Every document that goes out
 * passes through describe, which swaps the internal ids for an address and an author. Team
 * questions are answered through the event that a document is linked to.
 */
import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import type { FileInput, FileSearch } from '#/api/services/notes'
import { Assignment, CalendarEventTypes, FileType, VisibilityCalendarEventFile } from '#/model/enums'
import { type ClubEvent, getGenericId } from './demo/clubEvents'
import { type ClubDocument, createDocuments } from './demo/documents'
import type { Consultation, StoredAllergy } from './demo/medical'
import type { ClubNote } from './demo/notes'
import { createMedicalRights } from './medicalRights'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { readBody } from './requests'
import type { SignedIn } from './session'
import type { Storage } from './storage'

const files = '/product/account-subscriptions/:account/files'
/**
 * The element type admits undefined so that includes takes a document's optional type as it is; a
 * document without a type doesn't count as medical.
 */
const medicalTypes: (FileType | undefined)[] = [FileType.Medical, FileType.Allergy, FileType.Paramedical]
const assignmentsToAll: (Assignment | null | undefined)[] = [
  Assignment.AssignedToAllPlayers,
  Assignment.AssignedAndVisibleToAllPlayers,
]

export const documentRoutes = (open: OpenCollection, storage: Storage, season: ClubEvent[]) => {
  const documents = open('documents', createDocuments(season))
  const events = open('events', season)
  const members = createMembers(open)
  const medicalRightsOf = createMedicalRights(open)

  /** Documents of a game hang on its details. */
  const findEvent = (id: string | null | undefined) =>
    events.get(id ?? '') ?? events.all().find((event) => getGenericId(event.id, event.game?.context) === id)
  /** What a document's card tells of its entity, and what opens it. */
  const describeEntity = (id: string | null | undefined): ClubDocument['additionalData'] => {
    // An event is tried first, and only an event gives a team and a groupingId. When the id was
    // built from event and context, groupingId is still the plain id of the event.
    const event = findEvent(id)
    if (event) {
      const isPlayerSession = event.type === CalendarEventTypes.PlayerSession
      return { linkedEntityLabel: event.label, teamId: event.teamId, isPlayerSession, groupingId: event.id }
    }
    // Tried in turn until one gives a label; an id that none of them knows leaves the label
    // undefined instead of failing.
    const linkedEntityLabel =
      open<Consultation>('consultations').get(id ?? '')?.consultationReasonId ??
      open<StoredAllergy>('allergies').get(id ?? '')?.name ??
      open<ClubNote>('notes').get(id ?? '')?.title
    return { linkedEntityLabel }
  }

  // The team comes from the linked event, so a document for all players reaches those who play in
  // that team, not everybody in the club.
  const playsFor = (userId: string, { linkedEntityId }: ClubDocument) =>
    Boolean(members.get(userId)?.playedTeamIds.includes(findEvent(linkedEntityId)?.teamId ?? ''))
  // Tells whom a document is about, not who may open it: an entry in userIdsWithVisibility counts
  // even when its canSee is false. An assignment to all players settles the matter by team alone,
  // and the lists of names are then not looked at.
  const concerns = (userId: string, document: ClubDocument) => {
    const { userIds = [], userIdsWithVisibility = [], assignment } = document
    if (assignmentsToAll.includes(assignment)) return playsFor(userId, document)
    return userIds.includes(userId) || userIdsWithVisibility.some((user) => user.userId === userId)
  }

  const isWanted = (document: ClubDocument, search: FileSearch) => {
    const { type, date = '', linkedEntityId } = document
    // An empty list of types is no filter, but as soon as one type is wanted, documents without a
    // type drop out.
    if (search.types?.length && !(type && search.types.includes(type))) return false
    if (search.linkedEntityId && search.linkedEntityId !== linkedEntityId) return false
    if (search.userIds?.length && !search.userIds.some((userId) => concerns(userId, document))) return false
    // Dates are compared as text, which follows time as long as both sides are ISO strings of the
    // same form. Both bounds are inclusive, and a missing endDate leaves the range open.
    return date >= (search.startDate ?? '') && (!search.endDate || date <= search.endDate)
  }

  // The first rule that applies decides: account, authorship, explicit visibility, then the rules
  // for players and those for staff. The order matters. An author, for instance, sees their own
  // document even if its visibility is not All, because authorship is asked first.
  const maySee = (userId: string, document: ClubDocument) => {
    const { accountSubscriptionId, visibility, authorId, assignment, type, userIdsWithVisibility = [] } = document
    const member = members.get(userId)
    if (!member?.accountSubscriptionIds.includes(accountSubscriptionId)) return false
    if (userId === authorId) return true
    if (visibility) return visibility === VisibilityCalendarEventFile.All
    // AssignedToAllPlayers doesn't by itself open a document to players; the variant that is also
    // visible does, for those in the event's team. Otherwise a player needs an entry of their own
    // with canSee set.
    if (member.playerId) {
      const isForAll = assignment === Assignment.AssignedAndVisibleToAllPlayers
      return isForAll
        ? playsFor(userId, document)
        : userIdsWithVisibility.some((user) => user.userId === userId && user.canSee)
    }
    if (!medicalTypes.includes(type)) return true
    // Only medical types get this far. Rights are looked up for the reader together with the first
    // person that the document names, and either right is enough.
    const { isMedical, isParamedical } = medicalRightsOf(userId, document.userIds?.[0])
    return isMedical || isParamedical
  }
  // Staff may change what they may see, while players may change only what they wrote. A user
  // without a member record passes the playerId test but then fails in maySee.
  const mayChange = (userId: string, document: ClubDocument) =>
    userId === document.authorId || (!members.get(userId)?.playerId && maySee(userId, document))

  // An author without a member record keeps the id in the answer, just without names.
  const describe = (c: Context, { authorId, fileId, accountSubscriptionId: _, ...document }: ClubDocument) => {
    const { firstName, lastName } = members.get(authorId) ?? {}
    return { ...document, url: storage.urlOf(c, fileId), user: { id: authorId, firstName, lastName } }
  }

  const search = async (c: Context<SignedIn>) => {
    const wanted = await readBody<FileSearch>(c, ['limit'])
    const { offset = 0, limit } = wanted
    // Both search paths end here. Without an account in the path the parameter is undefined, which
    // the list contains, so nothing drops out; with account "a" only documents of "a" stay.
    const found = documents
      .all()
      .filter((document) => isWanted(document, wanted) && maySee(c.var.userId, document))
      .filter(({ accountSubscriptionId }) => [accountSubscriptionId, undefined].includes(c.req.param('account')))
      .sort((one, other) => (other.date ?? '').localeCompare(one.date ?? ''))
    // Cut after sorting, newest first: offset 20 and limit 10 give the 21st to 30th document,
    // while total still counts all that matched.
    const files = found.slice(offset, offset + limit).map((document) => describe(c, document))
    return c.json({ files, total: found.length, count: files.length })
  }

  return new Hono<SignedIn>()
    .post('/product/files/search', search)
    .post(`${files}/search`, search)
    .post(files, async (c) => {
      const accountSubscriptionId = c.req.param('account') ?? ''
      const isOfAccount = members.get(c.var.userId)?.accountSubscriptionIds.includes(accountSubscriptionId)
      // Asked before the body is read, so a refused upload stores nothing.
      if (!isOfAccount) return c.json({ code: 'FORBIDDEN' }, 403)
      const { input, url, ...details } = await readBody<FileInput>(c, ['title', 'type'])
      const address = url ?? ''
      if (!input && !address) return c.json({ code: 'NO_CONTENT' }, 400)
      // New content is saved under an id of its own. A link keeps only its last segment, so an
      // address ending in "/abc" gives the fileId "abc".
      const fileId = input
        ? storage.save(input.mimeType, input.name, input.fileContent)
        : (address.split('/').pop() ?? '')
      // The request's details are spread first so that the id, author, account and date set here
      // win over fields of the same name in the body.
      const document = documents.put({
        ...details,
        accountSubscriptionId,
        additionalData: describeEntity(details.linkedEntityId),
        id: randomUUID(),
        fileId,
        mimeType: input?.mimeType ?? storage.find(address)?.mimeType,
        date: new Date().toISOString(),
        authorId: c.var.userId,
      })
      return c.json(describe(c, document), 201)
    })
    .on(['PUT', 'DELETE'], `${files}/:fileId`, async (c) => {
      const document = documents.get(c.req.param('fileId'))
      if (!document) return c.notFound()
      if (!mayChange(c.var.userId, document)) return c.json({ code: 'FORBIDDEN' }, 403)
      if (c.req.method === 'DELETE') {
        documents.remove(document.id)
        return c.body(null, 204)
      }
      // Both are taken out so that they don't end up in the record; sending new content with an
      // edit doesn't replace the file. Fields that the body leaves out keep their stored values.
      const { url: _url, input: _input, ...details } = await readBody<FileInput>(c, ['title'])
      return c.json(describe(c, documents.put({ ...document, ...details })))
    })
}
