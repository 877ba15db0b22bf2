/*
 * Drives the wizard in a browser, mostly with panels that hold one required number of at least 10.
 * TeamWizard keeps the entered data in its own state and hands it to the onDone mock, so an
 * assertion on that mock also proves that the last entry had reached the state before the save.
 * The mocks are shared by the tests and reset before each one. Clicks sent straight to a DOM
 * element leave the focus in the field, while those through a locator move it as a mouse would.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useState } from 'react'
import { View } from 'react-native'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import type { FormDescriptors } from './FormDescriptor'
import { setFormDataInDepths } from './formValues'
import { reportPicking } from './picking'
import { Wizard } from './Wizard'
import type { WizardProps } from './WizardContext'
import { WizardForm } from './WizardForm'

const button = (name: string) => page.getByRole('button', { name, exact: true })
const field = (name: string) => page.getByLabelText(name, { exact: true })
const heading = page.getByRole('heading')
const onDone = vi.fn()
const onLeave = vi.fn()
beforeEach(() => vi.resetAllMocks())

const PanelForm = ({ name, data, onChange }: { name: string; data: object; onChange: (data: object) => void }) => {
  // The minimum takes effect when typing ends: 5 becomes 10, which tells a finished entry from raw
  // text.
  const descriptors: FormDescriptors = [{ type: 'number', name, label: name, required: true, props: { min: 10 } }]
  return (
    <WizardForm
      descriptors={descriptors}
      data={data}
      onFormChange={(key, value) => onChange(setFormDataInDepths(data, key, value))}
    />
  )
}

/** Its first panel is there only for teams without a size. */
const TeamWizard = (props: Partial<WizardProps>) => {
  const [data, setData] = useState<object>({})
  // Entered numbers are strings, hence '99'. Hiding Age moves the others forward: Size from
  // position 1 to 0, Budget from 2 to 1.
  const hidden = 'Size' in data && data.Size === '99'
  const panels = ['Age', 'Size', 'Budget'].map((name, index) => ({
    id: name,
    title: `Panel ${name}`,
    hidden: index === 0 && hidden,
    children: <PanelForm name={name} data={data} onChange={setData} />,
  }))
  // onDone closes over the data of its render, so a call made too early would miss the last entry.
  // The spread comes last to let a test replace the other props.
  return (
    <View style={{ height: 600 }}>
      <Wizard panels={panels} onDone={() => onDone(data)} onLeave={onLeave} {...props} />
    </View>
  )
}

test('a panel with errors is left backward only, and a number typed last is kept', async () => {
  await render(<TeamWizard />)
  expect(button('Previous').query()).toBeNull()
  await button('Next').click()
  await expect.element(page.getByText('Input required')).toBeVisible()
  await field('Age').fill('5')
  // A press on a phone leaves the focus where it is.
  ;(button('Next').element() as HTMLElement).click()
  await expect.element(heading).toHaveTextContent('Panel Size')
  await field('Size').fill('7')
  // A direct click on a disabled button does nothing and doesn't wait as a locator would, so the
  // test waits first.
  await expect.element(button('Previous')).toBeEnabled()
  ;(button('Previous').element() as HTMLElement).click()
  await expect.element(field('Age')).toHaveValue('10')
  await button('Next').click()
  await expect.element(field('Size')).toHaveValue('10')
  await expect.element(heading).toHaveFocus()
  await button('Next').click()
  await expect.element(button('Done')).toBeEnabled()
  // An unfinished number: ending the entry drops the dot before the data is handed over.
  await field('Budget').fill('12.')
  ;(button('Done').element() as HTMLElement).click()
  await expect.poll(() => onDone).toHaveBeenCalledExactlyOnceWith({ Age: '10', Size: '10', Budget: '12' })
})

// On the first panel Next fills the whole row, on the second its left part belongs to Previous.
// Taken as a press, the second tap would lead back to Age.
test('who taps twice sees every panel', async () => {
  await render(<TeamWizard defaultActivePanelId="Age" />)
  await field('Age').fill('10')
  // Where "Previous" comes.
  await button('Next').dblClick({ position: { x: 20, y: 10 } })
  await expect.element(heading).toHaveTextContent('Panel Size')
  await field('Size').fill('20')
  // Here the second tap lands where the last panel has Done. Taken as a press, it would show the
  // error of the empty Budget.
  await button('Next').dblClick()
  await expect.element(heading).toHaveTextContent('Panel Budget')
  await expect.element(page.getByText('Input required')).not.toBeInTheDocument()
  await field('Budget').fill('30')
  await button('Done').click()
  expect(onDone).toHaveBeenCalledExactlyOnceWith({ Age: '10', Size: '20', Budget: '30' })
})

test('an earlier panel that hides itself leaves no check behind', async () => {
  await render(<TeamWizard defaultActivePanelId="Size" />)
  await button('Next').click()
  await expect.element(page.getByText('Input required')).toBeVisible()
  // Hiding Age puts Budget at position 1, where Size was. Validators are kept by position, so
  // Budget's must replace the one that Size registered there.
  await field('Size').fill('99')
  await expect.element(heading).toHaveTextContent('Panel Budget')
  await button('Done').click()
  // A failed check moves the focus to the field that it complains about.
  await expect.element(field('Budget')).toHaveFocus()
  await field('Budget').fill('20')
  await button('Done').click()
  expect(onDone).toHaveBeenCalledExactlyOnceWith({ Size: '99', Budget: '20' })
})

