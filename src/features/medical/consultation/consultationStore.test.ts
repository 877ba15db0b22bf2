/*
 * Checks the deletion of a consultation against a fake client, both with the screen open and with
 * its store unmounted midway.
 */
import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { type ConsultationProps, medicalConsultationCtx } from './consultationStore'

const open = () => {
  const { dao, sent } = createTestClient()
  const props = {
    dao,
    accountSubscriptionId: 'a',
    userId: 'u',
    consultationId: 'c',
    medicalNavigator: { reload: false, data: { id: 'c' } },
    onGoBack: vi.fn(),
    // What is handed to the other screens comes back to this one.
    onSetMedicalViewState: vi.fn(async () => {
      // Plays the navigator's part: the reload that the deletion announces returns as a changed
      // prop while the deletion is still finishing, which is when a needless read could start.
      store.setProps({ ...props, medicalNavigator: { reload: true, data: null } })
      store.runWatches()
    }),
  } as unknown as ConsultationProps
  const store = createStore(medicalConsultationCtx, props)
  return { store, props, sent }
}

test('a deleted consultation leaves the lists, also for whoever has left its screen, and is not looked for', async () => {
  for (const isLeaving of [false, true]) {
    const { store, props, sent } = open()
    const deletion = store.actions.onDeleteConsultation()
    // Unmounts after the request has left but before its answer.
    if (isLeaving) store.unmount()
    sent[0].answer(null)
    await deletion
    expect(props.onSetMedicalViewState).toHaveBeenCalledExactlyOnceWith({ reload: true })
    // The one request is the deletion, so the reload caused no read.
    expect(sent).toHaveLength(1)
    expect(props.onGoBack).toHaveBeenCalledTimes(isLeaving ? 0 : 1)
  }
})
