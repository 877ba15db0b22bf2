import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ShortlistFoldersContext } from '#/club/shortlists/ShortlistFoldersContext'
import { initTranslator } from '#/i18n/toolkit'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { ScoutingShortlistListFolders } from './ScoutingShortlistListFolders'

initTranslator('en-GB')

test('shortlists that cannot be loaded anew go on being shown', async () => {
  const onGetFolders = vi.fn().mockRejectedValue(new TypeError('Failed to fetch'))
  const list = { id: 's', label: 'Keepers', categories: [] }
  const folders = { id: null, label: '', folders: [], shortLists: [list] }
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
  await expect.element(page.getByText('Keepers')).toBeVisible()
  // Keyboards and screen readers have it in place of pulling down.
  const reload = page.getByRole('button', { name: 'Reload page' })
  ;(reload.element() as HTMLElement).click()
  await expect.element(page.getByRole('button', { name: 'Retry' })).toBeVisible()
  await expect.element(page.getByText('Keepers')).toBeVisible()
})
