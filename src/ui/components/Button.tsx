import { cloneElement, type ReactElement, type ReactNode } from 'react'
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { ButtonDot } from './ButtonDot'
import { Icon } from './Icon'
import { Spinner } from './Spinner'
import { TouchableButton, type TouchableButtonProps } from './TouchableButton'
import { Typography, type TypographyProps } from './Typography'
import { getTouchMargin } from './touchArea'
import { type ButtonColorProps, useButtonProperties } from './useButtonProperties'

/** An icon that takes the button's text colour and icon size. */
export type ColoredIcon = ReactElement<{ color?: string; size?: number }>

export type ButtonProps = ButtonColorProps & {
  /** A text becomes the label; anything else is drawn as it is. */
  children?: ReactNode
  /** A button without it cannot be pressed. */
  onPress?: ((event: GestureResponderEvent) => void) | null
  /** "full" makes a pill. */
  borderRadius?: number | 'full'
  startIconName?: string
  endIconName?: string
  startIcon?: ColoredIcon
  endIcon?: ColoredIcon
  iconSize?: number
  /** A red dot in the top right corner. */
  displayDot?: boolean
  flex?: number
  style?: StyleProp<ViewStyle>
  buttonStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  typographyProps?: TypographyProps
  hitSlop?: TouchableButtonProps['hitSlop']
  testID?: string
  role?: TouchableButtonProps['role']
  /** What a screen reader says in place of the label. */
  accessibilityLabel?: string
  /** For one of several choices: whether it is the chosen one. */
  isSelected?: boolean
}

const lineHeight = 20
const pillTextHeight = 19
const defaultIconSize = 16
const defaultRadius = 4

export const Button = ({
  children,
  onPress,
  borderRadius = defaultRadius,
  startIconName,
  endIconName,
  startIcon,
  endIcon,
  iconSize = defaultIconSize,
  displayDot,
  flex,
  style,
  buttonStyle,
  textStyle,
  typographyProps,
  hitSlop,
  testID,
  role,
  accessibilityLabel,
  isSelected,
  ...colorProps
}: ButtonProps) => {
  const { fontScale } = useWindowDimensions()
  const { disabled = false, loading = false, isSmall } = colorProps
  const { backgroundColor, borderColor, textColor, rippleColor, paddingX, paddingY, textDecoration } =
    useButtonProperties(colorProps)
  const isInactive = disabled || loading
  const minHeight = lineHeight + 2 * paddingY
  const borderWidth = borderColor ? 1 : 0
  const leastPillHeight = startIconName || endIconName ? defaultIconSize : 0
  const radius =
    borderRadius === 'full' ? (Math.max(pillTextHeight * fontScale, leastPillHeight) + 2 * paddingY) / 2 : borderRadius
  const touchArea = hitSlop ?? { top: getTouchMargin(minHeight), bottom: getTouchMargin(minHeight) }
  const fontSize = (isSmall ? 12 : 14) * fontScale

  const renderIcon = (icon?: ColoredIcon) =>
    icon && (
      <View style={{ width: iconSize, height: iconSize }}>
        {cloneElement(icon, { color: textColor, size: iconSize })}
      </View>
    )

  return (
    // What lies outside the clipped box can be touched only if the box has the margin too.
    <View style={[{ flex, borderRadius: radius }, styles.box, style]} hitSlop={touchArea}>
      {displayDot && <ButtonDot />}
      <TouchableButton
        style={{ borderRadius: radius }}
        disabled={isInactive || !onPress}
        rippleColor={isInactive ? null : (rippleColor ?? null)}
        hitSlop={touchArea}
        onPress={(event) => onPress?.(event)}
        testID={testID}
        role={role}
        // A mere label is read as a text, not as a button that can't be pressed.
        accessible={role === 'none' ? false : undefined}
        aria-label={accessibilityLabel}
        aria-busy={loading}
        aria-selected={isSelected}
      >
        <View
          style={[
            styles.row,
            {
              backgroundColor,
              minHeight,
              borderRadius: radius,
              // The border lies within the padding: side by side, all variants are equally large.
              borderWidth,
              borderColor,
              paddingHorizontal: paddingX - borderWidth,
              paddingVertical: paddingY - borderWidth,
            },
            buttonStyle,
          ]}
        >
          {loading && <Spinner size="small" color={textColor} />}
          {startIconName && <Icon name={startIconName} size={iconSize} color={textColor} />}
          {renderIcon(startIcon)}
          {typeof children === 'string' && children ? (
            <Typography
              // The size already follows the device's font scale.
              allowFontScaling={false}
              fontSize={fontSize}
              color={textColor}
              underline={textDecoration === 'underline'}
              textAlign="center"
              style={[styles.label, { lineHeight: fontSize * 1.4 }, textStyle]}
              {...typographyProps}
            >
              {children}
            </Typography>
          ) : (
            children
          )}
          {endIconName && <Icon name={endIconName} size={iconSize} color={textColor} />}
          {renderIcon(endIcon)}
        </View>
      </TouchableButton>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { position: 'relative', overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, overflow: 'hidden' },
  label: { flexShrink: 1 },
})
