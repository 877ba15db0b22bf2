/*
 * Checks that screens still draw when the backend leaves out fields. Each row names a person, a
 * request, the fields to take away and a text that must appear all the same. Before the tests, one
 * page for each person is signed in with a route that edits the answers on their way to the app. A
 * test makes its row the current one, opens the screen, and passes once the text is there,
 * something was really left out and no alert is visible. The rows share these pages and the
 * current row, so they must run one after the other.
 */
import type { Browser, Page } from 'playwright'
import { afterAll, beforeAll, expect, inject, test } from 'vitest'
import type { RouteName } from '#/navigation/routes'
import type { listScreens, Person } from '../phone/openings'
import { launchBrowser, openApp, signIn, tab } from './phone'

type Row = {
  by: Person
  /** The end of the request's path. */
  request: RegExp
  /** The way to each field that its answer lacks; "*" stands for every entry of a list. */
  lacks: string[]
  /** The app asks once for all screens, so the answer lacks it from the beginning. */
  isKept?: boolean
  /**
   * The route as the app's own navigation knows it, with parameters looked up among the person's
   * screens.
   */
  opens: RouteName
  /**
   * A text to press once the screen is open, for a gap that shows a step further on. It need not
   * be a tab in the strict sense: one row presses a template's name.
   */
  tab?: string
  /**
   * Text that can be found only if the screen has been drawn in spite of the gap.
   */
  reads: string | RegExp
}

/**
 * The patterns are tested against the path without its query, and a dot in them also stands for a
 * slash. Kept rows of one person work together: the first two rows match the same request, so a
 * single answer lacks the last name of player 0 and the teams of player 1. Other rows on the same
 * request, such as those for "files.search", take turns, each during its own test.
 */
