/*
 * Tests the list of a player's shortlists against a test client whose requests are answered by
 * hand, so the moment between a retry and its answer can be looked at.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { createTestClient } from '#/api/createTestClient'
import {
  ScoutingUserDataManagerContext,
  type ScoutingUserDataValue,
} from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { initTranslator } from '#/i18n/toolkit'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { ScoutingPlayerShortlists } from './ScoutingPlayerShortlists'

initTranslator('en-GB')

const nothing = 'This player is not in any shortlist'
const userData = { onGetEntityAdditionalData: vi.fn() } as unknown as ScoutingUserDataValue

test('a retry after a failure does not claim that there are no shortlists', async () => {
  const { dao, sent } = createTestClient()
  const session = { dao, accountSubscriptionId: 'acc', localeShort: 'en' } as unknown as SdkContextValue
  await render(
    <SdkContext value={session}>
      <StoreProvider context={ScoutingUserDataManagerContext} value={userData}>
        <ScoutingPlayerShortlists userId="u" onNavigateToShortlist={vi.fn()} />
      </StoreProvider>
    </SdkContext>,
  )
  // The first load fails with nothing to show, which brings up the error with its retry.
  sent[0].refuse()
  await page.getByRole('button', { name: 'Retry' }).click()
  // Waits until the second request is out. It is still unanswered when the next line looks for the
  // message, so the check falls within the loading time.
  await expect.poll(() => sent.length).toBe(2)
  expect(page.getByText(nothing).query()).toBeNull()
  sent[1].answer({ shortlists: [] })
  await expect.element(page.getByText(nothing)).toBeVisible()
})
