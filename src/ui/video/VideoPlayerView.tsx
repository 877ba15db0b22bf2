/*
 * Shows a video with the native controls and lays messages or the cast panel over it. The source
 * makes the player, whose status is followed by a listener; visibility, source and casting
 * together decide whether it plays or pauses. Full screen and picture-in-picture are kept as state
 * that the view's own events set, so they follow what the system did, not what was asked. Header,
 * overlay and footer of the caller receive that state as the same params.
 */
import { type PlayerError, useVideoPlayer, type VideoPlayer, type VideoPlayerStatus, VideoView } from 'expo-video'
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { isPictureInPictureSupported, playVideo } from '#/platform/video'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { GoogleCastVideoController, isValidControllerCastState } from './GoogleCastVideoController'
import type { GoogleCast } from './GoogleCastWrapper'
import { isMacOS } from './isMacOS'
import { VideoOverlayWrapper } from './VideoOverlayWrapper'

export type VideoParams = {
  isChromecasting: boolean
  isFullScreen: boolean
  isPictureInPicture: boolean
  onTogglePictureInPicture: () => void
}

export type VideoPlayerViewProps = {
  sourceUri?: string
  videoLabel?: string
  /** Only false hides the video, which pauses it. */
  isVisible?: boolean
  /**
   * Takes effect when the video appears, its source changes or casting ends; turning it on in
   * between starts nothing.
   */
  enabledAutoPlay?: boolean
  /**
   * Also taken as granted when the automatic start is asked for.
   */
  allowsPictureInPicture?: boolean
  /** The system may go on in picture-in-picture by itself. */
  startsPictureInPictureAutomatically?: boolean
  /** All the height that there is when absent. */
  videoHeight?: number
  onFullScreenUpdate?: (isFullScreen: boolean) => void
  /** Not while a receiver plays the video. */
  onError?: (error: PlayerError) => void
  renderVideoHeader?: (params: VideoParams) => ReactNode
  /** Takes the place of the player's own overlays. */
  renderOverlay?: (params: VideoParams) => ReactNode
  renderVideoFooter?: (params: VideoParams) => ReactNode
}

/**
 * Keeps a copy of the player's status in state, so that a change draws the view again, and passes
 * on errors that come with a change.
 */
const usePlayerStatus = (player: VideoPlayer, onError: VideoPlayerViewProps['onError']) => {
  const [status, setStatus] = useState(player.status)
  // Lets the listener call the newest `onError` without subscribing again whenever the caller
  // passes a new function.
  const reportError = useEffectEvent((error: PlayerError) => onError?.(error))
  useEffect(() => {
    // The status may have moved on between drawing and subscribing, and another player brings its
    // own; neither would be reported by the listener.
    setStatus(player.status)
    const subscription = player.addListener('statusChange', ({ status: next, error }) => {
      setStatus(next)
      if (error) reportError(error)
    })
    return () => subscription.remove()
  }, [player])
  return status
}

