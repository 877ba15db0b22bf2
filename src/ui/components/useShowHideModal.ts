import { useState } from 'react'

type Visibility = readonly [isVisible: boolean, show: () => void, hide: () => void]

/** For a dialog or a panel that slides in. Both functions stay the same. */
export const useShowHideModal = (): Visibility => {
  const [isVisible, setIsVisible] = useState(false)
  const [show] = useState(() => () => setIsVisible(true))
  const [hide] = useState(() => () => setIsVisible(false))
  return [isVisible, show, hide]
}
