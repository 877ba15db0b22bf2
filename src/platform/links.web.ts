import type { links as PhoneLinks } from './links'

/** In a browser, the page's address "/login?token=..." stands for the sign-in link. */
export const links: typeof PhoneLinks = {
  getOpening: async () => {
    const { href, pathname } = location
    if (pathname !== '/login') return null
    // The address bar and the history would keep the tokens.
    history.replaceState(null, '', '/')
    return href
  },
  finishOpening: async () => undefined,
  follow: () => () => undefined,
}
