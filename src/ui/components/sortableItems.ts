import type { ReactNode } from 'react'

export type SortableItem = {
  id: string | number
  order?: number
  title?: string | null
  /** Not shown where the list is used. */
  hide?: boolean
  textColor?: string
  backgroundColor?: string
  /** Under the title. */
  renderItemContent?: ReactNode
}

const lastPlace = 9999
const steps: Record<string, number | undefined> = { up: -1, down: 1 }

export const sortSortableItems = <Item extends { order?: number }>(items?: readonly Item[] | null): Item[] =>
  [...(items ?? [])].sort((one, other) => (one.order ?? lastPlace) - (other.order ?? lastPlace))

/** In their order, which then counts from 0 without gaps. */
export const renumberSortableItems = <Item extends { order?: number }>(items?: readonly Item[] | null) =>
  sortSortableItems(items).map((item, order) => ({ ...item, order }))

/** Moves an item by one place; from either end it goes round to the other. */
export const changePositionSortableItems = <Item extends Pick<SortableItem, 'id' | 'order'>>(
  items: readonly Item[] | null | undefined,
  id: Item['id'],
  direction: 'up' | 'down',
) => {
  const sorted = sortSortableItems(items)
  const from = sorted.findIndex((item) => item.id === id)
  const step = steps[direction]
  if (from >= 0 && step) {
    const count = sorted.length
    const [moved] = sorted.splice(from, 1)
    sorted.splice((from + step + count) % count, 0, moved)
  }
  return sorted.map((item, order) => ({ ...item, order }))
}
