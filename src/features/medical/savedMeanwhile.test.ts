/*
 * Runs one scenario through several medical stores: a record is opened, the user changes it, a
 * colleague's version replaces the stored one, and the user saves. The body sent must then hold
 * the user's change next to the colleague's other changes. The fake client reads the variable
 * `stored` on every get, so assigning to it plays the colleague's part.
 */
import { expect, test, vi } from 'vitest'
import { createStore } from '#/store/engine'
import { awpConfig } from './allergies/allergyWizardStore'
import { configMedicalMedicationWizard } from './prescriptions/medication/medicationWizardStore'
import { mppConfig } from './prescriptions/wizard/prescriptionWizardStore'
import { configRttEditor } from './returnPlan/rttEditorStore'
import { configConsultationWizard } from './wizard/consultationWizardStore'

// Pictures need a screen.
vi.mock('#/ui/components/Image', () => ({ Image: () => null }))

/**
 * The shape in which an item is read; the body sent names the medication by medicationId instead.
 */
const item = (id: string, comment: string) => ({ treatment: { additionalComment: comment }, medication: { id } })
/**
 * One cell, under the same day and category that the shared props name below.
 */
const plan = (content: string, backgroundColor: string | null) => ({
  rttPlanning: { '2026-03-10': { gym: { content, backgroundColor } } },
})

/**
 * Each case lists the store, the record as opened, the user's action with its arguments, the
 * record as it stands when saving, and the fields expected in the body. In the prescription, the
 * user deletes item 'a' by its index 0 while the colleague adds 'c' and a new comment, so 'b' and
 * 'c' are sent with 'Ice'. Where both change the same treatment, the user's 'Noons' wins over
 * 'Evenings'.
 */
const cases: [
  name: string,
  config: object,
  opened: object,
  change: [string, ...unknown[]],
  now: object,
  sent: object,
][] = [
  [
    'an allergy',
    awpConfig,
    { id: 'x', name: 'Nuts', symptoms: 'Rash', detectedAt: '2026-03-01T10:00:00.000Z' },
    ['onFormChange', 'symptoms', 'Cough'],
    { id: 'x', name: 'Peanuts', symptoms: 'Rash', detectedAt: '2026-03-02T10:00:00.000Z', medicalComment: 'Pen' },
    { name: 'Peanuts', symptoms: 'Cough', detectedAt: '2026-03-02T10:00:00.000Z', medicalComment: 'Pen' },
  ],
  [
    'a consultation',
    configConsultationWizard,
    { id: 'x', consultationReasonId: 'illness', startDate: '2026-03-10T00:00:00.000Z', comment: 'Flu' },
    ['onFormChange', 'comment', 'Cold'],
    {
      id: 'x',
      consultationReasonId: 'illness',
      startDate: '2026-03-10T00:00:00.000Z',
      realEndDate: '2026-03-12T00:00:00.000Z',
      comment: 'Flu',
    },
    { comment: 'Cold', realEndDate: '2026-03-12T00:00:00.000Z' },
  ],
  [
    'a prescription',
    mppConfig,
    { id: 'x', additionalComment: 'Rest', items: [item('a', 'Mornings'), item('b', 'Evenings')] },
    ['onDeleteTreatmentItem', 0],
    { id: 'x', additionalComment: 'Ice', items: [item('a', 'Mornings'), item('b', 'Evenings'), item('c', 'Once')] },
    { additionalComment: 'Ice', items: [{ medicationId: 'b' }, { medicationId: 'c' }] },
  ],
  [
    'the same treatment',
    mppConfig,
    { id: 'x', items: [item('a', 'Mornings')] },
    ['onUpdateTreatmentItem', 0, { additionalComment: 'Noons' }],
    { id: 'x', items: [item('a', 'Evenings')] },
    { items: [{ medicationId: 'a', treatment: { additionalComment: 'Noons' } }] },
  ],
  [
    'a medication',
    configMedicalMedicationWizard,
    { id: 'x', name: 'Ibu', reference: '200', category: 'drug' },
    ['onFormChange', 'name', 'Ibuprofen'],
    { id: 'x', name: 'Ibu', reference: '400', category: 'drug', image: '/picture' },
    { name: 'Ibuprofen', reference: '400', image: { attachmentUrl: '/picture' } },
  ],
  [
    'a cell of the return plan',
    configRttEditor,
    plan('Run', null),
    ['onBackgroundColorChange', '#ff0000'],
    plan('Swim', null),
    { content: 'Swim', backgroundColor: '#ff0000' },
  ],
]

test.each(cases)('a colleague has saved %s meanwhile', async (_, config, opened, change, now, sent) => {
  let stored = opened
  // Answers with an id like a successful save and records its arguments for the final check.
  const put = vi.fn(async (_url: string, _body: unknown) => ({ id: 'x' }))
  const done = async () => undefined
  // One object serves all the stores, so it carries the ids and callbacks of each. The clone keeps
  // a store from changing the fixture through a shared reference.
  const props = {
    dao: { baseUri: '', get: async () => structuredClone(stored), put },
    ...{ accountSubscriptionId: 'a', seasonId: 's', userId: 'u', date: '2026-03-10', categoryId: 'gym' },
    ...{ allergyId: 'x', consultationId: 'x', prescriptionId: 'x', medicationId: 'x' },
    ...{ onLazyGetFormTypes: done, onSaved: done, onUpdate: done, onLeave: done },
    ...{ onSetReloadValue: done, onSetEditableTreatment: done },
  }
  const { actions, mount, getView } = createStore(config as never, props as never) as unknown as {
    actions: Record<string, (...args: unknown[]) => Promise<unknown>>
    mount: () => void
    getView: () => { loading: boolean }
  }
  mount()
  // The edit has to wait for the opening load, or there would be no opened record to compare it
  // with.
  await expect.poll(() => getView().loading).toBe(false)
  const [name, ...args] = change
  actions[name](...args)
  // Set after the edit and before the save, so only a save that reads again can find the
  // colleague's version.
  stored = now
  // The stores name their saving action differently; the first of these three that exists is
  // called.
  await (actions.onDone ?? actions.onSubmit ?? actions.onSave)()
  // Index 1 is the body. Extra fields are ignored, but arrays must agree in length, so an item too
  // many or too few fails the test.
  expect(put.mock.lastCall?.[1]).toMatchObject(sent)
})
