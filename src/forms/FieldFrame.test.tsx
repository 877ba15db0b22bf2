/*
 * Renders the frame in a browser page and checks what a user meets there: the texts in their
 * order, the names that controls take from the frame around them, and a help dialog that its own
 * content can close.
 */
import { Text } from 'react-native'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Button } from '#/ui/components/Button'
import { FormControlWrapper } from './FieldFrame'
import { Select } from './Select'

// The star needs a label to stand beside, an error without a text gets the general message, and a
// text whose `hasError` is false is not shown.
test.each([
  [{ isRequired: true }, 'control'],
  [{ isRequired: true, label: 'Name' }, 'Name *control'],
  [{ error: { hasError: true } }, 'controlInvalid field'],
  [
    { error: { hasError: false, text: 'Too long' }, subtitle: 'As on the shirt', caption: 'In capitals' },
    'As on the shirtcontrolIn capitals',
  ],
])('a frame with %o', async (props, text) => {
  const screen = await render(
    <FormControlWrapper {...props}>
      <Text>control</Text>
    </FormControlWrapper>,
  )
  // Icons are characters of a private range.
  expect(screen.container.textContent?.replace(/\p{Co}/gu, '')).toBe(text)
})

test('a field without a title of its own is called by the one around it', async () => {
  const year = { options: [{ value: 1998, label: '1998' }], onChange: () => undefined }
  await render(
    <FormControlWrapper label="Birth year">
      <Select {...year} value={1998} />
      <Select {...year} label="To" />
    </FormControlWrapper>,
  )
  // The frame's title comes first, then the label of the chosen option.
  await expect.element(page.getByRole('button', { name: 'Birth year, 1998' })).toBeVisible()
  // Names match by substring unless `exact` is set, so a short one like "To" could fit other
  // buttons.
  await expect.element(page.getByRole('button', { name: 'To', exact: true })).toBeVisible()
})

test('help can close itself', async () => {
  const renderContent = (close: () => void) => <Button onPress={close}>Understood</Button>
  await render(<FormControlWrapper helperProps={{ text: 'Your name', renderContent }} />)
  await page.getByRole('button', { name: 'Help and information' }).click()
  await expect.element(page.getByText('Your name')).toBeVisible()
  await page.getByRole('button', { name: 'Understood' }).click()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
})
