import { scryptAsync } from '@noble/hashes/scrypt.js'
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js'
import { drawRandomBytes } from '#/platform/randomBytes'

/** The field takes ten characters, so nobody can type this. */
const marker = 'locker-pin:'
export const LOCKER_CODE_MAX_LENGTH = 10
export const LOCKER_CODE_MIN_LENGTH = 4

/** A phone takes about a second: it runs the function without a compiler. */
const cost = 2 ** 12
const saltLength = 16

const hash = async (code: string, salt: Uint8Array, N: number) =>
  bytesToHex(await scryptAsync(code, salt, { N, r: 8, p: 1, dkLen: 32 }))

export const isHashedLockerCode = (stored: string) => stored.startsWith(marker)

/** The form in which a code is stored: the marker, the cost, the salt and the hash. */
export const hashLockerCode = async (code: string) => {
  const salt = await drawRandomBytes(saltLength)
  return `${marker}${cost}:${bytesToHex(salt)}:${await hash(code, salt, cost)}`
}

/** Takes the same time wherever the texts differ. */
const areEqual = (one: string, other: string) => {
  let difference = one.length ^ other.length
  for (let index = 0; index < one.length; index += 1) difference |= one.charCodeAt(index) ^ other.charCodeAt(index)
  return difference === 0
}

export const isLockerCode = async (code: string, stored: string | null | undefined): Promise<boolean> => {
  if (!stored) return false
  // Written by an earlier version of the app, which stored the code as it was typed.
  if (!isHashedLockerCode(stored)) return areEqual(code, stored)
  const [storedCost, salt, storedHash] = stored.slice(marker.length).split(':')
  return areEqual(await hash(code, hexToBytes(salt), Number(storedCost)), storedHash)
}
