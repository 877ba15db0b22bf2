/*
 * Stores uploaded files in two halves under one id: a record with name, type and announced length,
 * and the bytes themselves in a folder or in memory. Uploads arrive in pieces through the tus
 * routes or whole through save, and both ways begin with create. The file routes serve the bytes
 * again, along with the demo files.
 */
import { randomUUID } from 'node:crypto'
import { appendFileSync, existsSync, mkdirSync, readFileSync, statSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { type Context, Hono } from 'hono'
import { demoFiles } from './demo/documents'
import type { OpenCollection } from './records'
import { originOf } from './requests'
import type { SignedIn } from './session'

/** A file on its way or complete. */
type StoredContent = { id: string; length: number; mimeType: string; name: string }

const protocol = { 'tus-resumable': '1.0.0' }

/**
 * The header holds comma-separated pairs of a key and a base64 value. A key without a value gets
 * an empty text, and a missing header yields no usable key, so the caller's defaults apply.
 */
const readMetadata = (header = '') => {
  const pairs = header.split(',').map((pair) => pair.trim().split(' '))
  return Object.fromEntries(pairs.map(([key, value = '']) => [key, Buffer.from(value, 'base64').toString()]))
}

type Files = {
  /** Adds to a file, which begins with its first piece. */
  append: (id: string, piece: Uint8Array) => void
  sizeOf: (id: string) => number
  read: (id: string) => Buffer<ArrayBuffer> | undefined
}

/**
 * Appending creates the file when it isn't there, but sizeOf throws for a missing one, so a first
 * append has to come before it.
 */
const keepInFolder = (folder: string): Files => ({
  append: (id, piece) => {
    mkdirSync(folder, { recursive: true })
    appendFileSync(join(folder, id), piece)
  },
  sizeOf: (id) => statSync(join(folder, id)).size,
  read: (id) => (existsSync(join(folder, id)) ? readFileSync(join(folder, id)) : undefined),
})

/**
 * Each append builds a new buffer from the old bytes and the piece; the contents end with the
 * process.
 */
const keepInMemory = (): Files => {
  const files = new Map<string, Buffer<ArrayBuffer>>()
  return {
    append: (id, piece) => files.set(id, Buffer.concat([files.get(id) ?? Buffer.alloc(0), piece])),
    sizeOf: (id) => files.get(id)?.length ?? 0,
    read: (id) => files.get(id),
  }
}

/** What the files hold lies beside the records, and like them in memory where no file keeps them. */
export const createStorage = (open: OpenCollection, recordsFile?: string) => {
  const contents = open<StoredContent>('contents')
  // With records in data/club.json, for example, the files lie in data/files.
  const files = recordsFile ? keepInFolder(join(dirname(recordsFile), 'files')) : keepInMemory()
  const urlOf = (c: Context, id: string) => `${originOf(c)}/storage/files/${id}`

  const create = (mimeType: string, name: string, length: number, content = Buffer.alloc(0)) => {
    const stored = contents.put({ id: randomUUID(), length, mimeType, name })
    // Even empty content is appended, so that the file exists in the folder before an upload asks
    // for its size.
    files.append(stored.id, content)
    return stored
  }

  /** Resumable uploads: a file is announced, then sent in pieces, each from where the last one ended. */
  const uploadRoutes = new Hono<SignedIn>()
    .post('/storage/files-chunk/', (c) => {
      const { filename = '', filetype = '' } = readMetadata(c.req.header('upload-metadata'))
      const { id } = create(filetype, filename, Number(c.req.header('upload-length')))
      return c.body(null, 201, { ...protocol, location: `${originOf(c)}/storage/files-chunk/${id}` })
    })
    .on(['GET', 'PATCH'], '/storage/files-chunk/:id', async (c) => {
      const content = contents.get(c.req.param('id'))
      if (!content) return c.notFound()
      // A function, because the offset must be read after the piece is added: a PATCH of 5 bytes
      // to an empty file has to answer 5, not 0.
      const headers = () => ({ ...protocol, 'upload-offset': String(files.sizeOf(content.id)) })
      if (c.req.method !== 'PATCH') return c.body(null, 200, { ...headers(), 'upload-length': String(content.length) })
      // A piece must begin exactly where the held bytes end, otherwise one that is sent twice
      // would be appended twice. A missing header becomes NaN and is refused too.
      if (Number(c.req.header('upload-offset')) !== files.sizeOf(content.id))
        return c.json({ code: 'WRONG_OFFSET' }, 409)
      files.append(content.id, Buffer.from(await c.req.arrayBuffer()))
      return c.body(null, 204, headers())
    })
    .get('/storage/files-chunk/:id/info', (c) => {
      const content = contents.get(c.req.param('id'))
      return content ? c.json({ id: content.id, url: urlOf(c, content.id) }) : c.notFound()
    })

  /** Pictures and browsers can't send a header, so the token comes with the address. */
  const fileRoutes = (userOf: (token: string) => string | undefined) =>
    new Hono().get('/storage/files/:id', (c) => {
      if (!userOf(c.req.query('jwt') ?? '')) return c.json({ code: 'UNAUTHORIZED' }, 401)
      const { id } = c.req.param()
      const demoFile = demoFiles[id]
      const stored = contents.get(id)
      // The files are read only for an id that has a record, so other text from the address never
      // becomes part of a folder path.
      const content = stored && files.read(id)
      if (demoFile) return c.body(demoFile.content, 200, { 'content-type': demoFile.mimeType })
      // An empty file is still a buffer and is served; only a missing record or missing bytes give
      // a 404.
      return content ? c.body(content, 200, { 'content-type': stored.mimeType }) : c.notFound()
    })

  return {
    uploadRoutes,
    fileRoutes,
    /** Keeps what came inside another request. */
    save: (mimeType: string, name: string, base64: string) => {
      // The length is that of the decoded bytes, not of the text: 8 base64 characters without
      // padding are 6 bytes.
      const content = Buffer.from(base64, 'base64')
      return create(mimeType, name, content.length, content).id
    },
    urlOf,
    /** A stored file; undefined for an address elsewhere. */
    find: (url: string) => contents.get(url.split('/').pop() ?? ''),
  }
}

export type Storage = ReturnType<typeof createStorage>
