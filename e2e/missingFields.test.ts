import type { Browser } from 'playwright'
import { afterAll, beforeAll, expect, inject, test } from 'vitest'
import type { RouteName } from '#/navigation/routes'
import type { listScreens, Person } from '../phone/openings'
import { launchBrowser, openApp, signIn, tab } from './phone'

let browser: Browser
/** What each person can open. */
const screens: Record<string, Awaited<ReturnType<typeof listScreens>>> = {}

beforeAll(async () => {
  browser = await launchBrowser()
  process.env.EXPO_PUBLIC_CLUB_URL = inject('backendUrl')
  const { listScreens } = await import('../phone/openings')
  for (const person of new Set(rows.map(({ by }) => by))) screens[person] = await listScreens(person)
})
afterAll(() => browser.close())

type Row = {
  by: Person
  /** The end of the request's path. */
  request: string
  /** The way to the fields that its answer leaves out; "*" stands for each entry of a list. */
  fields: string[]
  screen: RouteName
  params?: object
  reads: string | RegExp
}

const rows: Row[] = [
  { by: 'coach', request: '/25/players', fields: ['0.lastName'], screen: 'Home', reads: 'Noah' },
  { by: 'coach', request: '/25/players', fields: ['0.teams'], screen: 'Players', reads: 'Lindqvist Jonas' },
  {
    by: 'coach',
    request: '/career',
    fields: ['games', 'seasons', 'competitions', 'teams'],
    screen: 'PlayerDetails',
    params: { initialRouteName: 'PlayerCareer' },
    reads: 'No career',
  },
  { by: 'coach', request: '/files/search', fields: ['files.*.mimeType'], screen: 'MyDocuments', reads: /^Visible to/ },
  { by: 'coach', request: '/files/search', fields: ['files.*.url'], screen: 'MyDocuments', reads: /^Visible to/ },
  { by: 'coach', request: '/files/search', fields: ['files'], screen: 'MyDocuments', reads: /^No document/ },
  { by: 'coach', request: '/lineup-definitions', fields: ['0.name'], screen: 'Game', reads: 'Players instructions' },
  { by: 'coach', request: '/list-v2', fields: ['items.0.name'], screen: 'GameWizard', reads: 'Next' },
  { by: 'coach', request: '/training-types', fields: ['types.0.label'], screen: 'TrainingCrud', reads: 'Next' },
  { by: 'coach', request: '/training-types', fields: ['types'], screen: 'TrainingCrud', reads: 'Next' },
  { by: 'player', request: '/training-types', fields: ['types.0.label'], screen: 'PlayerSessionCrud', reads: 'Next' },
  { by: 'coach', request: '/monitoring-event-types', fields: ['types.0.label'], screen: 'PmeCrud', reads: 'Next' },
  { by: 'coach', request: '/form-types', fields: ['types'], screen: 'Home', reads: /^Team - / },
  {
    by: 'coach',
    request: '/calendar-events/*',
    fields: ['invitedUsers.0.status'],
    screen: 'ExtraEvent',
    reads: 'Noah',
  },
  {
    by: 'coach',
    request: '/exercises-v2/*',
    fields: ['taxonomies'],
    screen: 'ExerciseDetails',
    reads: 'Four-goal game',
  },
  { by: 'coach', request: '/exercises-v2', fields: ['exercises'], screen: 'Exercises', reads: 'No exercise' },
  { by: 'coach', request: '/clubs', fields: ['clubs', 'pagination'], screen: 'AccountData', reads: 'No club' },
  { by: 'coach', request: '/consent', fields: ['consents'], screen: 'MyAdministrativeDocuments', reads: 'No document' },
  {
    by: 'coach',
    request: '/envelopes',
    fields: ['eSignatureProcedures'],
    screen: 'MyAdministrativeDocuments',
    reads: 'No document',
  },
  { by: 'coach', request: '/category/*', fields: ['documents'], screen: 'MediaCenter', reads: 'Last viewed' },
  {
    by: 'coach',
    request: '/search/users/*',
    fields: ['*.additionalData.invitedUsers.*.user'],
    screen: 'Calendar',
    reads: 'Morning check',
  },
  {
    by: 'coach',
    request: '/performance/games/*',
    fields: ['teams.home.players.players.0.participant.userInfo'],
    screen: 'Game',
    reads: 'Players instructions',
  },
  { by: 'coach', request: '/locations', fields: ['*.name'], screen: 'Game', reads: 'Players instructions' },
  { by: 'doctor', request: '/mapped-users', fields: ['mappedUsers'], screen: 'MedicalConsultation', reads: 'Comment' },
  { by: 'scout', request: '/lives', fields: ['runnings.*.name'], screen: 'Home', reads: '🇬🇧' },
  { by: 'scout', request: '/countries', fields: ['countries.0.name'], screen: 'ScoutingCompetitions', reads: 'Europe' },
  {
    by: 'scout',
    request: '/confederations',
    fields: ['confederations.0.name'],
    screen: 'ScoutingCompetitions',
    reads: 'Europe',
  },
  {
    by: 'scout',
    request: '/players/search',
    fields: ['players', 'pagination'],
    screen: 'ScoutingPlayersManagement',
    reads: 'No player',
  },
  {
    by: 'scout',
    request: '/competitions/list',
    fields: ['competitions', 'pagination'],
    screen: 'ScoutingCountryCompetitionsList',
    reads: 'No competition',
  },
  { by: 'scout', request: '/events/*', fields: ['observedPlayers'], screen: 'ScoutingEvent', reads: 'Shortcuts' },
  { by: 'scout', request: '/search/clubs/*', fields: ['seasons'], screen: 'ScoutingTeam', reads: 'Castle Hill' },
  {
    by: 'scout',
    request: '/games/search',
    fields: ['games.0.genericEvent'],
    screen: 'ScoutingTeam',
    reads: 'Recent results',
  },
  { by: 'scout', request: '/search', fields: ['notes.*.sharing'], screen: 'ScoutingNotes', reads: /Full-backs/ },
  {
    by: 'scout',
    request: '/shortlists/*',
    fields: ['categories.0.players.0.player'],
    screen: 'ScoutingShortlist',
    reads: 'Hughes Dario',
  },
]

