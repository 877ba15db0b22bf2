import type { interceptBackButton as NativeFunction } from './backButton'

/** The browser's back button leaves the app as a whole. */
export const interceptBackButton: typeof NativeFunction = () => () => undefined
