import NetInfo from '@react-native-community/netinfo'
import { settings } from '#/settings'

// Any answer of the club's own back end proves that there is a way to it; a foreign address may be blocked.
NetInfo.configure({ reachabilityUrl: settings.baseUriProd, reachabilityTest: async () => true })

/** Reports whether the internet is reachable, null while that is not known. Returns the function that ends it. */
export const followReachability = (report: (isReachable: boolean | null) => void) =>
  NetInfo.addEventListener((state) => report(state.isInternetReachable))
