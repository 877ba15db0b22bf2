import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react'
import { WebView } from 'react-native-webview'
import { usePageRestart } from './usePageRestart'

/** A text that a page posted, and the address of that page. */
export type PageMessage = { data: string; url: string }

export type PageViewHandle = {
  /** Posts the value that the JSON text stands for to the page's own window. */
  post: (json: string) => void
  reload: () => void
}

export type PageViewProps = {
  ref?: Ref<PageViewHandle>
  url: string
  backgroundColor?: string
  onMessage: (message: PageMessage) => void
  onLoadStart?: () => void
  onLoadEnd?: () => void
  /** Lies over a page that still loads. */
  renderLoading: () => ReactNode
  /** Drawn in place of a page that can't be loaded. */
  renderError: () => ReactNode
}

/** Shows a page that the app talks with. The page can't lead the view to another site. */
export const PageView = ({
  ref,
  url,
  backgroundColor,
  onMessage,
  renderLoading,
  renderError,
  ...props
}: PageViewProps) => {
  const view = useRef<WebView>(null)
  const [key, restartProps] = usePageRestart()
  const { origin } = new URL(url)
  useImperativeHandle(ref, () => ({
    // Not every redirection asks before it loads, so the page says itself where it is.
    post: (json) =>
      view.current?.injectJavaScript(
        `if (location.origin === ${JSON.stringify(origin)}) window.postMessage(${json});true`,
      ),
    reload: () => view.current?.reload(),
  }))
  return (
    <WebView
      key={key}
      {...props}
      {...restartProps}
      ref={view}
      source={{ uri: url }}
      // What isn't on this list would open in the system's browser.
      originWhitelist={['*']}
      // iPhones ask about frames within the page too, such as a video's.
      onShouldStartLoadWithRequest={({ url: address, isTopFrame }) =>
        isTopFrame === false || address.startsWith(`${origin}/`)
      }
      mixedContentMode="never"
      javaScriptEnabled
      scalesPageToFit={false}
      bounces={false}
      overScrollMode="never"
      useSharedProcessPool
      hideKeyboardAccessoryView
      keyboardDisplayRequiresUserAction={false}
      onMessage={({ nativeEvent }) => onMessage({ data: nativeEvent.data, url: nativeEvent.url })}
      startInLoadingState
      renderLoading={() => <>{renderLoading()}</>}
      onError={({ nativeEvent }) => console.debug('Error', nativeEvent.description)}
      renderError={() => <>{renderError()}</>}
      style={{ backgroundColor }}
      containerStyle={{ backgroundColor }}
    />
  )
}
