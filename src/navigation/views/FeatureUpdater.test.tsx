/*
 * Renders FeatureUpdaterView in a browser with made-up status records and checks which of three
 * texts appears: the feature, the update card or the maintenance card. It passes everything as
 * props, so no session context is needed.
 */
import type { ReactNode } from 'react'
import { Text, TextInput } from 'react-native'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { initTranslator } from '#/i18n/toolkit'
import { AppProducts } from '#/model/enums'
import { FeatureUpdaterView } from './FeatureUpdater'

initTranslator('en-GB')

/**
 * The two texts below must equal the en-GB translations, which is why the translator is set up
 * first.
 */
const feature = 'The calendar'
const update = 'Update required'
const maintenance = 'Feature unavailable'

/**
 * An undefined record stays undefined, so the case without any record differs from an empty one.
 */
const show = (record: object | undefined, children: ReactNode) => (
  <FeatureUpdaterView
    appProduct={AppProducts.KorvelProHpt}
    appVersion="1.10.0"
    featureStatus={record && { featureId: 'calendar', ...record }}
    onLazyGetFeatureUpdater={() => Promise.resolve()}
    isLoading={false}
  >
    {children}
  </FeatureUpdaterView>
)

// The app is 1.10.0, so a minimum of 1.9.0 also proves that the parts are compared as numbers: as
// plain strings 1.10.0 would sort first.
test.each([
  ['no record', undefined, feature],
  ['a record that asks for nothing', { minVersion: '1.9.0' }, feature],
  ['a newer version is needed', { minVersion: '1.11.0' }, update],
  ['exactly this version is faulty', { minVersion: '1.9.0', version: '1.10.0' }, update],
  ['an update wins over maintenance', { minVersion: '1.11.0', isDisabled: true }, update],
  ['switched off', { isDisabled: true }, maintenance],
  ['versions that do not compare', { minVersion: '2' }, feature],
])('%s', async (_case, record, shown) => {
  const screen = await render(show(record, <Text>{feature}</Text>))
  await expect.element(screen.getByText(shown)).toBeVisible()
  expect(screen.getByText(feature).elements()).toHaveLength(shown === feature ? 1 : 0)
})

test('maintenance covers what is being entered, and gives it back', async () => {
  const field = <TextInput aria-label="Theme" />
  const screen = await render(show(undefined, field))
  // The field is uncontrolled, so its text survives only if the input stays mounted behind the
  // card.
  await screen.getByLabelText('Theme').fill('Crosses')
  await screen.rerender(show({ isDisabled: true }, field))
  await expect.element(screen.getByText(maintenance)).toBeVisible()
  await screen.rerender(show({}, field))
  await expect.element(screen.getByLabelText('Theme')).toHaveValue('Crosses')
})
