import type { APIClient } from './APIClient'

type Sent = {
  /** Such as "GET /sso/profile". */
  request: string
  body?: unknown
  answer: (result: unknown) => void
  refuse: (reason?: unknown) => void
}

/** For tests: a client whose requests wait until the test answers them. */
export const createTestClient = () => {
  const sent: Sent[] = []
  const send = (verb: string) => (url: string, body?: unknown) =>
    new Promise((answer, reject) => {
      const refuse = (reason: unknown = new Error('Error HTTP 503')) => reject(reason)
      sent.push({ request: `${verb} ${url.replace(/\?$/, '')}`, body, answer, refuse })
    })
  const dao = {
    baseUri: '',
    get: send('GET'),
    post: send('POST'),
    put: send('PUT'),
    patch: send('PATCH'),
    del: send('DELETE'),
  } as unknown as APIClient
  return { dao, sent }
}
