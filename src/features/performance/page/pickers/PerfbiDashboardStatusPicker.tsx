/*
 * Offers the scouting statuses and sends the choice to the page with its ref. Nothing is saved
 * here, and an empty value is sent on too.
 */
import { WindowMessageTypes } from '#/api/webViewMessages'
import { useScoutingPlayerStatusOptions } from '#/club/scouting-players/status/useScoutingPlayerStatusOptions'
import type { StatusRequest } from '../pageRequests'
import { OpenSelect } from './OpenSelect'
import type { PickerProps } from './pickerProps'

/** What the account calls a scouted player. */
export const PerfbiDashboardStatusPicker = ({ data, onSendMessageToWebView, onClose }: PickerProps<StatusRequest>) => {
  // Called before the early return, since a hook has to run at each render.
  const options = useScoutingPlayerStatusOptions()
  if (!data) return null
  return (
    <OpenSelect
      options={options}
      value={data.value}
      onClose={onClose}
      onChange={(value) =>
        onSendMessageToWebView({ type: WindowMessageTypes.sendScoutingStatus, data: { value, ref: data.ref } })
      }
    />
  )
}
