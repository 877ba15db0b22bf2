import type { ReactNode } from 'react'
import { WebView as NativeWebView } from 'react-native-webview'
import { settings } from '#/settings'

export type WebViewProps = {
  url: string
  /** Every address that the page goes to. Those of the app's own scheme are reported and not loaded. */
  onNavigate?: (address: string) => void
  /** Drawn in place of a page that can't be loaded. */
  renderError?: (code: number) => ReactNode
}

// The club's back end on the developer's computer has no certificate.
const origins = [`${settings.appScheme}*`, 'https://*', ...(__DEV__ ? ['http://*'] : [])]

const ignoreError = () => undefined

/** Shows a page within the app. */
export const WebView = ({ url, onNavigate, renderError }: WebViewProps) => (
  <NativeWebView
    source={{ uri: url }}
    originWhitelist={origins}
    onShouldStartLoadWithRequest={({ url: address }) => {
      if (!address.startsWith(settings.appScheme)) return true
      onNavigate?.(address)
      return false
    }}
    onNavigationStateChange={({ url: address }) => onNavigate?.(address ?? '')}
    onError={ignoreError}
    renderError={(_domain, code) => <>{renderError?.(code)}</>}
  />
)
