import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ShortlistFoldersContext } from '#/club/shortlists/ShortlistFoldersContext'
import { initTranslator } from '#/i18n/toolkit'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { ScoutingShortlistListFolders } from './ScoutingShortlistListFolders'

initTranslator('en-GB')

test('a failed reload shows its error until a retry brings back the folder as it was searched', async () => {
  const onGetFolders = vi.fn().mockRejectedValueOnce(new TypeError('Failed to fetch'))
  const list = { id: 's', label: 'Keepers', categories: [] }
  const folders = { id: 'root', label: null, sharing: null, subFolders: [], shortLists: [list] }
  const tree = { folders, foldersMap: {}, shortlistFolderMap: {}, onGetFolders }
  await render(
    <SdkContext value={{ connectedUserId: 'me' } as SdkContextValue}>
      <StoreProvider context={ShortlistFoldersContext} value={tree as never}>
        <ScoutingShortlistListFolders
          folderId={null}
          onNavigateToFolder={vi.fn()}
          onNavigateToShortlist={vi.fn()}
          onNavigateToManageSharing={vi.fn()}
        />
      </StoreProvider>
    </SdkContext>,
  )
  await page.getByPlaceholder('Search').fill('keep')
  // Keyboards and screen readers have it in place of pulling down.
  const reload = page.getByRole('button', { name: 'Reload page' })
  ;(reload.element() as HTMLElement).click()
  const retry = page.getByRole('button', { name: 'Retry' })
  await expect.element(retry).toBeVisible()
  await expect.poll(() => page.getByPlaceholder('Search').element().closest('[inert]')).not.toBeNull()
  await retry.click()
  await expect.element(retry).not.toBeInTheDocument()
  await expect.element(page.getByPlaceholder('Search')).toHaveValue('keep')
})