/** As the back end answers who has nothing to say. What isn't there can't be left out. */
const leaveOut = (record: Record<string, unknown>, [key = '', ...rest]: string[]) => {
  for (const name of key === '*' ? Object.keys(record) : [key]) {
    if (!(name in record)) throw new Error(`There is no ${name}`)
    if (rest.length === 0) record[name] = null
    else leaveOut(record[name] as Record<string, unknown>, rest)
  }
}

/** The bundle of development tells its modules by name. */
const openScreen = `(name, params) => {
  const [id] = [...__r.getModules()].find(([, { verboseName }]) => verboseName === 'src/navigation/Navigation.ts')
  __r(id).Navigation.push(name, params)
}`

test.concurrent.each(rows)('the $by opens $screen, and $request lacks $fields', async ({ by, screen, ...row }) => {
  const page = await openApp(browser)
  let hasAnswered = false
  await page.route(`**${row.request}{?*,}`, async (route) => {
    const response = await route.fetch()
    const json = await response.json()
    for (const field of row.fields) leaveOut(json, field.split('.'))
    hasAnswered = true
    await route.fulfill({ response, json })
  })
  await signIn(page, `${by}@demo.club`)
  await tab(page, 'Menu').waitFor()
  if (screen !== 'Home') {
    const { params } = screens[by].find(({ name }) => name === screen) ?? {}
    await page.evaluate(`(${openScreen})('${screen}', ${JSON.stringify({ ...params, ...row.params })})`)
  }
  await page.getByText(row.reads).filter({ visible: true }).first().waitFor()
  expect(hasAnswered).toBe(true)
  expect(await page.getByRole('alert').filter({ visible: true }).allInnerTexts()).toEqual([])
  await page.context().close()
})
