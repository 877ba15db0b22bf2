/*
 * Plays the video of one game under a header of controls, or shows that header alone while there
 * is no address. A local store made from configScoutingGameHeader requests the address through the
 * scouting video context, and the answer comes back by way of that context. A playback failure is
 * reported there as well, which brings up an overlay with a retry. The parent is asked to hold
 * portrait while the video is in view.
 */
import { useEffect, useEffectEvent } from 'react'
import { View } from 'react-native'
import { useScoutingVideo } from '#/club/live/ScoutingVideoContext'
import { translateScouting } from '#/i18n/toolkit'
import type { EventVideoType } from '#/model/enums'
import { useLocalStore } from '#/store/useLocalStore'
import { useTheme } from '#/ui/theme/useTheme'
import { VideoPlayer } from '#/ui/video/VideoPlayer'
import { configScoutingGameHeader } from './matchVideoStore'
import { ScoutingGameVideoHeader } from './ScoutingGameVideoHeader'
import { useVideoHeaderHook } from './useVideoHeaderHook'
import { VideoErrorOverlay } from './VideoErrorOverlay'
import { getVideoContentType } from './videoTexts'

export type ScoutingGameVideoPlayerProps = {
  /**
   * The local store reacts to a new videoType but not to a new fixture, so another game needs a
   * new instance. ScoutingGameHeader gets one by using this id as the key.
   */
  gameFixtureId: string
  videoType?: EventVideoType | string | null
  gameLabel?: string | null
  forceDisplayVideo?: boolean
  /** The game's screen is on top. */
  isViewVisible?: boolean
  /**
   * Called with true to hold portrait and with false to release it, from the effect below and on
   * changes of full screen.
   */
  onLockPortrait: (isLocked: boolean) => void
}

export const ScoutingGameVideoPlayer = (props: ScoutingGameVideoPlayerProps) => {
  const { gameFixtureId, videoType, gameLabel, forceDisplayVideo, isViewVisible = true, onLockPortrait } = props
  const { background } = useTheme()
  const { videoHeight, shouldLockPortrait } = useVideoHeaderHook()
  // Only the address is compared with this fixture. The failure flag isn't, but the overlay is
  // drawn only next to an address, so a failure in another game doesn't show here.
  const { videoUrl, hasVideoFailed, broadcasterId, onFailVideoUrl, ...video } = useScoutingVideo((store) => ({
    videoUrl: store.currentFixtureId === gameFixtureId ? store.videoUrl : null,
    hasVideoFailed: store.hasVideoFailed,
    broadcasterId: store.currentBroadcasterId,
    onFailVideoUrl: store.onFailVideoUrl,
    onLazyGetVideoUrl: store.onLazyGetVideoUrl,
    onCheckFixtureVideo: store.onCheckFixtureVideo,
  }))
  // The functions for fetching and checking go in as props, so the local store can reach the
  // context without importing its value.
  const header = useLocalStore(configScoutingGameHeader, { gameFixtureId, videoType, forceDisplayVideo, ...video })
  const { videoHide, hasNoVideoChecked } = header.state

  // Hiding sets the height to 0 and keeps the player mounted.
  const isShown = Boolean(videoUrl) && !videoHide
  // All three must hold. Going to another screen makes isViewVisible false and so releases the
  // lock even though the video stays.
  const isLocked = shouldLockPortrait && isShown && isViewVisible
  // Keeps the callback out of the dependencies, so a parent that passes a new function on each
  // render doesn't set off the effect.
  const lock = useEffectEvent(onLockPortrait)
  useEffect(() => {
    if (!isLocked) return
    lock(true)
    // Releases the lock when one of the conditions ends and also on unmount.
    return () => lock(false)
  }, [isLocked])

  // Removes the header too, and with it the offer to look again.
  if (hasNoVideoChecked) return null
  // The header needs only to know that there is an address. The retry in the overlay passes the
  // current broadcaster, so the same one is asked again.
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
          contentType={getVideoContentType(videoUrl)}
          videoLabel={gameLabel ?? undefined}
          isVisible={isViewVisible && isShown}
          videoHeight={isShown ? videoHeight : 0}
          onFullScreenUpdate={(isFullScreen) => shouldLockPortrait && onLockPortrait(!isFullScreen)}
          onError={() => onFailVideoUrl(videoUrl)}
          renderVideoHeader={(player) => <ScoutingGameVideoHeader {...controls} player={player} />}
          renderOverlay={
            hasVideoFailed
              ? () => (
                  <VideoErrorOverlay
                    message={translateScouting('videos.error_get_video')}
                    retryIconName="sync"
                    onRetry={() => header.actions.onGetVideoUrl(broadcasterId)}
                  />
                )
              : undefined
          }
        />
      ) : (
        <ScoutingGameVideoHeader {...controls} />
      )}
    </View>
  )
}
