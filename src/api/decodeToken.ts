export type TokenClaims = {
  /** Seconds since 1970, as is `nbf`. */
  exp?: number
  nbf?: number
  /** The first one is the signed-in user's id. */
  aud?: string[]
  aclsInToken?: boolean
  /** Who acts as this account; older tokens spell the claim differently. */
  qlUserName?: string
  qlUsername?: string
}

const digits = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_'

// Written out because not every engine on phones has `atob`.
const decodeBase64Url = (text: string): string => {
  let bits = 0
  let size = 0
  let escapedBytes = ''
  for (const digit of text.replace(/=+$/, '')) {
    bits = (bits << 6) | digits.indexOf(digit)
    size += 6
    if (size < 8) continue
    size -= 8
    escapedBytes += `%${((bits >> size) & 0xff).toString(16).padStart(2, '0')}`
  }
  return decodeURIComponent(escapedBytes)
}

/** The claims of an access token, unverified; null for anything that is no token. */
export const decodeToken = (token: string | null | undefined): TokenClaims | null => {
  try {
    const claims: unknown = JSON.parse(decodeBase64Url((token ?? '').split('.')[1] ?? ''))
    return typeof claims === 'object' && !Array.isArray(claims) ? claims : null
  } catch {
    return null
  }
}
