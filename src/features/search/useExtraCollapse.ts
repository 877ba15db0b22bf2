import { useState } from 'react'

export type ExtraCollapse = { isCollapsed: boolean; onToggle: () => void }

/** What can be picked without a search makes room once there are results. */
export const useExtraCollapse = (hasResults: boolean): ExtraCollapse => {
  const [isCollapsed, setIsCollapsed] = useState(hasResults)
  const [hadResults, setHadResults] = useState(hasResults)
  if (hadResults !== hasResults) {
    setHadResults(hasResults)
    if (hasResults) setIsCollapsed(true)
  }
  return { isCollapsed, onToggle: () => setIsCollapsed(!isCollapsed) }
}
