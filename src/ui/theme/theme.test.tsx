/*
 * Checks the colour rules through plain function calls first, then the provider as a whole,
 * mounted in a browser. The unit cases cover how edition and club colours are merged or refused,
 * and how readable the results are. The last test clicks through a small app, mounts it a second
 * time to see what was saved, and then signs the account out.
 */
import { Text } from 'react-native'
import { beforeEach, expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { getContrastColor, getContrastRatio } from './colors'
import { generateTheme } from './generateTheme'
import { interpolateKvColors } from './kvColor'
import { ThemeContextProvider } from './ThemeContextProvider'
import { useTheme } from './useTheme'

const edition = { primary: '#111111', secondary: '#222222' }

test('the edition keeps the colours that it does not set', () => {
  const theme = generateTheme({ isDark: true, primary: '#f44336', background: { paper: '#000000' } })
  expect(theme.background).toEqual({ ...generateTheme({ isDark: true }).background, paper: '#000000' })
  // A lighter shade stands out more from black, which shows that it was derived from the edition's
  // colour and not taken from the darker default.
  expect(getContrastRatio(theme.primaryLight, '#000000')).toBeGreaterThan(getContrastRatio('#f44336', '#000000'))
  expect(theme.secondaryLight).toBe('#ff5131')
})

// White passes as a second colour, since only the main one is compared with the screen. A value
// that can't be parsed counts as contrast 1, below the limit of 2.
test.each([
  ['white on light', { mainColor: '#ffffff', secondaryColor: '#00ff00' }, false, ['#111111', '#222222']],
  ['white on dark', { mainColor: '#ffffff', secondaryColor: '#00ff00' }, true, ['#ffffff', '#00ff00']],
  ['second colour only', { secondaryColor: '#ffffff' }, false, ['#111111', '#ffffff']],
  ['unreadable value', { mainColor: 'club blue', secondaryColor: '#00ff00' }, false, ['#111111', '#222222']],
])('club colours that cannot be seen are refused: %s', (_case, club, isDark, [primary, secondary]) => {
  expect(generateTheme({ ...edition, isDark }, club, true)).toMatchObject({ primary, secondary })
  expect(generateTheme({ ...edition, isDark }, club, false)).toMatchObject({ ...edition, readable: edition })
})

// Both colours clear the club limit of 2 on the default background, at about 2.1 and 2.2, yet miss
// the 4.5 that text needs, so another shade must be found.
test.each([
  ['navy in dark', '#0b4f6c', true],
  ['orange in light', '#f08c2e', false],
])('areas have the club’s own colour, texts a shade that can be read: %s', (_case, mainColor, isDark) => {
  const { primary, readable, background } = generateTheme({ isDark }, { mainColor }, true)
  expect(primary).toBe(mainColor)
  expect(getContrastRatio(readable.primary, background.paper)).toBeGreaterThanOrEqual(4.5)
  expect(getContrastRatio(readable.primary, background.default)).toBeGreaterThanOrEqual(4.5)
})

test('text on any palette colour can be read', () => {
  // 29 is the size of the palette, which makes the step 1 and covers every shade.
  for (const color of interpolateKvColors(29)) {
    expect(getContrastRatio(getContrastColor(color), color)).toBeGreaterThanOrEqual(4.5)
  }
})

test.each([
  [0, []],
  [-3, []],
  [undefined, []],
  [3, ['#93c5fd', '#7f1d1d', '#651FFF']],
])('%s colours of the palette', (count, colors) => {
  expect(interpolateKvColors(count)).toEqual(colors)
  const all = interpolateKvColors(30)
  expect(new Set(all).size).toBe(29)
  expect(all[29]).toBe(all[0])
})

// A choice saved earlier would otherwise be loaded by onInit.
beforeEach(() => localStorage.clear())

const club = { mainColor: '#ff0000' }
const getEdition = (isDark: boolean) => ({ ...edition, isDark })

const App = ({ isConnected }: { isConnected: boolean }) => (
  <ThemeContextProvider
    theme={edition}
    onThemeParametersChange={getEdition}
    profileTheme={club}
    isConnected={isConnected}
  >
    <Screen />
  </ThemeContextProvider>
)

const Screen = () => {
  const { isDark, primary, usingProfileTheme, onChangeApparence, onSetProfileThemeEnabled } = useTheme()
  return (
    <>
      <Text>{`${isDark ? 'dark' : 'light'} ${primary} ${usingProfileTheme}`}</Text>
      <Text role="button" onPress={() => onChangeApparence('dark')}>
        Go dark
      </Text>
      <Text role="button" onPress={() => onSetProfileThemeEnabled(true)}>
        Club
      </Text>
    </>
  )
}

test('the user’s choice outlives a restart, the club’s colours only a session', async () => {
  const first = await render(<App isConnected />)
  // Expects a browser that reports a light scheme, as the mode is still automatic.
  await expect.element(first.getByText('light #111111 false')).toBeVisible()
  await first.getByText('Go dark').click()
  await first.getByText('Club').click()
  await expect.element(first.getByText('dark #ff0000 true')).toBeVisible()
  // The screen changes before the choices are saved, so the test waits for the storage before it
  // unmounts.
  await expect.poll(() => Object.values(localStorage)).toEqual(expect.arrayContaining(['dark', 'true']))
  await first.unmount()

  const second = await render(<App isConnected />)
  await expect.element(second.getByText('dark #ff0000 true')).toBeVisible()
  // Signing out hides the club's colours but leaves the saved dark mode in force.
  await second.rerender(<App isConnected={false} />)
  await expect.element(second.getByText('dark #111111 false')).toBeVisible()
})
