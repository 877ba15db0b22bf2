import { useEffect, useState } from 'react'
import { type APIClient, isTokenValid } from '#/api/APIClient'
import { signAddress } from '#/api/signAddress'
import type { Maybe } from '#/model/Maybe'
import { noOp } from './PreferenceManager'
import { useSdk } from './SdkContext'

type Sign = (address: string, dao: APIClient) => string

const read = (address: Maybe<string>, dao: APIClient, sign: Sign) => {
  const signed = address ? sign(address, dao) : null
  const isWaiting = signed !== address && Boolean(dao.token) && !isTokenValid(dao.token)
  return { address, signed: isWaiting ? null : signed }
}

/**
 * The address with a valid token, for what can't send a header: pictures, videos, pages. Null until there is one. What
 * was given stays as it is, since a later token would load a running video or page again. `sign` is the same function at
 * each drawing.
 */
export const useSignedAddress = (address: Maybe<string>, sign: Sign = signAddress): string | null => {
  const { dao } = useSdk()
  const [given, setGiven] = useState(() => read(address, dao, sign))
  if (given.address !== address) setGiven(read(address, dao, sign))
  const isWaiting = Boolean(address && !given.signed)
  useEffect(() => {
    if (!address || !isWaiting) return
    let isWanted = true
    // Without a new token the loading fails, which the views show already.
    const give = () => isWanted && setGiven({ address, signed: sign(address, dao) })
    dao.preHandler().catch(noOp).then(give)
    return () => {
      isWanted = false
    }
  }, [address, isWaiting, dao, sign])
  return given.signed
}
