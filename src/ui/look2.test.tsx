/*
 * Takes screenshots of lists, of the page wrapper's states and of keyboard focus in a real
 * browser. There are no assertions, so a test fails only when a step throws, and the pictures are
 * there to be looked at. Each test renders once and then swaps the content with rerender, which
 * makes the order of steps matter: every picture shows what the steps before it left behind, the
 * focus included. Pauses between the steps give the lists and the dialog time to appear.
 */
import { View } from 'react-native'
import { test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { generateTheme } from '#/ui/theme/generateTheme'
import { ThemeContext } from '#/ui/theme/ThemeContext'
import { Button } from './components/Button'
import { Card } from './components/Card'
import { GroupedList } from './components/GroupedList'
import { Heading } from './components/Heading'
import { HStack } from './components/HStack'
import { IconButton } from './components/IconButton'
import { Modal } from './components/Modal'
import { RecyclerList } from './components/RecyclerList'
import { Touchable } from './components/Touchable'
import { Typography } from './components/Typography'
import { UserAvatar } from './components/UserAvatar'
import { ViewWrapper } from './components/ViewWrapper'
import { VirtualList } from './components/VirtualList'

const wait = (ms: number) => new Promise((r) => setTimeout(r, ms))
/**
 * The name is the file name, so it must differ between shots; the tests that run per theme add the
 * theme to it.
 */
const shot = (name: string) => page.screenshot({ path: `../../.data/kit/${name}.png` })
/**
 * Surrounds its children with theme and frame. The height is fixed at 844, not a minimum, so that
 * a long list has to scroll within the frame and doesn't stretch it. As a component it stays
 * mounted over a rerender, while its children are exchanged.
 */
const Themed = ({ isDark, children }: { isDark: boolean; children: React.ReactNode }) => {
  const theme = generateTheme(isDark ? { isDark, primary: '#f44336', secondary: '#ffffff' } : { isDark, primary: '#232153', secondary: '#d50000' })
  return (
    <ThemeContext.Provider value={{ ...theme, getSpacing: (n = 1) => 4 * (n ?? 1), colorSchemeMode: 'dark', profileThemeEnabled: false } as never}>
      <View style={{ width: 390, height: 844, backgroundColor: theme.background.default }}>{children}</View>
    </ThemeContext.Provider>
  )
}
/**
 * Far more rows than fit on the screen: at the estimated 48 pixels each, 2000 rows come to 96,000
 * pixels. The ids are the indexes as strings, hence unique, as the key extractors need.
 */
const data = Array.from({ length: 2000 }, (_, i) => ({ id: String(i), name: `Player ${i}` }))
const Row = ({ item }: { item: { name: string } }) => (
  <Touchable onPress={() => {}} style={{ padding: 8 }}><HStack spacing={2}><UserAvatar name={item.name} /><Typography>{item.name}</Typography></HStack></Touchable>
)
test('lists', async () => {
  const screen = await render(
    <Themed isDark={false}>
      <RecyclerList data={data} renderItem={({ item }) => <Row item={item} />} keyExtractor={(i) => i.id} enabledScrollToTop onRefresh={() => {}} estimatedItemSize={48} />
    </Themed>,
  )
  // The list gets time to measure and fill itself before the first key is sent.
  await wait(800)
  // Tab moves the browser's real focus, so the next two pictures show the first and the second
  // stop.
  await userEvent.keyboard('{Tab}')
  await shot('recycler1')
  await userEvent.keyboard('{Tab}')
  await shot('recycler2')
  // The list's scrolling element has no handle here, so it is found by its traits: content higher
  // than 5000 pixels and an overflow other than visible. The search runs in document order and
  // takes the outermost match. Without a match the scroll is skipped and the next picture shows
  // the list where it was.
  const scroller = [...document.querySelectorAll('div')].find((d) => d.scrollHeight > 5000 && getComputedStyle(d).overflowY !== 'visible')
  // At 48 pixels a row this lands near row 62, past the first screenful, so the picture shows
  // whether rows are filled in after a jump.
  if (scroller) scroller.scrollTop = 3000
  await wait(500)
  await shot('recycler3')
  // Another component type in the same place makes React unmount the first list, so its scroll
  // position isn't carried over.
  await screen.rerender(
    <Themed isDark={false}>
      <VirtualList data={data} renderItem={({ item }) => <Row item={item} />} keyExtractor={(i) => i.id} onRefresh={() => {}} refreshing />
    </Themed>,
  )
  await wait(500)
  await shot('virtual')
  // Two sections of 3 and 47 rows: the second heading is on the first screen, and the rows still
  // run past its end.
  await screen.rerender(
    <Themed isDark={false}>
      <GroupedList sections={[{ title: 'A', data: data.slice(0, 3) }, { title: 'B', data: data.slice(3, 50) }]} renderItem={({ item }) => <Row item={item} />} renderSectionHeader={({ section }) => <Heading>{section.title}</Heading>} />
    </Themed>,
  )
  await wait(500)
  await shot('grouped')
})
// Error, empty page, dialog and focus, in both themes.
test.each([false, true])('states dark=%s', async (isDark) => {
  const name = isDark ? 'dark' : 'light'
  const screen = await render(<Themed isDark={isDark}><ViewWrapper showError errorProps={{ onReload: () => {}, onExit: () => {} }} /></Themed>)
  await wait(300)
  await shot(`error-${name}`)
  await screen.rerender(<Themed isDark={isDark}><ViewWrapper isEmpty emptyProps={{ subTitle: 'Nobody has been invited to this training yet' }} /></Themed>)
  await shot(`empty-${name}`)
  // The Modal is open from its first render and lies over a page with content, so the picture
  // shows both.
  await screen.rerender(
    <Themed isDark={isDark}><ViewWrapper hasScrollView onRefresh={async () => {}}>
      <Card onPress={() => {}}><Heading>Training</Heading><IconButton iconName="dots-vertical" variant="ghost" /></Card>
      <Button onPress={() => {}} style={{ marginTop: 12 }}>Save</Button>
      <Button onPress={() => {}} variant="outlined" borderRadius="full" style={{ marginTop: 12 }}>Save</Button>
      <Modal isOpen onClose={() => {}} title="Delete the game?" renderFooter={() => <Button flex={1} onPress={() => {}}>Delete</Button>}><Typography>Text</Typography></Modal>
    </ViewWrapper></Themed>,
  )
  await wait(400)
  await shot(`dialog-${name}`)
  // The same page without the Modal, so that the Tab steps below walk through the page's own
  // controls.
  await screen.rerender(
    <Themed isDark={isDark}><ViewWrapper hasScrollView>
      <Card onPress={() => {}}><Heading>Training</Heading><IconButton iconName="dots-vertical" variant="ghost" /></Card>
      <Button onPress={() => {}} style={{ marginTop: 12 }}>Save</Button>
      <Button onPress={() => {}} variant="outlined" borderRadius="full" style={{ marginTop: 12 }}>Save</Button>
    </ViewWrapper></Themed>,
  )
  await wait(300)
  // Each pass moves the focus one stop further and takes a picture, so focus3 shows the third
  // stop.
  for (const n of [1, 2, 3, 4]) {
    await userEvent.keyboard('{Tab}')
    await shot(`focus${n}-${name}`)
  }
})
