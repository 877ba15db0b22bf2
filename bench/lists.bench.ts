/*
 * Builds the page of the lists folder, serves it with Vite's preview and uses each list in
 * Chromium as a person would. For each case, judge opens a new page per run, and measureFrames
 * carries out the case's gesture and divides the longest frame by the time for plain rows. The
 * best run is held against the limit, and the first case above it ends the benchmark with an
 * error.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { type Browser, chromium, type Page } from 'playwright'
import { build, type InlineConfig, preview } from 'vite'
import { rnw } from 'vite-plugin-rnw'
import { chromiumPath } from '../tools/browser.mjs'
import { expectAtMost, isTrial } from './measure'

// Uses long lists in Chromium, built as users get them. The longest frame is told as a multiple of the time in which the
// same page lays out plain rows, which grows with it where the machine is slow or busy.

const longestFrame = 1
// Other work on the machine makes frames longer, never shorter: the best run tells what the app itself needs.
const runs = isTrial ? 1 : 3

/**
 * Kept as text because it is evaluated inside the page. Adding both offsets lets one check serve
 * scrolling down and sideways.
 */
const hasScrolled = `[...document.querySelectorAll('div')].some((view) => view.scrollTop + view.scrollLeft > 2000)`

const scroll = async (page: Page, gesture: object) => {
  const client = await page.context().newCDPSession(page)
  // The gesture starts at a point that lies within both the phone's and the tablet's viewport.
  const from = { x: 300, y: 500, gestureSourceType: 'mouse' } as const
  await client.send('Input.synthesizeScrollGesture', { ...from, ...gesture })
  // A gesture that moves nothing would give perfect frames, so it has to count as a failure.
  if (!(await page.evaluate<boolean>(hasScrolled))) throw new Error(`${page.url()} did not scroll`)
}

/**
 * A negative distance scrolls towards the end. At 6000 pixels a second, 9000 pixels take 1.5
 * seconds.
 */
const down = (page: Page) => scroll(page, { yDistance: -9000, speed: 6000 })
const sideways = (page: Page) => scroll(page, { xDistance: -3000, speed: 2000 })

/**
 * The page's Select starts with the value 1, so pressing its label, Player 1, opens the options.
 */
const opened = async (page: Page) => {
  await page.getByText('Player 1', { exact: true }).click()
  await page.getByText('Player 20', { exact: true }).waitFor()
}
const searched = async (page: Page) => {
  await opened(page)
  await page.getByRole('searchbox').fill('player 19')
  await page.getByRole('searchbox').press('Enter')
  // Among the 2000 options, Player 19, 190 to 199 and 1900 to 1999 contain the text that was
  // typed.
  await page.getByText('Player 190', { exact: true }).waitFor()
}

const phone = { width: 390, height: 844 }
const tablet = { width: 1024, height: 768 }
const cases = [
  { list: 'Agenda', viewport: phone, use: down },
  { list: 'Agenda', viewport: tablet, use: down },
  { list: 'Exercises', viewport: phone, use: down },
  { list: 'VirtualList', viewport: phone, use: down },
  { list: 'GroupedList', viewport: phone, use: down },
  { list: 'RecyclerList', viewport: phone, use: down },
  { list: 'Table', viewport: phone, use: down },
  { list: 'Table', viewport: phone, use: sideways },
  { list: 'Table', viewport: tablet, use: down },
  { list: 'Table', viewport: tablet, use: sideways },
  { list: 'Select', viewport: phone, use: opened },
  { list: 'Select', viewport: phone, use: searched },
]

/**
 * A new folder for each start, so that the cleanup at the end removes nothing but this build.
 */
const outDir = mkdtempSync(join(tmpdir(), 'lists-'))
/**
 * Build and preview get the same object, so the server finds the files where the build put them.
 */
const config: InlineConfig = {
  configFile: false,
  root: join(import.meta.dirname, 'lists'),
  logLevel: 'error',
  resolve: { tsconfigPaths: true },
  define: { __DEV__: 'false', 'process.env.EXPO_OS': '"web"' },
  plugins: [rnw({ babel: { plugins: ['babel-plugin-react-compiler', 'react-native-worklets/plugin'] } })],
  build: { outDir },
}

const measureFrames = async (browser: Browser, address: string, { viewport, use }: (typeof cases)[number]) => {
  const page = await browser.newPage({ viewport })
  await page.goto(address)
  // The first row shows that the list is drawn. The pause after it lets the work of starting up
  // die down before anything is measured.
  await page.getByText(/^(Player|Event) 1$/).waitFor()
  await page.waitForTimeout(500)
  // Runs before the frames are watched, or laying out these rows would itself count as a long
  // frame.
  const plainRows = await page.evaluate<number>('Math.min(...Array.from({ length: 5 }, drawPlainRows))')
  // A handle points at the array in the page, which goes on growing during the gesture. A plain
  // evaluate would copy it while it is still empty.
  const frames = await page.evaluateHandle<number[]>('watchFrames()')
  await use(page)
  // More rows may follow.
  await page.waitForTimeout(300)
  const longest = Math.max(...(await frames.jsonValue()))
  await page.close()
  // A longest frame of 40 ms where plain rows take 50 ms gives 0.8, which is within the limit of
  // 1.
  return longest / plainRows
}

const main = async () => {
  await build(config)
  const server = await preview(config)
  const browser = await chromium.launch({ executablePath: chromiumPath })
  try {
    const judge = async (entry: (typeof cases)[number]) => {
      const address = `${server.resolvedUrls?.local[0]}#${entry.list}`
      const longest: number[] = []
      for (let run = 0; run < runs; run++) longest.push(await measureFrames(browser, address, entry))
      expectAtMost(
        `${entry.list} ${entry.use.name}, ${entry.viewport.width} wide, longest frame / plain rows`,
        Math.min(...longest),
        longestFrame,
      )
    }
    // At the same time they slow each other down.
    if (isTrial) await Promise.all(cases.map(judge))
    else for (const entry of cases) await judge(entry)
  } finally {
    // Also reached when a case fails, so no browser, server or build folder is left behind.
    await browser.close()
    await server.close()
    rmSync(outDir, { recursive: true })
  }
}

main()
