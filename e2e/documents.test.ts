/*
 * Checks how files travel from the phone to an event's documents when the network fails, the user
 * leaves the screen, logs out or changes account. Each test makes its own event through the
 * backend, opens its empty document list in the app, and then intercepts the upload's requests to
 * hold or break them at a chosen moment. A held request stays pending until the test continues it,
 * which fixes the order of upload and navigation. A small picture stands for files sent whole, a
 * film for those sent in pieces.
 */
import type { Browser, Page, Route } from 'playwright'
import { afterAll, beforeAll, expect, inject, test } from 'vitest'
import { launchBrowser, openApp, post, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

const picture = {
  name: 'plan.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
}
/**
 * 12 MiB is 12,582,912 bytes. The first piece ends at 10,485,760, so a second one with the
 * remaining 2,097,152 bytes is needed, and the tests can interrupt the upload between the two.
 */
const film = { name: 'film.mp4', mimeType: 'video/mp4', buffer: Buffer.alloc(12 * 2 ** 20, 7) }

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last()

const choose = async (page: Page, control: string, file: typeof film) => {
  // Waiting starts together with the click: the chooser's event could pass unseen if the wait
  // began after it.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, control).click()])
  await chooser.setFiles(file)
  await page.getByText(file.name).waitFor()
}

/**
 * Returns a page that shows the documents of a new event, still without any. The account is for a
 * principal who is asked to choose one after signing in.
 */
const openEvent = async (title: string, principal = 'coach@demo.club', account?: string) => {
  // This token serves to create the event over HTTP; the app signs in by itself further down.
  const { jwtToken } = await post('/login', { principal, credential: 'demo-club' })
  const now = new Date().toISOString()
  await fetch(`${inject('backendUrl')}/product/calendar-events`, {
    method: 'POST',
    headers: { authorization: `Bearer ${jwtToken}` },
    body: JSON.stringify({ title, startDate: now, endDate: now }),
  })
  const page = await openApp(browser)
  await signIn(page, principal)
  if (account) {
    await page.getByText(account).click()
    // This one also has papers to sign.
    await page.getByRole('alertdialog').getByText('Accept later').click()
  }
  await page.getByText('Calendar', { exact: true }).first().click()
  await page.getByText(title).filter({ visible: true }).first().click()
  await page.getByText('Documents', { exact: true }).click()
  await page.getByText('No document').waitFor()
  return page
}

test('a coach adds files to an event, in spite of a poor network, then renames and deletes one', async () => {
  const page = await openEvent('Video evening')
  await button(page, 'Edit documents').click()
  await choose(page, 'Add a file', film)
  await choose(page, 'Open gallery', picture)

  const offsets: string[] = []
  await page.route('**/files-chunk/*', (route) => {
    const request = route.request()
    // Other methods on this path pass untouched, so the list holds nothing but the offsets of
    // pieces being sent.
    if (request.method() !== 'PATCH') return route.continue()
    offsets.push(request.headers()['upload-offset'])
    // Breaks the second piece once. The counter has already grown, so the repeated piece is the
    // third and goes through.
    return offsets.length === 2 ? route.abort() : route.continue()
  })
  await button(page, 'Upload').click()
  // A second such label means that both files have arrived, so no piece is still to come when the
  // offsets are compared.
  await page.getByText('Visible only by the creator').nth(1).waitFor()
  await button(page, 'Edit documents').waitFor()
  // The piece from 10485760 appears twice, once broken and once repeated, and the one from 0 once:
  // the upload resumes where it stopped. The picture adds no offset, as it isn't sent in pieces.
  expect(offsets).toEqual(['0', '10485760', '10485760'])

  const card = page.getByTestId('card').filter({ hasText: 'plan.png' })
  await card.getByRole('button', { name: 'Options' }).click()
  await button(page, 'Edit').click()
  await page.getByLabel('File name').fill('Plan of the pitch')
  await button(page, 'Done').click()
  await page.getByText('The document has been edited').waitFor()
  // Locators are looked up anew at each use, so the one that filters by "plan.png" no longer finds
  // the card after the new name.
  const renamed = page.getByTestId('card').filter({ hasText: 'Plan of the pitch' })
  await renamed.getByRole('button', { name: 'Options' }).click()
  await button(page, 'Delete').click()
  await button(page, 'Confirm').click()
  await renamed.waitFor({ state: 'detached' })
  await page.getByText('film.mp4').first().waitFor()
  await page.context().close()
})

test('a file that arrives after its sender has left the screen is in the list', async () => {
  const page = await openEvent('Team dinner')
  await button(page, 'Edit documents').click()
  await choose(page, 'Add a file', picture)
  // Resolves with the route itself, and the request hangs until the test continues it. With a
  // limit of one, later requests to this path are not held.
  const held = new Promise<Route>((resolve) => page.route('**/files', resolve, { times: 1 }))
  await button(page, 'Upload').click()
  const creation = await held
  await page.getByLabel(/back$/i).filter({ visible: true }).last().click()
  await page.getByRole('alertdialog').getByText('Leave').click()
  await page.getByText('No document').waitFor()
  // Released after the empty list has been seen, so the card that follows must come from the late
  // arrival and not from the list's first load.
  await creation.continue()
  await page.getByTestId('card').filter({ hasText: 'plan.png' }).waitFor()
  await page.context().close()
})

const goBack = (page: Page) => page.getByLabel(/back$/i).filter({ visible: true }).last().click()

/** Leaves for the menu while a film is on its way, whose first piece is held. */
const leaveUpload = async (page: Page) => {
  await button(page, 'Edit documents').click()
  await choose(page, 'Add a file', film)
  const held = new Promise<Route>((resolve) => {
    // A flag instead of a limit of one, because requests with other methods reach the same path
    // and would use that limit up before the first PATCH.
    let isHeld = false
    page.route('**/files-chunk/*', (route) => {
      if (isHeld || route.request().method() !== 'PATCH') return route.continue()
      isHeld = true
      resolve(route)
    })
  })
  await button(page, 'Upload').click()
  const piece = await held
  await goBack(page)
  await page.getByRole('alertdialog').getByText('Leave').click()
  await page.getByText('No document').waitFor()
  // The first step back leaves the editing of documents, this one leaves the event, so that the
  // menu's tab can be pressed.
  await goBack(page)
  await tab(page, 'Menu').click()
  // The caller has to continue this piece; until then the upload makes no progress.
  return piece
}

test('an upload ends with its session, and nothing of it appears in the next one’s name', async () => {
  const page = await openEvent('Analysis evening')
  const piece = await leaveUpload(page)
  await button(page, 'Logout').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Logout' }).click()
  await page.getByRole('textbox').first().waitFor()
  const sent: string[] = []
  // Listening starts after the logout and before the held piece goes on, so it records what the
  // app sends from then on. The pattern takes paths that end in "files" as well as "files-chunk"
  // with whatever follows.
  page.on('request', (request) => {
    if (/files(-chunk.*)?$/.test(request.url())) sent.push(`${request.method()} ${request.url()}`)
  })
  await piece.continue()
  await signIn(page, 'director@demo.club')
  await tab(page, 'Menu').click()
  // The next user's menu is awaited before the comparison, which gives a leftover upload the
  // length of a whole sign-in to betray itself.
  await button(page, 'Logout').waitFor()
  expect(sent).toEqual([])
  await page.context().close()
})

test('a file arrives in the account with which its upload began', async () => {
  const page = await openEvent('Scouting evening', 'both@demo.club', 'Harbour Town FC')
  // Waiting begins before the upload, so the answer can't be missed. It has no time limit, because
  // leaving the screen and changing the account both happen before the file is created.
  const creation = page.waitForResponse((answer) => answer.url().endsWith('/files'), { timeout: 0 })
  const piece = await leaveUpload(page)
  await button(page, 'Change club / account').click()
  await page.getByText('Northshore Talent').click()
  // This tab shows that the other account is in place. The rest of the film is then sent while
  // that one is active.
  await tab(page, 'Competitions').waitFor()
  await piece.continue()
  // The path still names the account chosen at the beginning, though the app has since moved to
  // another.
  expect((await creation).url()).toContain('/account-subscriptions/11111111-')
  expect((await creation).ok()).toBe(true)
  await page.context().close()
})
