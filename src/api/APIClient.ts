import { AppIdentity } from '#/platform/appIdentity'
import { deviceFacts } from '#/platform/deviceFacts'
import { ANSWER_TIMEOUT, answerWithin } from './answerWithin'
import { decodeToken } from './decodeToken'
import { AuthenticationError, getError, NotFoundError } from './errors'
import { ContentType, deleteData, loadData, patchData, postData, putData, request } from './restTransport'
import { SharedAnswers } from './sharedAnswers'

/** An entry without MIME types serves every file; the others serve the types that contain one of their fragments. */
export type StorageUri = { uri: string; mimeTypes?: readonly string[] | null }
export type Tokens = { jwtToken: string; refreshToken: string }
export type AuthenticationErrorHandler = (token: string, refreshToken: string) => void
export type TokenRefreshedHandler = (token: string, refreshToken: string, baseUri: string) => void
export type ErrorHandler = (failure: unknown) => void

const REFRESH_AHEAD_SECONDS = 600

/** False as soon as the token is due for a refresh. */
export const isTokenValid = (token: string): boolean => {
  const claims = decodeToken(token)
  if (!claims) return false
  return claims.exp === undefined || claims.exp - Date.now() / 1000 > REFRESH_AHEAD_SECONDS
}

/** Tells the back end which build runs on which device. */
export const getProductInfos = (): string =>
  [
    `product=${AppIdentity.getScheme() ?? AppIdentity.getSlug()}`,
    `version=${AppIdentity.getVersion()}`,
    `os=${deviceFacts.os}`,
    `osVersion=${deviceFacts.osVersion}`,
    `deviceName=${deviceFacts.modelName}`,
  ]
    .join(';')
    // A header with any other character is refused, and with it the whole request.
    .replace(/[^ -~]/g, '')

export const getAddionnalHeaders = () => ({ 'x-kv-productinfos': getProductInfos() })

export const handlerError = (
  failure: unknown,
  token: string,
  refreshToken: string,
  onHandleAuthenticationError?: AuthenticationErrorHandler | null,
  onHandleError?: ErrorHandler | null,
): Promise<never> => {
  if (failure instanceof AuthenticationError) onHandleAuthenticationError?.(token, refreshToken)
  onHandleError?.(failure)
  return Promise.reject(failure)
}

const getGeneralStorageUri = (storageUris: readonly StorageUri[]) =>
  storageUris.find(({ mimeTypes }) => !mimeTypes?.length)?.uri

export class APIClient {
  storageUri: string | undefined
  onHandleError: ErrorHandler | null | undefined
  readonly sharedAnswers: SharedAnswers | undefined = new SharedAnswers()
  private readonly ending = new AbortController()
  /** Fires at the sign-out, for what takes longer than one request. */
  readonly ended = this.ending.signal
  private readonly extraHeaders = getAddionnalHeaders()
  private refresh: { refreshToken: string; answer: Promise<Tokens> } | undefined

  constructor(
    public baseUri: string,
    public storageUris: readonly StorageUri[],
    public token = '',
    public refreshToken = '',
    public locale = '',
    public onHandleAuthenticationError?: AuthenticationErrorHandler | null,
    public onTokenRefreshed?: TokenRefreshedHandler | null,
  ) {
    this.storageUri = getGeneralStorageUri(storageUris)
  }

  get<Result = unknown>(url: string): Promise<Result> {
    return this.promiseWrapper(() => loadData(url, this.token, this.locale, this.extraHeaders))
  }

  /** `silenceLimit`: how many milliseconds the back end may be silent, where that is longer than usual. */
  post<Result = unknown>(url: string, body?: unknown, silenceLimit?: number): Promise<Result> {
    return this.promiseWrapper(() =>
      postData(url, this.token, body, ContentType.APPLICATION_JSON, this.extraHeaders, undefined, silenceLimit),
    )
  }

  put<Result = unknown>(url: string, body?: unknown): Promise<Result> {
    return this.promiseWrapper(() => putData(url, this.token, body, this.extraHeaders))
  }

  patch<Result = unknown>(url: string, body?: unknown): Promise<Result> {
    return this.promiseWrapper(() => patchData(url, this.token, body, this.extraHeaders))
  }

