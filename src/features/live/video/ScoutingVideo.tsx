/*
 * Asks the store for the video of the given fixture and plays the url that the store then holds.
 * Opening goes through onLazyGetVideoUrl and a retry through onGetVideoUrl; the url, the loading
 * state and the failure come back from the store and decide between picture, spinner, error and
 * text. The props only start things off: a choice in the footer changes the store, while the props
 * stay as they are.
 */
import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useScoutingVideo } from '#/club/live/ScoutingVideoContext'
import { translate, translateScouting } from '#/i18n/toolkit'
import { EventVideoType } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import { ScrollView } from '#/ui/components/ScrollView'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { VideoPlayer } from '#/ui/video/VideoPlayer'
import type { VideoParams } from '#/ui/video/VideoPlayerView'
import { GoogleCastButton } from '../GoogleCastButton'
import { PictureInPictureButton } from '../PictureInPictureButton'
import { VideoErrorOverlay } from '../VideoErrorOverlay'
import { getVideoContentType } from '../videoTexts'
import { ScoutingVideoFooterLive } from './ScoutingVideoFooterLive'

type Props = {
  fixtureId?: string
  videoType?: EventVideoType | null
  broadcasterId?: string | null
  label: string
}

const white = '#ffffff'
/**
 * Stands in for a window side of 0, so that the video still gets a height. With both sides unknown
 * that is min(0.7 * 250, 9 / 16 * 250) = 140.625.
 */
const unknownLength = 250

export const ScoutingVideo = ({ fixtureId, videoType, broadcasterId, label }: Props) => {
  const { width, height } = useWindowDimensions()
  const { onLazyGetVideoUrl, onGetVideoUrl, onFailVideoUrl, currentBroadcasterId, ...video } = useScoutingVideo(
    (store) => ({
      videoUrl: store.videoUrl,
      currentFixtureId: store.currentFixtureId,
      videoType: store.videoType,
      currentBroadcasterId: store.currentBroadcasterId,
      isLoading: Boolean(store.loadingMap.onGetVideoUrl),
      // Another broadcaster may have been found since.
      hasFailed: store.hasVideoFailed || (Boolean(store.errorMap.onGetVideoUrl) && !store.videoUrl),
      onLazyGetVideoUrl: store.onLazyGetVideoUrl,
      onGetVideoUrl: store.onGetVideoUrl,
      onFailVideoUrl: store.onFailVideoUrl,
    }),
  )
  // False until a fixture has been asked for. Until then a url or a failure left in the store by
  // another video is not shown.
  const [isOpened, setIsOpened] = useState(false)
  // As an effect event it reads the latest videoType and store functions without depending on
  // them, so a new videoType alone doesn't ask for the video again.
  const open = useEffectEvent(() => {
    if (!fixtureId) return
    onLazyGetVideoUrl(fixtureId, videoType, broadcasterId).catch(noOp)
    // Set without waiting for the answer, so that a failure of this request can be shown.
    setIsOpened(true)
  })
  // Before the first picture, which would be that of the last video.
  useLayoutEffect(() => open(), [fixtureId, broadcasterId])

  const videoUrl = isOpened ? video.videoUrl : null
  const renderOverlay = () => {
    // Loading comes before failure, so a retry shows the spinner and not the old error.
    if (video.isLoading) return <Spinner color={white} />
    if (isOpened && video.hasFailed) {
      return (
        <VideoErrorOverlay
          message={translate('video.error_loading_video')}
          retryIconName="refresh"
          // The footer may have led to another game since the screen opened.
          onRetry={() => onGetVideoUrl(video.currentFixtureId, video.videoType, currentBroadcasterId).catch(noOp)}
        />
      )
    }
    // Also what a screen without a fixture id ends up with, as its url stays null.
    return (
      <Typography color={white} textAlign="center">
        {translateScouting('videos.no_videos_found')}
      </Typography>
    )
  }
  // A window of 390 by 844 gives min(590.8, 219.375), the full 16:9 height; turned to 844 by 390
  // it gives min(273, 474.75), so 70% of the height is the limit. A player error is reported with
  // the url that was playing, and is dropped when there is none.
  return (
    <ScrollView>
      <VideoPlayer
        enabledAutoPlay
        isVisible
        allowsPictureInPicture
        startsPictureInPictureAutomatically
        enabledGoogleCast
        sourceUri={videoUrl ?? undefined}
        googleCastContentId={`${fixtureId}-${currentBroadcasterId}`}
        contentType={getVideoContentType(videoUrl ?? '')}
        videoLabel={label}
        videoHeight={Math.min(0.7 * (height || unknownLength), (9 / 16) * (width || unknownLength))}
        onError={() => videoUrl && onFailVideoUrl(videoUrl)}
        renderOverlay={video.isLoading || video.hasFailed || videoUrl === null ? renderOverlay : undefined}
        renderVideoFooter={(player) => <Controls label={label} player={player} hasVideo={Boolean(videoUrl)} />}
      />
      {isOpened && video.videoType === EventVideoType.Live && (
        <View style={styles.footer}>
          <ScoutingVideoFooterLive isLoading={video.isLoading} />
        </View>
      )}
    </ScrollView>
  )
}

type ControlsProps = { label: string; player: VideoParams; hasVideo: boolean }

/**
 * The label takes the free width and is cut off when too long, so both buttons keep their place.
 * Without a url they are disabled, not hidden.
 */
const Controls = ({ label, player, hasVideo }: ControlsProps) => (
  <View style={styles.controls}>
    <Typography isTruncated style={FLEX1}>
      {label}
    </Typography>
    <PictureInPictureButton size={24} player={player} disabled={!hasVideo} />
    <GoogleCastButton disabled={!hasVideo} />
  </View>
)

const styles = StyleSheet.create({
  controls: { ...CENTER_ROW, minHeight: 46, gap: THEME_SPACING_2, paddingHorizontal: VIEW_SPACING },
  footer: { padding: VIEW_SPACING },
})
