/** The place that the user gave a tab. */
export type NavigationTabOrderEntry = {
  name: string
  /** 0 first; an entry without it comes last. */
  order?: number
  /** The user doesn't want to see the tab. */
  hide?: boolean
}

const lastPlace = 9999
const steps = { up: -1, down: 1 } as const

export const sortTabNavigation = (entries: readonly NavigationTabOrderEntry[] | null | undefined) =>
  [...(entries ?? [])].sort((one, other) => (one.order ?? lastPlace) - (other.order ?? lastPlace))

/** Moves a tab by one place; from either end it goes round to the other. */
export const changePositionTabNavigation = (
  entries: readonly NavigationTabOrderEntry[],
  name: string,
  direction: 'up' | 'down',
): NavigationTabOrderEntry[] => {
  const sorted = sortTabNavigation(entries)
  const from = sorted.findIndex((entry) => entry.name === name)
  if (from >= 0) {
    const [moved] = sorted.splice(from, 1)
    const count = sorted.length + 1
    sorted.splice((from + steps[direction] + count) % count, 0, moved)
  }
  return sorted.map((entry, order) => ({ ...entry, order }))
}
