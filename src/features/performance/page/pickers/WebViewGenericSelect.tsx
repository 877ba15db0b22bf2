/*
 * Answers a page's request for one or several options by sending the choice back with the
 * request's ref. Both pickers render nothing without a request and leave the choosing to
 * OpenSelect.
 */
import { WindowMessageTypes } from '#/api/webViewMessages'
import type { SelectMultipleRequest, SelectRequest } from '../pageRequests'
import { OpenSelect } from './OpenSelect'
import type { PickerProps } from './pickerProps'

export const WebViewGenericSelect = ({ data, onSendMessageToWebView, onClose }: PickerProps<SelectRequest>) =>
  data && (
    <OpenSelect
      options={data.options}
      value={data.value}
      onClose={onClose}
      onChange={(value) =>
        onSendMessageToWebView({ type: WindowMessageTypes.sendGenericSelectValue, data: { value, ref: data.ref } })
      }
    />
  )

/**
 * Differs from the single picker in its message type and in sending a list under values; the page
 * receives the ref in both cases.
 */
export const WebViewGenericSelectMultiple = ({
  data,
  onSendMessageToWebView,
  onClose,
}: PickerProps<SelectMultipleRequest>) =>
  data && (
    <OpenSelect
      multiple
      options={data.options}
      value={data.values}
      onClose={onClose}
      onChange={(values) =>
        onSendMessageToWebView({
          type: WindowMessageTypes.sendGenericSelectMultipleValues,
          data: { values, ref: data.ref },
        })
      }
    />
  )
