/*
 * Draws a round button around a glyph, with an optional dot and counter laid over it.
 * `getMeasures` turns the size into a diameter, a glyph size and a counter offset, while
 * `useButtonProperties` supplies the colours. An outer box holds the overlays and the touchable,
 * and the touchable holds the coloured disc with either a spinner or the `Glyph`. `buttonProps` is
 * spread last on the touchable, so it can replace the press handler, label and states set before
 * it.
 */
import { cloneElement } from 'react'
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'
import type { ColoredIcon } from './Button'
import { ButtonDot } from './ButtonDot'
import { getGlyphName, type NamedGlyph } from './glyphNames'
import { Icon } from './Icon'
import { Spinner } from './Spinner'
import { TouchableButton, type TouchableButtonProps } from './TouchableButton'
import { Typography } from './Typography'
import { getTouchMargin } from './touchArea'
import { type ButtonColorProps, useButtonProperties } from './useButtonProperties'

/** What a screen reader says. Only a few glyphs speak for themselves. */
type IconButtonName =
  | { iconName: NamedGlyph; accessibilityLabel?: string }
  | { iconName?: string; accessibilityLabel: string | undefined }
  | { iconName?: string; accessibilityLabel?: undefined; isDecoration: true }

/**
 * The second half makes the compiler ask for a label, unless the glyph has a name of its own or
 * the button is marked as decoration.
 */
export type IconButtonProps = IconButtonLook & IconButtonName

export type IconButtonLook = ButtonColorProps & {
  /** An icon of one's own, drawn in the button's colour and icon size. */
  children?: ColoredIcon | null | false
  /**
   * A number is the diameter in points; without a size it is 46.
   */
  size?: 'xs' | 'sm' | number
  /**
   * Replaces the glyph size that comes with `size`; the spinner shown while loading ignores it.
   */
  iconSize?: number
  iconColor?: string
  iconStyle?: StyleProp<TextStyle>
  /** Takes no presses, without being greyed. */
  disabledPressable?: boolean
  onPress?: ((event: GestureResponderEvent) => void) | null
  flex?: number
  style?: StyleProp<ViewStyle>
  buttonStyle?: StyleProp<ViewStyle>
  buttonProps?: TouchableButtonProps
  displayDot?: boolean
  dotStyle?: StyleProp<ViewStyle>
  /**
   * Null and undefined show no counter, but 0 is shown.
   */
  displayedNumber?: number | string | null
  displayNumberBackground?: boolean
  /**
   * Stops the outer box from clipping to its round edge, for content that has to stick out.
   */
  disabledOverflowHidden?: boolean
  testID?: string
  /** Of a switch: whether it is on. */
  isSelected?: boolean
  /** The row or label around it does the same, so that screen readers and keyboards pass it over. */
  isDecoration?: boolean
}

/**
 * Takes a decorative button out of the focus order and the accessibility tree; it can still be
 * pressed.
 */
const hidden = { accessible: false, focusable: false, 'aria-hidden': true }

/**
 * Gives the disc's diameter, the default glyph size and the counter's distance from the top and
 * right edges.
 */
const getMeasures = (size: IconButtonProps['size'], isSmall?: boolean) => {
  // Checked first, so `isSmall` wins over any `size`: a size of 60 with `isSmall` still gives a
  // diameter of 32.
  if (size === 'sm' || isSmall) return { diameter: 32, glyphSize: 18, counterOffset: 1 }
  if (size === 'xs') return { diameter: 24, glyphSize: 12, counterOffset: 8 }
  // A numeric size changes the diameter alone: 60 gives a disc of 60 with a glyph of 20, unless
  // `iconSize` is set.
  return { diameter: typeof size === 'number' ? size : 46, glyphSize: 20, counterOffset: 8 }
}

