import NetInfo from '@react-native-community/netinfo'
import { settings } from '#/settings'

// Any answer of the club's own back end proves that there is a way to it; a foreign address may be blocked.
NetInfo.configure({ reachabilityUrl: settings.baseUriProd, reachabilityTest: async () => true })

/** Reports whether the internet is reachable, null while that is not known. Returns the function that ends it. */
export const followReachability = (report: (isReachable: boolean | null) => void) => {
  let newest: unknown
  return NetInfo.addEventListener((state) => {
    newest = state
    report(state.isInternetReachable)
    if (!state.isConnected || state.isInternetReachable !== false) return
    // Android only tries a foreign address.
    fetch(settings.baseUriProd, { method: 'HEAD' }).then(
      () => newest === state && report(true),
      () => undefined,
    )
  })
}
