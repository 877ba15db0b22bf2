import type { Context } from 'hono'
import { HTTPException } from 'hono/http-exception'

/** What to throw for a request that isn't served. */
export const refuse = (status: 400 | 403 | 404 | 409, code: string, details?: object) =>
  new HTTPException(status, { res: Response.json({ code, ...details }, { status }) })

/** The body of a request. One that isn't JSON or lacks a field is answered with 400. */
export const readBody = async <Body extends object>(
  c: Context,
  required: (keyof Body & string)[] | string[],
): Promise<Body> => {
  const body = await c.req.json<Record<string, unknown>>().catch(() => null)
  const missing = body
    ? required.filter((field) => body[field] === undefined || body[field] === null || body[field] === '')
    : required
  if (!body || missing.length > 0) throw refuse(400, 'MISSING_FIELDS', { fields: missing })
  return body as Body
}

/** Where the caller reaches this back end, also by way of somebody who passes the requests on. */
export const originOf = (c: Context) => {
  const { origin, protocol } = new URL(c.req.url)
  const host = c.req.header('x-forwarded-host')
  return host ? `${protocol}//${host}` : origin
}
