/*
 * Offers the formations in a searchable list, under section headings such as the one for 11
 * players, and reports the chosen id.
 */
import { Select } from '#/forms/Select'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'

type Props = {
  lineupId: string | null
  options: SelectOption<string>[]
  /**
   * When false, the formation can be changed but not cleared.
   */
  canRemove: boolean
  isDisabled: boolean
  isLoading: boolean
  /**
   * Gets null when the choice is cleared, never undefined.
   */
  onChange: (lineupId: string | null) => void
}

/** Chooses a team's formation. */
export const LineupDefinitionPicker = ({ lineupId, options, canRemove, isDisabled, isLoading, onChange }: Props) => (
  <Select
    enabledSearch
    accessibilityLabel={translate('game.starting_lineup')}
    emptyInputMessage={translate('game.starting_lineup')}
    value={lineupId}
    options={options}
    getSectionTitle={(size) => translate('x_players', { count: Number(size) })}
    disabledClearable={!canRemove}
    isDisabled={isDisabled}
    isLoading={isLoading}
    onChange={(value) => onChange(value ?? null)}
  />
)
