import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import type { firstOpening as SharedObject } from './firstOpening'
import { keyValueStore } from './keyValueStore'

const getKey = (kind: string) => `opened-by-${kind}`
// A link may hold tokens, which don't belong into the plain store.
const getDigest = (id: string) => bytesToHex(sha256(utf8ToBytes(id)))

/**
 * Android ends apps in the background, and starts them again with what opened them the last time: an old link would sign
 * in whoever holds the phone, an old notification would open its screen each time. Rather twice than never.
 */
export const firstOpening: typeof SharedObject = {
  isDue: async (kind, id) => (await keyValueStore.read(getKey(kind)).catch(() => null)) !== getDigest(id),
  finish: (kind, id) => keyValueStore.write(getKey(kind), getDigest(id)).catch(() => undefined),
}
