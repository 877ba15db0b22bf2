/*
 * Turns touches and the owner's value into an animated position and the index of a step. `drag`
 * holds the gesture under way and blocks the owner's value meanwhile; `resting` remembers where
 * the cursor last settled, and on which track. Release and `moveTo` both end in `commit`, which
 * settles the cursor before it tells the owner, so the value that comes back finds the cursor in
 * place.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Animated, type GestureResponderEvent, Platform } from 'react-native'
import { useReducedMotion } from '#/platform/reducedMotion'
import { calculatePositionIndex, formatPosition, getStepCentre } from './sliderPositions'

type Options<Value> = {
  values: readonly { value: Value }[]
  value?: Value | null
  trackWidth: number
  isMagnet: boolean
  onChange: (value: Value) => void
  onScrolling?: (isScrolling: boolean) => void
}

type Drag = { from: number; pageX: number; distance: number; isHeld: boolean }

const settleDuration = 120
const heldScale = 1.2
const useNativeDriver = Platform.OS !== 'web'

/** The cursor of a slider: it follows the finger, and the owner's value while no finger holds it. */
export const useSliderCursor = <Value>({
  values,
  value,
  trackWidth,
  isMagnet,
  onChange,
  onScrolling,
}: Options<Value>) => {
  const isMotionReduced = useReducedMotion()
  const [cursor, setCursor] = useState({ index: null as number | null, isHeld: false })
  const [position] = useState(() => new Animated.Value(0))
  const [scale] = useState(() => new Animated.Value(1))
  // The empty track equals no real one, which contains a colon, so the first run always places the
  // cursor.
  const resting = useRef({ position: 0, track: '' })
  const drag = useRef<Drag | null>(null)

  const count = values.length
  // An empty list would otherwise divide by 0.
  const stepWidth = trackWidth / (count || 1)
  // A string compares by content, so a new array with the same values doesn't run the effect
  // again. Width 300 with the values 1, 2 and 3 gives "300:1-2-3" and steps of 100.
  const track = `${trackWidth}:${values.map((entry) => entry.value).join('-')}`
  const indexAt = (point: number) => calculatePositionIndex(point, stepWidth, count)

  const settle = (point: number, index: number) => {
    resting.current = { position: point, track }
    setCursor({ index, isHeld: false })
  }
  const animate = (animated: Animated.Value, toValue: number) =>
    Animated.timing(animated, { toValue, duration: isMotionReduced ? 0 : settleDuration, useNativeDriver }).start()

  const followValue = useEffectEvent(() => {
    // Nothing can be placed before the width is known. Once it is, `track` changes and the effect
    // runs again.
    if (!trackWidth || drag.current) return
    const { position: last, track: lastTrack } = resting.current
    if (value === undefined || value === null) {
      // Without a value the cursor waits in the middle, and `onChange` isn't called.
      const middle = formatPosition(trackWidth / 2, trackWidth, stepWidth, count, isMagnet)
      position.setValue(middle)
      settle(middle, indexAt(middle))
      return
    }
    // A value that isn't in the list gives -1, which becomes the first step.
    const index = Math.max(
      0,
      values.findIndex((entry) => entry.value === value),
    )
    // Released within the right step, the cursor stays where the finger left it.
    const isInPlace = lastTrack === track && indexAt(last) === index
    const point = isInPlace ? last : getStepCentre(index, stepWidth)
    if (!isInPlace) position.setValue(point)
    settle(point, index)
  })
  useEffect(() => followValue(), [value, track])

  const start = ({ nativeEvent }: GestureResponderEvent) => {
    const isHeld = (nativeEvent.touches?.length ?? 0) <= 1
    // With a second finger down the drag starts from the resting place, so the cursor doesn't jump
    // to the new touch.
    const from = isHeld ? formatPosition(nativeEvent.locationX, trackWidth, stepWidth, count) : resting.current.position
    drag.current = { from, pageX: nativeEvent.pageX, distance: 0, isHeld }
    if (!isHeld) return
    position.setValue(from)
    animate(scale, heldScale)
    setCursor({ index: indexAt(from), isHeld })
    onScrolling?.(true)
  }
  const move = ({ nativeEvent }: GestureResponderEvent) => {
    if (!drag.current || (nativeEvent.touches?.length ?? 0) > 1) return
    const { from, pageX } = drag.current
    // Stored before the check for the ends. From 250 on a track of 300, a move by 80 gives 330:
    // the cursor isn't redrawn, but `commit` receives 330 on release.
    drag.current.distance = nativeEvent.pageX - pageX
    const point = from + drag.current.distance
    if (point < 0 || point > trackWidth) return
    position.setValue(point)
    const index = indexAt(point)
    // Returning the same object spares a render while the finger stays within one step.
    setCursor((current) => (current.index === index ? current : { ...current, index }))
  }
  const commit = (point: number) => {
    const index = indexAt(point)
    const drawn = formatPosition(point, trackWidth, stepWidth, count, isMagnet)
    animate(position, drawn)
    settle(drawn, index)
    onChange(values[index].value)
  }
  // Another view that takes the gesture over ends it twice.
  const end = () => {
    if (!drag.current) return
    const { from, distance, isHeld } = drag.current
    drag.current = null
    animate(scale, 1)
    commit(from + distance)
    // Sent just for a drag that also reported its start.
    if (isHeld) onScrolling?.(false)
  }

  return {
    ...cursor,
    position,
    scale,
    stepWidth,
    /** For those who drag nothing: keyboards and screen readers. */
    moveTo: (index: number) => {
      // An index outside the list is ignored, and so is the current step, which would report a
      // change that isn't one.
      if (values[index] && index !== cursor.index) commit(getStepCentre(index, stepWidth))
    },
    dragHandlers: {
      onResponderGrant: (event: GestureResponderEvent) => {
        start(event)
        // Keeps the page from scrolling under the finger.
        return true
      },
      onResponderMove: move,
      onResponderRelease: end,
      onResponderTerminate: end,
      // A scrolling parent may take the gesture; the drag is then committed as on release.
      onResponderTerminationRequest: () => true,
    },
  }
}
