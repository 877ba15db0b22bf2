/*
 * Holds the open flag and the record in one state value, so that both change in a single update.
 */
import { useState } from 'react'

type ShownModal<Data> = { isOpen: boolean; data: Data | null }

/** A dialog that is opened for one record. */
export const useShowHideModalWithData = <Data>() => {
  const [{ isOpen, data }, setModal] = useState<ShownModal<Data>>({ isOpen: false, data: null })
  // A falsy `next` keeps the record already held, which is null after a close.
  const open = (next?: Data | null) => setModal((modal) => ({ isOpen: true, data: next || modal.data }))
  const close = () => setModal({ isOpen: false, data: null })
  return [isOpen, data, open, close] as const
}
