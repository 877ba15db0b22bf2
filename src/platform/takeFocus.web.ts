import type { takeFocus as NativeFunction } from './takeFocus'

/** An overlay gives the focus back to whatever had it before, so the control must have it first. */
export const takeFocus: typeof NativeFunction = (control) => control?.focus()
