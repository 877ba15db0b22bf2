/*
 * Tests the folder browser in a real browser page with a small tree: one shortlist at the top and
 * one empty folder. The first test covers a failed reload and its retry, the second a search made
 * of blanks.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ShortlistFoldersContext } from '#/club/shortlists/ShortlistFoldersContext'
import type { ShortlistFolder, ShortlistSummary } from '#/club/shortlists/shortlistRecords'
import { createRootFolder, getFlattenShortlistFoldersMap } from '#/club/shortlists/shortlistTree'
import { initTranslator } from '#/i18n/toolkit'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { ScoutingShortlistListFolders } from './ScoutingShortlistListFolders'

initTranslator('en-GB')

const list = { id: 's', label: 'Keepers', categories: [] } as unknown as ShortlistSummary
const empty: ShortlistFolder = { id: 'e', label: 'Wingers', sharing: null, subFolders: [], shortLists: [] }
const folders = createRootFolder({ folders: [empty], shortLists: [list] })

/**
 * The tree is already in the context, so mounting does not call onGetFolders; the first call comes
 * from a reload.
 */
const show = (folderId: string | null, onGetFolders = vi.fn()) => {
  const tree = { folders, foldersMap: getFlattenShortlistFoldersMap(folders), shortlistFolderMap: {}, onGetFolders }
  return render(
    <SdkContext value={{ connectedUserId: 'me' } as SdkContextValue}>
      <StoreProvider context={ShortlistFoldersContext} value={tree as never}>
        <ScoutingShortlistListFolders
          folderId={folderId}
          onNavigateToFolder={vi.fn()}
          onNavigateToShortlist={vi.fn()}
          onNavigateToManageSharing={vi.fn()}
        />
      </StoreProvider>
    </SdkContext>,
  )
}

test('a failed reload shows its error until a retry brings back the folder as it was searched', async () => {
  // Just the first call rejects. The retry gets undefined from the mock, which the store turns
  // into null and counts as success.
  await show(null, vi.fn().mockRejectedValueOnce(new TypeError('Failed to fetch')))
  await page.getByPlaceholder('Search').fill('keep')
  // Keyboards and screen readers have it in place of pulling down.
  const reload = page.getByRole('button', { name: 'Reload page' })
  ;(reload.element() as HTMLElement).click()
  const retry = page.getByRole('button', { name: 'Retry' })
  await expect.element(retry).toBeVisible()
  // The content stays mounted under the error inside an inert parent, which is why the typed text
  // survives until the retry.
  await expect.poll(() => page.getByPlaceholder('Search').element().closest('[inert]')).not.toBeNull()
  await retry.click()
  await expect.element(retry).not.toBeInTheDocument()
  await expect.element(page.getByPlaceholder('Search')).toHaveValue('keep')
})

test('blanks search the open folder: what it holds tells its path, and an empty one has no results', async () => {
  // Two blanks are not the empty string, so isSearching is true, yet they leave nothing to search
  // for and the open folder stays.
  const searchBlanks = () => page.getByPlaceholder('Search').fill('  ')
  const { unmount } = await show(null)
  await searchBlanks()
  await expect.element(page.getByText('Root folder')).toBeVisible()
  // Takes the first browser off the page so that the placeholder matches one field again.
  await unmount()
  await show('e')
  await searchBlanks()
  await expect.element(page.getByText('No folder or shortlist matching your search')).toBeVisible()
})
