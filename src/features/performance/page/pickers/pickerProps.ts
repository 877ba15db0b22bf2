import type { WebViewMessage } from '#/api/webViewMessages'

/** A picker shows while it has a request. Closing it without a choice answers nothing. */
export type PickerProps<Request> = {
  data: Request | null
  onSendMessageToWebView: (message: WebViewMessage) => void
  onClose: () => void
}
