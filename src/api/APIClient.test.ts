import { once } from 'node:events'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { holdClock } from '#/testClock'
import { APIClient, isTokenValid } from './APIClient'
import { AuthenticationError, ConflictError, FailedToFetch, HttpError, NotFoundError } from './errors'
import { loadFile } from './loadFile'
import { computeDashboardSnapshotData } from './operations'

type Received = { method?: string; url?: string; token?: string; body: string; headers: IncomingMessage['headers'] }
type Answer = (received: Received, answer: ServerResponse) => unknown

const makeToken = (claims: object) =>
  ['e30', Buffer.from(JSON.stringify(claims)).toString('base64url'), 'signature'].join('.')
const expiresIn = (seconds: number, id = '') => makeToken({ exp: Date.now() / 1000 + seconds, id })

const json = (answer: ServerResponse, status: number, body: unknown) =>
  answer.writeHead(status, { 'content-type': 'application/json;charset=utf-8' }).end(JSON.stringify(body))

const fresh = { jwtToken: expiresIn(3600, 'fresh'), refreshToken: 'refresh-2' }

let answerWith: Answer
let received: Received[]
let uri: string

const server = createServer(async (message, answer) => {
  let body = ''
  for await (const chunk of message) body += chunk
  const { method, url, headers } = message
  const entry = { method, url, headers, body, token: headers.authorization?.replace('Bearer ', '') }
  received.push(entry)
  await answerWith(entry, answer)
})

beforeAll(async () => {
  server.listen(0, '127.0.0.1')
  await once(server, 'listening')
  uri = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
})
afterAll(() => {
  server.closeAllConnections()
  server.close()
})

const onAuthenticationError = vi.fn()
const onTokenRefreshed = vi.fn()
const onError = vi.fn()

const signIn = (token: string, refreshToken = 'refresh-1') => {
  const dao = new APIClient(uri, [], token, refreshToken, 'fr-FR', onAuthenticationError, onTokenRefreshed)
  dao.setOnHandleError(onError)
  return dao
}

const failureOf = (request: Promise<unknown>) =>
  request.then(
    () => undefined,
    (error) => error,
  )

const refreshes = () => received.filter(({ url }) => url === '/sso/refresh-token')

beforeEach(() => {
  vi.clearAllMocks()
  received = []
  answerWith = ({ url }, answer) => json(answer, 200, url === '/sso/refresh-token' ? fresh : { url })
})

test('a token is due for a refresh ten minutes ahead', () => {
  vi.useFakeTimers({ now: 1_700_000_000_000 })
  expect([599, 600, 601].map((seconds) => isTokenValid(expiresIn(seconds)))).toEqual([false, false, true])
  expect([makeToken({}), '', 'no token', 'a.b.c'].map(isTokenValid)).toEqual([true, false, false, false])
  vi.useRealTimers()
})

test('ten requests at once with an expiring token send one refresh and go with the new token', async () => {
  const expiring = expiresIn(30)
  const dao = signIn(expiring)
  const urls = Array.from({ length: 10 }, (_, index) => `/games/${index}`)
  const answers = await Promise.all(urls.map((url) => dao.get(uri + url)))

  expect(answers).toEqual(urls.map((url) => ({ url })))
  expect(refreshes()).toHaveLength(1)
  const [refresh, ...requests] = received
  expect(refresh).toMatchObject({ method: 'POST', token: undefined })
  expect(JSON.parse(refresh?.body ?? '')).toEqual({ jwtToken: expiring, refreshToken: 'refresh-1' })
  expect(requests.map(({ token }) => token)).toEqual(urls.map(() => fresh.jwtToken))
  expect(onTokenRefreshed.mock.calls).toEqual([[fresh.jwtToken, fresh.refreshToken, uri]])
})

test('a refused refresh ends the session with its tokens, and the next request tries again', async () => {
  const token = expiresIn(30)
  const dao = signIn(token)
  answerWith = (_, answer) => json(answer, 401, {})
  const failure = await failureOf(dao.get(`${uri}/games`))

  expect(failure).toBeInstanceOf(AuthenticationError)
  expect(failure.message).toBe('Error HTTP - Refresh token failed - (HTTP 401)')
  expect(onAuthenticationError.mock.calls).toEqual([[token, 'refresh-1']])
  expect(onError.mock.calls).toEqual([[failure]])
  await expect(dao.get(`${uri}/games`)).rejects.toThrow(AuthenticationError)
  expect(received.map(({ url }) => url)).toEqual(['/sso/refresh-token', '/sso/refresh-token'])
})