const rows: Row[] = [
  { by: 'coach', request: /25.players$/, lacks: ['0.lastName'], isKept: true, opens: 'Home', reads: 'Noah' },
  { by: 'coach', request: /25.players$/, lacks: ['1.teams'], isKept: true, opens: 'Players', reads: 'Diallo Amadou' },
  {
    by: 'coach',
    request: /search.users.u-100$/,
    lacks: ['*.additionalData.invitedUsers.*.user'],
    isKept: true,
    opens: 'Calendar',
    reads: 'Morning check',
  },
  {
    by: 'coach',
    request: /career$/,
    lacks: ['games', 'seasons', 'competitions', 'teams'],
    opens: 'PlayerDetails',
    tab: 'Career',
    reads: 'No career',
  },
  { by: 'coach', request: /files.search$/, lacks: ['files.*.mimeType'], opens: 'MyDocuments', reads: /^Visible to/ },
  { by: 'coach', request: /files.search$/, lacks: ['files.*.url'], opens: 'MyDocuments', reads: /^Visible to/ },
  { by: 'coach', request: /files.search$/, lacks: ['files'], opens: 'MyDocuments', reads: /^No document/ },
  {
    by: 'coach',
    request: /lineup-definitions$/,
    lacks: ['0.name'],
    isKept: true,
    opens: 'Game',
    tab: 'Composition',
    reads: '4-4-2',
  },
  { by: 'coach', request: /locations$/, lacks: ['*.name'], isKept: true, opens: 'Game', reads: 'Composition' },
  {
    by: 'coach',
    request: /performance.games.[\w-]+$/,
    lacks: ['teams.home.players.players.0.participant.userInfo'],
    opens: 'Game',
    reads: 'Composition',
  },
  { by: 'coach', request: /performance.games.[\w-]+$/, lacks: ['info', 'teams'], opens: 'Game', reads: 'Composition' },
  { by: 'coach', request: /list-v2$/, lacks: ['items.0.name'], isKept: true, opens: 'GameWizard', reads: 'Done' },
  {
    by: 'coach',
    request: /training-types$/,
    lacks: ['types.0.label'],
    isKept: true,
    opens: 'TrainingCrud',
    reads: 'Next',
  },
  {
    by: 'coach',
    request: /monitoring-event-types$/,
    lacks: ['types.0.label'],
    isKept: true,
    opens: 'PmeCrud',
    reads: 'Next',
  },
  {
    by: 'coach',
    request: /calendar-events.[\w-]+$/,
    lacks: ['invitedUsers.0.status'],
    opens: 'ExtraEvent',
    reads: 'Berger Noah',
  },
  {
    by: 'coach',
    request: /exercises-v2.ex-[\w-]+$/,
    lacks: ['taxonomies'],
    opens: 'ExerciseDetails',
    reads: 'Four-goal game',
  },
  {
    by: 'coach',
    request: /(templates.[\w-]+|exercises-v2.batch)$/,
    lacks: ['0.base', '0.parameters.0.parameter', 'exercises.0.parameters.0.parameter'],
    opens: 'TemplateList',
    tab: 'Build-up and pressing',
    reads: 'Game 8 v 8',
  },
  { by: 'coach', request: /search.exercises-v2$/, lacks: ['exercises'], opens: 'Exercises', reads: /^No exercise/ },
  { by: 'coach', request: /clubs$/, lacks: ['clubs', 'pagination'], opens: 'AccountData', reads: /^No club/ },
  { by: 'coach', request: /consent$/, lacks: ['consents'], opens: 'MyAdministrativeDocuments', reads: /^No document/ },
  {
    by: 'coach',
    request: /envelopes$/,
    lacks: ['eSignatureProcedures'],
    opens: 'MyAdministrativeDocuments',
    reads: /^No document/,
  },
  { by: 'coach', request: /last.added.*/, lacks: ['documents'], opens: 'MediaCenter', reads: 'Last viewed' },

  {
    by: 'player',
    request: /training-types$/,
    lacks: ['types'],
    isKept: true,
    opens: 'PlayerSessionCrud',
    reads: 'Done',
  },

  { by: 'doctor', request: /form-types$/, lacks: ['types'], isKept: true, opens: 'Home', reads: /^Team - / },
  {
    by: 'doctor',
    request: /mapped-users$/,
    lacks: ['mappedUsers'],
    opens: 'MedicalConsultation',
    reads: 'Medical comment',
  },

  { by: 'scout', request: /lives$/, lacks: ['runnings.*.name'], isKept: true, opens: 'Home', reads: '🇬🇧' },
  {
    by: 'scout',
    request: /scouting.countries$/,
    lacks: ['countries.0.name'],
    isKept: true,
    opens: 'ScoutingCompetitions',
    reads: 'Europe',
  },
  {
    by: 'scout',
    request: /confederations$/,
    lacks: ['confederations.0.name'],
    isKept: true,
    opens: 'ScoutingCompetitions',
    reads: 'Europe',
  },
  {
    by: 'scout',
    request: /players.search$/,
    lacks: ['players', 'pagination'],
    opens: 'ScoutingPlayersManagement',
    reads: /^No player/,
  },
  {
    by: 'scout',
    request: /competitions.list$/,
    lacks: ['competitions', 'pagination'],
    opens: 'ScoutingCountryCompetitionsList',
    reads: 'United Kingdom U21',
  },
  {
    by: 'scout',
    request: /events.scoutingevent[\w-]+$/,
    lacks: ['observedPlayers', 'scouts'],
    opens: 'ScoutingEvent',
    reads: 'Shortcuts',
  },
  { by: 'scout', request: /search.clubs.304$/, lacks: ['seasons'], opens: 'ScoutingTeam', reads: 'Castle Hill' },
  {
    by: 'scout',
    request: /games.search$/,
    lacks: ['games.0.genericEvent'],
    opens: 'ScoutingTeam',
    reads: 'Recent results',
  },
  { by: 'scout', request: /notes.*search$/, lacks: ['notes.*.sharing'], opens: 'ScoutingNotes', reads: /^Full-backs/ },
  {
    by: 'scout',
    request: /shortlists.sl-eleven$/,
    lacks: ['categories.0.players.0.player'],
    opens: 'ScoutingShortlist',
    reads: 'Hughes Dario',
  },
]

type Json = Record<string, unknown>

