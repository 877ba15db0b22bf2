/*
 * These tests run the chunked upload against a real club address with a 12 MiB film, and record
 * each XMLHttpRequest by its size, its token and whether it was held back. Each test signs in,
 * starts recording, marks by index the requests to hold back, and then compares the list of sizes
 * with what should have gone out. Size 0 stands for a request without a body, such as the
 * announcement or the question how far the storage has got.
 */
import { expect, inject, onTestFinished, test, vi } from 'vitest'
import { APIClient } from '#/api/APIClient'
import { SILENCE_LIMIT } from '#/api/restTransport'
import { Visibilities } from '#/model/enums'
import { holdClock } from '#/testClock'
import { uploadToStorageWithChunks } from './uploadToStorageWithChunks'

const signIn = async () => {
  const club = inject('clubUrl')
  const body = JSON.stringify({ principal: 'coach@demo.club', credential: 'demo-club' })
  const { jwtToken, refreshToken } = await (await fetch(`${club}/login`, { method: 'POST', body })).json()
  return new APIClient(club, [{ uri: `${club}/storage` }], jwtToken, refreshToken)
}

/** Every request of the upload. A silent one never leaves. */
const watchRequests = () => {
  // A request's position here is its index in `isSilent`, counted from 0 for the announcement.
  const sent: { token?: string; isSilent: boolean; size: number }[] = []
  const isSilent = new Set<number>()
  // Taken before the spies go in: the mocks call these, and would call themselves without end if
  // they looked the methods up on the prototype.
  const { send, setRequestHeader } = XMLHttpRequest.prototype
  // An XMLHttpRequest doesn't give its request headers back, so the token is kept aside until
  // `send` records it.
  const tokens = new WeakMap<XMLHttpRequest, string>()
  vi.spyOn(XMLHttpRequest.prototype, 'setRequestHeader').mockImplementation(function (
    this: XMLHttpRequest,
    name,
    value,
  ) {
    if (name === 'Authorization') tokens.set(this, value)
    setRequestHeader.call(this, name, value)
  })
  vi.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(function (this: XMLHttpRequest, body) {
    // Read before the push, while `sent.length` is still this request's own index.
    const entry = {
      token: tokens.get(this),
      isSilent: isSilent.has(sent.length),
      size: (body as Blob | null)?.size ?? 0,
    }
    sent.push(entry)
    if (!entry.isSilent) send.call(this, body)
  })
  // Also undoes a spy that the test itself puts on the client.
  onTestFinished(() => void vi.restoreAllMocks())
  return { sent, isSilent }
}

/**
 * Each call gives a new address. The uploader remembers begun uploads by address, so only a test
 * that passes the same `uri` again can resume.
 */
const film = () => URL.createObjectURL(new Blob([new Uint8Array(12 * 2 ** 20)]))

const upload = (dao: APIClient, uri = film()) =>
  uploadToStorageWithChunks(dao, uri, 'video/mp4', 'film.mp4', {
    visibility: Visibilities.Authenticated,
    ownershipInformation: { accountSubscriptionId: 'a' },
  })

test('a silent connection is noticed, and each piece goes with a valid token', async () => {
  const dao = await signIn()
  const { sent, isSilent } = watchRequests()
  // The announcement, the first piece, then silence.
  isSilent.add(2)
  const advance = holdClock()
  const stored = upload(dao)
  await expect.poll(() => sent.length).toBe(3)
  const [first] = sent
  // The token changes while the third request hangs, so the resumed requests must read it anew.
  const later = await signIn()
  dao.setTokens(later.token, later.refreshToken)
  advance(SILENCE_LIMIT)
  expect(await stored).toMatchObject({ mime: 'video/mp4', url: expect.stringContaining('/storage/files/') })
  // The last 2 MiB appear twice: once held back, and once more after a bodiless request has asked
  // for the offset. The first 10 MiB aren't repeated.
  expect(sent.map(({ size }) => size)).toEqual([0, 10 * 2 ** 20, 2 * 2 ** 20, 0, 2 * 2 ** 20])
  expect(first.token).not.toBe(`Bearer ${later.token}`)
  expect(sent.at(-1)?.token).toBe(`Bearer ${later.token}`)
})

test('an upload ends with its session', async () => {
  const dao = await signIn()
  const { sent, isSilent } = watchRequests()
  // Index 1 is the first piece, so the session ends with a request under way.
  isSilent.add(1)
  const stored = upload(dao)
  await expect.poll(() => sent.length).toBe(2)
  dao.end()
  await expect(stored).rejects.toThrow('The session has ended')
  expect(sent).toHaveLength(2)
})

test('another try sends only what the storage lacks', async () => {
  const dao = await signIn()
  const { sent, isSilent } = watchRequests()
  isSilent.add(2)
  const uri = film()
  const broken = upload(dao, uri)
  await expect.poll(() => sent.length).toBe(3)
  dao.end()
  await expect(broken).rejects.toThrow()
  const next = await signIn()
  const stored = await upload(next, uri)
  // The three requests of the broken try are skipped. The 10 MiB that arrived stay in the storage,
  // which leaves 12 - 10 = 2 MiB.
  expect(sent.slice(3).map(({ size }) => size)).toEqual([0, 2 * 2 ** 20])
  expect(await upload(next, uri)).toEqual(stored)
  expect(sent.slice(5).map(({ size }) => size)).toEqual([0])
})

test('nothing is sent twice when the token takes long to renew', async () => {
  const dao = await signIn()
  const { sent } = watchRequests()
  const advance = holdClock()
  const renewal = Promise.withResolvers<void>()
  // The announcement passes at once and the first piece waits for `renewal`; later calls reach the
  // real `preHandler`.
  vi.spyOn(dao, 'preHandler').mockResolvedValueOnce().mockReturnValueOnce(renewal.promise)
  const stored = upload(dao)
  await expect.poll(() => dao.preHandler).toHaveBeenCalledTimes(2)
  // A silence timer still running during the renewal would fire here and start the upload a second
  // time.
  advance(SILENCE_LIMIT)
  renewal.resolve()
  await stored
  expect(sent.map(({ size }) => size)).toEqual([0, 10 * 2 ** 20, 2 * 2 ** 20])
})
