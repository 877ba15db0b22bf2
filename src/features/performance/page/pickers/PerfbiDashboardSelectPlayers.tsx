/*
 * Shows the players that a page offers, in sections by position group, and sends back the chosen
 * ids. The page gets a list with its ref, whether one or several players could be chosen.
 */
import { WindowMessageTypes } from '#/api/webViewMessages'
import type { SelectOption } from '#/forms/SelectOption'
import { translatePlayer, translateSportPositionGroup } from '#/i18n/labels'
import { compareLabels, compareNames } from '#/model/compareTexts'
import type { PlayersRequest } from '../pageRequests'
import { OpenSelect } from './OpenSelect'
import type { PickerProps } from './pickerProps'

/**
 * Stands in for a missing or empty group id, so that each player falls into a section.
 */
const withoutGroup = 'other'

/** By position group, then by name. */
const createPlayerOptions = (players: PlayersRequest['players']): SelectOption<string>[] =>
  (players ?? [])
    .map((player) => ({
      value: player.id,
      label: translatePlayer(player),
      groupId: player.positionGroupId || withoutGroup,
    }))
    .sort((one, other) => compareNames(one.groupId, other.groupId) || compareLabels(one, other))

type Props = PickerProps<PlayersRequest> & { sportId: string | null }

export const PerfbiDashboardSelectPlayers = ({ data, sportId, onSendMessageToWebView, onClose }: Props) => {
  if (!data) return null
  const { ref, multiple, selectedPlayerIds } = data
  // A single choice goes out as a list of one and a cleared choice as an empty list, so the page
  // reads both modes alike.
  const send = (ids: string[]) =>
    onSendMessageToWebView({ type: WindowMessageTypes.sendPerfBiPlayerIds, data: { ref, selectedPlayerIds: ids } })
  const common = {
    options: createPlayerOptions(data.players),
    enabledSearch: true,
    // The options are sorted by group first, so the players of a section stand next to each other.
    getSectionTitle: (groupId: string) => translateSportPositionGroup(sportId, groupId),
    onClose,
  }
  // The two modes differ in the shape of the value: a list of ids with multiple, one id without.
  // In single mode any further selected ids are ignored.
  return multiple ? (
    <OpenSelect
      {...common}
      multiple
      enabledCheckAll
      enabledSectionSelection
      value={selectedPlayerIds}
      onChange={send}
    />
  ) : (
    <OpenSelect {...common} value={selectedPlayerIds?.[0]} onChange={(id) => send(id ? [id] : [])} />
  )
}
