/*
 * Covers the ways into the app that begin outside its usual sign-in form, and what the back end or
 * the network can impose on it: an identity provider, login links, notifications, remote
 * configuration and lost connections. Tests prepare the back end through the helpers of `./phone`,
 * open a page of their own in the shared browser, and judge by visible text or by the stack of
 * screens. Whatever a test changes for others is undone through `onTestFinished`, so it is undone
 * after a failure too.
 */
import type { Browser, Page } from 'playwright'
import { afterAll, beforeAll, expect, inject, onTestFinished, test } from 'vitest'
import { createTrainingForToday, launchBrowser, openApp, post, put, remove, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

/**
 * Each call gets its own browser context, closed when the test ends, so no session passes from one
 * test to the next. `onTestFinished` needs a running test, so this can't be called from
 * `beforeAll`.
 */
const open = async (path?: string) => {
  const page = await openApp(browser, path)
  onTestFinished(() => page.context().close())
  return page
}

/** The names of the screens that lie on each other. */
const getStack = (page: Page) =>
  page.evaluate(() => {
    type Module = { verboseName?: string; publicModule: { exports: { Navigation: Navigation } } }
    type Navigation = { getNavigationRouteHistory: () => { name: string }[] }
    // This function runs inside the page and can use nothing from the test's scope, which is why
    // its types are declared within it. `__r` is the require function of the Metro bundler, and
    // its module table lets the test find the app's own navigation object by source path.
    const { __r } = globalThis as unknown as { __r: { getModules: () => Map<number, Module> } }
    const modules = [...__r.getModules().values()]
    const module = modules.find(({ verboseName }) => verboseName?.endsWith('src/navigation/Navigation.ts'))
    // Gives undefined while the module isn't in the table, so a poll simply tries again.
    return module?.publicModule.exports.Navigation.getNavigationRouteHistory().map(({ name }) => name)
  })

const getTokens = (principal: string) => post('/login', { principal, credential: 'demo-club' })

test('the organisation’s own page signs in', async () => {
  const page = await open()
  await page.getByRole('textbox').first().fill('ana+club@sso.demo.club')
  await page.keyboard.press('Enter')
  const identityProvider = page.frameLocator('iframe')
  await identityProvider.getByText('ana+club@sso.demo.club').waitFor()
  await identityProvider.getByLabel('Password').fill('demo-club')
  await identityProvider.getByRole('button', { name: 'Sign in' }).click()
  await tab(page, 'Menu').waitFor()
})

test('a link signs in, and asks before it replaces somebody', async () => {
  const coach = await getTokens('coach@demo.club')
  const page = await open(`/login?token=${coach.jwtToken}&refresh=${coach.refreshToken}`)
  await tab(page, 'Players').waitFor()
  // Once the app has signed in, the token must be gone from the address bar.
  expect(page.url()).not.toContain(coach.jwtToken)

  const player = await getTokens('player@demo.club')
  // The same link is opened twice. Cancel must leave the coach signed in, which the Players tab
  // shows; Logout must let the player in, which the Reports tab shows.
  const link = `${inject('appUrl')}/login?token=${player.jwtToken}`
  await page.goto(link)
  await page.getByRole('button', { name: 'Cancel' }).click()
  await tab(page, 'Players').waitFor()
  await page.goto(link)
  await page.getByRole('button', { name: 'Logout' }).click()
  await tab(page, 'Reports').waitFor()
})

/**
 * The answer tells how many it reached and the id of the notification; the tests below use both.
 */
const push = (eventType: string, eventId: string) =>
  post('/demo/push', {
    to: 'coach@demo.club',
    title: `About ${eventId}`,
    data: { categoryId: 'open_event', eventType, eventId, teamId: '100' },
  })

const setHidden = (page: Page, isHidden: boolean) =>
  page.evaluate((hidden) => {
    // An own property on `document` hides the browser's getter. It has to be `configurable`, or
    // the second call, with the opposite value, would throw. Setting the values fires nothing, so
    // the event is sent by hand, after both of them have changed.
    Object.defineProperty(document, 'hidden', { value: hidden, configurable: true })
    Object.defineProperty(document, 'visibilityState', { value: hidden ? 'hidden' : 'visible', configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  }, isHidden)

test('a tapped notification opens its screen once, whether the app was open, in the background or closed', async () => {
  const page = await open()
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Menu').waitFor()
  const trainingId = await createTrainingForToday('Evening run')
  // The app may not be ready to receive right after signing in, so the push is sent again until
  // the back end reports that it reached one. Several notifications with the same text are
  // therefore possible, and the next line taps the last.
  await expect.poll(async () => (await push('training', trainingId)).reached).toBe(1)
  await page.getByText(`About ${trainingId}`).last().click()
  // The whole stack is compared, not just the top, so a screen opened twice would show up as an
  // extra entry.
  await expect.poll(() => getStack(page)).toEqual(['Home', 'Training'])

  await setHidden(page, true)
  await push('event', 'second')
  await page.getByText('About second').waitFor()
  await setHidden(page, false)
  await page.getByText('About second').click()
  await expect.poll(() => getStack(page)).toEqual(['Home', 'Training', 'ExtraEvent'])

  // Leaving for a blank page unloads the app, so the third push finds it closed. The tap is then
  // played by opening the app with the notification's id. The stack starts anew, hence no Training
  // or ExtraEvent in it, and the poll gets longer because the app has to start first.
  await page.goto('about:blank')
  const { id } = await push('game', 'third')
  await page.goto(`${inject('appUrl')}/?notification=${id}`)
  await expect.poll(() => getStack(page), { timeout: 10_000 }).toEqual(['Home', 'LegacyGame'])
})

/** A record of the remote configuration for the time of the test. */
const configure = async (className: string, fields: object) => {
  const path = `/parse/${className}/test`
  // Registered before the record is written, so it is removed even if a later step fails. The path
  // always ends in `test`, so two records of one class in the same test would share it.
  onTestFinished(() => remove(path))
  await put(path, { product: 'korvelprohpt', platform: 'android', ...fields })
}
/**
 * With `hardUpdate` added, the app must stay on its first screen; as it stands here, it only
 * yields a notice in the menu.
 */
const update = { minVersion: '99.0.0', storeUrl: 'https://store.example' }

test('a forced update keeps everybody out, links too', async () => {
  await configure('AppUpdater', { ...update, hardUpdate: true })
  const { jwtToken } = await getTokens('coach@demo.club')
  const page = await open(`/login?token=${jwtToken}`)
  await page.getByText('Update required').waitFor()
  // Nothing can be waited for when nothing should happen. The pause gives the login link time to
  // move the app on, and the stack must still hold the splash screen alone.
  await page.waitForTimeout(1000)
  expect(await getStack(page)).toEqual(['Splashscreen'])
})

test('an announcement, a wanted update and a switched-off feature show', async () => {
  await configure('AppUpdater', update)
  await configure('FeatureUpdater', { featureId: 'locker_mode', isDisabled: true })
  await configure('PlatformStatus', { visible: true, message: 'Maintenance tonight' })
  const page = await open()
  await page.getByRole('alert').getByText('Maintenance tonight').waitFor()
  await signIn(page, 'coach@demo.club')
  await tab(page, 'Menu').click()
  await page.getByText('An update is available').waitFor()
  // `count()` doesn't wait, so it is read only after the update notice has proved that the menu is
  // drawn.
  expect(await page.getByText('Locker mode').count()).toBe(0)
})

/** The back end remembers the language, and the other tests read English. */
const speakEnglishAgain = async (principal: string) => {
  const { jwtToken } = await getTokens(principal)
  const headers = { authorization: `Bearer ${jwtToken}` }
  // Sent with `fetch` directly because the helpers of `./phone` take no headers, and this request
  // carries the user's token.
  await fetch(`${inject('backendUrl')}/sso/profile`, { method: 'PATCH', headers, body: '{"locale":"en-GB"}' })
}

test('without a network one strip says so, nothing else does, and work goes on afterwards', async () => {
  // Registered before the language is touched, so it is set back wherever the test stops.
  onTestFinished(() => speakEnglishAgain('scout@demo.club'))
  const page = await open()
  await signIn(page, 'scout@demo.club')
  await tab(page, 'Menu').click()
  await page.getByText('Preferences', { exact: true }).click()
  const strip = page.getByText('Limited or unavailable connection').filter({ visible: true })
  const chooseFrench = async () => {
    await page.getByText('English', { exact: true }).click()
    await page.getByText('Français').click()
  }
  await page.context().setOffline(true)
  await strip.waitFor()
  // Listening starts before the click; a request that failed quickly would otherwise be missed.
  const failure = page.waitForEvent('requestfailed')
  await chooseFrench()
  await failure
  // Leaves an error message time to appear before the next line counts none.
  await page.waitForTimeout(300)
  expect(await page.getByText('An error occurred').count()).toBe(0)

  await page.context().setOffline(false)
  await strip.waitFor({ state: 'detached' })
  // Choosing begins with a press on "English", so this second round also relies on the failed
  // attempt not having changed the language shown.
  await chooseFrench()
  // Either text proves the change. Both may be there at once, and `first()` keeps Playwright from
  // rejecting two matches.
  await page.getByRole('heading', { name: 'Préférences' }).or(tab(page, 'Calendrier')).first().waitFor()
})
