/** A comment that isn't the user's to read was never received, and so is never sent. */
export const keepMissing = (comment: string | null | undefined) => (comment === undefined ? undefined : comment || '')
