import dayjs from 'dayjs'
import { type Browser, chromium, type Page } from 'playwright'
import { inject } from 'vitest'
import { chromiumPath } from '../tools/browser.mjs'

const appUrl = inject('appUrl')
const backendUrl = inject('backendUrl')

/** A request to the club's back end: `put('/demo/behaviour', {})`. */
const send = (method: string) => async (path: string, body?: object) => {
  const answer = await fetch(`${backendUrl}${path}`, { method, body: JSON.stringify(body) })
  return answer.status === 200 ? answer.json() : null
}
export const put = send('PUT')
export const post = send('POST')
export const remove = send('DELETE')

/** Of the first team, since midnight. Players come with what the back end expects of them. */
export const createTrainingForToday = async (theme: string, players: object[] = [], questionnaireId?: string) => {
  const { jwtToken } = await post('/login', { principal: 'coach@demo.club', credential: 'demo-club' })
  const answer = await fetch(`${backendUrl}/product/football-teams/100/seasons/25/trainings`, {
    method: 'POST',
    headers: { authorization: `Bearer ${jwtToken}` },
    body: JSON.stringify({
      theme,
      date: dayjs().startOf('day').toISOString(),
      duration: 60,
      type: 'technical',
      recurrentEventId: 'every-day',
      questionnaireId,
      players,
    }),
  })
  const { id } = await answer.json()
  return String(id)
}

/** Of the under-19s, since this morning unless told otherwise. */
export const createYouthGameForToday = async (adversary: string, date = dayjs().startOf('day')) => {
  const { jwtToken } = await post('/login', { principal: 'coach@demo.club', credential: 'demo-club' })
  await fetch(`${backendUrl}/product/teams/101/games`, {
    method: 'POST',
    headers: { authorization: `Bearer ${jwtToken}` },
    body: JSON.stringify({
      adversaryTeam: { teamName: adversary },
      side: 'home',
      date: date.toISOString(),
      location: {},
    }),
  })
}

/** A busy machine shows everything late; what never comes is a fault all the same. */
const patience = 120_000

export const launchBrowser = () => chromium.launch({ executablePath: chromiumPath })

/** The app as it is on a phone where nobody has signed in. Given a time, the test moves its clock. */
export const openApp = async (browser: Browser, path = '/', time?: Date) => {
  await put('/demo/behaviour', {})
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-GB' })
  context.setDefaultTimeout(patience)
  const page = await context.newPage()
  if (time) await page.clock.install({ time })
  await page.goto(appUrl + path)
  return page
}

export const signIn = async (page: Page, principal: string) => {
  await page.getByRole('textbox').first().fill(principal)
  await page.keyboard.press('Enter')
  await page.locator('input[type=password]').fill('demo-club')
  await page.keyboard.press('Enter')
}

export const tab = (page: Page, name: string) =>
  page
    .getByRole('tab', { name, exact: true })
    .or(page.getByRole('link', { name, exact: true }))
    .first()
