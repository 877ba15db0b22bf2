import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import type { FileInput, FileSearch } from '#/api/services/notes'
import { VisibilityCalendarEventFile } from '#/model/enums'
import { type ClubDocument, createDocuments } from './demo/documents'
import { createSeasons } from './demo/season'
import { createMembers } from './members'
import type { OpenCollection } from './records'
import { readBody } from './requests'
import type { SignedIn } from './session'
import type { Storage } from './storage'

const isWanted = (document: ClubDocument, search: FileSearch) => {
  const { type, date = '', userIds = [], linkedEntityId } = document
  if (search.types?.length && !(type && search.types.includes(type))) return false
  if (search.linkedEntityId && search.linkedEntityId !== linkedEntityId) return false
  if (search.userIds?.length && !search.userIds.some((userId) => userIds.includes(userId))) return false
  return date >= (search.startDate ?? '') && (!search.endDate || date <= search.endDate)
}

export const documentRoutes = (open: OpenCollection, storage: Storage) => {
  const documents = open('documents', createDocuments(createSeasons(new Date())))
  const members = createMembers(open)

  const maySee = (userId: string, { visibility, authorId, userIdsWithVisibility = [] }: ClubDocument) => {
    if (userId === authorId) return true
    if (visibility) return visibility === VisibilityCalendarEventFile.All
    const isPlayer = Boolean(members.get(userId)?.playerId)
    return !isPlayer || userIdsWithVisibility.some((user) => user.userId === userId && user.canSee)
  }
  const mayChange = (userId: string, { authorId }: ClubDocument) =>
    userId === authorId || !members.get(userId)?.playerId

  const describe = (c: Context, { authorId, fileId, ...document }: ClubDocument) => {
    const { firstName, lastName } = members.get(authorId) ?? {}
    return { ...document, url: storage.urlOf(c, fileId), user: { id: authorId, firstName, lastName } }
  }

  const search = async (c: Context<SignedIn>) => {
    const wanted = await readBody<FileSearch>(c, ['limit'])
    const { offset = 0, limit } = wanted
    const found = documents
      .all()
      .filter((document) => isWanted(document, wanted) && maySee(c.var.userId, document))
      .sort((one, other) => (other.date ?? '').localeCompare(one.date ?? ''))
    const files = found.slice(offset, offset + limit).map((document) => describe(c, document))
    return c.json({ files, total: found.length, count: files.length })
  }

  return new Hono<SignedIn>()
    .post('/product/files/search', search)
    .post('/product/account-subscriptions/:account/files/search', search)
    .post('/product/account-subscriptions/:account/files', async (c) => {
      const { input, url = '', ...details } = await readBody<FileInput>(c, ['title', 'type'])
      if (!input && !url) return c.json({ code: 'NO_CONTENT' }, 400)
      const fileId = input ? storage.save(input.mimeType, input.name, input.fileContent) : (url.split('/').pop() ?? '')
      const document = documents.put({
        ...details,
        id: randomUUID(),
        fileId,
        mimeType: input?.mimeType ?? storage.mimeTypeOf(url),
        date: new Date().toISOString(),
        authorId: c.var.userId,
      })
      return c.json(describe(c, document), 201)
    })
    .on(['PUT', 'DELETE'], '/product/account-subscriptions/:account/files/:fileId', async (c) => {
      const document = documents.get(c.req.param('fileId'))
      if (!document) return c.notFound()
      if (!mayChange(c.var.userId, document)) return c.json({ code: 'FORBIDDEN' }, 403)
      if (c.req.method === 'DELETE') {
        documents.remove(document.id)
        return c.body(null, 204)
      }
      const { url: _url, input: _input, ...details } = await readBody<FileInput>(c, ['title'])
      return c.json(describe(c, documents.put({ ...document, ...details })))
    })
}
