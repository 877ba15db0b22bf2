/*
 * Starts the player directly; the view matters only to the browser's twin.
 */
import type { VideoPlayer, VideoView } from 'expo-video'

export { isPictureInPictureSupported } from 'expo-video'

export const playVideo = (player: VideoPlayer, _view: VideoView | null) => player.play()
