import type { APIClient } from './APIClient'
import { getError } from './errors'
import { request } from './restTransport'
import { signAddress } from './signAddress'

/** The content of a stored file. */
export const loadFile = async (dao: APIClient, address: string): Promise<Uint8Array<ArrayBuffer>> => {
  await dao.preHandler()
  const answer = await request(signAddress(address, dao), { method: 'GET' })
  if (!answer.ok) throw getError(answer)
  return new Uint8Array(await answer.arrayBuffer())
}
