/*
 * Checks the callers in two modules against the rows of endpoints.json, using a client that hands
 * back the request it was given, so no network is needed. The first test compares the declared
 * names with the table, then goes through the rows for verb, URL, body and the refusal of empty
 * parameters. The other two pin down how values are encoded in a path and in a query.
 */
import { expect, test, vi } from 'vitest'
import type { APIClient } from './APIClient'
import endpoints from './endpoints.json'
import { encodeParams } from './operation'
import * as operations from './operations'
import * as scoutingOperations from './scoutingOperations'

type Call = (dao: APIClient, params?: Record<string, unknown>) => Promise<unknown>

const main = operations as unknown as Record<string, Call>
const scouting = scoutingOperations as unknown as Record<string, Call>

/** Answers each call with what it would have sent. */
const recorder = Object.fromEntries(
  ['get', 'post', 'put', 'patch', 'del'].map((verb) => [verb, async (...sent: unknown[]) => [verb, ...sent]]),
) as unknown as APIClient
// Two unlike prefixes make a caller that picks the wrong base show up in the URL.
Object.assign(recorder, { baseUri: 'main:', storageUri: 'storage:' })

const clientVerbs: Record<string, string> = { GET: 'get', POST: 'post', PUT: 'put', PATCH: 'patch', DELETE: 'del' }

test('every declaration sends what the back end expects', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const declared = [...Object.keys(main), ...Object.keys(scouting)]
  // Both lists are sorted and compared whole, so a caller without a row fails just as a row
  // without a caller does.
  expect(declared.sort()).toEqual(endpoints.map(([, name]) => name).sort())

  for (const [client, name, verb, base, path, guard, query, hasBody] of endpoints as [
    'main' | 'scouting',
    string,
    string,
    string,
    string,
    string[],
    string[],
    boolean,
  ][]) {
    const call = (client === 'main' ? main : scouting)[name] as Call
    const params = Object.fromEntries([...guard, ...query].map((key) => [key, `a ${key}`]))
    // Expected keys are sorted whatever their order in the row: b and a give "?a=a%20a&b=a%20b".
    const search = [...query].sort().map((key) => `${key}=a%20${key}`)
    const url = `${base}:${path.replace(/{(\w+)}/g, 'a%20$1')}${query.length ? `?${search.join('&')}` : ''}`
    // `other` belongs to no row's expected URL, and the payload is given even where no body may
    // leave.
    const [sentVerb, sentUrl, body] = (await call(recorder, { ...params, payload: 'body', other: 1 })) as unknown[]
    expect([name, sentVerb, sentUrl, body]).toEqual([name, clientVerbs[verb], url, hasBody ? 'body' : undefined])

    for (const [index, key] of guard.entries()) {
      // Empties this parameter and the guarded ones after it, so the error has to name the first
      // empty one. Positions count from 1 for main callers and from 0 for scouting ones.
      const laterOnes = guard.slice(index).map((later) => [later, null])
      const position = client === 'main' ? index + 1 : index
      await expect(call(recorder, { ...params, ...Object.fromEntries(laterOnes) }), key).rejects.toThrow(
        new Error(`${name} invalid call with empty param at index ${position}`),
      )
    }
  }
})

test('a value from outside stays within its path segment', async () => {
  const send = (id: unknown) => main.deleteUserPreference?.(recorder, { id })
  const sent = {
    'mobile.app.filters': 'mobile.app.filters',
    'x/../../sso?a=#b': 'x%2F..%2F..%2Fsso%3Fa%3D%23b',
    '': '',
  }
  for (const [id, segment] of Object.entries(sent)) {
    expect(await send(id)).toEqual(['del', `main:/sso/user-preferences/${segment}`, undefined])
  }
  // Percent-encoding leaves dots as they are, and URL parsing would take these two as steps in the
  // path, so they have to be refused.
  await expect(send('..')).rejects.toThrow()
  await expect(send('.')).rejects.toThrow()
})

test('a query holds what was given, in a fixed order', () => {
  // A list repeats its key and loses its nulls. Null, undefined and [] leave no trace, while ''
  // and false are kept. The quote, brackets, star and exclamation mark need extra care because
  // encodeURIComponent lets them through.
  expect(encodeParams({ b: [1, null, 'é'], a: "it's (*)!", d: '', c: null, e: undefined, f: [], 'g&': false })).toBe(
    'a=it%27s%20%28%2A%29%21&b=1&b=%C3%A9&d=&g%26=false',
  )
  expect(encodeParams({})).toBe('')
})
