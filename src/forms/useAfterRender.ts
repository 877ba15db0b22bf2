import { useEffect, useEffectEvent, useState } from 'react'

/** Runs a step once all that changed before its call has been rendered, so that it sees the new values. */
export const useAfterRender = <Args extends unknown[]>(step: (...args: Args) => void) => {
  const [call, setCall] = useState<{ args: Args } | null>(null)
  const run = useEffectEvent(step)
  useEffect(() => {
    if (call) run(...call.args)
  }, [call])
  return (...args: Args) => setCall({ args })
}
