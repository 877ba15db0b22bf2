import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native'

type Props = {
  height: number
  disabled?: boolean
  /** How far the content has moved under the finger since the drag began. */
  yScrollCompensation: number
  onDragStart: () => void
  /** The distance since the touch began, then the finger's place on the screen. */
  onDragMove: (dx: number, dy: number, moveX: number, moveY: number) => void
  onDragEnd: (dx: number, dy: number) => void
  /** The touch was taken away: the row goes back. */
  onDragTerminate: () => void
  children: ReactNode
}

type Touch = { pageX: number; pageY: number; timer: ReturnType<typeof setTimeout> }

const holdDuration = 500
/** A lifted row is drawn that far up and to the right. */
const lift = 10

/** A row that follows the finger once it has been held. */
export const DragDropListItem = ({ disabled, height, children, ...drag }: Props) =>
  disabled ? <View style={{ height }}>{children}</View> : <DraggableRow {...drag}>{children}</DraggableRow>

const DraggableRow = ({ yScrollCompensation, children, ...props }: Omit<Props, 'disabled' | 'height'>) => {
  const { onDragStart, onDragMove, onDragEnd, onDragTerminate } = props
  const [offset] = useState(() => new Animated.ValueXY())
  const [isLifted, setIsLifted] = useState(false)
  const touch = useRef<Touch | null>(null)
  useEffect(() => () => clearTimeout(touch.current?.timer), [])

  const measure = ({ nativeEvent }: GestureResponderEvent) => {
    const { pageX, pageY } = touch.current ?? nativeEvent
    return { dx: nativeEvent.pageX - pageX, dy: nativeEvent.pageY - pageY }
  }
  const begin = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const timer = setTimeout(() => {
      setIsLifted(true)
      onDragStart()
    }, holdDuration)
    touch.current = { pageX, pageY, timer }
  }
  const move = (event: GestureResponderEvent) => {
    const { touches, pageX, pageY } = event.nativeEvent
    if (!isLifted || touches.length !== 1) return
    const { dx, dy } = measure(event)
    offset.setValue({ x: dx, y: dy })
    onDragMove(dx, dy, pageX, pageY)
  }
  const end = () => {
    clearTimeout(touch.current?.timer)
    touch.current = null
    setIsLifted(false)
    offset.setValue({ x: 0, y: 0 })
  }

  return (
    <Animated.View
      // In a browser a press moves the focus, and the touch ends unless it moves to the row itself.
      tabIndex={-1}
      onStartShouldSetResponder={() => true}
      // Until the row is lifted the list may scroll instead; after that its own scrolling must not end the drag.
      onResponderTerminationRequest={() => !isLifted}
      onResponderGrant={(event) => {
        begin(event)
        return false
      }}
      onResponderMove={move}
      onResponderRelease={(event) => {
        const { dx, dy } = measure(event)
        end()
        if (isLifted) onDragEnd(dx, dy)
      }}
      onResponderTerminate={() => {
        end()
        if (isLifted) onDragTerminate()
      }}
      style={[
        styles.row,
        isLifted && {
          transform: [
            ...offset.getTranslateTransform(),
            { translateX: lift },
            { translateY: yScrollCompensation - lift },
          ],
        },
      ]}
    >
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({ row: { height: '100%', userSelect: 'none' } })
