/*
 * Lets a picture be pinched, dragged and double-tapped. The gestures write scale and offset to the
 * shared value `place`, which the animated style reads without a React render. React state holds
 * just whether the picture is zoomed; `report` sets it and tells the parent to stop or resume
 * paging. Leaving the page brings the picture back to its whole size.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { StoredImage } from '#/ui/components/StoredImage'

type Props = {
  url: string
  label: string
  focused: boolean
  onDisabledScroll: (isDisabled: boolean) => void
  onError: () => void
}

const largestScale = 5
const doubleTapScale = 2.5

/** A picture that two fingers enlarge. While it is enlarged, one finger moves it and no longer turns the page. */
export const ZoomableImage = ({ url, label, focused, onDisabledScroll, onError }: Props) => {
  const [isZoomed, setIsZoomed] = useState(false)
  const [size, setSize] = useState({ width: 0, height: 0 })
  const place = useSharedValue({ scale: 1, x: 0, y: 0 })
  // The place as a gesture began. Gesture events count from their beginning, so updates are added
  // to this and not to the moving `place`.
  const start = useSharedValue({ scale: 1, x: 0, y: 0 })

  const keepInView = (scale: number, x: number, y: number) => {
    'worklet'
    // Scaling grows the picture evenly around its center, so half of the added size lies beyond
    // each edge. With a width of 400 and a scale of 2.5 that is 400 * 1.5 / 2 = 300 to either
    // side; at scale 1 it is 0, which centers the picture.
    const farthest = { x: (size.width * (scale - 1)) / 2, y: (size.height * (scale - 1)) / 2 }
    return {
      scale,
      x: Math.min(Math.max(x, -farthest.x), farthest.x),
      y: Math.min(Math.max(y, -farthest.y), farthest.y),
    }
  }
  // Sets React state, so the gesture worklets must reach it through `scheduleOnRN`.
  const report = (isZoomedNow: boolean) => {
    setIsZoomed(isZoomedNow)
    onDisabledScroll(isZoomedNow)
  }
  const showWhole = useEffectEvent(() => {
    if (!isZoomed) return
    place.set({ scale: 1, x: 0, y: 0 })
    report(false)
  })
  useEffect(() => {
    // The cleanup runs when the page loses focus or goes away, so the reset happens on leaving and
    // not on arriving.
    if (focused) return () => showWhole()
  }, [focused])

  const remember = () => {
    'worklet'
    start.set(place.get())
  }
  const pinch = Gesture.Pinch()
    .onStart(() => {
      remember()
      // Paging stops as soon as the pinch starts, before the scale has changed; the end of the
      // pinch resumes it if the scale is back at 1.
      scheduleOnRN(report, true)
    })
    .onUpdate((event) => {
      const { scale, x, y } = start.get()
      // A pinch by 3 from scale 2 would give 6 and is held at 5. The offset is limited anew for
      // the new scale, so shrinking also pulls the picture back into view.
      place.set(keepInView(Math.min(Math.max(scale * event.scale, 1), largestScale), x, y))
    })
    .onEnd(() => scheduleOnRN(report, place.get().scale > 1))
  // Works only while zoomed, so that one finger can still turn the page of a whole picture.
  const pan = Gesture.Pan()
    .enabled(isZoomed)
    .maxPointers(1)
    .onStart(remember)
    .onUpdate((event) => {
      const { scale, x, y } = start.get()
      place.set(keepInView(scale, x + event.translationX, y + event.translationY))
    })
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => {
      // Any scale other than 1 goes back to the whole picture; the tap's position doesn't matter,
      // as the zoom is centered.
      const willZoom = place.get().scale === 1
      place.set(withTiming({ scale: willZoom ? doubleTapScale : 1, x: 0, y: 0 }))
      scheduleOnRN(report, willZoom)
    })

  const moved = useAnimatedStyle(() => {
    const { scale, x, y } = place.get()
    // The offsets come before the scale so that they count in unscaled points, as the limits in
    // `keepInView` expect.
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] }
  })
  return (
    <GestureHandlerRootView style={styles.fill}>
      <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, doubleTap)} touchAction={isZoomed ? 'none' : 'pan-x'}>
        <View style={styles.frame} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
          <Animated.View style={[styles.fill, moved]}>
            <StoredImage
              source={{ uri: url }}
              contentFit="contain"
              enabledLoading
              accessibilityLabel={label}
              onError={onError}
              style={styles.fill}
            />
          </Animated.View>
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: { flex: 1, overflow: 'hidden' },
})
