/*
 * Runs the whole screen in a browser against a real server: it signs in, accepts a consent, signs
 * an envelope and checks that the counts disappear. The steps depend on one another and change
 * data on the server, so the account must start with one consent and one envelope waiting.
 */
import { useState } from 'react'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { APIClient } from '#/api/APIClient'
import { acceptUserConsent } from '#/api/services/notes'
import { AdministrativeDocumentsContextProvider } from '#/club/administrative-documents/AdministrativeDocumentsContextProvider'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { settings } from '#/settings'
import { AdministrativeDocuments } from './AdministrativeDocuments'
import type { OnOpenSignature } from './ElectronicSignaturesListView'
import { ElectronicSignatureWebView } from './ElectronicSignatureWebView'

/**
 * Logs in over HTTP and builds the few session fields these screens read. The cast covers the rest
 * of the context, which stays undefined.
 */
const signIn = async () => {
  const answer = await fetch(`${settings.baseUriProd}/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ principal: 'both@demo.club', credential: 'demo-club' }),
  })
  const { jwtToken, refreshToken } = await answer.json()
  const dao = new APIClient(settings.baseUriProd, [], jwtToken, refreshToken, 'en-GB')
  return { dao, locale: 'en-GB', connectedUserId: 'u-500', accountStatus: 'connected' } as SdkContextValue
}

/**
 * Takes the place of the app's navigation: the arguments of onOpenSignature are kept as a tuple,
 * and null means the list is shown. The documents provider sits above it, so its data outlives the
 * switch between the two screens.
 */
const Screens = () => {
  const [opened, setOpened] = useState<Parameters<OnOpenSignature> | null>(null)
  return opened ? (
    <ElectronicSignatureWebView signatureId={opened[0]} action={opened[1]} onLeave={() => setOpened(null)} />
  ) : (
    <AdministrativeDocuments onOpenSignature={(...signature) => setOpened(signature)} />
  )
}

/**
 * The exact match matters because the badge is part of the name: 'Consents 1' is one waiting,
 * plain 'Consents' is none.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('a consent is read and accepted, an envelope signed, and nothing waits any more', async () => {
  const account = await signIn()
  await render(
    <SdkContext value={account}>
      <AdministrativeDocumentsContextProvider>
        <Screens />
      </AdministrativeDocumentsContextProvider>
    </SdkContext>,
  )
  await button('Consents 1').click()
  await button('See and accept').click()
  await expect.element(page.getByRole('heading', { name: 'How long we keep them' })).toBeVisible()
  await page.getByRole('checkbox', { name: 'I have read' }).click()
  // One of the two statements is still unticked, which keeps the button disabled.
  await expect.element(button('Accept')).toBeDisabled()
  await page.getByRole('checkbox', { name: 'I agree to be shown on the club’s own pages.' }).click()
  // Meanwhile it is accepted on another device.
  await acceptUserConsent(account.dao, 'consent-pictures')
  // The server already holds this acceptance, yet the modal has to close and the count has to go
  // as after a first one.
  await button('Accept').click()
  await expect.element(button('Consents')).toBeVisible()
  await expect.element(button('See and accept')).not.toBeInTheDocument()

  await button('Electronic signatures 1').click()
  await button('Sign').click()
  // The signing page is in a frame of its own, so its button can't be found from the outer page.
  await page.frameLocator(page.getByTitle('localhost')).getByRole('button', { name: 'Sign the document' }).click()
  await expect.element(button('Electronic signatures')).toBeVisible()
  // nth counts from zero, so this expects a second completed envelope beside one that was there
  // before.
  await expect.element(button('Open').nth(1)).toBeVisible()
  await expect.element(button('Sign')).not.toBeInTheDocument()
})
