/*
 * Shows a switch for each boolean that a page asks about and reports the full set of values after
 * each press. Local changes are laid over the values of the request, so the switches move without
 * waiting for a new request.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WindowMessageTypes } from '#/api/webViewMessages'
import { Slide } from '#/ui/components/Slide'
import { Switch } from '#/ui/components/Switch'
import { THEME_SPACING_3 } from '#/ui/theme/spacing'
import type { BooleansRequest } from '../pageRequests'
import type { PickerProps } from './pickerProps'

/** Every change is told at once; the sheet stays for more. */
export const WebViewGenericBooleans = ({ data, onSendMessageToWebView, onClose }: PickerProps<BooleansRequest>) => {
  const given = data?.values
  const [followed, setFollowed] = useState(given)
  const [changes, setChanges] = useState<Record<string, boolean>>({})
  // Compared by identity: a new values object, or none once the request is gone, drops the local
  // changes during render, before old ones can show.
  if (followed !== given) {
    setFollowed(given)
    setChanges({})
  }
  if (!data) return null
  const switches = Object.entries(given ?? {})
  // Given a: true and b: null, with b changed to true, this yields a: true and b: true.
  const values = { ...Object.fromEntries(switches.map(([key, { value }]) => [key, Boolean(value)])), ...changes }
  const change = (key: string, isOn: boolean) => {
    // The message adds the key itself, because values still holds what this render saw.
    setChanges({ ...changes, [key]: isOn })
    onSendMessageToWebView({
      type: WindowMessageTypes.sendGenericSelectBool,
      data: { values: { ...values, [key]: isOn }, ref: data.ref },
    })
  }
  return (
    <Slide isOpen onClose={onClose}>
      <View style={styles.switches}>
        {switches.map(([key, { label }]) => (
          <Switch key={key} label={label} value={values[key]} onPress={(isOn) => change(key, isOn)} />
        ))}
      </View>
    </Slide>
  )
}

const styles = StyleSheet.create({ switches: { gap: THEME_SPACING_3 } })
