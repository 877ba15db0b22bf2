/** Character by character, whatever the language; so also for dates that come in one form. */
export const compareTexts = (one: string | null | undefined, other: string | null | undefined): number => {
  const [first, second] = [one ?? '', other ?? '']
  return Number(first > second) - Number(first < second)
}

/** For lists that people read. */
export const compareLabels = (one: { label: string }, other: { label: string }): number =>
  one.label.localeCompare(other.label)
