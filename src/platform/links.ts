import { Linking } from 'react-native'
import { firstOpening } from './firstOpening'

/** Links of this app's own scheme, which other apps and pages open. */
export const links = {
  /** The link that started the app, if any; until it is finished, the next start gets it again. */
  getOpening: async () => {
    const link = await Linking.getInitialURL()
    return link && (await firstOpening.isDue('link', link)) ? link : null
  },
  finishOpening: (link: string) => firstOpening.finish('link', link),
  /** Reports those opened while the app runs. Returns the function that ends it. */
  follow: (report: (link: string) => void) => {
    const subscription = Linking.addEventListener('url', ({ url }) => report(url))
    return () => subscription.remove()
  },
}
