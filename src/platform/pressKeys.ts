// Phones have no keys for this; see the browser's twin.
export {}
