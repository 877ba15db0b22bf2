/*
 * Wraps the platform's modal and registers it with `ModalManagerContext`, through which its
 * `onRequestClose` can be called from elsewhere. The contexts set around and inside it keep the
 * content from inheriting the press area and clear sides of the place where it is mounted. Each
 * window also draws its own `ToastWindow`.
 */
import { createContext, useContext, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import { Modal, type ModalProps, type NativeSyntheticEvent, Platform } from 'react-native'
import { guid } from '#/api/guid'
import { ToastWindow } from '#/navigation/views/ToastWindow'
import { useReducedMotion } from '#/platform/reducedMotion'
import { ModalManagerContext } from '#/ui/ModalManagerContext'
import { OuterAreaContext } from './PressableBase'
import { ClearSidesContext } from './useSafeArea'
import { tellWindowClosed } from './useSecondTapPause'

export type ModalNativeProps = ModalProps & { id?: string }

/**
 * Kept outside the component so that the context value stays the same object and does not
 * re-render its readers.
 */
const noClearSides = {}
const WithinWindowContext = createContext(false)

/** The window of every overlay. It can be closed from outside while it is mounted: signing out closes them all. */
export const ModalNative = ({ id, onRequestClose, animationType, children, ...props }: ModalNativeProps) => {
  const { visible = true } = props
  const isMotionReduced = useReducedMotion()
  // When both close at once, iOS leaves the lower window open for as long as the upper one fades: for ever.
  const isMotionless = useContext(WithinWindowContext) && Platform.OS === 'ios'
  // With reduced motion a slide becomes a fade; other animations stay as they are.
  const motion = isMotionReduced && animationType === 'slide' ? 'fade' : animationType
  // The function is returned as the effect's cleanup, so it runs when the window turns invisible
  // and also when it is unmounted while visible.
  useLayoutEffect(() => (visible ? tellWindowClosed : undefined), [visible])
  // There is no native event in this case, so handlers get null and must not read from it.
  useRegistration(id, () => onRequestClose?.(null as unknown as NativeSyntheticEvent<unknown>))
  return (
    <OuterAreaContext value={null}>
      <Modal onRequestClose={onRequestClose} animationType={isMotionless ? 'none' : motion} {...props}>
        <ClearSidesContext value={noClearSides}>
          <WithinWindowContext value>{children}</WithinWindowContext>
        </ClearSidesContext>
        <ToastWindow />
      </Modal>
    </OuterAreaContext>
  )
}

/**
 * Registers once per mount, whether or not the window is visible. The effect event makes the
 * handle call the latest `close`, although the handle itself is never replaced.
 */
const useRegistration = (givenId: string | undefined, close: () => void) => {
  const manager = useContext(ModalManagerContext)
  const [ownId] = useState(guid)
  const onClose = useEffectEvent(close)
  const register = useEffectEvent(() => {
    const handle = { current: { id: givenId ?? ownId, onClose: () => onClose() } }
    manager?.onAddRef(handle)
    return handle
  })
  // Takes the very handle that was added, so that the manager can tell it by identity.
  const unregister = useEffectEvent((handle: ReturnType<typeof register>) => manager?.onRemoveRef(handle))
  useEffect(() => {
    const handle = register()
    return () => unregister(handle)
  }, [])
}
