import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { WebViewProps } from './webView'

const unreachable = -1

/** The code with which the page's load failed; a frame doesn't tell. */
const useLoadError = (url: string) => {
  const [code, setCode] = useState<number | null>(null)
  useEffect(() => {
    fetch(url, { mode: 'no-cors' }).catch(() => setCode(unreachable))
  }, [url])
  return code
}

/** A browser hides where a framed page goes, so the club's own pages post `{address}` when they leave for the app. */
export const WebView = ({ url, onNavigate, renderLoading, renderError }: WebViewProps) => {
  const frame = useRef<HTMLIFrameElement>(null)
  const [isLoading, setIsLoading] = useState(true)
  const errorCode = useLoadError(url)
  const receive = useEffectEvent(({ source, origin, data }: MessageEvent<{ address?: unknown } | null>) => {
    const isFromPage = source === frame.current?.contentWindow && origin === new URL(url).origin
    if (isFromPage && typeof data?.address === 'string') onNavigate?.(data.address)
  })
  useEffect(() => {
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [])
  if (errorCode !== null && renderError) return renderError(errorCode)
  return (
    <>
      <iframe
        ref={frame}
        src={url}
        title={new URL(url).hostname}
        onLoad={() => setIsLoading(false)}
        style={{ flex: 1, border: 0 }}
      />
      {isLoading && renderLoading?.()}
    </>
  )
}
