import type { Maybe } from '#/model/Maybe'
import type { APIClient } from './APIClient'
import { COMPUTING_LIMIT } from './restTransport'

/** A request whose path lacks a value is refused before it is sent. */
export type Id = Maybe<string>

type Verb = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'
type PathValue = string | number | boolean | null | undefined
type QueryValue = PathValue | readonly PathValue[]

type PathParameter<Path extends string> = Path extends `${string}{${infer Name}}${infer Rest}`
  ? Name | PathParameter<Rest>
  : never

type Options<Path extends string> = {
  query?: readonly string[]
  /** Whether `payload` is sent. Without it POST, PUT and PATCH send one. */
  body?: boolean
  /** The order in which missing path values are looked for, where it is not the path's. */
  guard?: readonly PathParameter<Path>[]
  /**
   * Whether it only asks, as a GET does unless it says otherwise. Then it is sent once for all who ask at the same
   * time, and again when something changed meanwhile.
   */
  reads?: boolean
  /** False for preferences, marks and what is only worked out: nobody's lists are older for it. */
  outdatesAnswers?: false
  /** The back end works on it for minutes without a sign of life. */
  takesMinutes?: true
}

type QueryKey<Given> = Given extends { query: readonly (infer Key extends string)[] } ? Key : never

type SendsBody<V extends Verb, Given> = Given extends { body: infer Body extends boolean }
  ? Body
  : V extends 'GET' | 'DELETE'
    ? false
    : true

/** One field per path parameter and query key, and `payload` for the body. */
type Request<V extends Verb, Path extends string, Given> = { [Name in PathParameter<Path>]: PathValue } & {
  [Key in QueryKey<Given>]?: QueryValue
} & (SendsBody<V, Given> extends true ? { payload?: unknown } : unknown)

type Operation<Params> = [keyof Params] extends [never]
  ? <Result = unknown>(dao: APIClient) => Promise<Result>
  : <Result = unknown>(dao: APIClient, params: Params) => Promise<Result>

const encodeStrictly = (value: unknown) =>
  encodeURIComponent(String(value)).replace(/[!'()*]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`)

/** Query text without the "?": sorted keys, one pair per element of a list, nothing for null. */
export const encodeParams = (params: Record<string, unknown>): string =>
  Object.keys(params)
    .sort()
    .flatMap((key) =>
      [params[key]]
        .flat()
        .filter((value) => value !== null && value !== undefined)
        .map((value) => `${encodeStrictly(key)}=${encodeStrictly(value)}`),
    )
    .join('&')

/** A path value fills exactly one segment, whatever a link or a notification put into it. */
export const encodePathValue = (value: PathValue): string => {
  const text = String(value)
  if (text === '.' || text === '..') throw new Error('A path value must not be a relative segment')
  return encodeURIComponent(text)
}

const storagePath = /^\/(files|streams)(-chunk)?(\/|$)/

/** A photo or a document within a body takes its time on a weak line. */
const holdsFile = (body: unknown): boolean =>
  typeof body === 'string' ? body.length > 50_000 : Object.values(body ?? {}).some(holdsFile)

type Call = (dao: APIClient, url: string, payload: unknown, silenceLimit?: number) => Promise<unknown>
const callsByVerb: Record<Verb, Call> = {
  GET: (dao, url) => dao.get(url),
  DELETE: (dao, url, payload) => dao.del(url, payload),
  POST: (dao, url, payload, silenceLimit) => dao.post(url, payload, silenceLimit),
  PUT: (dao, url, payload) => dao.put(url, payload),
  PATCH: (dao, url, payload) => dao.patch(url, payload),
}

/** The main service counts the operation's name as position 0 and warns; the scouting service does neither. */
const createPathCheck =
  (firstIndex: 0 | 1) =>
  (name: string, ...values: unknown[]): Promise<never> | null => {
    const missing = values.findIndex((value) => value === null || value === undefined)
    if (missing === -1) return null
    const message = `${name} invalid call with empty param at index ${missing + firstIndex}`
    if (firstIndex) console.warn(message)
    return Promise.reject(new Error(message))
  }

/** Nothing when every value is there, else a rejected promise. */
export const checkPathParams = createPathCheck(1)

const createFactory =
  (checkPath: typeof checkPathParams) =>
  <V extends Verb, const Path extends string, const Given extends Options<Path> = object>(
    name: string,
    verb: V,
    path: Path,
    options?: Given,
  ): Operation<Request<V, Path, Given>> => {
    const {
      query,
      body = verb !== 'GET' && verb !== 'DELETE',
      guard,
      reads = verb === 'GET',
      outdatesAnswers = true,
      takesMinutes,
    } = (options ?? {}) as Options<Path>
    const guarded: readonly string[] = guard ?? Array.from(path.matchAll(/{(\w+)}/g), ([, parameter]) => parameter)
    const base = storagePath.test(path) ? 'storageUri' : 'baseUri'
    const call = callsByVerb[verb]

    const send = async (dao: APIClient, params: Record<string, unknown> = {}) => {
      const refusal = checkPath(name, ...guarded.map((parameter) => params[parameter]))
      if (refusal) return refusal
      const segments = path.replace(/{(\w+)}/g, (_, parameter) => encodePathValue(params[parameter] as PathValue))
      const search = query ? `?${encodeParams(Object.fromEntries(query.map((key) => [key, params[key]])))}` : ''
      const url = `${dao[base]}${segments}${search}`
      const payload = body ? params.payload : undefined
      const answer = () => call(dao, url, payload, takesMinutes && COMPUTING_LIMIT)
      if (reads) return dao.sharedAnswers?.share(`${verb} ${url} ${JSON.stringify(payload)}`, answer) ?? answer()
      if (!outdatesAnswers) return answer().finally(() => dao.sharedAnswers?.stop())
      return dao.sharedAnswers?.change(answer, holdsFile(payload)) ?? answer()
    }
    return send as Operation<Request<V, Path, Given>>
  }

/** One request on the main service. The name is the one that a call with a missing path value is reported under. */
export const operation = createFactory(checkPathParams)

export const scoutingOperation = createFactory(createPathCheck(0))
