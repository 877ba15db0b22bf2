/*
 * Registers modal refs through the real provider and counts which close handlers run, before and
 * after a ref is removed.
 */
import { useContext } from 'react'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { type ModalManager, ModalManagerContext, ModalManagerContextProvider } from './ModalManagerContext'

let manager: ModalManager
const Probe = () => {
  manager = useContext(ModalManagerContext)
  return null
}

test('asks every registered modal to close, by its handle of that moment', async () => {
  await render(
    <ModalManagerContextProvider>
      <Probe />
    </ModalManagerContextProvider>,
  )
  const [onClose, onCloseNow, onCloseNameless] = [vi.fn(), vi.fn(), vi.fn()]
  const ref = { current: { id: 'slide', onClose } }
  manager.onAddRef(ref)
  // The list keeps duplicates, so one close-all calls this ref's handler twice. Removal filters
  // out both entries, so the second close-all adds nothing to the 2.
  manager.onAddRef(ref)
  manager.onAddRef({ current: { id: '', onClose: onCloseNameless } })
  ref.current = { id: 'slide', onClose: onCloseNow }
  manager.onCloseAll()
  manager.onRemoveRef(ref)
  manager.onCloseAll()
  expect([onClose, onCloseNow, onCloseNameless].map(({ mock }) => mock.calls.length)).toEqual([0, 2, 0])
})
