/** Phones find a place for the focus themselves. */
export const focusHeading = () => undefined
