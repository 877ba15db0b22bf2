/*
 * Drives the signed-out requests and the picture address through a spy on the global `fetch`, so
 * that each test decides what the back end answers. `answer` makes such a back end, and
 * `holdClock` lets the test of the time limit pass without a real wait. The spy is reset after
 * each test, so `mock.calls[0]` is the first request of the running test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { holdClock } from '#/testClock'
import { APIClient } from './APIClient'
import { getUrlOfPlayerProfilePicture, onLogin, setBaseGatewayUri } from './auth'
import { ApplicationError, AuthenticationError, FailedToFetch, HttpError, ServerUnavailableError } from './errors'
import { checkDomainSso, sendForgottenPasswordEmail } from './services/account'

const dao = new APIClient('https://club.example', [], 'token of an earlier session')
const fetchMock = vi.spyOn(globalThis, 'fetch')
/**
 * Gives a function instead of a response, because the body of a `Response` can be read only once
 * and a mocked back end may be asked repeatedly.
 */
const answer = (status: number, body?: string) => async () =>
  new Response(body, { status, headers: { 'content-type': 'application/json' } })

afterEach(() => fetchMock.mockReset())

test('signing in sends the credentials alone and gives both tokens', async () => {
  fetchMock.mockImplementation(answer(200, '{"jwtToken":"a","refreshToken":"b"}'))
  expect(await onLogin(dao, 'ana', 'secret')).toEqual({ jwtToken: 'a', refreshToken: 'b' })
  const [url, init] = fetchMock.mock.calls[0] ?? []
  expect(url).toBe('https://club.example/login')
  // The client holds a token, so this exact list of header names shows that it is not sent along.
  expect(Object.keys(init?.headers ?? {})).toEqual(['content-type', 'Accept'])
  expect(JSON.parse(String(init?.body))).toEqual({
    principal: 'ana',
    credential: 'secret',
    origin: 'mobile',
    product: 'pro',
  })
})

// The last two columns are the message of the error that reaches the screen and that of the error
// it wraps. With the code BAD, `requestTokens` throws "Error HTTP 401 - BAD", then `onLogin` wraps
// that as "Error HTTP 401 - Authentication Error".
test.each([
  [
    'a wrong password',
    answer(401, '{"code":"BAD"}'),
    AuthenticationError,
    'Error HTTP 401 - Authentication Error',
    'Error HTTP 401 - BAD',
  ],
  [
    'a 401 without code',
    answer(401, '<html>'),
    AuthenticationError,
    'Error HTTP 401 - Authentication Error',
    'Error HTTP 401 - Authentication Error',
  ],
  [
    'a gateway timeout',
    answer(504),
    ServerUnavailableError,
    'Error HTTP 504 - Server can not be reached',
    'Error HTTP 504 - Server can not be reached',
  ],
  ['any other status', answer(500), HttpError, 'Error HTTP 500', 'Error HTTP 500'],
  [
    'no network',
    () => Promise.reject(new TypeError('no way')),
    FailedToFetch,
    'Failed To Fetch - Issue with network',
    'no way',
  ],
  [
    'no network on a phone, whose fetch has errors of its own',
    () => Promise.reject(new Error('no way')),
    FailedToFetch,
    'Failed To Fetch - Issue with network',
    'no way',
  ],
  [
    'a page of a hotel',
    answer(200, '<html>'),
    ApplicationError,
    expect.stringContaining('JSON'),
    expect.stringContaining('JSON'),
  ],
])('sign-in fails by kind: %s', async (_, respond, kind, message, cause) => {
  fetchMock.mockImplementation(respond)
  const failure = await onLogin(dao, 'ana', 'secret').catch((error) => error)
  // `toBe` on the constructor, since `instanceof HttpError` would also accept its subclasses.
  expect(failure.constructor).toBe(kind)
  expect(failure).toMatchObject({ message, source: { message: cause } })
})

test.each([
  ['no answer', () => new Promise<Response>(() => undefined)],
  ['half an answer', async () => new Response(new ReadableStream())],
])('with %s, no form of the sign-in waits for ever', async (_, respond) => {
  fetchMock.mockImplementation(respond)
  const advance = holdClock()
  const signedOut = new APIClient('https://club.example', [])
  const requests = [
    onLogin(signedOut, 'ana', 'secret'),
    checkDomainSso(signedOut, 'club.example'),
    sendForgottenPasswordEmail(signedOut, { username: 'ana', locale: 'en-GB', product: 'pro' }),
  ]
  // Equals `ANSWER_TIMEOUT`. The requests must have been started before, so that their timers
  // exist when the clock moves.
  advance(30_000)
  // A request that was fulfilled shows up as false here and so fails the comparison below.
  const reasons = (await Promise.allSettled(requests)).map((request) => 'reason' in request && request.reason)
  expect(reasons.map((reason) => reason instanceof FailedToFetch)).toEqual([true, true, true])
})

test('a domain signs in by single sign-on when the back end says so in any way', async () => {
  const signedOut = new APIClient('https://club.example', [])
  const check = (respond: typeof fetch) => {
    fetchMock.mockImplementation(respond)
    return checkDomainSso(signedOut, ' Club.Example ')
  }
  expect(await check(answer(200, ''))).toBe(true)
  expect(fetchMock.mock.calls[0]?.[0]).toBe('https://club.example/sso/saml/check?domain=club.example')
  // 400 and 404 mean that the domain has no single sign-on; the failures below say nothing about
  // it and must reject.
  expect([await check(answer(404)), await check(answer(400))]).toEqual([undefined, undefined])
  await expect(check(answer(500))).rejects.toThrow(HttpError)
  await expect(check(() => Promise.reject(new TypeError()))).rejects.toThrow(FailedToFetch)
})

test('a picture is 100 pixels wide unless told otherwise', () => {
  setBaseGatewayUri('https://club.example')
  expect([undefined, 0, 40].map((width) => getUrlOfPlayerProfilePicture('7', width))).toEqual(
    [100, 100, 40].map((width) => `https://club.example/images/players/7?width=${width}`),
  )
})
