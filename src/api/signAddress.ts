import type { Maybe } from '#/model/Maybe'
import type { APIClient } from './APIClient'

/** Scheme, host and port, whole: what only begins alike is another site. */
export const getOrigin = (address: Maybe<string>) => address?.match(/^[a-z]+:\/\/[^/?#]+/i)?.[0].toLowerCase()

type Client = Pick<APIClient, 'baseUri' | 'storageUris' | 'token'>

/** Whether the club's own back end or storage answers there. */
export const isOwnAddress = (address: Maybe<string>, { baseUri, storageUris }: Omit<Client, 'token'>) => {
  const origin = getOrigin(address)
  return (
    origin !== undefined && [baseUri, ...storageUris.map(({ uri }) => uri)].some((uri) => getOrigin(uri) === origin)
  )
}

/**
 * Pictures and videos can't send a header, so the token goes with their address, to the club's own hosts alone. Such an
 * address must not leave the app. Ask for it where it is used: the token changes every hour.
 */
export const signAddress = (address: string, client: Client) => {
  if (!client.token || !isOwnAddress(address, client)) return address
  const signed = new URL(address)
  signed.searchParams.set('jwt', client.token)
  return signed.href
}
