import { expect, test, vi } from 'vitest'
import { retrieveAppProducts } from '#/navigation/editionProducts'
import { settings } from '#/settings'
import {
  AppIdentity,
  guessProductsFromContants,
  guessProductVariantFromConstants,
  retriveSentryDSNFromConstants,
} from './appIdentity'

const { facts } = vi.hoisted(() => ({ facts: { config: {}, update: {} } as Record<string, object> }))
vi.mock('#/platform/buildFacts', () => ({ buildFacts: facts }))
vi.mock('react-native', () => ({}))
vi.mock('#/settings', async (load) => {
  const { settings } = await load<typeof import('#/settings')>()
  const crashReportEndpoints = { main: 'main', federation: 'federation', dataFirm: 'dataFirm' }
  return { settings: { ...settings, crashReportEndpoints } }
})

const { slugs } = settings

test.each([
  [slugs.main, 'pro', null, 'korvelprohpt', 'main'],
  [slugs.federation, 'dizavovuved', null, null, 'federation'],
  [slugs.dataFirm, 'pro', 'tallyx_pro_hub', 'radizerovoraruvize', 'dataFirm'],
  [slugs.development, 'pro', 'dev', 'korveldev', null],
  ['another', 'pro', null, 'korvelprohpt', 'main'],
  [undefined, 'pro', null, 'korvelprohpt', 'main'],
])('the slug %s tells the edition', (slug, product, variant, appProduct, endpoint) => {
  facts.config = { slug }
  expect(guessProductsFromContants()).toBe(product)
  expect(guessProductVariantFromConstants()).toBe(variant)
  expect(retrieveAppProducts(guessProductsFromContants(), guessProductVariantFromConstants())).toBe(appProduct)
  expect(retriveSentryDSNFromConstants()).toBe(endpoint)
})

test('reads facts that come in several forms', () => {
  facts.config = { scheme: ['club', 'other'], runtimeVersion: { policy: 'appVersion' } }
  expect([AppIdentity.getScheme(), AppIdentity.getRuntimeVersion()]).toEqual(['club', 'appVersion'])
  facts.config = { scheme: 'club' }
  facts.update = { runtimeVersion: '7' }
  expect([AppIdentity.getScheme(), AppIdentity.getRuntimeVersion()]).toEqual(['club', '7'])
  expect(AppIdentity.getNotificationEnabled()).toBeUndefined()
})
