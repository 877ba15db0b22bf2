/*
 * Drives the edition store without a screen, through its actions and props, and watches the two
 * callbacks that tell when the screen is left and when lists must load again. Uploads are faked
 * and fail for chosen ids. Every test fills the list of files first, since uploading reads it from
 * the store's state.
 */
import { expect, test, vi } from 'vitest'
import { FileContext, FileType } from '#/model/enums'
import { createStore } from '#/store/engine'
import { actionsDocumentsEdition } from './documentsEditionStore'

const pick = (id: string) => ({ id, name: id, file: { id, name: id, uri: `file:///${id}`, size: 1 } })

/**
 * The set is looked up at each upload, so a test can empty it later and let the same file succeed.
 */
const openEdition = (failing: Set<string>) => {
  const onDone = vi.fn()
  const onSetForceReloadUUID = vi.fn()
  const props: Parameters<typeof actionsDocumentsEdition.getInitialState>[0] = {
    entity: { type: FileType.CalendarEvent, context: FileContext.Hpt, entityId: 'e1' },
    documents: [],
    isPicking: false,
    onUploadDocument: async ({ uid }) => {
      if (failing.has(uid)) throw new Error('No network')
      return { id: uid, title: uid }
    },
    onEditDocument: async () => undefined,
    onDeleteDocument: async () => undefined,
    onSetForceReloadUUID,
    onSetReloadDocuments: async () => undefined,
    onDone,
  }
  const store = createStore(actionsDocumentsEdition, props)
  store.mount()
  // Replaces the props while the store is mounted, as a parent would when a picker opens or
  // closes.
  const setPicking = (isPicking: boolean) => store.setProps({ ...props, isPicking })
  return { store, setPicking, onDone, onSetForceReloadUUID }
}

test('the screen stays until every picked file is created', async () => {
  const failing = new Set(['a'])
  const { store, onDone } = openEdition(failing)
  const { onDocumentsChange, onUploadFiles, onRetryUpload } = store.actions
  await onDocumentsChange([pick('a'), pick('b')])
  await onUploadFiles()
  expect(store.getView().state.uploadedSuccessMap).toEqual({ b: true })
  failing.clear()
  // Adding c before the retry is the point: once a succeeds, a and b are created but c isn't, so
  // onDone must wait for the next upload.
  await onDocumentsChange([pick('a'), pick('b'), pick('c')])
  await onRetryUpload('a')
  expect(onDone).not.toHaveBeenCalled()
  await onUploadFiles()
  expect(onDone).toHaveBeenCalledOnce()
})

test('the screen stays while further files come from a picker', async () => {
  const { store, setPicking, onDone } = openEdition(new Set())
  await store.actions.onDocumentsChange([pick('a')])
  setPicking(true)
  await store.actions.onUploadFiles()
  expect(onDone).not.toHaveBeenCalled()
  await store.actions.onDocumentsChange([pick('a'), pick('b')])
  setPicking(false)
  await store.actions.onUploadFiles()
  expect(onDone).toHaveBeenCalledOnce()
})

test('who leaves although a file failed finds the others in the lists', async () => {
  const { store, onSetForceReloadUUID } = openEdition(new Set(['a']))
  await store.actions.onDocumentsChange([pick('a'), pick('b')])
  await store.actions.onUploadFiles()
  store.unmount()
  // Creating b is enough to ask for the reload, although a failed.
  await expect.poll(() => onSetForceReloadUUID.mock.calls.length).toBe(1)
})
