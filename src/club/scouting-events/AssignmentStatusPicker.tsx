/*
 * Shows one status as a chip or an icon button, and opens a list of choices when pressed. The
 * status comes from the owner and a choice goes straight back through onStatusChange, so the
 * display changes only when the owner passes the new value. The wrappers for each kind of status
 * supply the title, options, icon and colour.
 */
import { Select } from '#/forms/Select'
import type { SelectOption } from '#/forms/SelectOption'
import { Chip } from '#/ui/components/Chip'
import { IconButton } from '#/ui/components/IconButton'
import type { ButtonVariant } from '#/ui/components/useButtonProperties'
import { NO_DEFINED_VALUE } from './assignmentStatuses'

export type StatusPickerProps = {
  /** What the owner holds: the picker keeps no choice of its own. */
  status?: string | null
  /** Null clears the status. */
  onStatusChange: (status: string | null) => void
  /** An icon alone. */
  isDense?: boolean
  loading?: boolean
  readOnly?: boolean
}

type Props = StatusPickerProps & {
  title: string
  options: SelectOption<string>[]
  iconName?: string
  color: string
  chipVariant?: ButtonVariant
}

/** A status that opens the list of its choices. */
export const AssignmentStatusPicker = ({
  status,
  onStatusChange,
  isDense,
  loading,
  readOnly,
  title,
  options,
  iconName,
  color,
  chipVariant = 'half-contained',
}: Props) => {
  // The list needs a value even for no status: null becomes NOT_DEFINED here, and onChange turns
  // that back into null.
  const value = status || NO_DEFINED_VALUE
  // A status without a matching option is shown as its raw value.
  const text = options.find((option) => option.value === value)?.label ?? value
  // The label carries both title and status, since the dense form shows an icon alone.
  const common = { color, loading, disabled: readOnly, accessibilityLabel: `${title}, ${text}` }
  return (
    <Select<string>
      label={title}
      enabledSlideTitle
      disabledSingleLocalState
      options={options}
      value={value}
      onChange={(chosen) => onStatusChange(!chosen || chosen === NO_DEFINED_VALUE ? null : chosen)}
      renderSelect={(open) =>
        isDense ? (
          <IconButton {...common} size="sm" variant="half-contained" iconName={iconName} onPress={open} />
        ) : (
          <Chip {...common} variant={chipVariant} startIconName={iconName} onPress={open}>
            {text}
          </Chip>
        )
      }
    />
  )
}
