/** The date that many minutes later. */
export const shift = (date: string, minutes: number) => new Date(Date.parse(date) + minutes * 60_000).toISOString()
