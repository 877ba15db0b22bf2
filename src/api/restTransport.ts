import { getError, HttpError } from './errors'

export const TokenType = 'Bearer'

export const ContentType = { APPLICATION_JSON: 'application/json' } as const

export type HeaderRecord = Record<string, string>
type Verb = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'
type Exchange = { headers: Headers; body?: BodyInit; readResult?: (answer: Response) => unknown }

export const getCorsHeaders = (token: string, contentType = '', extraHeaders: HeaderRecord = {}): Headers => {
  const headers = new Headers()
  if (token) headers.set('Authorization', `${TokenType} ${token}`)
  if (contentType) headers.set('content-type', contentType)
  for (const [name, value] of Object.entries(extraHeaders)) headers.set(name, value)
  return headers
}

/** fetch rejects with a TypeError when no answer arrives; the one on phones has an error class of its own. */
export const request = async (url: string, init: RequestInit): Promise<Response> => {
  try {
    return await fetch(url, init)
  } catch (failure) {
    throw failure instanceof TypeError ? failure : new TypeError((failure as Error).message, { cause: failure })
  }
}

/** Phones would wait for ever, and requests behind a dead connection with them. */
export const SILENCE_LIMIT = 60_000
/** The figures of a report are worked out while the app waits, from all that a season holds. */
export const COMPUTING_LIMIT = 10 * 60_000
/** In bytes per millisecond. Nobody tells how much of a body has left, and photos travel in some. */
const slowestUpload = 20

/** Gives up what it watches when nothing restarts it in time. */
export const createWatch = (limit = SILENCE_LIMIT) => {
  const controller = new AbortController()
  let timer: ReturnType<typeof setTimeout>
  const stop = () => clearTimeout(timer)
  const abort = () => controller.abort()
  const restart = (bodyLength = 0) => {
    stop()
    timer = setTimeout(abort, limit + bodyLength / slowestUpload)
  }
  return { signal: controller.signal, restart, stop, abort }
}

const isJson = (answer: Response) => !!answer.headers.get('content-type')?.includes(ContentType.APPLICATION_JSON)

const readAnswer = (answer: Response): unknown =>
  answer.headers.get('location') ?? (isJson(answer) ? answer.json() : answer.text())

const readFailure = async (answer: Response) => {
  const error = getError(answer)
  if (error instanceof HttpError && isJson(answer)) error.setBody(await answer.json().catch(() => undefined))
  return error
}

/** Whatever fails in here reaches the caller as an error that names the request. */
const send = async (verb: Verb, url: string, prepare: () => Exchange, silenceLimit?: number) => {
  const { signal, ...watch } = createWatch(silenceLimit)
  try {
    const { headers, body, readResult = readAnswer } = prepare()
    watch.restart(typeof body === 'string' ? body.length : 0)
    const answer = await request(url, { method: verb, headers, body, signal })
    watch.restart()
    if (!answer.ok) throw await readFailure(answer)
    return await readResult(answer)
  } catch (failure) {
    throw getError(signal.aborted ? new TypeError('No answer in time') : failure, `[${verb}] ${url}`)
  } finally {
    watch.stop()
  }
}

// An absent body gives undefined and so sends none; null, false, 0 and '' are bodies.
const jsonExchange = (token: string, body: unknown, extraHeaders: HeaderRecord): Exchange => ({
  headers: getCorsHeaders(token, ContentType.APPLICATION_JSON, extraHeaders),
  body: JSON.stringify(body),
})

export const loadData = (url: string, token: string, locale: string, extraHeaders: HeaderRecord = {}) =>
  send('GET', url, () => ({ headers: getCorsHeaders(token, '', { 'accept-language': locale, ...extraHeaders }) }))

export const postData = (
  url: string,
  token: string,
  body: unknown,
  contentType: string = ContentType.APPLICATION_JSON,
  extraHeaders: HeaderRecord = {},
  readResult?: (answer: Response) => unknown,
  silenceLimit?: number,
) =>
  send(
    'POST',
    url,
    () => ({
      headers: getCorsHeaders(token, contentType, extraHeaders),
      body: contentType === ContentType.APPLICATION_JSON ? JSON.stringify(body) : (body as BodyInit),
      readResult,
    }),
    silenceLimit,
  )

export const putData = (url: string, token: string, body: unknown, extraHeaders: HeaderRecord = {}) =>
  send('PUT', url, () => jsonExchange(token, body, extraHeaders))

export const patchData = (url: string, token: string, body: unknown, extraHeaders: HeaderRecord = {}) =>
  send('PATCH', url, () => jsonExchange(token, body, extraHeaders))

export const deleteData = (
  url: string,
  token: string,
  body?: unknown,
  headers?: Headers,
  extraHeaders: HeaderRecord = {},
) =>
  send('DELETE', url, () => {
    const exchange = jsonExchange(token, body ?? undefined, extraHeaders)
    return headers ? { ...exchange, headers } : exchange
  })