test('a wizard is saved once the phone has prepared the picture that was picked for it', async () => {
  const { promise, resolve } = Promise.withResolvers<void>()
  const former = Promise.withResolvers<void>()
  // This picking begins before the wizard is rendered and doesn't hold it up: Done is enabled
  // below although the promise is still pending.
  const formerPicking = reportPicking(() => former.promise)
  await render(<TeamWizard defaultActivePanelId="Budget" />)
  await field('Budget').fill('30')
  await expect.element(button('Done')).toBeEnabled()
  const picking = reportPicking(() => promise)
  // Whoever left a wizard with a slow picture may pick it again in the next one.
  former.resolve()
  await formerPicking
  // The former picking has ended, but the one begun in this wizard hasn't, so the button must stay
  // locked.
  await expect.element(button('Done')).toBeDisabled()
  resolve()
  await picking
  await button('Done').click()
  expect(onDone).toHaveBeenCalledOnce()
})

test('whoever leaves halfway is asked first, once there is something to lose', async () => {
  const screen = await render(<TeamWizard />)
  // Passing through a field without a change is no edit, so Close leaves at once.
  await field('Age').click()
  await userEvent.tab()
  await button('Close').click()
  expect(onLeave).toHaveBeenCalledOnce()
  // From here on there is something to lose. The mock closes nothing, so the same wizard can be
  // left again and again, and the count rises only by "Leave".
  await field('Age').fill('30')
  await button('Close').first().click()
  await button('Cancel').click()
  expect(onLeave).toHaveBeenCalledOnce()
  await button('Close').first().click()
  await button('Leave').click()
  expect(onLeave).toHaveBeenCalledTimes(2)
  await button('Close').first().click()
  // A save has ended meanwhile.
  await screen.unmount()
  await button('Leave').click()
  // The question has outlived its wizard, and its answer no longer leaves anything.
  expect(onLeave).toHaveBeenCalledTimes(2)
})

const Stack = createNativeStackNavigator<RouteParams>()

test('a tapped notification about the screen below leaves in place what was entered', async () => {
  await render(
    <NavigationContainer ref={Navigation.setNavigator}>
      <Stack.Navigator>
        <Stack.Screen name="PlayerDetails">{() => null}</Stack.Screen>
        <Stack.Screen name="PlayerWizard">{() => <TeamWizard />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  )
  // PlayerDetails is the first screen of the stack and so lies below the wizard.
  const openNotification = () => Navigation.onNavigate('PlayerDetails', { playerId: '' })
  Navigation.onNavigate('PlayerWizard')
  await expect.element(field('Age')).toBeVisible()
  openNotification()
  // Nothing was entered, so the way to the screen below may remove the wizard.
  await expect.element(field('Age')).not.toBeInTheDocument()
  Navigation.onNavigate('PlayerWizard')
  await field('Age').fill('30')
  openNotification()
  // This time the details open above the wizard, which stays mounted: going back finds the 30 in
  // its field.
  expect(Navigation.getCurrentRoute()?.name).toBe('PlayerDetails')
  Navigation.onGoBack()
  await expect.element(field('Age')).toHaveValue('30')
})

test('the position stays valid, and a new id moves there', async () => {
  // Only "a" has "Done" in the header.
  const panels = ['a', 'b', 'c', 'd', 'e'].map((id) => ({ id, title: `Panel ${id}`, allowDoneHeader: id === 'a' }))
  // Each letter of hiddenIds hides a panel: 'ab' leaves c, d and e.
  const wizard = (hiddenIds: string, activePanelId?: string, isLoading?: boolean) => (
    <View style={{ height: 600 }}>
      <Wizard
        panels={panels.map((panel) => ({ ...panel, hidden: hiddenIds.includes(panel.id) }))}
        {...{ activePanelId, isLoading, onDone, onLeave }}
      />
    </View>
  )
  const screen = await render(wizard('', 'e'))
  await expect.element(heading).toHaveTextContent('Panel e')
  // Position 4 doesn't exist among three visible panels, so the wizard falls back to 2, which is
  // "e" again.
  await screen.rerender(wizard('ab', 'e'))
  await expect.element(heading).toHaveTextContent('Panel e')
  // The new id moves the wizard to position 0. Two panels follow, so the footer has no "Done" and
  // the press goes to the header's, which passes its position.
  await screen.rerender(wizard('de', 'a'))
  await button('Done').click()
  expect(onDone).toHaveBeenCalledExactlyOnceWith(0)
  await expect.element(page.getByRole('progressbar')).toBeVisible()
  await screen.rerender(wizard('bcde', 'a'))
  expect(page.getByRole('progressbar').query()).toBeNull()
  await screen.rerender(wizard('bcde', 'a', true))
  // "a" is now the first and the last panel, so "Done" stands in both header and footer, and
  // loading must lock the two.
  for (const done of button('Done').all()) await expect.element(done).toBeDisabled()
  await expect.element(button('Close')).toBeDisabled()
  await screen.rerender(wizard('abcde'))
  await expect.element(page.getByText('No data')).toBeVisible()
})
