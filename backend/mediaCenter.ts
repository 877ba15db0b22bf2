/*
 * Serves the club's media center: its tree of categories, lists of documents, their files and a
 * count of views. A list is made by the shared list function, which collects the documents of a
 * main category, hands them to a Select for filtering or sorting and then cuts the result. Views
 * are kept per user and document, and both the most viewed and the last viewed list are derived
 * from them.
 */
import { serveStatic } from '@hono/node-server/serve-static'
import { type Context, Hono } from 'hono'
import type { MediaCategory } from '#/api/services/notes'
import { type ClubMediaDocument, createMediaDocuments, mediaCategories } from './demo/mediaCenter'
import type { OpenCollection } from './records'
import { originOf, readBody } from './requests'
import type { SignedIn } from './session'

/** How often somebody has opened a document. */
type Views = { id: string; documentId: string; userId: string; count: number; lastAt: string }

const defaultCount = 10

/**
 * Flattens the tree with the parent first: a category a with child b, which has child c, gives a,
 * b, c.
 */
const getIds = ({ id, children = [] }: MediaCategory): string[] => [id, ...children.flatMap(getIds)]

/** Pictures and browsers can't send a header; these files are for everybody who has their address. */
export const mediaFileRoutes = () =>
  new Hono().use(
    '/media-center/*',
    serveStatic({ root: 'backend/demo', rewriteRequestPath: (path) => path.replace('media-center', 'mediaCenter') }),
  )

export const mediaCenterRoutes = (open: OpenCollection) => {
  // Documents are created once for the router, while views live in a collection and change with
  // the requests.
  const documents = createMediaDocuments()
  const views = open<Views>('mediaViews')

  // The slash at the end of the base matters: 'a.pdf' resolves to a path below media-center, and
  // without the slash it would take the place of that segment.
  const getAddress = (c: Context, file?: string | null) =>
    file ? new URL(file, `${originOf(c)}/media-center/`).href : undefined
  // Starts from the number the document brings along: 5 earlier views and two users with 2 and 1
  // make 8.
  const countViews = ({ id, views: earlier = 0 }: ClubMediaDocument) =>
    views.all().reduce((sum, { documentId, count }) => (documentId === id ? sum + count : sum), earlier)
  const describe = (c: Context, document: ClubMediaDocument) => {
    // The two fields are taken out because they serve filtering and aren't part of the answer. The
    // document's own views are replaced by the full count.
    const { categoryId: _categoryId, isImportant: _isImportant, ...fields } = document
    const { file, illustration } = document
    return {
      ...fields,
      file: getAddress(c, file),
      illustration: getAddress(c, illustration),
      views: countViews(document),
    }
  }
  // Works down the tree, so pictures of subcategories get full addresses too.
  const describeCategory = (c: Context, category: MediaCategory): MediaCategory => ({
    ...category,
    image: getAddress(c, category.image),
    children: category.children?.map((child) => describeCategory(c, child)),
  })

  // Gets the context as well, because the last viewed documents depend on who is asking.
  type Select = (documents: ClubMediaDocument[], c: Context<SignedIn>) => ClubMediaDocument[]
  /** Answers documents of a whole media center. */
  const list = (select: Select) => (c: Context<SignedIn>) => {
    // Main categories alone are searched here; the id of a subcategory gives 404.
    const mediaCenter = mediaCategories.find(({ id }) => id === c.req.param('id'))
    if (!mediaCenter) return c.notFound()
    const categoryIds = getIds(mediaCenter)
    // Selecting comes before the cut, so the count applies to the sorted or filtered documents and
    // not to the first ones stored.
    const found = select(
      documents.filter(({ categoryId }) => categoryIds.includes(categoryId)),
      c,
    )
    const count = Number(c.req.query('count') ?? defaultCount)
    return c.json({ documents: found.slice(0, count).map((document) => describe(c, document)) })
  }

  // Newest first. Documents without a date compare as '' and go to the end. toSorted leaves the
  // list it is given in its order.
  const getLastAdded: Select = (all) =>
    all.toSorted((one, other) => (other.createdAt ?? '').localeCompare(one.createdAt ?? ''))
  const getMostViewed: Select = (all) => all.toSorted((one, other) => countViews(other) - countViews(one))
  // Starts from the user's views, as they hold the order. A view of a document outside this media
  // center finds no match and adds nothing.
  const getLastViewed: Select = (all, c) =>
    views
      .all()
      .filter(({ userId }) => userId === c.var.userId)
      .sort((one, other) => other.lastAt.localeCompare(one.lastAt))
      .flatMap(({ documentId }) => all.filter(({ id }) => id === documentId))

  return new Hono<SignedIn>()
    .get('/documents/category/main/:id', (c) => {
      const mediaCenter = mediaCategories.find(({ id }) => id === c.req.param('id'))
      return mediaCenter ? c.json(describeCategory(c, mediaCenter)) : c.notFound()
    })
    .get(
      '/documents/document/important/main/:id',
      list((all) => all.filter(({ isImportant }) => isImportant)),
    )
    .get('/documents/document/last/added/category/:id', list(getLastAdded))
    .get('/documents/document/most/viewed/category/:id', list(getMostViewed))
    .get('/documents/document/last/viewed/category/:id', list(getLastViewed))
    .get('/documents/document/category/:id', (c) => {
      // Documents of subcategories are not included, and the list isn't cut to a count.
      const found = documents.filter(({ categoryId }) => categoryId === c.req.param('id'))
      return c.json({ documents: found.map((document) => describe(c, document)) })
    })
    .get('/documents/document/:id', (c) => {
      const document = documents.find(({ id }) => id === c.req.param('id'))
      return document ? c.json(describe(c, document)) : c.notFound()
    })
    .post('/documents/document/view', async (c) => {
      const { documentId, userId } = await readBody<{ documentId: string; userId: string }>(c, ['documentId', 'userId'])
      // Views can be recorded for oneself only, though the body names the user.
      if (userId !== c.var.userId) return c.json({ code: 'FORBIDDEN' }, 403)
      if (!documents.some(({ id }) => id === documentId)) return c.notFound()
      // One record for each user and document: opening it again replaces the record with a higher
      // count and a new time instead of adding another.
      const id = `${userId}-${documentId}`
      const count = (views.get(id)?.count ?? 0) + 1
      views.put({ id, documentId, userId, count, lastAt: new Date().toISOString() })
      return c.body(null, 204)
    })
}
