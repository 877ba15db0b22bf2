/** The focus brings the field into view, but not the message below it. */
export const showFocusedError = () => {
  const errorId = document.activeElement?.getAttribute('aria-describedby')
  if (errorId) document.getElementById(errorId)?.scrollIntoView({ block: 'nearest' })
}
