/*
 * Exercises the tab navigator in a browser: presses, a swipe, reordering in the modal, and changes
 * to the tabs handed to it. Each test draws `screenWith` in a box 390 wide and then reads the
 * bar's buttons and the contents' text. The preferences carry a saved order from one drawing to
 * the next, which is why `init` runs before each test. Most expectations poll, since the navigator
 * settles some time after a press or a redraw.
 */
import { NavigationContainer, usePreventRemove } from '@react-navigation/native'
import { useState } from 'react'
import { Text, TextInput, View } from 'react-native'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { userPreferences } from '#/session/PreferenceManager'
import { drag } from '#/testFinger'
import { NavigationTabs, type NavigationTabsProps } from './NavigationTabs'
import type { NavigationTabConfig } from './navigationTabStore'

const names = ['Informations', 'Players', 'Composition', 'Statistics', 'Documents', 'Questionnaires', 'Notes']

/**
 * Built once for all tests, so each `Content` stays the same component through every redraw. A
 * component made anew at each drawing would be a new type for React, which would mount it afresh
 * and lose the typed text.
 */
const tabs: NavigationTabConfig[] = names.map((name) => {
  const Content = () => {
    const [text, setText] = useState('')
    // As long as there is text, the screen asks the navigator not to remove it, and the empty
    // callback lets the refused action lapse. Tabs must therefore stay in place even with such a
    // screen among them.
    usePreventRemove(text !== '', () => undefined)
    return (
      <View>
        <Text>{`${name} of the game`}</Text>
        <TextInput aria-label={`Search ${name}`} value={text} onChangeText={setText} />
      </View>
    )
  }
  return { name, title: name, component: Content }
})

/**
 * `props` come last, so that a test can replace the tabs and the preference key given here.
 */
const screenWith = (props: Partial<NavigationTabsProps> = {}) => (
  <View style={{ width: 390, height: 600 }}>
    <NavigationContainer>
      <NavigationTabs tabs={tabs} userPreferenceKey="mobile.app.tabs.game" disabledHideAction {...props} />
    </NavigationContainer>
  </View>
)

/**
 * Exact, because a tab's name is also part of other labels: `Informations` is in `Move down:
 * Informations`.
 */
const tab = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Reads the bar from left to right as the document has it. A button counts if its whole text is
 * one of `names`, which drops `Organize tabs` but also a tab whose title has changed or shows a
 * count.
 */
const shownTabs = () =>
  page
    .getByRole('button')
    .elements()
    .map((button) => button.textContent)
    .filter((text) => names.includes(text))

beforeEach(() => userPreferences.init())

test('tabs open by a press and by a swipe, and the bar follows', async () => {
  await render(screenWith())
  await expect.element(page.getByText('Informations of the game')).toBeInViewport()
  await tab('Composition').click()
  await expect.element(page.getByText('Composition of the game')).toBeInViewport()
  // The finger goes 320 to the left in a box of 390, which brings in the next tab: from
  // Composition, third in `names`, to Statistics, the fourth.
  await drag({ x: 350, y: 400 }, { x: 30, y: 400 })
  await expect.element(page.getByText('Statistics of the game')).toBeInViewport()
  await expect.element(tab('Statistics')).toHaveAttribute('aria-pressed', 'true')
  // The bar should scroll the open tab to its middle, at 390 / 2 = 195. A tab with its left edge
  // at 160 and a width of 70 has its middle at 195, so the distance is 0.
  const getDistanceToMiddle = () => {
    const { left, width } = tab('Statistics').element().getBoundingClientRect()
    return Math.abs(left + width / 2 - 390 / 2)
  }
  await expect.poll(getDistanceToMiddle).toBeLessThan(2)
})

test('the order that the user validated is there the next time', async () => {
  const screen = await render(screenWith())
  await tab('Players').click()
  await page.getByRole('button', { name: 'Organize tabs' }).click()
  await page.getByText('Drag and drop the tabs to organize them').click()
  await page.getByRole('button', { name: 'Move down: Informations' }).click()
  await page.getByRole('button', { name: 'Validate' }).click()
  // Moving Informations down by one swaps it with Players. The rest, from Composition on, is
  // unchanged.
  const order = ['Players', 'Informations', ...names.slice(2)]
  await expect.poll(() => shownTabs()).toEqual(order)
  await expect.element(page.getByText('Players of the game')).toBeInViewport()
  // With the first screen gone, the second drawing has nothing but the saved order to go by.
  await screen.unmount()
  await render(screenWith())
  await expect.poll(() => shownTabs()).toEqual(order)
})

test('whatever happens to the tabs, those that stay keep what is in them, and the open one stays open', async () => {
  const screen = await render(screenWith())
  await tab('Informations').click()
  await page.getByLabelText('Search Informations').fill('Ann')
  await tab('Composition').click()
  const search = page.getByLabelText('Search Composition')
  await search.fill('Bea')
  // Composition must be in view with its text, and Informations must still have its own although
  // it is out of view. A tab that was mounted again would come back empty.
  const expectKept = async (order: string[]) => {
    await expect.poll(() => shownTabs()).toEqual(order)
    await expect.element(search).toBeInViewport()
    await expect.element(search).toHaveValue('Bea')
    await expect.element(page.getByLabelText('Search Informations')).toHaveValue('Ann')
  }
  // Hides the other tabs and leaves them in the list, so the declared order remains the same.
  const show = (shown: string[], props: Partial<NavigationTabsProps> = {}) =>
    screen.rerender(
      screenWith({ tabs: tabs.map((entry) => ({ ...entry, hide: !shown.includes(entry.name) })), ...props }),
    )

  // New titles and counts under the same names: the bar must show them while the screens stay.
  const renamed = tabs.map((entry) => ({ ...entry, title: `${entry.name}!`, count: entry.name === 'Notes' ? 12 : 0 }))
  await screen.rerender(screenWith({ tabs: renamed }))
  await expect.element(tab('Notes! 12')).toBeVisible()

  await show(['Informations', 'Composition', 'Notes'])
  await expectKept(['Informations', 'Composition', 'Notes'])
  // This saved order puts Notes before Composition. The expectation below still has the tabs
  // already shown in their places, with the newcomers Players and Documents after them.
  userPreferences.prefs['mobile.app.tabs.later'] = ['Notes', 'Composition'].map((name, order) => ({ name, order }))
  await show(['Informations', 'Players', 'Composition', 'Documents', 'Notes'], {
    userPreferenceKey: 'mobile.app.tabs.later',
  })
  await expectKept(['Informations', 'Composition', 'Notes', 'Players', 'Documents'])

  // Resetting and validating brings back the declared order, again without losing any text.
  await page.getByRole('button', { name: 'Organize tabs' }).click()
  await page.getByText('Drag and drop the tabs to organize them').click()
  await page.getByRole('button', { name: 'Reset' }).click()
  await page.getByRole('button', { name: 'Validate' }).click()
  await expectKept(['Informations', 'Players', 'Composition', 'Documents', 'Notes'])

  // A single tab has no bar, so the content's text is all there is. Without tabs nothing is drawn.
  await screen.rerender(screenWith({ tabs: tabs.slice(0, 1) }))
  await expect.poll(() => screen.container.textContent).toBe('Informations of the game')
  await screen.rerender(screenWith({ tabs: [] }))
  await expect.poll(() => screen.container.textContent).toBe('')
})
