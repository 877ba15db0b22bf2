/*
 * Draws an icon button and, once pressed, a modal with the text, the content and the rendered
 * content, in that order. Whether it is open is known only here.
 */
import { type ReactNode, useState } from 'react'
import { translate } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'
import { Modal } from '#/ui/components/Modal'
import { Typography } from '#/ui/components/Typography'

export type HelperIconButtonProps = {
  icon?: string
  text?: string | null
  content?: ReactNode
  /**
   * Gets the function that closes the modal, for content with a button of its own.
   */
  renderContent?: (close: () => void) => ReactNode
}

/** A small icon that opens an explanation. */
export const HelperIconButton = ({
  icon = 'help-circle-outline',
  text,
  content,
  renderContent,
}: HelperIconButtonProps) => {
  // The modal is mounted only while open, so state inside its content starts anew each time.
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  return (
    <>
      <IconButton
        iconName={icon}
        variant="ghost"
        isSmall
        onPress={() => setIsOpen(true)}
        accessibilityLabel={translate('help_and_information')}
      />
      {isOpen && (
        <Modal isOpen onClose={close} title={translate('help_and_information')} allowClickAwayDismiss avoidKeyboard>
          {text ? <Typography>{text}</Typography> : null}
          {content}
          {renderContent?.(close)}
        </Modal>
      )}
    </>
  )
}
