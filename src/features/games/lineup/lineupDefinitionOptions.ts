import type { LineupDefinition } from '#/club/account/AccountContext'
import { getDefaultNbOfPlayersOnLineupForSportId } from '#/club/games/compositionRules'
import type { SelectOption } from '#/forms/SelectOption'
import { compareLabels } from '#/model/compareTexts'

/** The formations by their number of players: the sport's usual one first, then from large to small. */
export const computeLineupDefinitionOptions = (
  definitions: LineupDefinition[],
  sportId?: string | null,
): SelectOption<string>[] => {
  const usualSize = getDefaultNbOfPlayersOnLineupForSportId(sportId)
  return definitions
    .map(({ id, name, positions }) => ({ value: id, label: name ?? '', size: positions.length }))
    .sort((one, other) => other.size - one.size || compareLabels(one, other))
    .map(({ size, ...option }) => ({
      ...option,
      groupId: String(size),
      groupOrder: size === usualSize ? 0 : 100 - size,
    }))
}
