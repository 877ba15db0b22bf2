import { useWindowDimensions } from 'react-native'

const maxHeight = 250
const widthToHeight = 16 / 9

/** How high the video is, and whether it would fill more than half of the screen once the phone is turned. */
export const useVideoHeaderHook = () => {
  const { width, height } = useWindowDimensions()
  const videoHeight = width ? Math.min(maxHeight, width / widthToHeight) : maxHeight
  const turnedHeight = height ? Math.min(maxHeight, height * widthToHeight) : maxHeight
  const ratioHeight = videoHeight / (height || 1)
  return { videoHeight, ratioHeight, shouldLockPortrait: ratioHeight > 0.5 || turnedHeight / (width || 1) > 0.5 }
}
