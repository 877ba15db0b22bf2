import { useEffect } from 'react'

let closing = Promise.resolve()

/** For a screen that closes once what it saves is saved. */
export const useClosingScreen = (isSaving: boolean) => {
  useEffect(() => {
    if (!isSaving) return
    let end = () => {}
    closing = new Promise((resolve) => {
      end = resolve
    })
    // It closes right after the save.
    return () => void setTimeout(end)
  }, [isSaving])
}

/** Before another screen is opened from outside: it would lie on top, and be closed in place of the saved one. */
export const waitForClosingScreen = () => closing
