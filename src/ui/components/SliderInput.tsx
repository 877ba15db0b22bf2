/*
 * Shows a labelled track over a list of values, with the active label above and the end labels
 * below. `useSliderCursor` holds the position: it gets the values and the measured track width and
 * returns the active index, the animated position and the drag handlers. Keys and screen reader
 * actions go through `step` to the hook's `moveTo`, so they count in entries, not in pixels. The
 * component keeps nothing but the width.
 */
import '#/platform/focusRing'
import { useState } from 'react'
import { type AccessibilityActionEvent, Animated, Platform, StyleSheet, View } from 'react-native'
import { lighten } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'
import { Gradient } from './Gradient'
import { Typography, type TypographyProps } from './Typography'
import { getTouchMargin } from './touchArea'
import { useSliderCursor } from './useSliderCursor'

/**
 * As a string, `value` is the key of a graduation mark. Values that read the same, such as plain
 * objects, would clash there.
 */
export type SliderValue<Value> = { value: Value; label?: string; color?: string }

export type SliderInputProps<Value> = {
  values: readonly SliderValue<Value>[]
  /** Without one the cursor stands in the middle. */
  value?: Value | null
  /** Told once, at the end of a drag. */
  onChange: (value: Value) => void
  /** The cursor snaps to the middle of its step. */
  isMagnet?: boolean
  /** Greyed and without a cursor; a drag is still told unless `disabledGesture` is set. */
  disabled?: boolean
  /**
   * Stops drags, keys and screen reader actions, and takes the track out of the tab order.
   */
  disabledGesture?: boolean
  /** A page that scrolls has to hold still meanwhile. */
  onScrolling?: (isScrolling: boolean) => void
  /** In place of the entries' colours. */
  color?: string
  defaultColor?: string
  lineHeight?: number
  /**
   * The cursor is centred on the track's height and on its position: a size of 48 gives a top of
   * -6 and a left of -24.
   */
  cursorSize?: number
  haveGraduation?: boolean
  /**
   * Hides the label above the track; screen readers still get it as the value's text.
   */
  shouldHideActiveValue?: boolean
  activeLabelTypographyProps?: TypographyProps
  /**
   * Replaces the first entry's label at the left end. An empty string counts as given and leaves
   * the end blank.
   */
  minLabel?: string
  maxLabel?: string
  /** What a screen reader says before the value. */
  accessibilityLabel?: string
}

/**
 * The height that takes touches; the coloured line inside is thinner, 12 unless `lineHeight` says
 * otherwise.
 */
const trackHeight = 36
/**
 * Marks are drawn if the steps are wider than this or there are at most `mostMarks` values. Twelve
 * values get none at a step of 25, but do at 31; ten values get them at any width.
 */
const leastMarkedStep = 30
const mostMarks = 10
/**
 * The handler treats any name but "increment" as a step back, so a third action added here would
 * need a case of its own.
 */
const stepActions = Platform.OS === 'ios' ? undefined : [{ name: 'increment' }, { name: 'decrement' }]
const ignoreTap = () => undefined

/** Picks one of a short list of values along a coloured track. */
export const SliderInput = <Value,>(props: SliderInputProps<Value>) =>
  props.values.length ? <Slider {...props} /> : null

/**
 * Reads the first and last entries unchecked, so it relies on `SliderInput` to render it with at
 * least one value. As a component of its own, it also keeps its hooks out of that condition.
 */
