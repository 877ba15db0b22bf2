/**
 * Gives stored and local files one common row of positions, lets two neighbours swap, and writes
 * the positions back into either list.
 */
type Ordered = { id: string; order?: number }

/** The position of each file: stored files come first among those of one order. */
export const getOrderMap = (stored: Ordered[], local: Ordered[]): Map<string, number> =>
  new Map(
    [...stored, ...local]
      .sort((one, other) => (one.order ?? 0) - (other.order ?? 0))
      .map(({ id }, position) => [id, position]),
  )

/**
 * Swaps with whichever file holds the target place. At either end there is none, and the same map
 * is returned. Otherwise a copy is changed, never the map passed in.
 */
export const moveFile = (orderMap: Map<string, number>, id: string, direction: 'left' | 'right') => {
  const position = orderMap.get(id) ?? 0
  const target = position + (direction === 'left' ? -1 : 1)
  const neighbour = [...orderMap].find(([, place]) => place === target)
  return neighbour ? new Map(orderMap).set(id, target).set(neighbour[0], position) : orderMap
}

export const applyOrder = <File extends Ordered>(files: File[], orderMap: Map<string, number>): File[] =>
  files.map((file) => ({ ...file, order: orderMap.get(file.id) ?? 0 })).sort((one, other) => one.order - other.order)
