import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import type { isFirstOpening as SharedFunction } from './firstOpening'
import { keyValueStore } from './keyValueStore'

/**
 * Android ends apps in the background, and starts them again with what opened them the last time: an old link would sign
 * in whoever holds the phone, an old notification would open its screen each time.
 */
export const isFirstOpening: typeof SharedFunction = async (kind, id) => {
  try {
    const key = `opened-by-${kind}`
    // A link may hold tokens, which don't belong into the plain store.
    const digest = bytesToHex(sha256(utf8ToBytes(id)))
    if ((await keyValueStore.read(key)) === digest) return false
    await keyValueStore.write(key, digest)
  } catch {
    // Rather twice than never.
  }
  return true
}