test('the session outlasts a server that is out of order', async () => {
  const dao = signIn(expiresIn(30))
  for (const status of [500, 502, 429]) {
    answerWith = (_, answer) => json(answer, status, {})
    expect((await failureOf(dao.get(`${uri}/games`))).status).toBe(status)
  }
  expect(onAuthenticationError).not.toHaveBeenCalled()
})

test('a refresh that gets no answer holds up nobody for ever, and its late tokens still count', async () => {
  const advance = holdClock()
  const dao = signIn(expiresIn(30))
  let finish = () => {}
  answerWith = (_, answer) => {
    finish = () => json(answer, 200, fresh)
  }
  const waiting = failureOf(dao.get(`${uri}/games`))
  await expect.poll(refreshes).toHaveLength(1)
  advance(30_000)
  expect(await waiting).toBeInstanceOf(FailedToFetch)
  expect(onAuthenticationError).not.toHaveBeenCalled()

  const next = failureOf(dao.get(`${uri}/games`))
  const finishFirst = finish
  await expect.poll(refreshes).toHaveLength(2)
  finishFirst()
  await expect.poll(() => dao.token).toBe(fresh.jwtToken)
  finish()
  await next
})

test('a refresh that ends after the sign-out brings nothing back, and the next session gets its own', async () => {
  const dao = signIn(expiresIn(30))
  let finishFirst = () => {}
  const firstArrived = new Promise<void>((arrived) => {
    answerWith = ({ url, body }, answer) => {
      if (!body.includes('refresh-1')) return json(answer, 200, url === '/sso/refresh-token' ? fresh : {})
      finishFirst = () => json(answer, 200, { jwtToken: expiresIn(3600, 'old'), refreshToken: 'refresh-1b' })
      arrived()
    }
  })
  const waiting = failureOf(dao.patch(`${uri}/sso/profile`, { locale: 'fr-FR' }))
  await firstArrived
  dao.setTokens(expiresIn(30), 'of somebody else')
  await dao.get(`${uri}/games`)
  finishFirst()

  expect(await waiting).toBeInstanceOf(AuthenticationError)
  expect(dao.token).toBe(fresh.jwtToken)
  expect(onTokenRefreshed).toHaveBeenCalledTimes(1)
  expect(onAuthenticationError).not.toHaveBeenCalled()
  expect(received.some(({ method }) => method === 'PATCH')).toBe(false)
})

test('only the failure of the current token ends the session', async () => {
  const dao = signIn(expiresIn(3600, 'old'))
  answerWith = (_, answer) => {
    dao.setTokens(expiresIn(3600, 'new'), 'refresh-2')
    json(answer, 401, {})
  }
  await expect(dao.get(`${uri}/games`)).rejects.toThrow(AuthenticationError)
  expect(onAuthenticationError).not.toHaveBeenCalled()

  answerWith = (_, answer) => json(answer, 401, {})
  await expect(dao.get(`${uri}/games`)).rejects.toThrow(AuthenticationError)
  expect(onAuthenticationError.mock.calls).toEqual([[dao.token, 'refresh-2']])
})

test('signed out, a request goes without a token and without a refresh', async () => {
  await signIn('').get(`${uri}/games`)
  expect(received).toMatchObject([{ url: '/games', token: undefined }])
  expect(received[0]?.headers).toMatchObject({ 'accept-language': 'fr-FR' })
  expect(received[0]?.headers['x-kv-productinfos']).toMatch(/^product=.*;version=.*;os=.*;osVersion=.*;deviceName=/)
})

test('each answer becomes a result', async () => {
  const dao = signIn(expiresIn(3600))
  const answers: [Answer, unknown][] = [
    [
      (_, answer) => answer.writeHead(201, { location: '/games/1', 'content-type': 'application/json' }).end('{}'),
      '/games/1',
    ],
    [(_, answer) => json(answer, 200, null), null],
    [(_, answer) => answer.writeHead(204).end(), ''],
    [(_, answer) => answer.writeHead(200, { 'content-type': 'text/csv' }).end('a;b'), 'a;b'],
  ]
  for (const [answer, result] of answers) {
    answerWith = answer
    expect(await dao.post(uri, {})).toEqual(result)
  }
})

