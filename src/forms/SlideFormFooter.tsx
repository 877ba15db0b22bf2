/*
 * Wraps both actions of the filter footer so that the action runs first and onClose follows in the
 * same press, without waiting for a promise.
 */
import { FiltersFooter } from './FiltersFooter'

type Props = { disabled?: boolean; onReset: () => void; onValidate: () => void; onClose: () => void }

/** Either button closes the sheet. */
export const SlideFormFooter = ({ disabled, onReset, onValidate, onClose }: Props) => {
  const closeAfter = (action: () => void) => () => {
    action()
    onClose()
  }
  return <FiltersFooter disabled={disabled} onReset={closeAfter(onReset)} onValidate={closeAfter(onValidate)} />
}
