/*
 * Lets people accept consents and sign documents, and plays the signature provider as well.
 * Somebody asks for a view of an envelope and gets the address of a page; the visit kept under
 * that address says which envelope it shows, whether it is for signing and where to go afterwards.
 * The page's button posts to the same address, which completes an envelope that is being signed
 * and ends the visit. Both routers share the visits and envelopes, but only `documentRoutes` works
 * with a signed-in user.
 */
import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { html } from 'hono/html'
import { ESignatureProcedureEmbeddedViewAction, ESignatureProcedureStatus } from '#/model/enums'
import { createConsents, createEnvelopes, type Envelope } from './demo/administrativeDocuments'
import type { OpenCollection } from './records'
import { originOf, readBody } from './requests'
import type { SignedIn } from './session'

/** What the signature provider knows of somebody who was sent to its page. */
type Visit = { envelopeId: string; isSigning: boolean; callbackUrl: string }

/**
 * The button waits for its POST before it leaves, so the envelope already has its new status when
 * the app takes over again.
 */
const page = ({ subject }: Envelope, { isSigning, callbackUrl }: Visit) => html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${subject}</title>
    <style>
      :root { color-scheme: light dark; font: 16px/1.5 system-ui, sans-serif; }
      main { display: grid; gap: 16px; max-width: 480px; margin: 24px auto; padding: 0 24px; }
      h1 { margin: 0; font-size: 20px; }
      p { margin: 0; }
      button { min-height: 44px; padding: 0 12px; font: inherit; color: #fff; background: #1a4fd6; border: 0; border-radius: 6px; }
    </style>
  </head>
  <body>
    <main>
      <h1>${subject}</h1>
      <p>Between Harbour Town FC and the person named in the club's records. It applies from the day of the last signature.</p>
      <button data-callback="${callbackUrl}">${isSigning ? 'Sign the document' : 'Close the document'}</button>
    </main>
    <script>
      const button = document.querySelector('button')
      button.addEventListener('click', async () => {
        await fetch(location.href, { method: 'POST' })
        const address = button.dataset.callback
        // A browser can't open the app's own scheme, so the app around this page is told where it leads.
        if (parent === window) location.href = address
        else parent.postMessage({ address }, new URL(document.referrer).origin)
      })
    </script>
  </body>
</html>`

/** What people have to accept and to sign, and the pages of the signature provider. */
export const createAdministrativeDocuments = (open: OpenCollection) => {
  const consents = open('consents', createConsents())
  const envelopes = open('envelopes', createEnvelopes())
  // Held in memory only: after a restart, the addresses given out before answer with 404.
  const visits = new Map<string, Visit>()

  /** Whoever has the address of a page may sign there. */
  const providerRoutes = new Hono().on(['GET', 'POST'], '/signature-provider/:visit', (c) => {
    const visit = visits.get(c.req.param('visit'))
    const envelope = visit && envelopes.get(visit.envelopeId)
    if (!envelope) return c.notFound()
    if (c.req.method === 'GET') return c.html(page(envelope, visit))
    // Closing a document that was opened to read leaves its status alone. Either way the visit
    // ends, so a second POST to the address gets 404.
    if (visit.isSigning) envelopes.put({ ...envelope, status: ESignatureProcedureStatus.Completed })
    visits.delete(c.req.param('visit'))
    return c.body(null, 204)
  })

  const documentRoutes = new Hono<SignedIn>()
    .get('/product/consent', (c) => {
      const withAccepted = c.req.query('withAccepted') === 'true'
      const own = consents.all().filter(({ userId }) => userId === c.var.userId)
      return c.json({ consents: own.filter(({ acceptedAt }) => withAccepted || !acceptedAt) })
    })
    .post('/product/consent/:id/accept', (c) => {
      const consent = consents.get(c.req.param('id'))
      // A consent that doesn't exist and one of somebody else get the same answer, as `undefined`
      // isn't the user's id either.
      if (consent?.userId !== c.var.userId) return c.notFound()
      // Keeps the time of the first acceptance.
      if (consent.acceptedAt) return c.json({ code: 'ALREADY_ACCEPTED' }, 409)
      consents.put({ ...consent, acceptedAt: new Date().toISOString() })
      return c.body(null, 204)
    })
    .get('/sign/envelopes', (c) => {
      // `offset` is the size of a page here, not a position, and pages count from 1. Of 45
      // envelopes at 20 a page, page 3 starts at 40, and `totalPages` is 45 / 20 rounded up, 3.
      const { page: number = '1', offset: pageSize = '20', signed } = c.req.query()
      // `signed` comes as the text 'true' or 'false'; without it, both kinds are listed.
      const isWanted = ({ userId, status }: Envelope) =>
        userId === c.var.userId && (!signed || signed === String(status === ESignatureProcedureStatus.Completed))
      const found = envelopes.all().filter(isWanted)
      const start = (Number(number) - 1) * Number(pageSize)
      return c.json({
        eSignatureProcedures: found.slice(start, start + Number(pageSize)),
        totalPages: Math.ceil(found.length / Number(pageSize)),
        totalElements: found.length,
        page: Number(number),
      })
    })
    .post('/sign/envelopes/:id/views/recipient', async (c) => {
      const wanted = await readBody<{ userId: string; callbackUrl: string; action: string }>(c, [
        'userId',
        'callbackUrl',
        'action',
      ])
      const envelope = envelopes.get(c.req.param('id'))
      if (envelope?.userId !== c.var.userId) return c.notFound()
      if (wanted.userId !== c.var.userId) return c.json({ code: 'FORBIDDEN' }, 403)
      const id = randomUUID()
      // Any action but signing gives a page whose button only closes the document.
      visits.set(id, {
        envelopeId: envelope.id,
        isSigning: wanted.action === ESignatureProcedureEmbeddedViewAction.Signing,
        callbackUrl: wanted.callbackUrl,
      })
      return c.json({ url: `${originOf(c)}/signature-provider/${id}` })
    })

  return { providerRoutes, documentRoutes }
}
