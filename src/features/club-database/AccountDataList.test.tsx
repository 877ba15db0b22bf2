/*
 * Renders the list in a browser and drives it through its props, with a mock for the search, to
 * see when it asks for a page by itself and when it waits for Retry. One rendered list serves all
 * steps, so the recorded calls add up.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { initTranslator } from '#/i18n/toolkit'
import { Typography } from '#/ui/components/Typography'
import { AccountDataList } from './AccountDataList'

initTranslator('en-GB')

test('the next page follows at the end, and one that failed is asked for again by the person alone', async () => {
  const onSearch = vi.fn(async () => undefined)
  // Page 0 of 2 is loaded, so the next one to ask for is 1.
  const props = {
    data: ['Pier', 'Quay'],
    page: 0,
    totalPage: 2,
    totalEntries: 31,
    isLoading: true,
    hasFailed: false,
    onSearch,
    header: <Typography>Filters</Typography>,
    emptyTitle: 'Nothing',
    create: null,
    renderItem: ({ item }: { item: string }) => <Typography>{item}</Typography>,
  }
  const { rerender } = await render(<AccountDataList {...props} />)
  await expect.element(page.getByText('Quay')).toBeVisible()
  await rerender(<AccountDataList {...props} isLoading={false} hasFailed />)
  await expect.element(page.getByRole('button', { name: 'Retry' })).toBeVisible()
  // The failure holds back the request that reaching the end would send.
  expect(onSearch).not.toHaveBeenCalled()
  await page.getByRole('button', { name: 'Retry' }).click()
  // With rows present, Retry asks for page 0 + 1.
  await expect.poll(() => onSearch.mock.calls).toEqual([[1]])
  // Now the list asks by itself, for 1 again, as the page in the props is still 0.
  await rerender(<AccountDataList {...props} data={['Pier', 'Quay', 'Wharf']} isLoading={false} />)
  await expect.poll(() => onSearch.mock.calls).toEqual([[1], [1]])

  const nothing = { ...props, data: [], totalPage: 0, totalEntries: 0 }
  await rerender(<AccountDataList {...nothing} isLoading={false} hasFailed />)
  // With nothing loaded the error takes the place of the whole view, header included.
  await expect.element(page.getByText('Filters')).not.toBeInTheDocument()
  await page.getByRole('button', { name: 'Retry' }).click()
  // Without rows Retry passes no page, which begins the list anew.
  await expect.poll(() => onSearch.mock.lastCall).toEqual([undefined])

  await rerender(
    <AccountDataList {...nothing} isLoading={false} create={{ id: 'new', text: 'Add', action: onSearch }} />,
  )
  await expect.element(page.getByText('Nothing')).toBeVisible()
  // One button stands in the empty message, the other is the round one.
  await expect.element(page.getByRole('button', { name: 'Add' })).toHaveLength(2)
})
