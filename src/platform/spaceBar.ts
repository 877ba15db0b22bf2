// Phones have no key for this; see the browser's twin.
export {}
