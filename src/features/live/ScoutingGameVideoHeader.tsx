/*
 * Chooses the row of controls that goes with a game's video. The state, the actions and the maps
 * of loading and errors come from the store made by configScoutingGameHeader, and each press goes
 * back to its actions. The first case that fits wins: loading, hidden video, visible video, failed
 * request, and last the offer to look for a video. Only the controls of a visible video also read
 * the scouting video context, for the broadcasters to choose from.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { getStatusOf } from '#/api/errors'
import { useScoutingVideo } from '#/club/live/ScoutingVideoContext'
import { Select } from '#/forms/Select'
import { getSupportEmail, translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import type { LocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Spinner } from '#/ui/components/Spinner'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { VideoParams } from '#/ui/video/VideoPlayerView'
import { GoogleCastButton } from './GoogleCastButton'
import type { MatchVideoActions, MatchVideoState } from './matchVideoStore'
import { PictureInPictureButton } from './PictureInPictureButton'
import { getBroadcasterLabel } from './videoTexts'

type Props = Pick<LocalStore<MatchVideoState, MatchVideoActions>, 'state' | 'actions' | 'loadingMap' | 'errorMap'> & {
  hasVideo: boolean
  /**
   * Passed when the row is rendered as the header of a player, and left out when there is no
   * address to play.
   */
  player?: VideoParams
}

/** What can be done about the video: show it, hide it, look for it. */
export const ScoutingGameVideoHeader = ({ state, actions, loadingMap, errorMap, hasVideo, player }: Props) => {
  const { product, productVariant } = useSdk()
  // Comes first, so a request made while a video is there, such as for another broadcaster,
  // replaces the controls until it ends.
  if (loadingMap.onGetVideoUrl) {
    return (
      <Line iconName="video-outline" text={translateScouting('game.getting_video')} end={<Spinner size="small" />} />
    )
  }
  // The address is already known here, so showing the video only flips the flag and requests
  // nothing.
  if (hasVideo && state.videoHide) {
    const show = () => actions.onSetVideoHide(false)
    return <Line iconName="video-outline" text={translateScouting('game.display_video')} onPress={show} />
  }
  if (hasVideo) return <PlayerControls actions={actions} player={player} />
  // Without a type, such as before the game, there may be none yet.
  if (errorMap.onGetVideoUrl && state.currentVideoType) {
    // A 403 means that the user lacks the right to watch, so the text names the support address
    // for the product. Other failures get the general text. A retry is offered for both.
    const text =
      getStatusOf(errorMap.onGetVideoUrl) === 403
        ? translateScouting('videos.not_authorize', { email: getSupportEmail(product, productVariant) })
        : translateScouting('game.error_getting_video')
    // Names no broadcaster, unlike a choice in the list of broadcasters.
    const retry = () => actions.onGetVideoUrl()
    return <Line iconName="video-off-outline" text={text} end={<Icon name="refresh" size="sm" />} onPress={retry} />
  }
  // Also reached after a failed request when the type is null: the user is then offered a check
  // instead of an error.
  return (
    <Line
      iconName="video-off-outline"
      text={translateScouting('game.check_video_available')}
      end={loadingMap.onCheckVideoStatus ? <Spinner size="small" /> : <Icon name="refresh" size="sm" />}
      onPress={() => actions.onCheckVideoStatus()}
    />
  )
}

/**
 * Without onPress the line can't be touched, as while the address is being loaded.
 */
type LineProps = { iconName: string; text: string; end?: ReactNode; onPress?: () => void }

/**
 * The text is cut to one line and may shrink, which keeps the icon or spinner at the end in view.
 */
const Line = ({ iconName, text, end, onPress }: LineProps) => (
  <Touchable disabled={!onPress} onPress={() => onPress?.()} style={[CENTER_ROW, styles.line]}>
    <Icon name={iconName} size="sm" />
    <Typography numberOfLines={1} style={styles.text}>
      {text}
    </Typography>
    {end}
  </Touchable>
)

/**
 * The list of broadcasters appears only when there is at least one. Choosing "b-2" calls
 * onGetVideoUrl("b-2"), and an empty choice is ignored.
 */
const PlayerControls = ({ actions, player }: Pick<Props, 'actions' | 'player'>) => {
  const { broadcasters, broadcasterId } = useScoutingVideo((store) => ({
    broadcasters: store.liveBroadcasters,
    broadcasterId: store.currentBroadcasterId,
  }))
  return (
    <View style={[CENTER_ROW, styles.line]}>
      <View style={[FLEX1, styles.start]}>
        <Button isSmall variant="ghost" startIconName="video-off-outline" onPress={() => actions.onSetVideoHide(true)}>
          {translateScouting('game.hide_video')}
        </Button>
      </View>
      {Boolean(broadcasters?.length) && (
        <Select<string>
          disabledSingleLocalState
          options={(broadcasters ?? []).map((broadcaster) => ({
            value: broadcaster.id,
            label: getBroadcasterLabel(broadcaster),
          }))}
          value={broadcasterId}
          onChange={(id) => id && actions.onGetVideoUrl(id)}
          renderSelect={(open) => (
            <IconButton
              size="sm"
              variant="ghost"
              iconName="video-input-antenna"
              accessibilityLabel={translateScouting('live.broadcasters')}
              onPress={open}
            />
          )}
        />
      )}
      {player && <PictureInPictureButton size="sm" player={player} />}
      <GoogleCastButton />
    </View>
  )
}

/**
 * The growing first cell, aligned to its start, pushes the buttons after it to the other end of
 * the row.
 */
const styles = StyleSheet.create({
  line: { justifyContent: 'center', minHeight: 32, gap: THEME_SPACING, paddingHorizontal: THEME_SPACING_2 },
  text: { flexShrink: 1 },
  start: { alignItems: 'flex-start' },
})
