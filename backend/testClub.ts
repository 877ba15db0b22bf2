import { createServer } from './server'

/** A demo club of a test's own. Who signs in, by the first part of the address, gets what sends requests for him. */
export const openClub = (options?: Parameters<typeof createServer>[0]) => {
  const club = createServer(options)
  const request = async (method: string, path: string, body?: object, token?: string) =>
    club.request(path, {
      method,
      headers: { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) },
      body: body && JSON.stringify(body),
    })
  return async (name: string) => {
    const login = await request('POST', '/login', { principal: `${name}@demo.club`, credential: 'demo-club' })
    const { jwtToken } = await login.json()
    return (method: string, path: string, body?: object) => request(method, path, body, jwtToken)
  }
}
