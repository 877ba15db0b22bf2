const isReachable = (element: HTMLElement) =>
  element.checkVisibility() && !element.closest('[inert], [aria-hidden=true]')

/** When the focus went with what was on screen before, the heading of what came gets it, and is read out. */
export const focusHeading = () => {
  setTimeout(() => {
    if (document.activeElement !== document.body) return
    const heading = [...document.querySelectorAll<HTMLElement>('h1')].find(isReachable)
    heading?.setAttribute('tabindex', '-1')
    heading?.focus({ preventScroll: true })
  })
}
