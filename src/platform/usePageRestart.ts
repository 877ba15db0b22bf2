import { useState } from 'react'

/** Phones end pages while the app is in the background, and show nothing in their place. Another key loads them again. */
export const usePageRestart = () => {
  const [key, setKey] = useState(0)
  const restart = () => setKey((last) => last + 1)
  return [key, { onContentProcessDidTerminate: restart, onRenderProcessGone: restart }] as const
}
