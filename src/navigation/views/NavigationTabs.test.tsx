import { NavigationContainer } from '@react-navigation/native'
import { Text, TextInput, View } from 'react-native'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { userPreferences } from '#/session/PreferenceManager'
import { drag } from '#/testFinger'
import { NavigationTabs, type NavigationTabsProps } from './NavigationTabs'
import type { NavigationTabConfig } from './navigationTabStore'

const names = ['Informations', 'Players', 'Composition', 'Statistics', 'Documents', 'Questionnaires', 'Notes']

const tabs: NavigationTabConfig[] = names.map((name) => {
  const Content = () => (
    <View>
      <Text>{`${name} of the game`}</Text>
      <TextInput aria-label={`Search ${name}`} />
    </View>
  )
  return { name, title: name, component: Content }
})

const screenWith = (props: Partial<NavigationTabsProps> = {}) => (
  <View style={{ width: 390, height: 600 }}>
    <NavigationContainer>
      <NavigationTabs tabs={tabs} userPreferenceKey="mobile.app.tabs.game" disabledHideAction {...props} />
    </NavigationContainer>
  </View>
)

const tab = (name: string) => page.getByRole('button', { name, exact: true })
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
  await drag({ x: 350, y: 400 }, { x: 30, y: 400 })
  await expect.element(page.getByText('Statistics of the game')).toBeInViewport()
  await expect.element(tab('Statistics')).toHaveAttribute('aria-pressed', 'true')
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
  const order = ['Players', 'Informations', ...names.slice(2)]
  await expect.poll(() => shownTabs()).toEqual(order)
  await expect.element(page.getByText('Players of the game')).toBeInViewport()
  await screen.unmount()
  await render(screenWith())
  await expect.poll(() => shownTabs()).toEqual(order)
})

test('only another set of tabs rebuilds them', async () => {
  const screen = await render(screenWith())
  await tab('Players').click()
  const search = page.getByLabelText('Search Players')
  await search.fill('Ann')
  const renamed = tabs.map((entry) => ({ ...entry, title: `${entry.name}!`, count: entry.name === 'Notes' ? 12 : 0 }))
  await screen.rerender(screenWith({ tabs: renamed }))
  await expect.element(tab('Notes! 12')).toBeVisible()
  await expect.element(search).toHaveValue('Ann')

  const withoutNotes = tabs.map((entry) => ({ ...entry, hide: entry.name === 'Notes' }))
  await screen.rerender(screenWith({ tabs: withoutNotes }))
  await expect.element(page.getByText('Informations of the game')).toBeInViewport()
  expect(shownTabs()).toEqual(names.slice(0, -1))

  await screen.rerender(screenWith({ tabs: tabs.slice(0, 1) }))
  await expect.poll(() => screen.container.textContent).toBe('Informations of the game')
  await screen.rerender(screenWith({ tabs: [] }))
  await expect.poll(() => screen.container.textContent).toBe('')
})
