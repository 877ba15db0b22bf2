/*
 * Answers the requests about signing in and about a user's own profile and preferences. The
 * sign-in routes need no user yet: they trade a password or a refresh token for the tokens that
 * the token service issues. The session routes read the user id from the request context, so
 * whatever mounts them has to set it first. They put changes back into opened collections under
 * that id.
 */
import { Hono } from 'hono'
import { people, profileOf } from './demo/club'
import { preferences as usualPreferences } from './demo/preferences'
import type { OpenCollection } from './records'
import { singleSignOnRoutes } from './singleSignOn'
import type { createTokens } from './tokens'

export type SignedIn = { Variables: { userId: string } }

const password = process.env.CLUB_PASSWORD ?? 'demo-club'

/** What the app may ask before it has a token. */
export const signInRoutes = (tokens: ReturnType<typeof createTokens>) =>
  new Hono()
    .post('/login', async (c) => {
      const { principal, credential } = await c.req.json<{ principal?: string; credential?: string }>()
      // Only the typed name is trimmed and lowercased, so a principal in the data has to be
      // lowercase to be found.
      const person = people.find((candidate) => candidate.principal === principal?.trim().toLowerCase())
      if (!person || credential !== password) return c.json({ code: 'BAD_CREDENTIALS' }, 401)
      return c.json(tokens.issue(person.id))
    })
    .post('/sso/refresh-token', async (c) => {
      const { refreshToken } = await c.req.json<{ refreshToken?: string }>()
      const renewed = tokens.refresh(refreshToken ?? '')
      return renewed ? c.json(renewed) : c.json({ code: 'UNKNOWN_REFRESH_TOKEN' }, 401)
    })
    .route('/', singleSignOnRoutes(tokens, password))
    .post('/sso/passwords/forgotten', async (c) => {
      const { username } = await c.req.json<{ username?: string }>()
      return username ? c.body(null, 204) : c.json({ code: 'MISSING_USERNAME' }, 400)
    })

export const sessionRoutes = (open: OpenCollection) => {
  const profiles = open('people', people)
  const preferences = open('preferences', usualPreferences)
  const valuesOf = (userId: string) => preferences.get(userId)?.values ?? {}

  return new Hono<SignedIn>()
    .get('/sso/profile', (c) => {
      const person = profiles.get(c.var.userId)
      return person ? c.json(profileOf(person)) : c.notFound()
    })
    .patch('/sso/profile', async (c) => {
      const person = profiles.get(c.var.userId)
      if (!person) return c.notFound()
      const { locale } = await c.req.json<{ locale?: string }>()
      // Only the locale is taken from the body; a missing one leaves the person as he was.
      profiles.put({ ...person, locale: locale ?? person.locale })
      return c.body(null, 204)
    })
    .get('/sso/user-preferences', (c) => c.json(valuesOf(c.var.userId)))
    .patch('/sso/user-preferences/:key', async (c) => {
      const value = await c.req.json<unknown>()
      // The whole record is written anew, so the other values are spread in first. The first
      // preference of a user creates his record.
      preferences.put({ id: c.var.userId, values: { ...valuesOf(c.var.userId), [c.req.param('key')]: value } })
      return c.body(null, 204)
    })
    .delete('/sso/user-preferences/:key', (c) => {
      // Takes the key out by destructuring; removing an unknown key stores the same values and
      // still answers 204.
      const { [c.req.param('key')]: _removed, ...values } = valuesOf(c.var.userId)
      preferences.put({ id: c.var.userId, values })
      return c.body(null, 204)
    })
}
