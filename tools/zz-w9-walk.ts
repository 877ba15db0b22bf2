/*
 * Signs in to the running app as a demo person, carries out the steps from the command line and
 * saves a numbered screenshot after each. Routes and listeners are set before the page opens, so
 * that they also cover its first requests. A step that fails is logged and photographed, and the
 * rest are left out, since they would start from the wrong screen.
 */
import { mkdirSync } from 'node:fs'
import { chromium } from 'playwright'
import { chromiumPath } from './browser.mjs'

const main = async () => {
  const [out, person, ...steps] = process.argv.slice(2)
  mkdirSync(out, { recursive: true })
  const browser = await chromium.launch({ executablePath: chromiumPath })
  const page = await browser.newPage({
    viewport: process.env.TABLET ? { width: 1024, height: 768 } : { width: 390, height: 844 },
    colorScheme: process.env.DARK ? 'dark' : 'light',
    locale: 'en-GB',
  })
  await page.route(/:8787\//, (route) => route.continue({ url: route.request().url().replace(':8787', ':33443') }))
  // The socket is never connected to the server, so code saved meanwhile doesn't reload the page
  // mid-walk.
  await page.routeWebSocket(/8081/, () => undefined)
  page.on('request', (r) => {
    if (process.env.LOG && new RegExp(process.env.LOG).test(r.url()))
      console.log(
        r.method(),
        r
          .url()
          .replace(/.*:87\d\d/, '')
          .slice(0, 150),
      )
  })
  page.on('response', (r) => r.status() >= 400 && console.log(r.status(), r.url().slice(0, 150)))
  page.on('pageerror', (e) => console.log('pageerror', e.message.slice(0, 300)))
  page.on('console', (m) => ['error', 'warning'].includes(m.type()) && console.log(m.type(), m.text().slice(0, 300)))
  await page.goto('http://localhost:8081')
  await page.getByRole('textbox').first().fill(`${person}@demo.club`)
  await page.keyboard.press('Enter')
  await page.locator('input[type=password]').fill('demo-club')
  await page.keyboard.press('Enter')
  // The password field goes away once the sign-in is through; without this wait the first picture
  // could still show the form.
  await page.locator('input[type=password]').waitFor({ state: 'detached' })
  let n = 0
  const shot = async (name: string) => {
    await page.waitForTimeout(900)
    // The padded number keeps the files in the order of the steps: 00-home, then 01-Under_19 for
    // "Under 19".
    await page.screenshot({
      path: `${out}/${String(n++).padStart(2, '0')}-${name.replace(/\W+/g, '_').slice(0, 30)}.png`,
    })
  }
  await shot('home')
  for (const step of steps) {
    try {
      if (step.startsWith('nth')) {
        const [, n, name] = step.split(':')
        // Counts from 0, so `nth:1:Edit` presses the second button.
        await page.getByRole('button', { name }).nth(Number(n)).click()
      } else if (step.startsWith('scroll')) {
        // The wheel acts on what lies under the pointer, so that has to be over the page first.
        // `scroll300` moves by 300, plain `scroll` by 700.
        await page.mouse.move(195, 500)
        await page.mouse.wheel(0, Number(step.slice(6) || 700))
      } else if (step.includes('=')) {
        const [l, v] = step.split('=')
        await page.getByRole('textbox', { name: l, exact: true }).fill(v)
      } else {
        const text = step.replace(/^~/, '')
        // With "~" a part of the name is enough; otherwise it has to match in full.
        const all = step.startsWith('~')
          ? page.getByRole('button', { name: text }).or(page.getByText(text))
          : page
              .getByRole('button', { name: text, exact: true })
              .or(page.getByRole('tab', { name: text, exact: true }))
              .or(page.getByRole('link', { name: text, exact: true }))
              .or(page.getByText(text, { exact: true }))
        await all.and(page.locator(':not([inert] *)')).filter({ visible: true }).first().click({ timeout: 6000 })
      }
    } catch (e) {
      console.log('FAILED', step, String(e).slice(0, 200))
      await shot('failed')
      break
    }
    await shot(step)
  }
  await browser.close()
}
main()
