import type { SelectOption } from '#/forms/SelectOption'
import { useScoutingPlayerStatuses } from '../ScoutingPlayerStatusesContext'
import type { ScoutingStatusOption } from './playerStatuses'
import { StatusBadge } from './StatusBadge'

export const computeScoutingPlayerStatusOptions = (options: ScoutingStatusOption[]): SelectOption<string>[] =>
  options.map(({ value, label, color, icon }) => ({ value, label, icon: <StatusBadge color={color} icon={icon} /> }))

/** The statuses that can be given to a player, as a list of choices. */
export const useScoutingPlayerStatusOptions = () =>
  computeScoutingPlayerStatusOptions(useScoutingPlayerStatuses((statuses) => statuses.availableScoutingStatusesOptions))
