const isReachable = (element: HTMLElement) =>
  element.checkVisibility() && !element.closest('[inert], [aria-hidden=true]')

const retryDelay = 100
const mostRetries = 20

const focusSoon = (retries = mostRetries) =>
  setTimeout(() => {
    if (document.activeElement !== document.body) return
    const heading = [...document.querySelectorAll<HTMLElement>('h1')].find(isReachable)
    // A screen that still loads has none yet.
    if (!heading && retries > 0) focusSoon(retries - 1)
    heading?.setAttribute('tabindex', '-1')
    heading?.focus({ preventScroll: true })
  }, retryDelay)

/** When the focus went with what was on screen before, the heading of what came gets it, and is read out. */
export const focusHeading = () => {
  focusSoon()
}
