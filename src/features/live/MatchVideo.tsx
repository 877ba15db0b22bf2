/*
 * Shows the video of one game with its controls as the header, or the controls alone as long as
 * there is no address. The address lives in the scouting video context, while a local store made
 * from configScoutingGameHeader asks for it and remembers whether the user has hidden the video.
 * The parent is told when to hold the screen in portrait and when to let go. Once a lookup has
 * settled that there is no video, nothing is rendered.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'
import { useScoutingVideo } from '#/club/live/ScoutingVideoContext'
import { translateScouting } from '#/i18n/toolkit'
import type { EventVideoType } from '#/model/enums'
import { useLocalStore } from '#/store/useLocalStore'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { useTheme } from '#/ui/theme/useTheme'
import { VideoPlayer } from '#/ui/video/VideoPlayer'
import { MatchVideoControls } from './MatchVideoControls'
import { configScoutingGameHeader } from './matchVideoStore'
import { useVideoHeight } from './useVideoHeight'

export type MatchVideoProps = {
  gameFixtureId: string
  videoType?: EventVideoType | string | null
  gameLabel?: string | null
  forceDisplayVideo?: boolean
  /** The game's screen is on top. */
  isViewVisible?: boolean
  /**
   * Gets true to hold portrait and false to release it. Entering full screen releases it and
   * leaving full screen holds it again, as long as useVideoHeight asks for the lock.
   */
  onLockPortrait: (isLocked: boolean) => void
}

const white = '#ffffff'

export const MatchVideo = (props: MatchVideoProps) => {
  const { gameFixtureId, videoType, gameLabel, forceDisplayVideo, isViewVisible = true, onLockPortrait } = props
  const { background } = useTheme()
  const { videoHeight, shouldLockPortrait } = useVideoHeight()
  // The context keeps the address of one fixture at a time. If its current fixture is "b", the
  // component for "a" gets null and shows only its controls.
  const { videoUrl, ...video } = useScoutingVideo((store) => ({
    videoUrl: store.currentFixtureId === gameFixtureId ? store.videoUrl : null,
    onLazyGetVideoUrl: store.onLazyGetVideoUrl,
    onCheckFixtureVideo: store.onCheckFixtureVideo,
  }))
  const header = useLocalStore(configScoutingGameHeader, { gameFixtureId, videoType, forceDisplayVideo, ...video })
  const { videoHide, hasNoVideoChecked } = header.state
  // Holds the address that failed instead of a flag, so a new address differs from it and drops
  // the error message without a reset.
  const [failedUrl, setFailedUrl] = useState<string | null>(null)

  // A hidden video stays mounted with a height of 0 and isVisible false, so showing it again needs
  // no new request.
  const isShown = Boolean(videoUrl) && !videoHide
  const isLocked = shouldLockPortrait && isShown && isViewVisible
  // Lets the effect call the latest callback without depending on it. As a dependency, a function
  // created anew on each render would release and lock the screen every time.
  const lock = useEffectEvent(onLockPortrait)
  useEffect(() => {
    if (!isLocked) return
    lock(true)
    // Runs when the video is hidden, when the screen is covered and on unmount, so the parent
    // isn't left locked.
    return () => lock(false)
  }, [isLocked])

  // Has to stay below the hooks, which must run in the same order on each render.
  if (hasNoVideoChecked) return null
  const controls = { ...header, hasVideo: Boolean(videoUrl) }
  return (
    <View style={{ backgroundColor: background.navigation }}>
      {videoUrl ? (
        <VideoPlayer
          enabledAutoPlay
          allowsPictureInPicture
          startsPictureInPictureAutomatically
          enabledGoogleCast
          sourceUri={videoUrl}
          contentType={videoUrl.includes('.mp4') ? 'video/mp4' : 'application/x-mpegURL'}
          videoLabel={gameLabel ?? undefined}
          isVisible={isViewVisible && isShown}
          videoHeight={isShown ? videoHeight : 0}
          onFullScreenUpdate={(isFullScreen) => shouldLockPortrait && onLockPortrait(!isFullScreen)}
          onError={() => setFailedUrl(videoUrl)}
          renderVideoHeader={(player) => <MatchVideoControls {...controls} player={player} />}
          renderOverlay={
            failedUrl === videoUrl
              ? () => (
                  <>
                    <Typography color={white} textAlign="center">
                      {translateScouting('videos.error_get_video')}
                    </Typography>
                    <IconButton variant="ghost" color={white} iconName="sync" onPress={() => setFailedUrl(null)} />
                  </>
                )
              : undefined
          }
        />
      ) : (
        <MatchVideoControls {...controls} />
      )}
    </View>
  )
}
