import { useState } from 'react'
import { FullTextUnifiedDataType } from '#/model/enums'

/** One section; true while it is collapsed. */
export const useExpandCollapse = (initial: boolean) => {
  const [isCollapsed, setIsCollapsed] = useState(initial)
  return {
    isCollapsed,
    onToggleExpandCollapse: () => setIsCollapsed(!isCollapsed),
    onExpand: () => setIsCollapsed(false),
    onCollapse: () => setIsCollapsed(true),
  }
}

export type ExpandCollapse = ReturnType<typeof useExpandCollapse>

type Type = FullTextUnifiedDataType
export type CollapsedMap = Record<Type, boolean>

const allTypes = Object.values(FullTextUnifiedDataType)

const fill = (isCollapsed: boolean) => Object.fromEntries(allTypes.map((type) => [type, isCollapsed])) as CollapsedMap

export const allExpanded = fill(false)

/** A section for each kind of result. Those that aren't shown have no say in what a press does. */
export const useMultipleExpandCollapse = (initial: CollapsedMap, shown: readonly Type[] = allTypes) => {
  const [collapsedMap, setCollapsedMap] = useState(initial)
  const isAnyCollapsed = shown.some((type) => collapsedMap[type])
  return {
    collapsedMap,
    /** While everything is open, an exclusive press leaves the one section alone. */
    onExpandCollapse: (type: Type, isExclusive?: boolean) =>
      setCollapsedMap(
        isExclusive && !isAnyCollapsed
          ? { ...fill(true), [type]: false }
          : { ...collapsedMap, [type]: !collapsedMap[type] },
      ),
    onExpandCollapseAll: () => setCollapsedMap(fill(!isAnyCollapsed)),
  }
}
