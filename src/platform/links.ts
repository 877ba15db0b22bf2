import { Linking } from 'react-native'
import { isFirstOpening } from './firstOpening'

/** Links of this app's own scheme, which other apps and pages open. */
export const links = {
  /** The link that started the app, if any. */
  getOpening: async () => {
    const link = await Linking.getInitialURL()
    return link && (await isFirstOpening('link', link)) ? link : null
  },
  /** Reports those opened while the app runs. Returns the function that ends it. */
  follow: (report: (link: string) => void) => {
    const subscription = Linking.addEventListener('url', ({ url }) => report(url))
    return () => subscription.remove()
  },
}
