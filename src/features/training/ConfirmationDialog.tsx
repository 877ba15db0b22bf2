/*
 * Shows a question in a modal with a button to cancel and a red one to confirm. The caller owns
 * `isOpen` and has to change it in `onClose`, as the dialog keeps no state. While `isLoading` is
 * set, a spinner replaces the content and both buttons are disabled.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Modal } from '#/ui/components/Modal'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { FLEX_END_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'

export type ConfirmationDialogProps = {
  isOpen: boolean
  onClose: () => void
  title?: string
  content?: string
  /** In place of `content`. */
  renderContent?: ReactNode
  /**
   * Falls back to the translated "confirm" when absent.
   */
  confirmLabel?: string
  onConfirm: () => void
  isLoading?: boolean
}

/** Asks before something is destroyed. */
export const ConfirmationDialog = ({
  isOpen,
  onClose,
  title,
  content,
  renderContent,
  confirmLabel = translate('confirm'),
  onConfirm,
  isLoading,
}: ConfirmationDialogProps) => {
  // Closes as soon as `onConfirm` returns, without waiting for work it has started. `onClose`
  // therefore runs after a confirmation as well as after a cancellation and can't tell them apart.
  // If `onConfirm` throws, the dialog stays open.
  const confirm = () => {
    onConfirm()
    onClose()
  }
  return (
    <Modal
      isOpen={isOpen}
      onClose={onClose}
      title={title}
      allowClickAwayDismiss
      style={styles.dialog}
      renderFooter={() => (
        <View style={[FLEX_END_ROW, styles.buttons]}>
          <Button variant="ghost" disabled={isLoading} onPress={onClose}>
            {translate('cancel')}
          </Button>
          <Button color={kvColor.red.main} disabled={isLoading} onPress={confirm}>
            {confirmLabel}
          </Button>
        </View>
      )}
    >
      {isLoading ? <Spinner style={styles.spinner} /> : (renderContent ?? <Typography>{content}</Typography>)}
    </Modal>
  )
}

const styles = StyleSheet.create({
  dialog: { width: '100%', maxWidth: 400 },
  spinner: { alignSelf: 'center' },
  buttons: { flex: 1, gap: VIEW_SPACING },
})
