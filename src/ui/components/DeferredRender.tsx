import { type ReactNode, useEffect, useState } from 'react'
import { CenterView } from '#/navigation/views/CenterView'
import { Spinner } from './Spinner'

type Props = {
  children?: ReactNode
  /** Each change draws the children afresh. */
  rerenderKey?: unknown
  renderLoading?: ReactNode
}

/** Draws heavy children one tick late, so that the screen around them shows at once. */
export const DeferredRender = ({ children, rerenderKey, renderLoading }: Props) => {
  const [ready, setReady] = useState<{ key: unknown } | null>(null)
  useEffect(() => {
    const timer = setTimeout(() => setReady({ key: rerenderKey }), 0)
    return () => clearTimeout(timer)
  }, [rerenderKey])
  if (ready && Object.is(ready.key, rerenderKey)) return children
  return (
    renderLoading ?? (
      <CenterView>
        <Spinner />
      </CenterView>
    )
  )
}
