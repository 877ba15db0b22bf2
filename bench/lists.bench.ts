import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium, type Page } from 'playwright'
import { build, type InlineConfig, preview } from 'vite'
import { rnw } from 'vite-plugin-rnw'
import { chromiumPath } from '../tools/browser.mjs'
import { expectAtMost } from './measure'

// Scrolls long lists with a finger in Chromium, as they are built for users, and looks for the longest frame.

const longestFrameAllowed = 50
const runs = 3
const viewport = { width: 390, height: 844 }
const gestures = {
  VirtualList: ['y'],
  GroupedList: ['y'],
  RecyclerList: ['y'],
  Table: ['y', 'x'],
}

const config: InlineConfig = {
  configFile: false,
  root: join(import.meta.dirname, 'lists'),
  logLevel: 'error',
  resolve: { tsconfigPaths: true },
  define: { __DEV__: 'false', 'process.env.EXPO_OS': '"web"' },
  plugins: [rnw({ babel: { plugins: ['babel-plugin-react-compiler', 'react-native-worklets/plugin'] } })],
  build: { outDir: join(tmpdir(), 'lists-bench'), emptyOutDir: true },
}

const scroll = async (page: Page, direction: string) => {
  const client = await page.context().newCDPSession(page)
  for (const distance of [-12_000, -12_000, 6_000])
    await client.send('Input.synthesizeScrollGesture', {
      x: 300,
      y: 500,
      [direction === 'x' ? 'xDistance' : 'yDistance']: direction === 'x' ? distance / 4 : distance,
      speed: direction === 'x' ? 2000 : 6000,
      gestureSourceType: 'mouse',
    })
}

const main = async () => {
  await build(config)
  const server = await preview(config)
  const browser = await chromium.launch({ executablePath: chromiumPath })
  const address = server.resolvedUrls?.local[0]
  for (const [list, directions] of Object.entries(gestures))
    for (const direction of directions) {
      const longest: number[] = []
      for (let run = 0; run < runs; run++) {
        const page = await browser.newPage({ viewport, hasTouch: true })
        page.on('pageerror', (error) => console.log(error))
        await page.goto(`${address}#${list}`)
        await page.getByText('Player 1', { exact: true }).first().waitFor()
        await page.waitForTimeout(500)
        const watch = await page.evaluateHandle('watchFrames()')
        await scroll(page, direction)
        const frames = (await watch.jsonValue()) as number[]
        longest.push(Math.max(...frames))
        frames.sort((a, b) => b - a)
        console.log(list, direction, frames.length, frames.slice(0, 8).map((f) => Math.round(f)).join(' '))
        await page.screenshot({ path: `/tmp/tabs/${list}-${direction}.png` })
        await page.close()
      }
    }
  await browser.close()
  await server.close()
}
main()
