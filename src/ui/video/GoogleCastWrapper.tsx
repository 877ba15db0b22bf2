/*
 * Follows the receiver's state and session, offers the video to the session's client, and passes
 * what it learns to `child` along with play and pause. A new session brings a new client, which
 * sets off the offer; a changed address, id or type offers again to the same client. When casting
 * is off, `child` gets a fixed empty value instead.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { type CastDevice, type CastMediaStatus, type CastSession, type CastState, casting } from '#/platform/casting'
import { onLoadGoogleCastMedia } from './onLoadGoogleCastMedia'

export type GoogleCast = {
  castState: CastState | null
  mediaStatus: CastMediaStatus | null
  device: CastDevice | null
  onPlay: () => void
  onPause: () => void
}

type Props = {
  url?: string
  contentType?: string
  contentId?: string
  disabled?: boolean
  child: (cast: GoogleCast) => ReactNode
}

const ignore = () => undefined
const noCast: GoogleCast = { castState: null, mediaStatus: null, device: null, onPlay: ignore, onPause: ignore }

/** Offers a video to the receiver that the person connects. */
export const GoogleCastWrapper = ({ url, contentType, contentId, disabled, child }: Props) => {
  const isOff = disabled || !casting.isAvailable()
  const [castState, setCastState] = useState<CastState | null>(null)
  const [session, setSession] = useState<CastSession | null>(null)
  const [mediaStatus, setMediaStatus] = useState<CastMediaStatus | null>(null)
  const [device, setDevice] = useState<CastDevice | null>(null)
  const client = session?.client

  useEffect(() => {
    if (isOff) return
    const unfollowState = casting.followState(setCastState)
    const unfollowSession = casting.followSession(setSession)
    return () => {
      unfollowState()
      unfollowSession()
      // An empty session makes the effect below clean up, so no old status or device is left when
      // casting is turned on again.
      setSession(null)
    }
  }, [isOff])

  useEffect(() => {
    if (!session) return
    const subscription = session.client.onMediaStatusUpdated(setMediaStatus)
    session.getCastDevice().then(setDevice, ignore)
    return () => {
      subscription.remove()
      setMediaStatus(null)
      setDevice(null)
    }
  }, [session])

  useEffect(() => {
    if (!client) return
    const offer = async () => {
      // Awaited with its failure ignored: a receiver that tells no status is still offered the
      // video.
      await client.getMediaStatus().then(setMediaStatus, ignore)
      await onLoadGoogleCastMedia(client, url, contentId, contentType)
    }
    offer()
  }, [client, url, contentId, contentType])

  // Stays below the hooks, which must run in the same order whether casting is off or on.
  if (isOff) return child(noCast)
  const play = () => {
    // On 'idle' there is nothing to resume, so the video is loaded again; the loader skips a video
    // with the same id only while it is not idle.
    if (mediaStatus?.playerState === 'idle') onLoadGoogleCastMedia(client, url, contentId, contentType)
    else client?.play().catch(ignore)
  }
  const pause = () => {
    client?.pause().catch(ignore)
  }
  return child({ castState, mediaStatus, device, onPlay: play, onPause: pause })
}
