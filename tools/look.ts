// Signs in as a demo person, presses the given texts one after the other and saves a screenshot of each step:
//   npm run look -- coach Calendar "Under 19"
// "-" in place of the person stays signed out. A step "field=text" types into the field with that label.
// LOCALE=fr-FR sets the language, SIZES=phone and SCHEMES=light narrow the set, APP another address.
// CLUB=http://localhost:8801 talks to another back end (CLUB_PORT=8801 npx tsx watch backend/serve.ts).
import { mkdirSync } from 'node:fs'
import { type BrowserContext, chromium, type Page } from 'playwright'
import { chromiumPath } from './browser.mjs'

const [person = 'coach', ...steps] = process.argv.slice(2)
const address = process.env.APP ?? 'http://localhost:8081'
const folder = process.env.SCREENSHOTS ?? 'screenshots'
const sizes = { phone: { width: 390, height: 844 }, tablet: { width: 1024, height: 768 } }
const schemes = ['light', 'dark'] as const
const chosen = <T extends string>(all: readonly T[], wanted?: string) =>
  all.filter((entry) => !wanted || wanted.split(',').includes(entry))

const signIn = async (page: Page, principal: string) => {
  await page.getByRole('textbox').first().fill(principal)
  await page.keyboard.press('Enter')
  await page.locator('input[type=password]').fill(process.env.CLUB_PASSWORD ?? 'demo-club')
  await page.keyboard.press('Enter')
  await page.locator('input[type=password]').waitFor({ state: 'detached' })
  await page.waitForLoadState('networkidle')
}

const take = async (page: Page, text: string) => {
  const [, field, value] = text.match(/^([^=]+)=(.*)$/) ?? []
  if (field) return page.getByLabel(field).fill(value ?? '')
  const named = page.getByRole('button', { name: text }).or(page.getByRole('tab', { name: text }))
  const target = (await named.count()) > 0 ? named : page.getByText(text, { exact: true })
  // A neighbouring page of a pager is drawn, too, but can't be pressed.
  const reachable = target.and(page.locator(':not([inert] *)'))
  await reachable.filter({ visible: true }).first().click({ timeout: 5000 })
}

const localClub = 'http://localhost:8787'
const inClub = (url: string) => url.replace(localClub, process.env.CLUB ?? localClub)

/** Once signed in, the app speaks the person's own language, which this leaves as it is for everybody else. */
const speak = (context: BrowserContext, locale: string) =>
  context.route('**/sso/profile', async (route) => {
    if (route.request().method() !== 'GET') return route.fallback()
    const response = await route.fetch({ url: inClub(route.request().url()) })
    const profile = await response.json()
    if (profile.userProfile) profile.userProfile.locale = locale
    return route.fulfill({ response, json: profile })
  })

/** The app as it was when it opened, whatever is saved to its files meanwhile. */
const keepCode = (context: BrowserContext) => context.routeWebSocket('**/hot', () => undefined)

const walk = async (context: BrowserContext, name: string) => {
  const page = await context.newPage()
  page.on('console', (message) => {
    const place = message.text().startsWith('Failed to load') ? ` ${message.location().url}` : ''
    if (['warning', 'error'].includes(message.type()))
      console.log(`${name} ${message.type()}: ${message.text()}${place}`)
  })
  page.on('pageerror', (error) => console.log(`${name} error: ${error.message}`))
  const shoot = async (step: number, label: string) => {
    await page.waitForTimeout(600)
    const file = `${folder}/${step}-${label.replace(/\W+/g, '-')}-${name}.png`
    await page.screenshot({ path: file })
    console.log(file)
  }
  await page.goto(address)
  await page.getByRole('textbox').first().waitFor()
  if (person !== '-') await signIn(page, person.includes('@') ? person : `${person}@demo.club`)
  await shoot(0, person === '-' ? 'start' : person)
  for (const [index, step] of steps.entries()) {
    await take(page, step)
    await shoot(index + 1, step)
  }
}

const main = async () => {
  mkdirSync(folder, { recursive: true })
  const browser = await chromium.launch({ executablePath: chromiumPath })
  const runs = chosen(Object.keys(sizes) as (keyof typeof sizes)[], process.env.SIZES).flatMap((size) =>
    chosen(schemes, process.env.SCHEMES).map(async (colorScheme) => {
      const context = await browser.newContext({
        viewport: sizes[size],
        colorScheme,
        locale: process.env.LOCALE ?? 'en-GB',
      })
      await keepCode(context)
      if (process.env.CLUB) {
        await context.route(`${localClub}/**`, (route) => {
          // The addresses in the answers are those that the app knows.
          const headers = { ...route.request().headers(), 'x-forwarded-host': new URL(localClub).host }
          return route.continue({ url: inClub(route.request().url()), headers })
        })
      }
      if (process.env.LOCALE) await speak(context, process.env.LOCALE)
      await walk(context, `${size}-${colorScheme}`)
    }),
  )
  const failures = (await Promise.allSettled(runs)).filter((run) => run.status === 'rejected')
  for (const { reason } of failures) console.error(String(reason))
  await browser.close()
  process.exit(failures.length > 0 ? 1 : 0)
}

main()
