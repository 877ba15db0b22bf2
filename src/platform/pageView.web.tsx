/*
 * Shows the page in an iframe and talks with it through window messages. The load count and the
 * address together name one load: a reload or another address changes the name, which mounts a new
 * frame, calls onLoadStart and shows the loading view until the frame's load event. A fetch beside
 * the frame notices when the address can't be reached.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import type { PageViewProps } from './pageView'

/** A frame doesn't tell that its page can't be loaded. */
const useLoadError = (url: string, loadCount: number) => {
  // No load has the count -1, so nothing counts as failed at first. A late failure of an earlier
  // load doesn't match the current one either.
  const [failed, setFailed] = useState({ url, loadCount: -1 })
  useEffect(() => {
    fetch(url, { mode: 'no-cors' }).catch(() => setFailed({ url, loadCount }))
  }, [url, loadCount])
  return failed.url === url && failed.loadCount === loadCount
}

export const PageView = (props: PageViewProps) => {
  const { ref, url, backgroundColor, onMessage, onLoadStart, onLoadEnd, renderLoading, renderError } = props
  const frame = useRef<HTMLIFrameElement>(null)
  const [loadCount, setLoadCount] = useState(0)
  const load = `${loadCount} ${url}`
  const [loaded, setLoaded] = useState<string | null>(null)
  const hasFailed = useLoadError(url, loadCount)

  useImperativeHandle(ref, () => ({
    post: (json) => frame.current?.contentWindow?.postMessage(JSON.parse(json), new URL(url).origin),
    reload: () => setLoadCount((count) => count + 1),
  }))
  const receive = useEffectEvent(({ source, origin, data }: MessageEvent) => {
    // Other windows and frames can post here too, so the sender is compared.
    if (source === frame.current?.contentWindow) onMessage({ data, url: origin })
  })
  useEffect(() => {
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [])
  const startLoad = useEffectEvent(() => {
    onLoadStart?.()
  })
  useEffect(() => {
    startLoad()
  }, [load])

  if (hasFailed) return renderError()
  return (
    <>
      <iframe
        key={load}
        ref={frame}
        src={url}
        title={new URL(url).hostname}
        onLoad={() => {
          setLoaded(load)
          onLoadEnd?.()
        }}
        style={{ flex: 1, border: 0, backgroundColor }}
      />
      {loaded !== load && renderLoading()}
    </>
  )
}
