import { type ReactNode, useRef } from 'react'
import { View } from 'react-native'
import { WebView as NativeWebView } from 'react-native-webview'
import { settings } from '#/settings'
import { useKeyboardOverlap } from './keyboardOverlap'
import { usePageRestart } from './usePageRestart'

export type WebViewProps = {
  url: string
  /** How the addresses begin that lead back to the app; they are reported and not loaded. */
  returnAddress?: string
  /** Every address that the page goes to. */
  onNavigate?: (address: string) => void
  /** Lies over a page that still loads. */
  renderLoading?: () => ReactNode
  /** Drawn in place of a page that can't be loaded. */
  renderError?: (code: number) => ReactNode
}

// The club's back end on the developer's computer has no certificate.
const origins = ['https://*', ...(__DEV__ ? ['http://*'] : [])]

const ignoreError = () => undefined

/** Shows a page within the app. */
export const WebView = ({
  url,
  returnAddress = settings.appScheme,
  onNavigate,
  renderLoading,
  renderError,
}: WebViewProps) => {
  const frame = useRef<View>(null)
  const paddingBottom = useKeyboardOverlap(frame)
  const [key, restartProps] = usePageRestart()
  return (
    <View ref={frame} style={{ flex: 1, paddingBottom }}>
      <NativeWebView
        key={key}
        {...restartProps}
        source={{ uri: url }}
        // On a shared device the next person would be taken for the last one.
        incognito
        originWhitelist={[`${returnAddress}*`, ...origins]}
        onShouldStartLoadWithRequest={({ url: address }) => {
          if (!address.startsWith(returnAddress)) return true
          onNavigate?.(address)
          return false
        }}
        onNavigationStateChange={({ url: address }) => onNavigate?.(address ?? '')}
        startInLoadingState={Boolean(renderLoading)}
        renderLoading={renderLoading && (() => <>{renderLoading()}</>)}
        onError={ignoreError}
        renderError={(_domain, code) => <>{renderError?.(code)}</>}
      />
    </View>
  )
}
