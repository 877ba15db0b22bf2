/*
 * Creates an exercise through the steps of its form, finds it again by search and edits its title.
 * The answers of the backend to the creation and to the change are caught and compared, so the
 * test sees fields that the screen may not show. Whatever the title doesn't touch has to come back
 * from the change exactly as it was created.
 */
import type { Browser } from 'playwright'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { launchBrowser, openApp, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

const picture = {
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
}

test('a coach creates an exercise with parameters and pictures, and changes its title alone', async () => {
  const page = await openApp(browser)
  const reachable = page.locator(':not([inert] *)')
  const button = (name: string) =>
    page.getByRole('button', { name, exact: true }).and(reachable).filter({ visible: true }).last()
  const read = (text: string | RegExp) => page.getByText(text).and(reachable).filter({ visible: true }).first()
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Menu').click()
  await read('Exercises').click()
  await button('Create').click()
  // Pressed with an empty title on purpose: the form must ask for input and stay on this step.
  await button('Next').click()
  await read('Input required').waitFor()
  await page.getByLabel('Title').fill('Rondo by the pier')
  await page.getByLabel('Description').fill('Two touches')
  await button('Next').click()
  await button('Add a parameter').click()
  await button('Players').click()
  await button('Sets').click()
  // Closes the choice of parameters, which stays open after a press so that several can be taken.
  await page.keyboard.press('Escape')
  await button('Next').click()
  for (const name of ['one.png', 'two.png']) {
    // The wait is set up before the click and awaited after it, so that the chooser's event can't
    // slip by.
    const chooser = page.waitForEvent('filechooser')
    await button('Add a file').click()
    await (await chooser).setFiles({ ...picture, name })
  }
  // A second delete button shows that both pictures are in the form before it is sent.
  await page.getByRole('button', { name: 'Delete' }).nth(1).waitFor()
  // The path must end in "exercises-v2" or go on with a query, which leaves out the path of a
  // single exercise. Status 201 then tells the creation from a search on the same path.
  const created = page.waitForResponse((answer) => /exercises-v2(\?|$)/.test(answer.url()) && answer.status() === 201)
  await button('Done').click()
  const exercise = await (await created).json()
  expect(exercise.visuals).toHaveLength(2)

  await button('Filters').click()
  await page.getByLabel('Search by title').fill('by the pier')
  await button('Done').click()
  await read('1 exercise for your search').waitFor()
  await read('Rondo by the pier').click()
  await button('Edit').click()
  await page.getByLabel('Title').fill('Rondo by the sea')
  const changed = page.waitForResponse((answer) => answer.request().method() === 'PUT')
  await button('Done').click()
  const { base, parameters, visuals, exerciseOption } = await (await changed).json()
  // Compared with the answer to the creation, not with fixed values, so defaults filled in by the
  // backend count too.
  expect({ parameters, visuals, exerciseOption }).toEqual({
    parameters: exercise.parameters,
    visuals: exercise.visuals,
    exerciseOption: exercise.exerciseOption,
  })
  // The description and all else in the base must be unchanged; a form that sent the title alone
  // and lost the rest would fail here.
  expect(base).toEqual({ ...exercise.base, title: 'Rondo by the sea' })
  await read('Rondo by the sea').waitFor()
})
