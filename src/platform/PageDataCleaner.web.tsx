import type { PageDataCleaner as NativeComponent } from './PageDataCleaner'

/** The browser keeps the pages' data by its own rules, and their scripts can't be reached from another site. */
export const PageDataCleaner: typeof NativeComponent = () => null