test('a body is sent whenever there is one', async () => {
  const dao = signIn(expiresIn(3600))
  for (const body of [false, 0, '', null, undefined]) await dao.patch(uri, body)
  await dao.del(uri, { playerId: '1' })
  await dao.del(uri)
  expect(received.map(({ body }) => body)).toEqual(['false', '0', '""', 'null', '', '{"playerId":"1"}', ''])
})

test('each failure reaches the caller as its kind, with the request in its text', async () => {
  const token = expiresIn(3600)
  const dao = signIn(token)
  const kinds = { 404: NotFoundError, 409: ConflictError, 422: ConflictError, 500: HttpError }
  for (const [status, kind] of Object.entries(kinds)) {
    answerWith = (_, answer) => json(answer, Number(status), { code: 'WHY' })
    const failure = await failureOf(dao.get(`${uri}/games`))
    expect(failure.constructor).toBe(kind)
    expect(failure).toMatchObject({
      message: `Error HTTP ${status} - [GET] ${uri}/games`,
      status: Number(status),
      source: { body: { code: 'WHY' } },
    })
    expect(onError).toHaveBeenLastCalledWith(failure)
  }

  onError.mockClear()
  answerWith = (_, answer) => answer.writeHead(404).end()
  expect(await dao.del(`${uri}/games/1`)).toBeNull()
  expect(onError).not.toHaveBeenCalled()

  answerWith = (_, answer) => answer.destroy()
  const failure = await failureOf(dao.get(`${uri}/games`))
  expect(failure).toBeInstanceOf(FailedToFetch)
  expect(failure).toMatchObject({ message: `Failed To Fetch - [GET] ${uri}/games`, status: undefined })
})

test('a request without an answer, or with half of one, ends after a minute of silence', async () => {
  const dao = signIn(expiresIn(3600))
  const advance = holdClock()
  for (const isBegun of [false, true]) {
    received = []
    answerWith = (_, answer) => isBegun && answer.writeHead(200, { 'content-type': 'application/json' }).write('{')
    let failure: unknown
    dao.get(`${uri}/games`).catch((error) => {
      failure = error
    })
    await expect.poll(() => received).toHaveLength(1)
    advance(59_000)
    await new Promise((resolve) => setImmediate(resolve))
    expect(failure).toBeUndefined()
    // What arrives begins the minute anew.
    await expect.poll(() => advance(1000) ?? failure).toBeInstanceOf(FailedToFetch)
    expect(failure).toMatchObject({ message: `Failed To Fetch - [GET] ${uri}/games` })
  }
})

test.each<[string, (dao: APIClient) => Promise<unknown>, number]>([
  [
    'a large body gets the time that a slow network takes to send it',
    (dao) => dao.post(`${uri}/documents`, 'x'.repeat(1_200_000)),
    120,
  ],
  [
    'a report gets the time that its figures take',
    (dao) => computeDashboardSnapshotData(dao, { accountSubscriptionId: 'a', payload: {} }),
    600,
  ],
])('%s', async (_, ask, seconds) => {
  const dao = signIn(expiresIn(3600))
  const advance = holdClock()
  answerWith = () => undefined
  let failure: unknown
  ask(dao).catch((error) => {
    failure = error
  })
  await expect.poll(() => received).toHaveLength(1)
  advance((seconds - 1) * 1000)
  await new Promise((resolve) => setImmediate(resolve))
  expect(failure).toBeUndefined()
  advance(2000)
  await expect.poll(() => failure).toBeInstanceOf(FailedToFetch)
})

test('the loading of a file ends with a minute of silence, and with the session', async () => {
  const dao = signIn(expiresIn(3600))
  const advance = holdClock()
  let file: ServerResponse | undefined
  answerWith = (_, answer) => {
    file = answer
    answer.writeHead(200).write('one')
  }
  const failures: unknown[] = []
  const load = () => loadFile(dao, `${uri}/film`).catch((error) => failures.push(error))
  load()
  await expect.poll(() => file).toBeDefined()
  await expect.poll(() => advance(1000) ?? failures).toMatchObject([{ message: 'Failed To Fetch' }])
  load()
  await expect.poll(() => received).toHaveLength(2)
  dao.end()
  await expect.poll(() => failures).toHaveLength(2)
})
