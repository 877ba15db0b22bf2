/*
 * Drives whole forms in a browser, mostly through `DemoForm`, the way a person would: by keyboard,
 * by touch, and with data that has errors. Fields and buttons are found by their exact accessible
 * names, so a changed label breaks these tests as surely as changed behaviour. Mock callbacks
 * record what the form reports and sends. Where a test passes `data` itself, a reported change
 * shows up only after a `rerender` with the new data.
 */
import '#/app/DatePlugins'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { type Locator, page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { SdkContext } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { DemoForm, demoDescriptors } from './DemoForm'
import type { FormDescriptors } from './FormDescriptor'
import { FormGenerator, type FormValidator } from './FormGenerator'

/**
 * The fixed height gives the form a bounded frame, as a phone's screen does. The session holds
 * nothing but a locale, so code drawn here finds every other member of it undefined.
 */
const screenOf = (content: ReactNode) => (
  <SdkContext value={{ locale: 'en-GB' } as never}>
    <View style={{ height: 844 }}>{content}</View>
  </SdkContext>
)

/**
 * Exact, because names contain one another: "U19" would otherwise also match "Team, U19".
 */
const field = (name: string) => page.getByLabelText(name, { exact: true })
const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Waits for the target first, since it may still be on its way into the page. The cap of 120 steps
 * ends the search for something that cannot be reached, and the last check then fails.
 */
const tabTo = async (target: Locator) => {
  await expect.element(target).toBeInTheDocument()
  for (let step = 0; step < 120 && document.activeElement !== target.element(); step += 1) await userEvent.tab()
  expect(document.activeElement).toBe(target.element())
}

test('the form is filled and sent with the keyboard alone', async () => {
  const onSend = vi.fn()
  await render(screenOf(<DemoForm onSend={onSend} />))
  await tabTo(field('Name'))
  // Each return key hands over one field and moves to the next, so two in a row leave a field
  // empty. "61,5" arrives as "61.5", the duration takes 1 hour and 30 minutes as two fields and
  // gives 60 + 30 = 90, and the skipped site and password arrive as empty strings.
  await userEvent.keyboard('Ann{Enter}ann@club.org{Enter}61,5{Enter}{Enter}1{Enter}30{Enter}{Enter}123{Enter}')
  // The return key has led to the team, which opens.
  await tabTo(button('U19'))
  // Choosing gives the focus back to the team's own button, whose name now includes the choice.
  await userEvent.keyboard('{Enter}')
  await expect.element(button('Team, U19')).toHaveFocus()
  await tabTo(page.getByRole('checkbox', { name: 'Consent given' }))
  await userEvent.keyboard('{Enter}')
  await tabTo(field('Source'))
  // No field that takes the focus follows this one, so its return key sends the form.
  await userEvent.keyboard('a friend{Enter}')
  expect(onSend).toHaveBeenCalledExactlyOnceWith({
    name: 'Ann',
    contact: { email: 'ann@club.org' },
    weight: '61.5',
    site: '',
    played: 90,
    password: '',
    phone: '123',
    team: 'u19',
    consent: true,
    source: 'a friend',
  })
})

test('the form is filled and sent with touches alone, and leads to its errors', async () => {
  const onSend = vi.fn()
  // The height of 5 is refused by the check and sits in a section that is closed at first.
  await render(screenOf(<DemoForm start={{ contact: {}, weight: '5', height: '5' }} onSend={onSend} />))
  await button('Done').click()
  await expect.element(field('Name')).toHaveFocus()
  await expect.element(field('Name')).toHaveAccessibleDescription('Input required')
  await expect.element(page.getByText('A phone number or an email is needed')).toBeVisible()
  await expect.element(page.getByText('You have one or more errors in the form')).toBeVisible()
  // The section opens, since it hides an error.
  await expect.element(field('Height')).toBeVisible()

  await field('Name').fill('Ann')
  // Errors are computed by a check, not while typing, so the message stays although the name is
  // now filled.
  await expect.element(field('Name')).toHaveAccessibleDescription('Input required')
  await field('Phone').fill('123')
  await field('Weight').fill('61')
  await field('Height').fill('170')
  // The team is still empty, so this press leads to it and opens its list, from which the next
  // line chooses without opening it first.
  await button('Done').click()
  await button('Women').click()
  await button('Done').click()
  // Exactly one call also proves that the two earlier presses sent nothing. Fields that were never
  // touched are missing, not empty.
  expect(onSend).toHaveBeenCalledExactlyOnceWith({
    contact: {},
    name: 'Ann',
    phone: '123',
    weight: '61',
    height: '170',
    team: 'women',
  })
})

test('a field in error comes into view with its message', async () => {
  const descriptors = Array.from({ length: 8 }, (_, index) => ({
    type: 'text' as const,
    name: `f${index}`,
    label: `Field ${index}`,
    required: index === 3,
  }))
  await render(
    // Only the message of the fourth field lies below the edge.
    <View style={{ height: 365 }}>
      <FormGenerator descriptors={descriptors} data={{}} />
    </View>,
  )
  await button('Done').click()
  // Having the field itself in view is not enough: nine tenths of its message must be visible too.
  await expect.element(page.getByText('Input required')).toBeInViewport({ ratio: 0.9 })
})

test('of forms that are checked together, only the first one opens its field', async () => {
  const validators: FormValidator[] = []
  const names = ['Country', 'Competition']
  await render(
    screenOf(
      <>
        {names.map((name) => (
          <FormGenerator
            key={name}
            hideFooter
            descriptors={[
              {
                type: 'select',
                name,
                label: name,
                required: true,
                props: { options: [{ value: name, label: `A ${name}` }] },
              },
            ]}
            data={{}}
            onSetFormValidator={(validator) => validators.push(validator)}
          />
        ))}
        <Button onPress={() => validators.map((hasErrors) => hasErrors())}>Check</Button>
      </>,
    ),
  )
  // Both validators run within one press, as `map` does not stop at the first form with errors.
  // Both forms get their errors, but only the first may open its list.
  await button('Check').click()
  await expect.element(button('A Country')).toBeVisible()
  await expect.element(button('A Competition')).not.toBeInTheDocument()
})

test('what is typed last counts when the form is sent', async () => {
  const onSend = vi.fn()
  const descriptors: FormDescriptors = [
    { type: 'number', name: 'goals', label: 'Goals', required: true, props: { min: 10 } },
    { type: 'number', name: 'assists', label: 'Assists' },
  ]
  const screen = await render(screenOf(<DemoForm {...{ descriptors, onSend }} start={{ goals: '3' }} />))
  await field('Assists').fill('4.')
  await userEvent.keyboard('{Enter}')
  // The unfinished "4." is sent as "4". The 3 that was there from the start goes out as it is,
  // although it lies below the minimum of 10.
  expect(onSend).toHaveBeenLastCalledWith({ goals: '3', assists: '4' })
  await field('Goals').fill('')
  // A press on a phone leaves the focus where it is.
  ;(button('Done').element() as HTMLElement).click()
  // Still the one call from before: the emptied field counted at once, though it had not lost the
  // focus, and a required field refused the form.
  expect(onSend).toHaveBeenCalledOnce()
  await expect.element(page.getByText('Input required')).toBeVisible()
  await field('Goals').fill('12')
  // With Done disabled, the return key of the last field must not send the form either.
  await screen.rerender(screenOf(<DemoForm {...{ descriptors, onSend }} disabledDone />))
  await field('Assists').click()
  await userEvent.keyboard('{Enter}')
  expect(onSend).toHaveBeenCalledOnce()
})

test('items are added, filled and deleted', async () => {
  const onFormChange = vi.fn()
  const descriptors = demoDescriptors.filter((entry) => entry && entry.type === 'form-array')
  const [ann, bob, cleo] = ['Ann', 'Bob', 'Cleo'].map((parentName) => ({ parentName }))
  // The data is fixed by the test, so what the form reports is not stored until the next
  // `rerender`.
  const form = (parents: unknown[]) => screenOf(<DemoForm {...{ descriptors, onFormChange }} data={{ parents }} />)
  const screen = await render(form([null]))
  // A single item cannot be deleted.
  expect(button('Delete').query()).toBeNull()
  await field('Parent').fill('A')
  expect(onFormChange).toHaveBeenLastCalledWith('parents', [{ parentName: 'A' }], { parentName: 'A' }, 0)
  await button('Add a parent').click()
  // The "A" typed before was never stored, so the list grows from the `[null]` that the owner
  // still holds.
  expect(onFormChange).toHaveBeenLastCalledWith('parents', [null, null])
  await screen.rerender(form([ann, bob, cleo]))
  // Three parents are the most this form takes.
  await expect.element(button('Add a parent')).toBeDisabled()
  await button('Delete').nth(1).click()
  // A deletion reports the list that remains, then the deleted item and the position it had.
  expect(onFormChange).toHaveBeenLastCalledWith('parents', [ann, cleo], bob, 1)
  await field('Parent').nth(0).click()
  await userEvent.keyboard('{Enter}')
  // The return key stays within the first parent instead of jumping to the next one's name.
  await expect.element(field('Mobile').nth(0)).toHaveFocus()
})

test('a loading form takes nothing', async () => {
  await render(screenOf(<DemoForm isLoading />))
  await expect.element(field('Name')).toHaveAttribute('readonly')
  await expect.element(button('Done')).toBeDisabled()
  await expect.element(button('Done')).toHaveAttribute('aria-busy', 'true')
})
