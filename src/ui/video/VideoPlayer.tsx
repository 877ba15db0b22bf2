import { GoogleCastWrapper } from './GoogleCastWrapper'
import { VideoPlayerView, type VideoPlayerViewProps } from './VideoPlayerView'

export type VideoPlayerProps = VideoPlayerViewProps & {
  enabledGoogleCast?: boolean
  googleCastContentId?: string
  /** MIME type, which a receiver needs. */
  contentType?: string
}

/** The app's one video player, for MP4 files and HLS streams. */
export const VideoPlayer = ({
  enabledGoogleCast,
  googleCastContentId,
  contentType,
  ...viewProps
}: VideoPlayerProps) => (
  <GoogleCastWrapper
    url={viewProps.sourceUri}
    contentType={contentType}
    contentId={googleCastContentId}
    disabled={!enabledGoogleCast}
    child={(cast) => <VideoPlayerView cast={cast} {...viewProps} />}
  />
)
