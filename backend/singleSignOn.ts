/*
 * Plays an identity provider for one domain: a check whether the domain is known, a login page,
 * and the request which that page sends. The page posts the password back to its own address and
 * receives an address that carries both tokens. It then opens that address itself or, inside a
 * frame, hands it to the parent window.
 */
import { Hono } from 'hono'
import { html } from 'hono/html'
import type { createTokens } from './tokens'

/**
 * Compared exactly with the query, so another spelling or a missing domain gets a 404 from the
 * check and from the page.
 */
const domain = 'sso.demo.club'
/** Everybody of that domain is the coach. */
const userId = 'u-100'

/**
 * Hono's html escapes the inserted principal, so markup in it appears as text. The form has no
 * action; its script does the sending.
 */
const page = (principal: string) => html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Harbour Town identity</title>
    <style>
      :root { color-scheme: light dark; font: 16px/1.5 system-ui, sans-serif; }
      form { display: grid; gap: 16px; max-width: 320px; margin: 48px auto; padding: 0 24px; }
      h1 { margin: 0; font-size: 20px; }
      p { margin: 0; overflow-wrap: anywhere; }
      label { display: grid; gap: 4px; }
      input, button { min-height: 44px; padding: 0 12px; font: inherit; border-radius: 6px; border: 1px solid #8888; }
      button { border: 0; color: #fff; background: #1a4fd6; cursor: pointer; }
      [role='alert'] { color: light-dark(#c00018, #ff8a80); }
    </style>
  </head>
  <body>
    <form>
      <h1>Harbour Town identity</h1>
      <p>${principal}</p>
      <label>Password <input type="password" name="credential" autocomplete="current-password" required /></label>
      <button>Sign in</button>
      <p role="alert"></p>
    </form>
    <script>
      const [form] = document.forms
      form.addEventListener('submit', async (event) => {
        event.preventDefault()
        const body = JSON.stringify({ credential: form.credential.value })
        const answer = await fetch(location.href, { method: 'POST', body })
        if (!answer.ok) {
          form.querySelector('[role=alert]').textContent = 'The password is wrong.'
          return
        }
        const { address } = await answer.json()
        // A browser can't open the app's own scheme, so the app around this page is told where it leads.
        if (parent === window) location.href = address
        else parent.postMessage({ address }, new URL(document.referrer).origin)
      })
    </script>
  </body>
</html>`

/** The identity provider of a club whose members have no password of the app. */
export const singleSignOnRoutes = (tokens: ReturnType<typeof createTokens>, password: string) =>
  new Hono()
    .get('/sso/saml/check', (c) => (c.req.query('domain') === domain ? c.body(null, 200) : c.notFound()))
    .get('/sso/saml/login', (c) =>
      c.req.query('domain') === domain ? c.html(page(c.req.query('principal') ?? '')) : c.notFound(),
    )
    .post('/sso/saml/login', async (c) => {
      // The page sends its JSON without a JSON content type, which is no obstacle because Hono
      // parses the body whatever the header says.
      const { credential } = await c.req.json<{ credential?: string }>()
      // Any status outside the 200s makes the page show its message and stay where it is.
      if (credential !== password) return c.json({ code: 'BAD_CREDENTIALS' }, 401)
      const { jwtToken, refreshToken } = tokens.issue(userId)
      // Both tokens fit into a query unescaped: the access token is base64url with dots, the
      // refresh token is hexadecimal.
      return c.json({ address: `korvelpro://sso?token=${jwtToken}&refresh=${refreshToken}` })
    })
