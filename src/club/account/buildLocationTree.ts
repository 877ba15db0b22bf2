/*
 * Turns a flat list of places into a tree in three passes: each place is copied to a node, the
 * nodes are linked through an id map, and a walk down from the top sorts siblings and hands on the
 * nearest centre's id. The given records stay unchanged, and null or undefined gives an empty
 * tree.
 */
import { LocationType } from '#/model/enums'

export type Location = {
  id: string
  name?: string
  type: LocationType
  /** None for a place at the top. */
  parentId?: string | null
  order: number
}

export type LocationNode = Location & {
  parent: LocationNode | null
  /** By their order. */
  children: LocationNode[]
  /** The training centre that a place lies in. */
  trainingCenterId?: string
}

export type LocationTree = {
  /** Also places whose parent isn't known. */
  locationMap: Record<string, LocationNode | undefined>
  /** The places at the top. */
  trainingCenters: LocationNode[]
}

const byOrder = (one: LocationNode, other: LocationNode) => one.order - other.order

export const buildLocationTree = (locations: Location[] | null | undefined): LocationTree => {
  const nodes = (locations ?? []).map((location): LocationNode => ({ ...location, parent: null, children: [] }))
  const locationMap: LocationTree['locationMap'] = Object.fromEntries(nodes.map((node) => [node.id, node]))
  // Linking waits until the map is full, so a child may come before its parent in the list.
  for (const node of nodes) {
    node.parent = locationMap[node.parentId ?? ''] ?? null
    node.parent?.children.push(node)
  }
  const enter = (node: LocationNode, trainingCenterId?: string) => {
    const isCenter = node.type === LocationType.Training_Center
    if (!isCenter) node.trainingCenterId = trainingCenterId
    node.children.sort(byOrder)
    // A centre passes on its own id, so below a centre nested in another the inner one counts.
    for (const child of node.children) enter(child, isCenter ? node.id : trainingCenterId)
  }
  const trainingCenters = nodes.filter(({ parentId }) => !parentId).sort(byOrder)
  for (const node of trainingCenters) enter(node)
  return { locationMap, trainingCenters }
}
