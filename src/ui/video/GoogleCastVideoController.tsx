/*
 * Draws the panel that stands in for the picture while a receiver is connecting or connected.
 * Connecting shows a bare spinner; once connected, the media status supplies title and state, and
 * the device its name. It holds no state of its own: a press goes back through onPlay or onPause,
 * and the outcome shows when a new status comes in.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import type { CastState } from '#/platform/casting'
import { IconButton } from '#/ui/components/IconButton'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import type { GoogleCast } from './GoogleCastWrapper'

/**
 * Decides for the player view too when local playback must pause, so both switch at the same
 * moment. Null counts as not casting.
 */
export const isValidControllerCastState = (state: CastState | null) => state === 'connected' || state === 'connecting'

const white = '#ffffff'

/** What the receiver plays, in place of the picture. */
export const GoogleCastVideoController = ({ castState, mediaStatus, device, onPlay, onPause }: GoogleCast) => {
  if (!isValidControllerCastState(castState)) return null
  if (castState === 'connecting') {
    return (
      <View style={styles.box}>
        <Spinner size="large" color={white} />
      </View>
    )
  }
  const title = mediaStatus?.mediaInfo?.metadata?.title
  const playerState = mediaStatus?.playerState
  const name = device?.friendlyName
  // Without a status nobody knows yet which button would fit, so the spinner stays until one
  // arrives.
  const isBusy = !playerState || playerState === 'buffering' || playerState === 'loading'
  // What is neither busy nor playing, such as 'paused' or 'idle', gets the play button.
  const isPlaying = playerState === 'playing'
  return (
    <View style={styles.box}>
      {title ? (
        <Typography fontSize="lg" bold isTruncated color={white}>
          {title}
        </Typography>
      ) : null}
      <Typography color={white}>
        {name ? translate('cast.casting_on_x', { name }) : translate('cast.casting')}
      </Typography>
      <Typography color={white}>{playerState ? translate(`cast.player_status.${playerState}`) : '-'}</Typography>
      <View style={styles.controls}>
        {isBusy ? (
          <Spinner size="large" color={white} />
        ) : (
          <IconButton
            iconName={isPlaying ? 'pause' : 'play'}
            variant="ghost"
            color={white}
            size={70}
            iconSize={50}
            onPress={isPlaying ? onPause : onPlay}
          />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000' },
  controls: { flexDirection: 'row', justifyContent: 'center' },
})