const Slider = <Value,>({
  values,
  value,
  onChange,
  isMagnet = false,
  disabled = false,
  disabledGesture = false,
  onScrolling,
  color,
  defaultColor = '#0000ff',
  lineHeight = 12,
  cursorSize = 36,
  haveGraduation,
  shouldHideActiveValue,
  activeLabelTypographyProps,
  minLabel,
  maxLabel,
  accessibilityLabel,
}: SliderInputProps<Value>) => {
  const theme = useTheme()
  // 0 until the first layout; later layouts, such as after a rotation, bring the new width.
  const [trackWidth, setTrackWidth] = useState(0)
  const cursor = useSliderCursor({ values, value, trackWidth, isMagnet, onChange, onScrolling })
  const { index, isHeld, position, scale, stepWidth, moveTo } = cursor

  // A null index means that no entry is active. Then no cursor is drawn and the label is a space,
  // which keeps the height of its line.
  const active = index === null ? undefined : values[index]
  const textColor = disabled ? theme.disabled : undefined
  // `color` wins over the entry's own colour, and `defaultColor` fills in where both are missing
  // or empty.
  const colorOf = (entry?: SliderValue<Value>) => color || entry?.color || defaultColor
  // Disabled colours are lightened one by one, so the gradient keeps its course and merely looks
  // pale.
  const colors = values.map((entry) => (disabled ? lighten(colorOf(entry), theme.isDark ? 0.7 : 0.8) : colorOf(entry)))
  const cursorColor = colorOf(active)
  const last = values.length - 1
  const firstLabel = minLabel ?? values[0].label
  const lastLabel = maxLabel ?? values[last].label
  // Steps relative to the active entry. Home and End go by the whole length and count on the
  // clamping in `step`: of five values with index 3 active, Home gives 3 - 4 = -1, which becomes
  // 0, and End gives 7, which becomes 4.
  const keys: Record<string, number> = {
    ArrowLeft: -1,
    ArrowDown: -1,
    ArrowRight: 1,
    ArrowUp: 1,
    Home: -last,
    End: last,
  }
  // Without an active entry it counts from 0, so the first step forward lands on index 1.
  // `disabled` alone doesn't stop it.
  const step = (steps: number) => {
    if (!disabledGesture) moveTo(Math.max(0, Math.min(last, (index ?? 0) + steps)))
  }

  // Only browsers have such an event, so the types don't know it.
  const keyboard = {
    onKeyDown: (event: { nativeEvent: { key: string }; preventDefault: () => void }) => {
      const steps = keys[event.nativeEvent.key]
      // Leaves other keys, such as Tab, to the browser. With a single value, Home and End amount
      // to no steps and end here too.
      if (!steps) return
      // Arrows, Home and End would otherwise scroll the page as well.
      event.preventDefault()
      step(steps)
    },
  }

  return (
    <View style={styles.box}>
      {!shouldHideActiveValue && (
        <Typography
          bold
          fontSize="lg"
          textAlign="center"
          marginBottom={6}
          color={textColor}
          {...activeLabelTypographyProps}
        >
          {(disabled ? '-' : active?.label) || ' '}
        </Typography>
      )}
      <View
        // Not "slider", which VoiceOver on an iPhone can't move. There the role alone brings the two actions.
        accessibilityRole="adjustable"
        accessible
        tabIndex={disabledGesture ? -1 : 0}
        aria-label={accessibilityLabel ?? [firstLabel, lastLabel].filter(Boolean).join(' – ')}
        aria-disabled={disabled}
        aria-valuemin={0}
        aria-valuemax={last}
        aria-valuenow={index ?? 0}
        aria-valuetext={active?.label}
        accessibilityActions={stepActions}
        onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
          step(nativeEvent.actionName === 'increment' ? 1 : -1)
        }
        // Else VoiceOver's double tap is a touch in the middle of the track.
        onAccessibilityTap={ignoreTap}
        {...keyboard}
        hitSlop={getTouchMargin(trackHeight)}
        onLayout={({ nativeEvent }) => setTrackWidth(nativeEvent.layout.width)}
        onStartShouldSetResponder={() => !disabledGesture}
        onMoveShouldSetResponder={() => !disabledGesture}
        onMoveShouldSetResponderCapture={() => !disabledGesture}
        {...cursor.dragHandlers}
        style={styles.track}
      >
        <View style={[styles.line, { height: lineHeight, borderRadius: lineHeight / 2 }]}>
          <Gradient colors={colors} style={StyleSheet.absoluteFill} />
        </View>
        {index !== null && (
          <Animated.View
            style={[
              styles.cursor,
              {
                top: (trackHeight - cursorSize) / 2,
                left: -cursorSize / 2,
                width: cursorSize,
                height: cursorSize,
                borderRadius: cursorSize / 2,
                borderColor: disabled ? theme.disabled : cursorColor,
                backgroundColor: isHeld ? cursorColor : '#ededed',
                opacity: disabled ? 0 : 1,
                transform: [{ translateX: position }, { scale }],
              },
            ]}
          />
        )}
      </View>
      {haveGraduation && (stepWidth > leastMarkedStep || values.length <= mostMarks) && (
        <View style={styles.marks}>
          {values.map((entry, place) => (
            <Typography
              key={String(entry.value)}
              fontSize="xs"
              textAlign="center"
              width={stepWidth}
              bold={place === 0 || place === last}
              color={textColor}
              aria-hidden
            >
              |
            </Typography>
          ))}
        </View>
      )}
      <View style={styles.ends}>
        <Typography flex={1} numberOfLines={2} color={textColor}>
          {firstLabel}
        </Typography>
        <Typography flex={1} numberOfLines={2} textAlign="right" color={textColor}>
          {lastLabel}
        </Typography>
      </View>
    </View>
  )
}

/**
 * Line and cursor take no pointer events, so that touches land on the track itself. The box's side
 * padding of 18 is half the default cursor, which leaves it room when it is centred on either end
 * of the track.
 */
const styles = StyleSheet.create({
  box: { width: '100%', paddingHorizontal: 18 },
  track: { width: '100%', height: trackHeight, justifyContent: 'center', userSelect: 'none', cursor: 'pointer' },
  line: { width: '100%', overflow: 'hidden', borderWidth: 0.2, borderColor: '#cccccc', pointerEvents: 'none' },
  cursor: {
    position: 'absolute',
    borderWidth: 3,
    boxShadow: '0 1px 1.41px rgba(0, 0, 0, 0.2)',
    pointerEvents: 'none',
  },
  marks: { flexDirection: 'row', justifyContent: 'space-between' },
  ends: { flexDirection: 'row', marginTop: 4 },
})
