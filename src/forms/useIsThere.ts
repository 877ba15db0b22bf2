import { useEffect, useRef } from 'react'

/** Tells whatever ends late whether its screen is still open. */
export const useIsThere = () => {
  const isThere = useRef(true)
  useEffect(() => {
    isThere.current = true
    return () => {
      isThere.current = false
    }
  }, [])
  return () => isThere.current
}