export const IconButton = (props: IconButtonProps) => {
  const {
    iconName,
    children,
    size,
    iconSize,
    iconColor,
    iconStyle,
    disabledPressable,
    onPress,
    flex,
    style,
    buttonStyle,
    buttonProps,
    displayDot,
    dotStyle,
    displayedNumber,
    displayNumberBackground,
    disabledOverflowHidden,
    testID,
    accessibilityLabel,
    isSelected,
    isDecoration,
    disabled = false,
    loading = false,
    isSmall,
  } = props
  const { secondary } = useTheme()
  // Gets the whole props, since the colours depend on more of them than are taken apart above.
  const { backgroundColor, borderColor, textColor, rippleColor } = useButtonProperties(props)
  const { diameter, glyphSize, counterOffset } = getMeasures(size, isSmall)
  // Blocks presses and removes the ripple. `disabledPressable` blocks presses too but is left out
  // here, so the ripple colour stays set.
  const isInactive = disabled || loading
  // Given to the outer box as well as to the touchable, because React Native does not let a
  // child's touch area reach beyond its parent's.
  const touchArea = buttonProps?.hitSlop ?? getTouchMargin(diameter)
  // A counter with a background must not be clipped. In a button of 32 the 15-wide disc sits 1
  // from the top and right, so its far edge lies about 18 from the centre, beyond the radius of
  // 16, and would be cut.
  const isClipped = !displayNumberBackground && !disabledOverflowHidden

  return (
    <View
      style={[{ flex, borderRadius: diameter / 2 }, styles.box, isClipped && styles.clipped, style]}
      hitSlop={touchArea}
    >
      {displayDot && <ButtonDot style={dotStyle} />}
      {displayedNumber !== undefined && displayedNumber !== null && (
        <View
          style={[
            styles.counter,
            { top: counterOffset, right: counterOffset },
            displayNumberBackground && [styles.counterDisc, { backgroundColor: secondary }],
          ]}
        >
          <Typography fontSize="2xs" color={displayNumberBackground ? getContrastColor(secondary) : undefined}>
            {displayedNumber}
          </Typography>
        </View>
      )}
      <TouchableButton
        style={{ borderRadius: diameter / 2 }}
        disabled={isInactive || disabledPressable}
        rippleColor={isInactive ? null : (rippleColor ?? null)}
        hitSlop={touchArea}
        onPress={(event) => onPress?.(event)}
        testID={testID}
        aria-label={accessibilityLabel ?? getGlyphName(iconName)}
        aria-busy={loading}
        aria-selected={isSelected}
        {...(isDecoration && hidden)}
        {...buttonProps}
      >
        <View
          style={[
            styles.disc,
            { backgroundColor, borderRadius: diameter / 2, minWidth: diameter, minHeight: diameter },
            borderColor ? { borderColor, borderWidth: 1 } : null,
            buttonStyle,
          ]}
        >
          {loading ? (
            <Spinner size="small" color={iconColor ?? textColor} />
          ) : (
            <Glyph
              name={iconName}
              icon={children}
              size={iconSize ?? glyphSize}
              color={iconColor ?? textColor}
              style={iconStyle}
            />
          )}
        </View>
      </TouchableButton>
    </View>
  )
}

type GlyphProps = {
  name?: string
  icon: IconButtonProps['children']
  size: number
  color?: string
  style?: StyleProp<TextStyle>
}

/**
 * Draws the named glyph, the caller's own element, or both when both are given. The clone replaces
 * the element's own `color` and `size`, so that it follows the button's state like a named glyph.
 */
const Glyph = ({ name, icon, size, color, style }: GlyphProps) => (
  <>
    {name && <Icon name={name} size={size} color={color} style={style} />}
    {icon && cloneElement(icon, { color, size })}
  </>
)

/**
 * The counter lies above the touchable and lets touches through, so that a press on the number
 * still reaches the button.
 */
const styles = StyleSheet.create({
  // The disc stays round where the surroundings would stretch it.
  box: { position: 'relative', alignItems: 'center', justifyContent: 'center' },
  clipped: { overflow: 'hidden' },
  disc: { alignItems: 'center', justifyContent: 'center' },
  counter: { position: 'absolute', zIndex: 1, pointerEvents: 'none' },
  counterDisc: { width: 15, height: 15, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
})
