// Draws each edition's icons and launch picture from the app's own logos into assets/<slug>/:
//   npx tsx tools/drawAssets.ts
// `app.config.js` takes the folder that bears the slug of the build.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { type Browser, chromium } from 'playwright'
import { settings } from '../src/settings'
import { chromiumPath } from './browser.mjs'

/**
 * `logo` and `outline` are names of files in src/ui/logos, without their ending; `ground` and
 * `accent` are CSS colours that also end up in colors.json.
 */
type Edition = { slug: string; logo: string; outline: string; ground: string; accent: string }

const { slugs } = settings
const bubble = { logo: 'KorvelAColorIcon', outline: 'KorvelAIcon' }
const rings = { logo: 'TallyxProHubIcon', outline: 'TallyxProHubIcon' }
const editions: Edition[] = [
  { slug: slugs.main, ...bubble, ground: '#ffffff', accent: '#d50000' },
  { slug: slugs.federation, ...bubble, ground: '#232153', accent: '#232153' },
  { slug: slugs.dataFirm, ...rings, ground: '#ffffff', accent: '#f06424' },
  { slug: slugs.development, logo: 'KorvelAIcon', outline: 'KorvelAIcon', ground: '#121212', accent: '#7e92b1' },
]

/**
 * Takes the drawing out of the component's source as text, without running it. The dot in the
 * pattern matches no line break, so the whole svg element must stand on one line; otherwise this
 * throws.
 */
const readLogo = (name: string) => {
  const source = readFileSync(join(import.meta.dirname, `../src/ui/logos/${name}.tsx`), 'utf8')
  const drawing = source.match(/<svg.*<\/svg>/)?.[0]
  if (!drawing) throw new Error(`${name} has no drawing`)
  // The rings alone, without the name beside them.
  return drawing.replace('viewBox="0 0 1762.93 347.69"', 'viewBox="0 0 373.84 347.69"')
}

/**
 * `size` is the side in pixels and `share` the part of it that the logo's box takes: 432 at 0.5
 * gives 216. `fill` is put into the svg's CSS rule as it is. Without `ground` the picture is
 * transparent.
 */
type Picture = { file: string; size: number; logo: string; share: number; fill: string; ground?: string }

const draw = async (browser: Browser, { file, size, logo, share, fill, ground }: Picture) => {
  const page = await browser.newPage({ viewport: { width: size, height: size } })
  await page.setContent(`<style>
    body { margin: 0; height: 100vh; display: grid; place-items: center; background: ${ground ?? 'transparent'} }
    svg { width: ${share * 100}vw; height: ${share * 100}vh; ${fill} }
  </style>${readLogo(logo)}`)
  // A page is white by default, so a transparent body needs this option for the file to be
  // transparent too.
  await page.screenshot({ path: file, omitBackground: !ground })
  await page.close()
}

const drawEdition = async (browser: Browser, { slug, logo, outline, ground, accent }: Edition) => {
  const folder = join(import.meta.dirname, '../assets', slug)
  mkdirSync(folder, { recursive: true })
  const fill = `fill: ${accent}`
  // The notification's `fill` closes the svg rule and opens one for its paths, which the
  // template's own brace then closes. So white also wins over colours given as attributes on the
  // paths.
  const pictures: Picture[] = [
    { file: 'icon.png', size: 1024, logo, share: 0.66, fill, ground },
    // Android may cut away all but a circle of 66 in 108, of the launch picture all but one of 192 in 288.
    { file: 'adaptive.png', size: 432, logo, share: 0.5, fill },
    { file: 'splash.png', size: 512, logo, share: 1, fill },
    { file: 'notification.png', size: 96, logo: outline, share: 0.9, fill: '} path { fill: #ffffff' },
  ]
  // One page at a time; the bare file names get their folder here.
  for (const picture of pictures) await draw(browser, { ...picture, file: join(folder, picture.file) })
  writeFileSync(join(folder, 'colors.json'), `${JSON.stringify({ ground, accent }, null, 2)}\n`)
}

/**
 * One browser serves all editions, and each is awaited so that it is closed only after the last
 * picture.
 */
const main = async () => {
  const browser = await chromium.launch({ executablePath: chromiumPath })
  for (const edition of editions) await drawEdition(browser, edition)
  await browser.close()
}

main()
