/*
 * Checks what an open editor does when the document prop changes: a new record with the same id or
 * no record at all keeps it open, and another id closes it. The store runs without React here.
 */
import { expect, test, vi } from 'vitest'
import { FileContext, FileType } from '#/model/enums'
import { createStore } from '#/store/engine'
import { configDocumentMenuEdition } from './documentMenuStore'

test('an editor stays open while its list loads, and closes for another document', async () => {
  const onEditDocument = vi.fn(async () => undefined)
  const props = {
    entity: { type: FileType.CalendarEvent, context: FileContext.Hpt },
    document: { id: 'plan', title: 'Plan' },
    onClose: vi.fn(),
    onDeleteDocument: async () => undefined,
    onEditDocument,
  }
  const { actions, getView, setProps, runWatches } = createStore(configDocumentMenuEdition, props)
  // Changing the props alone isn't enough: the watches are run by hand before the state is read.
  const show = (document: typeof props.document | undefined) => {
    setProps({ ...props, document } as typeof props)
    runWatches()
    return getView().state.modalEditOpen
  }
  actions.onOpenModalEdit()
  expect([show({ id: 'plan', title: 'Plan B' }), show(undefined)]).toEqual([true, true])
  await actions.onEditCurrentDocument({ name: 'Plan C' })
  // The prop is undefined by now, yet the edit reaches 'plan', because the store kept its last
  // record.
  expect(onEditDocument).toHaveBeenCalledWith('plan', expect.objectContaining({ title: 'Plan C' }), 'calendar_events')
  expect(show({ id: 'menu', title: 'Menu' })).toBe(false)
})