/** Says whether there was anything to leave out. */
const leaveOut = (record: Json, [key = '', ...rest]: string[]): boolean => {
  // Object.keys gives the indexes of a list as well, so lists and objects are walked alike. A name
  // that the record lacks yields no names, hence false, as does "*" on an empty list.
  const names = key === '*' ? Object.keys(record) : [key].filter((name) => name in record)
  // Goes through map and not some, which would stop at the first success and leave the later
  // entries whole. For "files.*.url" with two files, both lose their url.
  if (rest.length > 0) return names.map((name) => leaveOut(record[name] as Json, rest)).includes(true)
  // The last name of the way is reached: the field stays in the answer but becomes null.
  for (const name of names) record[name] = null
  return names.length > 0
}

let browser: Browser
/**
 * Signed in once and used by all rows of that person, which saves a sign-in for each test.
 */
const pages: Partial<Record<Person, Page>> = {}
const screens: Partial<Record<Person, Awaited<ReturnType<typeof listScreens>>>> = {}
/** Whose answers lack something, and have done so. */
let current: Row | undefined
/**
 * Filled by the route and read by the test: a row enters when at least one of its fields was found
 * in an answer and taken out.
 */
const done = new Set<Row>()

const open = async (person: Person) => {
  const page = await openApp(browser)
  // Set up before the sign-in, because kept data is asked for at the start and its first answer
  // must already lack the fields.
  await page.route(`${inject('backendUrl')}/**`, async (route) => {
    const { pathname } = new URL(route.request().url())
    // A kept row applies from the beginning, before any test has begun; another one applies during
    // its own test alone.
    const lacking = rows.filter(
      (row) => row.by === person && (row.isKept || row === current) && row.request.test(pathname),
    )
    if (lacking.length === 0) return route.continue()
    // The real answer is fetched first and passed on with its own status and headers, so the app
    // meets nothing unusual but the gaps.
    const response = await route.fetch()
    const json = await response.json()
    for (const row of lacking) {
      // All fields are tried, and one success is enough. A row whose pattern fits two requests
      // lists fields of both, and finds in each answer just those that belong to it.
      if (row.lacks.map((field) => leaveOut(json, field.split('.'))).includes(true)) done.add(row)
    }
    return route.fulfill({ response, json })
  })
  await signIn(page, `${person}@demo.club`)
  await tab(page, 'Menu').waitFor()
  pages[person] = page
}

beforeAll(async () => {
  browser = await launchBrowser()
  // Set before the import below, which is why that module is loaded here: the import at the top
  // takes types alone and runs nothing.
  process.env.EXPO_PUBLIC_CLUB_URL = inject('backendUrl')
  const { listScreens } = await import('../phone/openings')
  const people = [...new Set(rows.map(({ by }) => by))]
  // The screens are listed one person at a time; the pages are then opened side by side.
  for (const person of people) screens[person] = await listScreens(person)
  await Promise.all(people.map(open))
})
afterAll(() => browser.close())

/** The development bundle tells its modules by name. */
const navigate = (page: Page, action: string, ...args: unknown[]) =>
  page.evaluate(`(() => {
    const [id] = [...__r.getModules()].find(([, module]) => module.verboseName === 'src/navigation/Navigation.ts')
    __r(id).Navigation.${action}(...${JSON.stringify(args)})
  })()`)

/** What lies behind the screen is drawn, too. */
const find = (page: Page, text: string | RegExp) =>
  page.getByText(text).and(page.locator(':not([inert] *)')).filter({ visible: true }).first()

test.each(rows)('the $by opens $opens though $lacks.0 is missing', async (row) => {
  const { by, opens, reads } = row
  const page = pages[by] as Page
  // Set before the navigation, as the new screen may send its requests at once and the route looks
  // at this row to decide what to leave out.
  current = row
  // Brings the page back from the previous row's screen, so that each row starts from the same
  // place. Rows for "Home" need no further step.
  await navigate(page, 'popTo', 'Home')
  if (opens !== 'Home') {
    await navigate(page, 'push', opens, screens[by]?.find(({ name }) => name === opens)?.params)
  }
  if (row.tab) await find(page, row.tab).click()
  await find(page, reads).waitFor()
  // Guards against a test that proves nothing: if the pattern met no request or the field wasn't
  // in the answer, the text would appear anyway. Polled, because the answer may come after the
  // text.
  await expect.poll(() => done.has(row)).toBe(true)
  // Compares the texts and not their number, so a failure shows what the app complained about.
  expect(await page.getByRole('alert').filter({ visible: true }).allInnerTexts()).toEqual([])
})