export const VideoPlayerView = ({
  cast,
  sourceUri,
  videoLabel,
  isVisible,
  enabledAutoPlay,
  allowsPictureInPicture,
  startsPictureInPictureAutomatically,
  videoHeight,
  onFullScreenUpdate,
  onError,
  renderVideoHeader,
  renderOverlay,
  renderVideoFooter,
}: VideoPlayerViewProps & { cast: GoogleCast }) => {
  const view = useRef<VideoView>(null)
  const player = useVideoPlayer(sourceUri || null)
  const isChromecasting = isValidControllerCastState(cast.castState)
  // While a receiver has the video, errors of the paused local player are kept from the caller,
  // though the status still follows them.
  const status = usePlayerStatus(player, isChromecasting ? undefined : onError)
  const [isFullScreen, setIsFullScreen] = useState(false)
  const [isPictureInPicture, setIsPictureInPicture] = useState(false)
  const canPictureInPicture = isPictureInPictureSupported()

  // Reads the current player, view and autoplay without making them triggers. The pausing case
  // comes first, so a hidden video with autoplay stays paused. An undefined `isVisible` counts as
  // visible, and without autoplay nothing is started or stopped.
  const playOrPause = useEffectEvent(() => {
    // A browser goes on with the last video when it gets no other.
    if (isChromecasting || isVisible === false || !sourceUri) player.pause()
    else if (enabledAutoPlay) playVideo(player, view.current)
  })
  // The list names the triggers: a person who paused the video is not overruled by some other
  // redraw, only by a change of one of these three.
  useEffect(() => playOrPause(), [isChromecasting, isVisible, sourceUri])

  const changeFullScreen = (isFull: boolean) => {
    setIsFullScreen(isFull)
    onFullScreenUpdate?.(isFull)
  }
  const togglePictureInPicture = async () => {
    try {
      // Leaving comes first and asks for no status, so a video that fails or loads in
      // picture-in-picture can still be brought back. Entering needs support and a player that is
      // neither loading nor failed.
      if (isPictureInPicture) await view.current?.stopPictureInPicture()
      else if (canPictureInPicture && status !== 'loading' && status !== 'error')
        await view.current?.startPictureInPicture()
    } catch {
      // The system refuses it at times; the video stays where it is.
    }
  }
  const params = {
    isChromecasting,
    isFullScreen,
    isPictureInPicture,
    onTogglePictureInPicture: togglePictureInPicture,
  }
  // Called once, and its result decides on the shade: a `renderOverlay` that returns null gets no
  // shade, yet its mere presence also turns off the player's own overlays.
  const overlay = renderOverlay?.(params)

  return (
    <>
      {renderVideoHeader?.(params)}
      <View
        role="group"
        aria-label={videoLabel}
        style={[styles.area, videoHeight === undefined ? styles.filling : { height: videoHeight }]}
      >
        <VideoView
          ref={view}
          player={player}
          // Without a source, a browser goes on showing the last picture.
          style={[styles.video, !sourceUri && styles.hidden]}
          nativeControls
          contentFit="contain"
          fullscreenOptions={{ enable: !isMacOS() }}
          onFullscreenEnter={() => changeFullScreen(true)}
          onFullscreenExit={() => changeFullScreen(false)}
          allowsPictureInPicture={
            canPictureInPicture && Boolean(allowsPictureInPicture || startsPictureInPictureAutomatically)
          }
          startsPictureInPictureAutomatically={
            canPictureInPicture && isVisible === true && Boolean(sourceUri && startsPictureInPictureAutomatically)
          }
          onPictureInPictureStart={() => setIsPictureInPicture(true)}
          onPictureInPictureStop={() => setIsPictureInPicture(false)}
        />
        {overlay && <VideoOverlayWrapper isCovering>{overlay}</VideoOverlayWrapper>}
        {!renderOverlay && <PlayerOverlays status={status} hasSource={Boolean(sourceUri)} cast={cast} />}
      </View>
      {renderVideoFooter?.(params)}
    </>
  )
}

type PlayerOverlaysProps = { status: VideoPlayerStatus; hasSource: boolean; cast: GoogleCast }

/**
 * Several may apply at once, and later ones lie on top. The cast panel is therefore last: it
 * covers a loading band or an error of the local player. Without a source, the message waits until
 * the status is no longer 'loading', so the two don't show together.
 */
const PlayerOverlays = ({ status, hasSource, cast }: PlayerOverlaysProps) => (
  <>
    {status === 'loading' && (
      <VideoOverlayWrapper>
        <Skeleton height={4} disabledBorderRadius />
      </VideoOverlayWrapper>
    )}
    {!hasSource && status !== 'loading' && (
      <VideoOverlayWrapper isCovering>
        <Typography color="#ffffff" textAlign="center">
          {translate('video.no_video_source')}
        </Typography>
      </VideoOverlayWrapper>
    )}
    {status === 'error' && (
      <VideoOverlayWrapper>
        <Typography color="#ffffff" textAlign="center">
          {translate('video.error_loading_video')}
        </Typography>
      </VideoOverlayWrapper>
    )}
    {isValidControllerCastState(cast.castState) && (
      <VideoOverlayWrapper isCovering>
        <GoogleCastVideoController {...cast} />
      </VideoOverlayWrapper>
    )}
  </>
)

/**
 * The video is positioned absolutely and lends `area` no height; that comes from `videoHeight`, or
 * through `filling` from the space the parent leaves.
 */
const styles = StyleSheet.create({
  area: { overflow: 'hidden', backgroundColor: '#000000' },
  filling: { flex: 1 },
  video: { position: 'absolute', width: '100%', height: '100%' },
  hidden: { opacity: 0 },
})
