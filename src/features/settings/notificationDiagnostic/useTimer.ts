import { useEffect, useState } from 'react'

/** The milliseconds since it was last started, told once per interval; null while it is stopped. */
export const useTimer = (interval: number, isStopped: boolean) => {
  const [elapsed, setElapsed] = useState(0)
  useEffect(() => {
    if (isStopped) return
    const start = Date.now()
    const ticker = setInterval(() => setElapsed(Date.now() - start), interval)
    return () => {
      clearInterval(ticker)
      setElapsed(0)
    }
  }, [interval, isStopped])
  return isStopped ? null : elapsed
}
