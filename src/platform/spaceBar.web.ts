// The space bar ticks a box in every browser, but the press areas drawn here know only the return key for that.
const tickedBySpace = new Set(['checkbox', 'radio'])

document.addEventListener('keydown', (event) => {
  const { key, target } = event
  if (key !== ' ' || !(target instanceof HTMLElement) || target instanceof HTMLInputElement) return
  if (!tickedBySpace.has(target.getAttribute('role') ?? '')) return
  event.preventDefault()
  for (const type of ['keydown', 'keyup']) {
    target.dispatchEvent(new KeyboardEvent(type, { key: 'Enter', bubbles: true, cancelable: true }))
  }
})
