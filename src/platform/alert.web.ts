import type { AlertButton } from 'react-native'

export type { AlertButton }

const styles = `
.system-alert { box-sizing: border-box; width: min(300px, calc(100vw - 48px)); max-height: 80vh; padding: 24px 24px 12px;
  border: 0; border-radius: 14px; overflow: auto; color-scheme: light dark; font: 15px/1.45 system-ui, sans-serif;
  color: light-dark(#111, #fff); background: light-dark(#fff, #2b2b2b); box-shadow: 0 12px 40px #0006; }
.system-alert::backdrop { background: #0007; }
.system-alert h2 { margin: 0 0 8px; font-size: 17px; overflow-wrap: anywhere; }
.system-alert p { margin: 0; white-space: pre-line; overflow-wrap: anywhere; }
.system-alert menu { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px; margin: 12px -12px 0; padding: 0; }
.system-alert button { min-height: 44px; padding: 0 12px; border: 0; border-radius: 8px; background: none; cursor: pointer;
  font: inherit; font-weight: 600; color: light-dark(#1a4fd6, #9db8ff); }
.system-alert button.cancel { font-weight: 400; }
.system-alert button.destructive { color: light-dark(#c00018, #ff8a80); }
`

const element = <Name extends keyof HTMLElementTagNameMap>(name: Name, text?: string | null, className?: string) => {
  const created = document.createElement(name)
  if (text) created.textContent = text
  if (className) created.className = className
  return created
}

/** An open sheet closes on Escape too, when the key is let go. By then the dialog that it was meant for may have gone. */
const stop = (event: Event) => event.stopPropagation()

/** Browsers' own `confirm` stops the page and takes no titled buttons, so this draws the phone's dialog. */
export const alert = (
  title: string,
  message?: string | null,
  buttons?: AlertButton[],
  options?: { cancelable?: boolean },
) => {
  const dialog = element('dialog', null, 'system-alert')
  const heading = element('h2', title)
  const choices = element('menu')
  const shown = buttons?.length ? buttons : [{ text: 'OK' }]
  const choose = (button?: AlertButton) => {
    dialog.close()
    dialog.remove()
    button?.onPress?.()
  }
  for (const button of shown) {
    const choice = element('button', button.text, button.style)
    choice.addEventListener('click', () => choose(button))
    choices.append(choice)
  }
  dialog.setAttribute('role', 'alertdialog')
  dialog.setAttribute('aria-label', title)
  if (options?.cancelable) {
    // Only from the next press on: the end of the long press that opened the dialog is no tap outside.
    dialog.addEventListener('pointerdown', () => dialog.setAttribute('closedby', 'any'), { once: true })
  }
  dialog.append(element('style', styles), heading, element('p', message), choices)
  dialog.addEventListener('cancel', (event) => {
    event.preventDefault()
    const way = shown.find(({ style }) => style === 'cancel') ?? (shown.length === 1 ? shown[0] : undefined)
    if (way || options?.cancelable) choose(way)
  })
  dialog.addEventListener('keydown', ({ key }) => {
    if (key === 'Escape') window.addEventListener('keyup', stop, { capture: true, once: true })
  })
  document.body.append(dialog)
  dialog.showModal()
}
