/*
 * Draws the demo form, an option sheet, select boxes, a wizard and a search field in a browser and
 * saves screenshots of them, once in light and once in dark. There are no expectations, so a run
 * fails when something throws, for instance when a button isn't found. One screen is rendered anew
 * from step to step, so the steps depend on their order.
 */
import '#/app/DatePlugins'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { UserCalendarContext } from '#/features/calendar/UserCalendarContext'
import { SdkContext } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { generateTheme } from '#/ui/theme/generateTheme'
import { ThemeContext } from '#/ui/theme/ThemeContext'
import { DemoForm, demoDescriptors } from './DemoForm'
import { Wizard } from './Wizard'
import { Select } from './Select'

/**
 * Watches no condition: a shot taken after too short a wait shows an animation half-way.
 */
const wait = (ms: number) => new Promise((r) => setTimeout(r, ms))
/**
 * The callers put the theme into the name, otherwise the dark run would overwrite the pictures of
 * the light one.
 */
const shot = (name: string) => page.screenshot({ path: `../../.data/forms/${name}.png` })
/**
 * The contexts hold just the members written here, and the casts to never silence the compiler. A
 * component that starts to read another member gets undefined at run time, so it has to be added
 * here.
 */
const Themed = ({ isDark, children }: { isDark: boolean; children: ReactNode }) => {
  const theme = generateTheme(isDark ? { isDark, primary: '#f44336', secondary: '#ffffff' } : { isDark, primary: '#232153', secondary: '#d50000' })
  return (
    <ThemeContext.Provider value={{ ...theme, getSpacing: (n = 1) => 4 * (n ?? 1), colorSchemeMode: 'dark' } as never}>
      <SdkContext value={{ locale: 'en-GB' } as never}>
        <StoreProvider context={UserCalendarContext} value={{ startOfWeekIso: 1 } as never}>
          <View style={{ width: 390, height: 844, backgroundColor: theme.background.default }}>{children}</View>
        </StoreProvider>
      </SdkContext>
    </ThemeContext.Provider>
  )
}
/**
 * The weight is a text, as a number field reports it. The empty contact is still a record, so a
 * path through it can be written, and the null among the parents stands for an item without
 * values.
 */
const start = { contact: {}, name: 'Ann Lee', weight: '61.5', team: 'u19', licence: 'FR-2210', parents: [{ parentName: 'Bob' }, null], days: ['MONDAY'], foot: 'left', captain: true, consent: true }
test.each([false, true])('form dark=%s', async (isDark) => {
  const name = isDark ? 'dark' : 'light'
  const screen = await render(<Themed isDark={isDark}><DemoForm start={start} /></Themed>)
  await wait(600)
  // The scrolling element is recognised by its measures: the first div whose content is more than
  // 300 pixels taller than its box and whose overflow isn't visible. The demo form has to stay
  // that long for the scrolling below to work.
  const scroller = [...document.querySelectorAll('div')].find((d) => d.scrollHeight > d.clientHeight + 300 && getComputedStyle(d).overflowY !== 'visible') as HTMLElement
  for (const part of [0, 1, 2, 3]) {
    // The offsets are 0, 720, 1440 and 2160; the browser stops at the end of the content when an
    // offset lies beyond it.
    scroller.scrollTop = part * 720
    await wait(150)
    await shot(`form${part}-${name}`)
  }
  // The new key mounts a fresh form. Without it React would keep the state of the form above, and
  // the missing start values might not show.
  await screen.rerender(<Themed isDark={isDark}><DemoForm key="x" /></Themed>)
  await page.getByRole('button', { name: 'Done' }).click()
  await wait(300)
  await shot(`errors-${name}`)
  await screen.rerender(<Themed isDark={isDark}><DemoForm key="y" isLoading start={start} /></Themed>)
  await wait(300)
  await shot(`disabled-${name}`)
  // The first three options fall into Youth and the last two into Seniors. One option alone has a
  // second line, so both heights of a row are in the picture.
  const options = ['U17', 'U19', 'Women', 'Équipe A', 'Équipe B'].map((label, i) => ({ label, value: label, groupId: i < 3 ? 'Youth' : 'Seniors', subLabel: i === 1 ? 'Second season' : undefined }))
  await screen.rerender(<Themed isDark={isDark}><View style={{ padding: 16 }}><Select multiple enabledSearch enabledCheckAll enabledSectionSelection enabledSlideTitle label="Teams" options={options} value={['U17', 'Women']} onChange={() => {}} /></View></Themed>)
  await page.getByRole('button', { name: 'Teams' }).click()
  await wait(600)
  await shot(`sheet-${name}`)
  await userEvent.keyboard('{Escape}')
  await screen.rerender(<Themed isDark={isDark}><View style={{ padding: 16, gap: 8 }}><Select label="Team" options={options} value={'U17'} onChange={() => {}} /><Select label="Team" variant="outlined" options={options} value={'U17'} isDisabled onChange={() => {}} /><Select label="Team" options={options} loadingError loadingErrorRetry={() => {}} error={{ hasError: true, text: 'Oops' }} value={null} emptyInputMessage="Choose a team" onChange={() => {}} /></View></Themed>)
  await wait(300)
  await shot(`boxes-${name}`)
  // The first two panels split the demo fields, five from the start and four from the end. The
  // third has no content, but it makes the second a step in the middle, with neighbours on both
  // sides.
  const panels = [
    { id: 'a', title: 'Player', allowDoneHeader: true, hasPaperBackground: true, children: <DemoForm hideFooter descriptors={demoDescriptors.slice(0, 5)} start={start} /> },
    { id: 'b', title: 'Parents', children: <DemoForm hideFooter descriptors={demoDescriptors.slice(-4)} start={start} /> },
    { id: 'c', title: 'Rest', children: null },
  ]
  await screen.rerender(<Themed isDark={isDark}><Wizard panels={panels} onDone={() => {}} onLeave={() => {}} /></Themed>)
  await wait(300)
  await shot(`wizard1-${name}`)
  await page.getByRole('button', { name: 'Next' }).click()
  await wait(300)
  await shot(`wizard2-${name}`)
  // The note is changed before Close is pressed, so there is something to lose; the next shot is
  // of the question about leaving, which Cancel then answers.
  await page.getByLabelText('Note').fill('x')
  await page.getByRole('button', { name: 'Close' }).first().click()
  await wait(400)
  await shot(`leave-${name}`)
  await page.getByRole('button', { name: 'Cancel' }).click()
  // The list of descriptors may hold empty entries, hence the check before the name is read. With
  // the club alone, its button needs no scrolling.
  await screen.rerender(<Themed isDark={isDark}><DemoForm key="z" descriptors={demoDescriptors.filter((d) => d && d.name === 'club')} /></Themed>)
  await page.getByRole('button', { name: 'Club' }).click()
  await wait(700)
  await shot(`search-${name}`)
})
