import { useRef, useState } from 'react'
import { Platform, View } from 'react-native'
import { WebView } from 'react-native-webview'

const emptyStorage = '<script>localStorage.clear()</script>'

/** Takes away what the pages of these sites have left on the device: cookies, storage and cache. Shows nothing. */
export const PageDataCleaner = ({ sites }: { sites: readonly string[] }) => {
  const view = useRef<WebView>(null)
  const [cleaned, setCleaned] = useState(0)
  if (cleaned >= sites.length) return null
  return (
    <View aria-hidden pointerEvents="none" style={{ position: 'absolute', width: 0, height: 0, overflow: 'hidden' }}>
      <WebView
        key={cleaned}
        ref={view}
        // Takes all cookies away on Android; on iPhones it would open a store of its own and leave the common one.
        incognito={Platform.OS === 'android'}
        originWhitelist={['*']}
        source={{ html: emptyStorage, baseUrl: sites[cleaned] }}
        onLoadEnd={() => {
          view.current?.clearCache?.(true)
          setCleaned(cleaned + 1)
        }}
      />
    </View>
  )
}
