/*
 * Takes one scout through the life of a note in a single phone-sized page: write, format, link,
 * save, pin, share, reload and find again. The steps build on each other, so the heading, tag and
 * title typed early on are what the later waits look for. The text is edited inside an iframe,
 * while the title, the toolbar and the dialogs belong to the page around it.
 */
import type { Browser } from 'playwright'
import { afterAll, beforeAll, test } from 'vitest'
import { launchBrowser, openApp, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

test('a scout writes a note with a heading, a list, a tag and a link, pins it, shares it and finds it again', async () => {
  const page = await openApp(browser)
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last()
  const read = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).first()
  await signIn(page, 'scout@demo.club')
  await tab(page, 'Menu').click()
  await read('Notes').click()
  await button('Add a note').click()

  const editor = page.frameLocator('iframe').getByLabel('Note')
  // Waits until the toolbar's change has reached the editor, so that the next keys land in the new
  // block. It asks for `attached` because Playwright doesn't count an element without a size as
  // visible.
  const isFormatted = (block: string) => editor.locator(block).waitFor({ state: 'attached' })
  // A new note begins in its title.
  await page.getByLabel('Title').and(page.locator(':focus')).waitFor()
  await editor.click()
  await button('Heading 1').click()
  await isFormatted('h1')
  await editor.pressSequentially('First half\nBoth wings #winger \n')
  await button('Bulleted list').click()
  await isFormatted('ul')
  await editor.pressSequentially('Fast\nBrave\n\n')
  await button('Add link').click()
  await page.getByLabel('URL').fill('https://video.example.com/lakeview')
  // The note's own title field bears the same label, so `last()` takes the field of the link
  // dialog.
  await page.getByLabel('Title').last().fill('His goals')
  await button('Save').click()
  await editor.getByText('His goals').waitFor()
  await page.getByLabel('Title').fill('Winger from Lakeview')
  await button('Save').click()
  for (const text of ['First half', '• ', 'Brave', 'Associated tags']) await read(text).waitFor()
  await page.getByRole('link', { name: 'His goals' }).waitFor()

  await button('Pin note').click()
  await button('Pinned note').waitFor()
  await button('Manage sharing').click()
  await page.getByRole('searchbox').fill('youth')
  await page.getByRole('checkbox', { name: 'Youth scouts' }).click()
  await button('Close search').click()
  await page.getByLabel(/back$/i).filter({ visible: true }).last().click()
  await page.getByRole('alertdialog').getByText('Cancel').click()
  await button('Validate sharing').click()
  await read('Viewer - Group').waitFor()

  await page.reload()
  await tab(page, 'Menu').click()
  await read('Notes').click()
  await button('Not pinned').click()
  await read('#winger').waitFor()
  await page.getByText('Northshore under pressure').waitFor({ state: 'detached' })
  await read('Winger from Lakeview').click()
  // `editor` is a locator, looked up afresh at each use, so it still works after the reload.
  await editor.getByText('Both wings').waitFor()
})
