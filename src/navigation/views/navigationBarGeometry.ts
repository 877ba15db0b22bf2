/** Where a tab lies in the bar's row. */
export type ItemWidth = {
  width: number
  offset: number
  /** The width has been measured. */
  isRealSize: boolean
}

/** The width of the button at the end of the bar. */
export const orderButtonWidth = 30

/** The navigator's positions at which a tab is in focus. */
export const getNavigationBarInputInterpolate = (numberOfTabs: number) => [...Array(numberOfTabs).keys()]

export const createItemsWidth = (numberOfTabs: number): ItemWidth[] =>
  getNavigationBarInputInterpolate(numberOfTabs).map((offset) => ({ width: 1, offset, isRealSize: false }))

export const withItemWidth = (items: readonly ItemWidth[], index: number, width: number): ItemWidth[] => {
  let offset = 0
  return items.map((item, position) => {
    const placed = { ...item, ...(position === index && { width, isRealSize: true }), offset }
    offset += placed.width
    return placed
  })
}

export const getItemCentre = (item: ItemWidth | undefined) => (item ? item.offset + item.width / 2 : 0)

/** How far the row is scrolled with this tab in focus: the tab is centred, as far as the row's ends allow. */
export const getScrollOffset = (
  items: readonly ItemWidth[],
  index: number,
  screenWidth: number,
  enabledTabOrder: boolean,
) => {
  const total = items.reduce((sum, { width }) => sum + width, 0)
  const wanted = Math.floor(getItemCentre(items[index])) - Math.floor(screenWidth / 2)
  const farthest = total - screenWidth + (enabledTabOrder ? orderButtonWidth : 0)
  return Math.max(0, Math.min(wanted, farthest))
}

/** The value between those of the two nearest tabs; a swipe past an end changes nothing. */
export const interpolateBetweenTabs = (values: readonly number[], position: number) => {
  const clamped = Math.min(Math.max(position, 0), values.length - 1)
  const from = Math.floor(clamped)
  const to = Math.ceil(clamped)
  return values[from] + (values[to] - values[from]) * (clamped - from)
}
