import type { VideoPlayer, VideoView } from 'expo-video'

export const isPictureInPictureSupported = () => document.pictureInPictureEnabled

/** A browser may refuse to play before the person has pressed anything, which the player itself doesn't expect. */
export const playVideo = (_player: VideoPlayer, view: VideoView | null) => {
  const video = view?.nativeRef.current as HTMLVideoElement | null | undefined
  video?.play().catch(() => undefined)
}
