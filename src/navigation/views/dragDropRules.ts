/** The gap between two rows, which opens where the dragged row would be put. */
export const SLOT_HEIGHT = 8

/** So near to the end of the list the dragged row makes it scroll. */
const scrollZone = 75

export const getItemIndexByPosition = (position: number, itemHeight: number, slotHeight: number) =>
  Math.floor(position / (itemHeight + slotHeight))

/** The slot after that row; -1 is the one above the first row. */
export const findTargetSlot = (draggedIndex: number, distance: number, itemHeight: number, count: number) => {
  const topGap = count > 1 ? SLOT_HEIGHT : 0
  const position = topGap + draggedIndex * (itemHeight + SLOT_HEIGHT) + distance
  return Math.max(-1, getItemIndexByPosition(position, itemHeight, SLOT_HEIGHT))
}

/** The slots beside the dragged row would leave it where it is. */
export const isSlotOpen = (slot: number, target: number, draggedIndex: number) =>
  slot === target && slot !== draggedIndex && slot !== draggedIndex - 1

export const moveToSlot = <Item>(items: readonly Item[], draggedIndex: number, slot: number): Item[] => {
  const others = items.filter((_, index) => index !== draggedIndex)
  const place = slot + 1 > draggedIndex ? slot : slot + 1
  others.splice(place, 0, items[draggedIndex])
  return others
}

/** 1 scrolls down, -1 up. */
export const findScrollDirection = (fingerY: number, { top, height }: { top: number; height: number }) => {
  if (fingerY > top + height - scrollZone) return 1
  return fingerY < top + scrollZone ? -1 : 0
}
