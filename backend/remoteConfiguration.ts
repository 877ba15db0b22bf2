/*
 * Stores records by class name and id and serves them over HTTP, filtered by a JSON condition in
 * the `where` query. Reading narrows the records to one class and then passes their fields through
 * `matches`, which relies on `isMet` for single fields. Writing and deleting build the same
 * `className/id` key as the demo records, so a PUT can replace one of those.
 */
import { Hono } from 'hono'
import { AppProducts } from '#/model/enums'
import type { OpenCollection } from './records'

type Fields = Record<string, unknown>
type Remote = { id: string; className: string; fields: Fields }
type Condition = { $ne?: unknown; $exists?: boolean } | string | number | boolean
type Where = { [field: string]: Condition } & { $or?: Where[]; $and?: Where[] }

/**
 * A plain condition on a list is met when the list contains it, otherwise the two must be strictly
 * equal.
 */
const isMet = (value: unknown, condition: Condition) => {
  if (typeof condition !== 'object') return Array.isArray(value) ? value.includes(condition) : value === condition
  // A field that is absent also meets `$ne`, unless the condition names undefined itself.
  if ('$ne' in condition) return value !== condition.$ne
  // Null counts as absent, so `{"$exists": false}` accepts it.
  return (value !== undefined && value !== null) === condition.$exists
}

/**
 * Every part has to hold. An empty `$or` matches nothing, while an empty `$and` excludes nothing.
 */
const matches = (fields: Fields, { $or, $and, ...conditions }: Where): boolean =>
  Object.entries(conditions).every(([field, condition]) => isMet(fields[field], condition as Condition)) &&
  (!$or || $or.some((where) => matches(fields, where))) &&
  (!$and || $and.every((where) => matches(fields, where)))

const demoLinks: Remote[] = Object.values(AppProducts).map((product) => ({
  id: `AppLinks/${product}`,
  className: 'AppLinks',
  fields: {
    product,
    links: [
      { id: 'legalNotice', link: 'https://club.example/legal-notice', icon: 'file-document-outline' },
      { id: 'privacy', link: 'https://club.example/privacy', icon: 'file-document-outline' },
      { id: 'cgu', link: 'https://club.example/terms-of-use', icon: 'account-details' },
      { id: 'help', link: 'https://help.club.example' },
    ],
  },
}))

/**
 * Update rules, feature switches, links and the platform's status. The demo club has links only; to switch one on:
 * curl -X PUT localhost:8787/parse/PlatformStatus/1 -d '{"visible":true,"status":"info","message":"Maintenance tonight"}'
 */
export const remoteConfigurationRoutes = (open: OpenCollection) => {
  const records = open<Remote>('remoteConfiguration', demoLinks)
  return new Hono()
    .get('/parse/:className', (c) => {
      const where = JSON.parse(c.req.query('where') ?? '{}') as Where
      const ofClass = records.all().filter(({ className }) => className === c.req.param('className'))
      return c.json({ results: ofClass.map(({ fields }) => fields).filter((fields) => matches(fields, where)) })
    })
    .put('/parse/:className/:id', async (c) => {
      const { className, id } = c.req.param()
      // The body replaces the former fields as a whole; nothing is merged.
      records.put({ id: `${className}/${id}`, className, fields: await c.req.json() })
      return c.body(null, 204)
    })
    .delete('/parse/:className/:id', (c) => {
      const { className, id } = c.req.param()
      return records.remove(`${className}/${id}`) ? c.body(null, 204) : c.notFound()
    })
}
