/*
 * Plays the loss of an answer through three wizard stores: the fake `post` stores the record and
 * then fails as a broken connection does. One more field is filled in and the form is saved again.
 * That second save must find the stored record and update it with `put`, rather than create it
 * twice.
 */
import { expect, test, vi } from 'vitest'
import { createStore } from '#/store/engine'
import { awpConfig } from './allergies/allergyWizardStore'
import { mppConfig } from './prescriptions/wizard/prescriptionWizardStore'
import { configConsultationWizard } from './wizard/consultationWizardStore'

// Pictures need a screen.
vi.mock('#/ui/components/Image', () => ({ Image: () => null }))

type Actions = Record<string, (...args: unknown[]) => Promise<unknown>>
const enter = (actions: Actions, values: object) => {
  for (const [name, value] of Object.entries(values)) actions.onFormChange(name, value)
}

// Columns: the name, the store's config, the values of the first save, the field filled in after
// it, and how `get` wraps the stored records for this store.
test.each([
  ['allergy', awpConfig, { name: 'Nuts', type: 'food' }, 'symptoms', (allergies: object[]) => ({ allergies })],
  [
    'prescription',
    mppConfig,
    { visibleToPlayer: true },
    'additionalComment',
    (treatments: object[]) => ({ treatments }),
  ],
  ['consultation', configConsultationWizard, { relapse: true }, 'comment', (injuries: object[]) => injuries],
])('a new %s whose answer was lost is there once', async (_, config, values, later, list) => {
  const stored: object[] = []
  const post = vi.fn(async (_url: string, body: { prescribedTo?: string }) => {
    // One that is much like it was there before.
    stored.push({
      ...body,
      id: 'former',
      startDate: '2026-03-10T00:00:00.000Z',
      prescriptionDate: '2026-03-10',
      name: 'Eggs',
    })
    // `prescribedTo` is sent as an id but read back as an object, so stored records have to be
    // converted before they are compared with the lost input.
    stored.push({ ...body, id: 'lost', prescribedTo: body.prescribedTo && { id: body.prescribedTo } })
    throw new TypeError('Failed to fetch')
  })
  const put = vi.fn(async (_url: string, _body: unknown) => ({ id: 'lost' }))
  const done = async () => undefined
  const props = {
    dao: { baseUri: '', get: async () => structuredClone(list(stored)), post, put },
    ...{ accountSubscriptionId: 'a', seasonId: 's', userId: 'u', formTypesMap: {} },
    ...{ onSaved: done, onCreate: done, onUpdate: done, onLeave: done, onSetReloadValue: done },
    ...{ onLazyGetFormTypes: done, onLazyGetMedicalData: done, onLazyGetOrchardRegions: done },
  }
  const { actions } = createStore(config as never, props as never) as unknown as { actions: Actions }
  // The stores name their saving action differently.
  const save = () => (actions.onDone ?? actions.onSubmit)()
  actions.onSetConsultationReason?.('injury')
  enter(actions, values)
  await save()
  // Changed after the failure, so the search has to use the input that was lost and not the form
  // as it is now.
  enter(actions, { [later]: 'Added since' })
  await save()
  expect(post).toHaveBeenCalledOnce()
  // The similar record 'former' was stored first, so too loose a comparison would update that one.
  expect(put.mock.lastCall).toEqual([
    expect.stringMatching(/lost$/),
    expect.objectContaining({ [later]: 'Added since' }),
  ])
})
