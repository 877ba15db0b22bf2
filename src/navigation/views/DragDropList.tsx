/*
 * Draws rows sorted by `order` with slots between them, and lets a held row be dragged into
 * another slot. Finger moves and scroll events both lead to `follow`, which works out the target
 * slot from the finger's distance plus the distance scrolled since the drag began. Near an end of
 * the list a timer scrolls on, and its scroll events keep the target up to date while the finger
 * rests. A drop reports the new positions and ends the drag; the list doesn't keep the new order
 * itself, so the owner has to pass it back through `data`.
 */
import { Fragment, type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { Animated, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { DragDropListItem } from './DragDropListItem'
import { DragDropSeparator, slotDuration } from './DragDropSeparator'
import { findScrollDirection, findTargetSlot, isSlotOpen, moveToSlot, SLOT_HEIGHT } from './dragDropRules'

export type DragDropItem = {
  id: string | number
  order: number
  /** The row can't be picked up, but makes room for others. */
  disabled?: boolean
  /** No row can be put after this one. */
  disabledSeparator?: boolean
}

type Props<Item extends DragDropItem> = {
  data: readonly Item[]
  /** Draws a row; the placeholder is what stays in place of a row that is being dragged. */
  renderItem: (item: Item, index: number, isPlaceholder: boolean) => ReactNode
  /** Every row has exactly this height. */
  itemHeight: number
  /** After each drop: the new place of every item by its id. */
  onDataOrderChange: (positions: Record<string, number>) => void
  /**
   * Also called with false after the first render, before any drag.
   */
  onDragging?: (isDragging: boolean) => void
  separatorExpandedStyle?: StyleProp<ViewStyle>
}

/**
 * `index` is the held row's place in the sorted items, `target` the slot it would drop into, and
 * `scrolled` how far the list has moved since the drag began. Slot n lies below row n, and slot -1
 * above the first row.
 */
type Drag = { index: number; target: number; scrolled: number }

/**
 * In milliseconds; it serves both as the pause between scroll steps and as the throttle of scroll
 * events.
 */
const scrollInterval = 200
const scrollStep = 100

/** A list whose rows are held and dragged into another order. */
export const DragDropList = <Item extends DragDropItem>({
  data,
  renderItem,
  itemHeight,
  onDataOrderChange,
  onDragging,
  separatorExpandedStyle,
}: Props<Item>) => {
  // Copied first, because sorting in place would change the caller's array.
  const items = [...data].sort((one, other) => one.order - other.order)
  const [drag, setDrag] = useState<Drag | null>(null)
  const scroll = useAutoScroll()
  // The last vertical distance of the finger, kept so that a scroll event can find the target
  // again without a new finger move.
  const fingerDistance = useRef(0)
  useDraggingReport(drag !== null, onDragging)

  // A finger that moved 50 down while the list scrolled 100 has carried the row 150 through the
  // content.
  const findSlot = (index: number, dy: number, scrolled: number) =>
    findTargetSlot(index, dy + scrolled, itemHeight, items.length)
  const follow = () =>
    setDrag((current) => {
      // Scroll events also arrive when no row is held; they must not start a drag.
      if (!current) return null
      const scrolled = scroll.getDistance()
      return { ...current, scrolled, target: findSlot(current.index, fingerDistance.current, scrolled) }
    })
  const start = (index: number) => {
    fingerDistance.current = 0
    // Marks the current offset as the start, so that the distance scrolled is 0, in line with the
    // state set next.
    scroll.start()
    setDrag({ index, target: index, scrolled: 0 })
  }
  const stop = () => {
    scroll.stop()
    setDrag(null)
  }
  const drop = (index: number, dy: number) => {
    // The slot is worked out anew from the final distance, since `drag.target` may stem from an
    // earlier move. A sequence b, c, a is reported as b: 0, c: 1, a: 2.
    const sequence = moveToSlot(items, index, findSlot(index, dy, scroll.getDistance()))
    onDataOrderChange(Object.fromEntries(sequence.map(({ id }, position) => [id, position])))
    stop()
  }

  const renderSlot = (slot: number) => (
    <DragDropSeparator
      height={itemHeight}
      isExpanded={drag !== null && isSlotOpen(slot, drag.target, drag.index)}
      separatorExpandedStyle={separatorExpandedStyle}
    />
  )
  // Slots index - 1 and index touch the held row itself, so only lower ones count. For row 3 that
  // means slot 1 or less: opening it pushes the row's place down, which `Shifted` makes up for.
  const isSlotAboveOpen = drag !== null && drag.target < drag.index - 1

  return (
    <View ref={scroll.frame} style={styles.list}>
      <ScrollView
        ref={scroll.list}
        bounces={false}
        scrollEnabled={drag === null}
        scrollEventThrottle={scrollInterval}
        onScroll={({ nativeEvent }) => {
          // The offset goes first, because `follow` reads the distance from it.
          scroll.setOffset(nativeEvent.contentOffset.y)
          follow()
        }}
      >
        {items.length > 1 && renderSlot(-1)}
        {items.map((item, index) => {
          const isDragged = drag?.index === index
          return (
            <Fragment key={item.id}>
              <View style={[{ height: itemHeight }, isDragged && styles.above]}>
                {isDragged && <View style={styles.placeholder}>{renderItem(item, index, true)}</View>}
                <Shifted distance={isDragged && isSlotAboveOpen ? SLOT_HEIGHT - itemHeight : 0}>
                  <DragDropListItem
                    height={itemHeight}
                    disabled={item.disabled}
                    yScrollCompensation={isDragged ? drag.scrolled : 0}
                    onDragStart={() => start(index)}
                    onDragMove={(_dx, dy, _moveX, moveY) => {
                      // The distance has to be stored before `follow` reads it.
                      fingerDistance.current = dy
                      scroll.moveNear(moveY)
                      follow()
                    }}
                    onDragEnd={(_dx, dy) => drop(index, dy)}
                    onDragTerminate={stop}
                  >
                    {renderItem(item, index, false)}
                  </DragDropListItem>
                </Shifted>
              </View>
              {item.disabledSeparator ? <View style={styles.gap} /> : renderSlot(index)}
            </Fragment>
          )
        })}
      </ScrollView>
    </View>
  )
}

const useDraggingReport = (isDragging: boolean, onDragging?: (isDragging: boolean) => void) => {
  // An effect event sees the latest callback without being a dependency, so a new `onDragging`
  // function doesn't cause another report.
  const report = useEffectEvent((flag: boolean) => onDragging?.(flag))
  useEffect(() => {
    report(isDragging)
  }, [isDragging])
}

/** Scrolls the list while the finger is near one of its ends. */
const useAutoScroll = () => {
  const frame = useRef<View>(null)
  const list = useRef<ScrollView>(null)
  // Kept in a ref, as changes to it need no render. A height of 0 means that the frame has not
  // been measured, and `moveNear` then leaves the list still.
  const state = useRef({ offset: 0, startOffset: 0, top: 0, height: 0, direction: 0 })
  const timer = useRef<ReturnType<typeof setInterval>>(undefined)
  const halt = () => {
    clearInterval(timer.current)
    // Without this reset, the next drag towards the same end would look as if its timer were still
    // running, and `moveNear` would return early.
    state.current.direction = 0
  }
  // Stops the timer if the list is unmounted in the middle of a drag.
  useEffect(() => () => clearInterval(timer.current), [])
  return {
    frame,
    list,
    getDistance: () => state.current.offset - state.current.startOffset,
    setOffset: (offset: number) => {
      state.current.offset = offset
    },
    start: () => {
      state.current.startOffset = state.current.offset
      // Only now, since a window that slides in moves the list after it was laid out.
      frame.current?.measureInWindow((_left, top, _width, height) => Object.assign(state.current, { top, height }))
    },
    stop: halt,
    moveNear: (fingerY: number) => {
      const direction = state.current.height > 0 ? findScrollDirection(fingerY, state.current) : 0
      // Finger moves come in quick succession; restarting the interval at each would keep putting
      // off its next step.
      if (direction === state.current.direction) return
      halt()
      if (direction === 0) return
      state.current.direction = direction
      // Each step starts from the last reported offset: at 250 with direction 1 it aims for 350,
      // and at 50 with direction -1 it stops at 0. The first step comes one interval after the
      // finger gets near the end.
      timer.current = setInterval(
        () => list.current?.scrollTo({ y: Math.max(0, state.current.offset + direction * scrollStep), animated: true }),
        scrollInterval,
      )
    },
  }
}

/** Keeps the dragged row under the finger while a slot that opens above it pushes its place down. */
const Shifted = ({ distance, children }: { distance: number; children: ReactNode }) => {
  // The initializer makes one animated value that lasts across renders, so a new distance animates
  // from the current shift.
  const [shift] = useState(() => new Animated.Value(0))
  useEffect(() => {
    // Takes the separator's own duration, so that the shift keeps time with the slot.
    Animated.timing(shift, { toValue: distance, duration: slotDuration, useNativeDriver: false }).start()
  }, [distance, shift])
  return <Animated.View style={[styles.row, { transform: [{ translateY: shift }] }]}>{children}</Animated.View>
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: { height: '100%' },
  above: { zIndex: 1 },
  placeholder: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, opacity: 0.5 },
  gap: { height: SLOT_HEIGHT },
})
