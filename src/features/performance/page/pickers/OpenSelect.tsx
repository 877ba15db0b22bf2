import { Select, type SelectProps } from '#/forms/Select'
import type { SelectValue } from '#/forms/SelectOption'

type Props<Value extends SelectValue> = SelectProps<Value> & { onClose: () => void }

/** A select without a box: its sheet is open from the start. */
export const OpenSelect = <Value extends SelectValue>({ onClose, ...props }: Props<Value>) => (
  <Select<Value>
    {...(props as SelectProps<Value>)}
    initialIsOpen
    renderSelect={() => null}
    onSlideOpen={(isOpen) => {
      if (!isOpen) onClose()
    }}
  />
)
