/*
 * Signs a person in, turns each failure into one of a few kinds of error, and offers small calls
 * around the profile, its picture and push notifications. `onLogin` puts a time limit around
 * `requestTokens`, and what fails in there passes through `getLoginError`. The picture address
 * depends on a gateway kept in this module, so `setBaseGatewayUri` has to run first.
 */
import { Products, PushNotificationProvider } from '#/model/enums'
import { type APIClient, getProductInfos, type Tokens } from './APIClient'
import { ANSWER_TIMEOUT, answerWithin } from './answerWithin'
import {
  type ApplicationError,
  AuthenticationError,
  FailedToFetch,
  getError,
  getStatusOf,
  HttpError,
  isNetworkFailure,
  ServerUnavailableError,
} from './errors'
import { deleteMobileToken, getProfile, updateMobileToken } from './operations'
import { ContentType, request } from './restTransport'

export type SignInAnswer = Tokens

/** The sign-in screen tells these errors apart by kind alone. */
export const getLoginError = (failure: unknown, code?: string): ApplicationError => {
  // The status may come from a response or from an error that already wraps one.
  switch (getStatusOf(failure)) {
    case undefined:
      // An error of the time limit has no status and is no `TypeError`, so `getError` hands it
      // back with its own message.
      return isNetworkFailure(failure) ? new FailedToFetch(failure, 'Issue with network') : getError(failure)
    case 401:
      return new AuthenticationError(failure, code ?? 'Authentication Error')
    case 503:
    case 504:
      return new ServerUnavailableError(failure, 'Server can not be reached')
    default:
      return new HttpError(failure)
  }
}

/**
 * A 401 whose body is not JSON gives undefined, which leads to the default text.
 */
const readCode = async (answer: Response): Promise<string | undefined> => {
  if (answer.status !== 401) return undefined
  const body = await answer.json().catch(() => null)
  return body?.code ?? undefined
}

const requestTokens = async (baseUri: string, principal: string, credential: string): Promise<SignInAnswer> => {
  const answer = await request(`${baseUri}/login`, {
    method: 'POST',
    headers: { 'content-type': ContentType.APPLICATION_JSON, Accept: ContentType.APPLICATION_JSON },
    body: JSON.stringify({ principal, credential, origin: 'mobile', product: Products.Pro }),
  })
  if (!answer.ok) throw getLoginError(answer, await readCode(answer))
  return answer.json()
}

/** Goes around the client: nobody is signed in yet, so there is no token to send or to renew. */
export const onLogin = async (
  dao: Pick<APIClient, 'baseUri'>,
  principal: string,
  credential: string,
): Promise<SignInAnswer> => {
  try {
    // Without `await` the rejection would pass by the `catch`. The limit covers reading the body
    // too.
    return await answerWithin(ANSWER_TIMEOUT, requestTokens(dao.baseUri, principal, credential))
  } catch (failure) {
    // A refused answer is wrapped a second time here; the code of a 401 stays readable in
    // `source`.
    throw getLoginError(failure)
  }
}

export const onGetProfile = <Profile>(dao: APIClient) => getProfile<Profile>(dao)

let baseGatewayUri = ''

export const setBaseGatewayUri = (uri: string) => {
  baseGatewayUri = uri
}

/**
 * `||` makes a width of 0 count as not given.
 */
export const getUrlOfPlayerProfilePicture = (playerId: string, width?: number | null): string =>
  `${baseGatewayUri}/images/players/${encodeURIComponent(playerId)}?width=${width || 100}`

export const registerNotificationToken = (
  dao: APIClient,
  token: string,
  locale: string | null,
  previousTokenId?: string | null,
): Promise<{ tokenId: string }> =>
  updateMobileToken(dao, {
    payload: {
      locale,
      previousTokenId,
      firebaseToken: token,
      provider: PushNotificationProvider.PlatformRelay,
      productInfos: getProductInfos(),
    },
  })

export const unregisterNotificationToken = (dao: APIClient, id: string) => deleteMobileToken(dao, { id })
