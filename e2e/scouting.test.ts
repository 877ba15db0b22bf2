import dayjs from 'dayjs'
import type { Browser, Page } from 'playwright'
import { afterAll, beforeAll, inject, test } from 'vitest'
import { launchBrowser, openApp, post, signIn, tab } from './phone'

let browser: Browser

beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

const account = '22222222-2222-4222-8222-222222222222'
const scoutId = 'u-300'

/** Sends the scout to the next game, with the same players and report as the assignment there is. */
const createAssignmentForToday = async (title: string) => {
  const { jwtToken } = await post('/login', { principal: 'scout@demo.club', credential: 'demo-club' })
  const send = async (path: string, body?: object) => {
    const answer = await fetch(`${inject('backendUrl')}${path}`, {
      method: body ? 'POST' : 'GET',
      headers: { authorization: `Bearer ${jwtToken}` },
      body: JSON.stringify(body),
    })
    return answer.json()
  }
  const dates = { startDate: dayjs().endOf('day').toISOString(), endDate: dayjs().add(1, 'month').toISOString() }
  const coming: { id: string; additionalData: { parent?: object } }[] = await send(`/search/users/${scoutId}`, {
    ...dates,
    eventTypes: ['scoutingevent'],
  })
  const events = `/scouting/account-subscriptions/${account}/events`
  const model = await send(`${events}/${coming.find(({ additionalData }) => additionalData.parent)?.id}`)
  await send(events, {
    title,
    event: { startDate: dayjs().startOf('day').toISOString() },
    endDate: dayjs().endOf('day').toISOString(),
    reportType: 'stadium',
    taskStatus: 'todo',
    scouts: [scoutId],
    observedPlayers: model.observedPlayers.map(({ id }: { id: string }) => id),
    questionnaireId: model.questionnaire.id,
    parentId: model.event.parent.id,
  })
}

/** What lies behind the screen can't be pressed. */
const reachable = (page: Page) => page.locator(':not([inert] *)')
const button = (page: Page, name: string) =>
  page.getByRole('button', { name }).and(reachable(page)).filter({ visible: true }).first()

test('a scout reports on a player, ticks the task off in the calendar too, and plans another assignment', async () => {
  await createAssignmentForToday('See the strikers')
  const page = await openApp(browser)
  const press = (name: string) => button(page, name).click()
  const goBack = () => page.getByLabel(/back$/i).filter({ visible: true }).last().click()
  await signIn(page, 'scout@demo.club')
  await tab(page, 'Calendar').click()
  const assignment = page.getByTestId('card').filter({ hasText: 'See the strikers', visible: true })
  await assignment.getByText('See the strikers').click()

  await press('Fill report')
  await page.getByText('Striker', { exact: true }).filter({ visible: true }).first().click()
  await press('Watch again')
  await press('Done')
  await page.getByText('Your answers have been saved').waitFor()
  await goBack()
  await page.getByText('POST: 33% answers').filter({ visible: true }).first().waitFor()

  await press('Task status, To do')
  await page.getByText('Done', { exact: true }).filter({ visible: true }).click()
  await button(page, 'Task status, Done').waitFor()

  await press('Add an assignment')
  await press('Live')
  await page.getByRole('button', { name: 'Next', exact: true }).last().click()
  await press('Done')
  await button(page, 'Add an assignment').waitFor()
  await page.getByText('Live', { exact: true }).filter({ visible: true }).waitFor()

  await goBack()
  await assignment.getByLabel('Task status, Done').waitFor()
})
