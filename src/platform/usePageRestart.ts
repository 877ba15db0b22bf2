import { useState } from 'react'

/** A page that ends sooner after a restart is too much for the phone, and would go on like this for ever. */
const shortestLifeMs = 10_000

/** Phones end pages while the app is in the background, and show nothing in their place. Another key loads them again. */
export const usePageRestart = () => {
  const [restartTime, setRestartTime] = useState(0)
  const restart = () => {
    const now = Date.now()
    setRestartTime((last) => (now - last < shortestLifeMs ? last : now))
  }
  return [restartTime, { onContentProcessDidTerminate: restart, onRenderProcessGone: restart }] as const
}
