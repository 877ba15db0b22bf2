/*
 * Joins a button to the confirmation dialog that it opens and keeps the open state itself, so the
 * caller supplies only the texts and the handlers.
 */
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { ConfirmationDialog, type ConfirmationDialogProps } from './ConfirmationDialog'

export type ConfirmationDialogButtonProps = Omit<ConfirmationDialogProps, 'isOpen' | 'onClose'> & {
  isIconButton?: boolean
  /**
   * Used only for the icon button, where `buttonLabel` becomes the accessibility label instead of
   * visible text.
   */
  iconName?: string
  buttonLabel?: string
  /** Told whenever the dialog closes. */
  onClose?: () => void
}

export const ConfirmationDialogButton = ({
  isIconButton,
  iconName,
  buttonLabel,
  onClose,
  ...dialogProps
}: ConfirmationDialogButtonProps) => {
  const [isOpen, open, hide] = useShowHideModal()
  // Runs for cancelling and confirming alike; after a confirmation `onConfirm` has already been
  // called.
  const close = () => {
    onClose?.()
    hide()
  }
  return (
    <>
      {isIconButton ? (
        <IconButton variant="ghost" iconName={iconName} accessibilityLabel={buttonLabel} onPress={open} />
      ) : (
        <Button onPress={open}>{buttonLabel}</Button>
      )}
      {isOpen && <ConfirmationDialog {...dialogProps} isOpen onClose={close} />}
    </>
  )
}
