import { createContext, type ReactNode, type RefObject, useState } from 'react'

export type ModalHandle = { id?: string | null; onClose?: () => void }
type ModalRef = RefObject<ModalHandle | null>

const createModalRegistry = () => {
  let refs: ModalRef[] = []
  return {
    /** A handle without an id isn't kept. */
    onAddRef: (ref: ModalRef) => {
      if (ref.current?.id) refs = [...refs, ref]
    },
    onRemoveRef: (ref: ModalRef) => {
      refs = refs.filter((other) => other !== ref)
    },
    /** Asks every modal to close, hidden ones too. Each leaves the registry when it leaves the screen. */
    onCloseAll: () => {
      for (const { current } of refs) current?.onClose?.()
    },
  }
}

export type ModalManager = ReturnType<typeof createModalRegistry>

/** The modals of the app, so that a sign-out can close them. Absent outside its provider. */
export const ModalManagerContext = createContext<ModalManager>(null as never)

export const ModalManagerContextProvider = ({ children }: { children: ReactNode }) => {
  const [registry] = useState(createModalRegistry)
  return <ModalManagerContext value={registry}>{children}</ModalManagerContext>
}
