/*
 * Adds no keyboard props on the web, whatever the minimum.
 */
import type { getNumberKeyboard as NativeFunction } from './numberKeyboard'

export const getNumberKeyboard: typeof NativeFunction = () => ({})