  /** Deleting what is not there gives null. */
  del<Result = unknown>(url: string, body?: unknown): Promise<Result | null> {
    return this.promiseWrapper(() =>
      deleteData(url, this.token, body, undefined, this.extraHeaders).catch((failure) => {
        if (failure instanceof NotFoundError) return null
        throw failure
      }),
    )
  }

  /**
   * Renews both tokens. Callers of one session share one refresh. When no answer comes, the next request tries anew;
   * the tokens of a late one still count.
   */
  onRefreshToken(): Promise<Tokens> {
    const { refreshToken } = this
    if (this.refresh?.refreshToken === refreshToken) return this.refresh.answer
    const answer = answerWithin(ANSWER_TIMEOUT, this.renewTokens()).finally(() => {
      if (this.refresh === pending) this.refresh = undefined
    })
    const pending = { refreshToken, answer }
    this.refresh = pending
    return answer
  }

  /** The refresh that is on its way. */
  get pendingRefresh(): Promise<Tokens> | undefined {
    return this.refresh?.answer
  }

  private async renewTokens(): Promise<Tokens> {
    const { baseUri, token, refreshToken } = this
    if (!refreshToken) throw new AuthenticationError('refreshToken', 'No refresh token')
    const answer = await request(`${baseUri}/sso/refresh-token`, {
      method: 'POST',
      headers: {
        Accept: ContentType.APPLICATION_JSON,
        'Content-Type': ContentType.APPLICATION_JSON,
        ...this.extraHeaders,
      },
      body: JSON.stringify({ jwtToken: token, refreshToken }),
    })
    // A server that fails or has too much to do refuses nobody: the session, and all that is being typed, stay.
    if (answer.status >= 500 || answer.status === 408 || answer.status === 429)
      throw getError(answer, 'Refresh token failed')
    if (answer.status !== 200 && answer.status !== 201) {
      const status = answer.status ? ` - (HTTP ${answer.status})` : ''
      throw new AuthenticationError('refreshToken', `Refresh token failed${status}`)
    }
    const tokens: Tokens = await answer.json()
    // Whoever signed out or in meanwhile must not get this session back, nor its waiting requests.
    if (this.refreshToken !== refreshToken) throw new AuthenticationError('refreshToken', 'The session has ended')
    this.setTokens(tokens.jwtToken, tokens.refreshToken)
    this.onTokenRefreshed?.(tokens.jwtToken, tokens.refreshToken, baseUri)
    return tokens
  }

  async preHandler(): Promise<void> {
    if (this.token && !isTokenValid(this.token)) await this.onRefreshToken()
  }

  async promiseWrapper<Result>(send: () => Promise<unknown>): Promise<Result> {
    let { token } = this
    try {
      await this.preHandler()
      token = this.token
      return (await send()) as Result
    } catch (failure) {
      // The failure of a token that was replaced says nothing about the present session.
      const endSession = token === this.token ? this.onHandleAuthenticationError : null
      return handlerError(failure, this.token, this.refreshToken, endSession, this.onHandleError)
    }
  }

  setTokens(token: string, refreshToken: string) {
    this.sharedAnswers?.stop()
    this.token = token
    this.refreshToken = refreshToken
  }

  /** The next session gets a client of its own, so that nothing of this one goes on in its name. */
  end() {
    this.setTokens('', '')
    this.ending.abort()
  }

  setToken(token: string) {
    this.sharedAnswers?.stop()
    this.token = token
  }

  setRefreshToken(refreshToken: string) {
    this.refreshToken = refreshToken
  }

  setLocale(locale: string) {
    this.sharedAnswers?.stop()
    this.locale = locale
  }

  setBaseUri(baseUri: string) {
    this.baseUri = baseUri
  }

  setStorageUris(storageUris: readonly StorageUri[]) {
    this.storageUris = storageUris
    this.storageUri = getGeneralStorageUri(storageUris)
  }

  setOnTokenRefreshed(handler: TokenRefreshedHandler | null) {
    this.onTokenRefreshed = handler
  }

  setOnHandleAuthenticationError(handler: AuthenticationErrorHandler | null) {
    this.onHandleAuthenticationError = handler
  }

  setOnHandleError(handler: ErrorHandler | null) {
    this.onHandleError = handler
  }
}
