/** In a browser, the page's address "/login?token=..." stands for the sign-in link. */
export const links = {
  getOpening: async (): Promise<string | null> => {
    const { href, pathname } = location
    if (pathname !== '/login') return null
    // The address bar and the history would keep the tokens.
    history.replaceState(null, '', '/')
    return href
  },
  follow: (_report: (link: string) => void) => () => undefined,
}
