// Browsers turn the return key and the space bar into a click on their own buttons alone. A press area that is drawn as
// anything else gets its click here, and an own button around it must not answer the same key.
const pressed = new Set(['button', 'checkbox', 'radio', 'link', 'tab', 'menuitem', 'option'])
const ownControls = 'a[href], button, input, select, textarea'

const isPressArea = (target: EventTarget | null): target is HTMLElement =>
  target instanceof HTMLElement &&
  pressed.has(target.getAttribute('role')?.trim() ?? '') &&
  !target.matches(ownControls)

document.addEventListener(
  'keydown',
  (event) => {
    const { key, target, altKey, ctrlKey, metaKey, repeat } = event
    if ((key !== 'Enter' && key !== ' ') || altKey || ctrlKey || metaKey || !isPressArea(target)) return
    event.preventDefault()
    event.stopPropagation()
    if (!repeat) target.click()
  },
  { capture: true },
)

export {}
