/** Phones bring the focused field into view with room around it. */
export const showFocusedError = () => undefined
