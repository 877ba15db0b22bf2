import { NativeModules } from 'react-native'
import { CastContext } from 'react-native-google-cast'

export type CastState = 'noDevicesAvailable' | 'notConnected' | 'connecting' | 'connected'
export type CastPlayerState = 'idle' | 'playing' | 'paused' | 'buffering' | 'loading'
export type CastMedia = { contentId?: string; contentUrl: string; contentType: string }
export type CastMediaStatus = {
  playerState: CastPlayerState | null
  mediaInfo?: { contentId?: string; metadata?: { type?: string; title?: string } } | null
}
export type CastDevice = { friendlyName?: string }

/** Plays media on the receiver. Every asynchronous call may reject. */
export type CastClient = {
  getMediaStatus: () => Promise<CastMediaStatus | null>
  loadMedia: (request: { mediaInfo: CastMedia }) => Promise<void>
  play: () => Promise<void>
  pause: () => Promise<void>
  onMediaStatusUpdated: (report: (status: CastMediaStatus | null) => void) => { remove: () => void }
}

export type CastSession = { client: CastClient; getCastDevice: () => Promise<CastDevice | null> }

type Report<T> = (value: T) => void

const ignoreFailure = () => undefined

export const casting = {
  /** The generic development client comes without the cast module. */
  isAvailable: () => Boolean(NativeModules.RNGCCastContext),
  getState: (): Promise<CastState | null> => CastContext.getCastState(),
  /** Reports the state now and whenever it changes. Returns the function that ends it. */
  followState: (report: Report<CastState | null>) => {
    CastContext.getCastState().then(report, ignoreFailure)
    const subscription = CastContext.onCastStateChanged(report)
    return () => subscription.remove()
  },
  /** Like `followState`; null while no session is connected. */
  followSession: (report: Report<CastSession | null>) => {
    const manager = CastContext.getSessionManager()
    const reportEnd = () => report(null)
    manager.getCurrentCastSession().then(report, ignoreFailure)
    const subscriptions = [
      manager.onSessionStarted(report),
      manager.onSessionResumed(report),
      manager.onSessionSuspended(reportEnd),
      manager.onSessionEnded(reportEnd),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  },
}
