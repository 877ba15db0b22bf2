import { Text } from 'react-native'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { initTranslator } from '#/i18n/toolkit'
import { AppProducts } from '#/model/enums'
import { FeatureUpdaterView } from './FeatureUpdater'

initTranslator('en-GB')

const feature = 'The calendar'
const update = 'Update required'
const maintenance = 'Feature unavailable'

test.each([
  ['no record', undefined, feature],
  ['a record that asks for nothing', { minVersion: '1.9.0' }, feature],
  ['a newer version is needed', { minVersion: '1.11.0' }, update],
  ['exactly this version is faulty', { minVersion: '1.9.0', version: '1.10.0' }, update],
  ['an update wins over maintenance', { minVersion: '1.11.0', isDisabled: true }, update],
  ['switched off', { isDisabled: true }, maintenance],
  ['versions that do not compare', { minVersion: '2' }, feature],
])('%s', async (_case, record, shown) => {
  const reload = vi.fn(() => Promise.resolve())
  const screen = await render(
    <FeatureUpdaterView
      appProduct={AppProducts.KorvelProHpt}
      appVersion="1.10.0"
      featureStatus={record && { featureId: 'calendar', ...record }}
      onLazyGetFeatureUpdater={reload}
      isLoading={false}
    >
      <Text>{feature}</Text>
    </FeatureUpdaterView>,
  )
  await expect.element(screen.getByText(shown)).toBeVisible()
  expect(screen.getByText(feature).elements()).toHaveLength(shown === feature ? 1 : 0)
})
