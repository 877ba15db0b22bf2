import { createHmac, randomBytes, randomUUID, timingSafeEqual } from 'node:crypto'
import type { OpenCollection } from './records'

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url')

/** Access tokens are signed and short-lived; a refresh token is a random id that lasts. */
export const createTokens = (open: OpenCollection, lifetimeSeconds: number) => {
  const secrets = open<{ id: string; value: string }>('secrets')
  const secret = (secrets.get('signing') ?? secrets.put({ id: 'signing', value: randomBytes(32).toString('hex') }))
    .value
  const refreshTokens = open<{ id: string; userId: string }>('refreshTokens')
  const sign = (content: string) => createHmac('sha256', secret).update(content).digest()

  const accessToken = (userId: string) => {
    const now = Math.floor(Date.now() / 1000)
    // The app tells a pasted token from a user name by its length, so the payload is never shorter than this.
    const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ aud: [userId], exp: now + lifetimeSeconds, nbf: now, jti: randomUUID() })}`
    return `${content}.${sign(content).toString('base64url')}`
  }

  return {
    issue: (userId: string) => {
      const refreshToken = refreshTokens.put({ id: randomBytes(24).toString('hex'), userId })
      return { jwtToken: accessToken(userId), refreshToken: refreshToken.id }
    },
    refresh: (refreshToken: string) => {
      const known = refreshTokens.get(refreshToken)
      return known && { jwtToken: accessToken(known.userId), refreshToken }
    },
    /** The user of a valid access token. */
    userOf: (token: string) => {
      const [header, payload, signature] = token.split('.')
      if (!header || !payload || !signature) return undefined
      const expected = sign(`${header}.${payload}`)
      const given = Buffer.from(signature, 'base64url')
      if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined
      const claims = JSON.parse(Buffer.from(payload, 'base64url').toString()) as { aud: string[]; exp: number }
      return claims.exp > Date.now() / 1000 ? claims.aud[0] : undefined
    },
  }
}
