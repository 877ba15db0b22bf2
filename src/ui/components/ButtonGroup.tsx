/*
 * Draws a rounded track of choices and fills the selected one. The group holds the selected id in
 * state together with the value prop it last saw, and takes over a new value during render when
 * the two differ. A press goes either to the caller's onChange, which must answer with a new value
 * to move the selection, or into that state. Item turns the selection and the disabled flag into a
 * fill, and derives the label, icon and badge colours from it.
 */
import { type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { getContrastColor } from '#/ui/theme/colors'
import { THEME_SPACING, THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { TouchableButton } from './TouchableButton'
import { Typography } from './Typography'
import { getTouchMargin } from './touchArea'
import { getRippleColor } from './useButtonProperties'

export type ButtonGroupItem<Id = string> = {
  /**
   * Compared by identity to find the selection, but turned into a string for the React key, so 1
   * and '1' in one group would clash.
   */
  id: Id
  label: string
  /**
   * Called with the label's current colour, so the icon stays readable when the selection changes.
   */
  startIcon?: (color: string) => ReactNode
  endIcon?: (color: string) => ReactNode
  /**
   * A count of 0 or an empty text shows no badge.
   */
  badge?: string | number | null
  style?: StyleProp<ViewStyle>
}

export type ButtonGroupProps<Id = string> = {
  items: readonly ButtonGroupItem<Id>[]
  /**
   * Going back to null, undefined or an empty string keeps the last selection instead of clearing
   * it.
   */
  value?: Id | null
  /** With it the caller chooses the selected item; without it the group keeps the choice itself. */
  onChange?: (id: Id) => void
  disabled?: boolean
  isSmall?: boolean
  fullWidth?: boolean
  style?: StyleProp<ViewStyle>
  backgroundColor?: string
  selectedColor?: string
}

/** One of a few choices, side by side. */
export const ButtonGroup = <Id = string>({
  items,
  value,
  onChange,
  disabled = false,
  isSmall = false,
  fullWidth,
  style,
  backgroundColor,
  selectedColor,
}: ButtonGroupProps<Id>) => {
  const { isDark } = useTheme()
  // Keeps the last seen prop beside the chosen id, so that a press isn't undone by a render with
  // the same value.
  const [selection, setSelection] = useState({ value, id: value })
  // Setting state during render makes React render again before it draws the items, so the old
  // selection never shows. Storing the new value makes the condition false the next time, which
  // ends the loop. Example: value 'a', then a press on 'b' without onChange, gives { value: 'a',
  // id: 'b' }; a new value 'c' then gives 'c' for both.
  if (selection.value !== value) {
    // Not a plain falsy check, because 0 is a valid id.
    const isEmpty = value === undefined || value === null || value === ''
    setSelection({ value, id: isEmpty ? selection.id : value })
  }
  // An id that matches no item gives -1, and nothing is highlighted.
  const selectedIndex = items.findIndex(({ id }) => id === selection.id)
  const track = backgroundColor || (isDark ? 'rgba(255,255,255,0.2)' : 'rgba(0,0,0,0.1)')
  return (
    <View
      role="group"
      hitSlop={getTouchMargin(trackHeight)}
      style={[styles.track, fullWidth && styles.fullWidth, { backgroundColor: track }, style]}
    >
      {items.map((item, index) => (
        <Item
          key={String(item.id)}
          item={item}
          isSelected={index === selectedIndex}
          disabled={disabled}
          isSmall={isSmall}
          fullWidth={fullWidth}
          selectedColor={selectedColor}
          onPress={() => (onChange ? onChange(item.id) : setSelection({ value, id: item.id }))}
        />
      ))}
    </View>
  )
}

type ItemProps<Id> = Pick<ButtonGroupProps<Id>, 'selectedColor' | 'fullWidth'> & {
  item: ButtonGroupItem<Id>
  isSelected: boolean
  disabled: boolean
  isSmall: boolean
  onPress: () => void
}

const Item = <Id,>({ item, isSelected, disabled, isSmall, fullWidth, selectedColor, onPress }: ItemProps<Id>) => {
  const theme = useTheme()
  // Disabled wins over selectedColor, so the selected item still stands out but in the theme's
  // disabled colour.
  const selectedFill = disabled ? theme.disabled : selectedColor || theme.primary
  // Undefined leaves the track visible behind the item, and also tells the lines below to use the
  // plain text colours.
  const fill = isSelected ? selectedFill : undefined
  const plainColor = disabled ? theme.textSecondaryColor : theme.textColor
  const color = fill ? getContrastColor(fill) : plainColor
  const touchMargin = getTouchMargin(itemHeight)
  // Only upwards and downwards: the neighbours lie to the left and right, and a margin there would
  // reach into them. The clipped wrapper and the button both get it.
  const touchArea = { top: touchMargin, bottom: touchMargin }
  return (
    <View style={[styles.item, fullWidth && styles.share, item.style]} hitSlop={touchArea}>
      <TouchableButton
        disabled={disabled}
        onPress={onPress}
        rippleColor={disabled ? null : fill && getRippleColor(fill)}
        hitSlop={touchArea}
        aria-selected={isSelected}
        style={styles.button}
      >
        <View style={[styles.content, (isSmall || fullWidth) && styles.narrowContent, { backgroundColor: fill }]}>
          {item.startIcon?.(color)}
          <Typography
            fontSize={isSmall ? 'xs' : 'sm'}
            color={color}
            textAlign="center"
            numberOfLines={1}
            adjustsFontSizeToFit={smallestScale}
            style={styles.label}
          >
            {item.label}
          </Typography>
          {item.endIcon?.(color)}
          {item.badge ? (
            <View style={[styles.badge, { backgroundColor: color }]}>
              <Typography bold textAlign="center" color={fill ?? getContrastColor(color)} style={styles.badgeText}>
                {item.badge}
              </Typography>
            </View>
          ) : null}
        </View>
      </TouchableButton>
    </View>
  )
}

/**
 * Not applied as a height; it only feeds the touch margins here and in trackHeight. A change to
 * the font size or the padding has to be carried over by hand.
 */
const itemHeight = 29
/** A label that is too long shrinks so far before it is cut. */
const smallestScale = 0.6
const trackHeight = itemHeight + 2 * THEME_SPACING
/**
 * Any radius above half the height gives round ends; an item 29 high needs only 14.5.
 */
const pill = 50

const styles = StyleSheet.create({
  track: { flexDirection: 'row', flexGrow: 0, alignSelf: 'center', padding: THEME_SPACING, borderRadius: pill },
  fullWidth: { width: '100%', maxWidth: 800 },
  item: { flexShrink: 1, overflow: 'hidden', borderRadius: pill },
  share: { flex: 1 },
  button: { borderRadius: pill },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: THEME_SPACING,
    paddingHorizontal: THEME_SPACING_4,
    paddingVertical: THEME_SPACING,
    borderRadius: pill,
  },
  // An equal share has its own room: long labels use it.
  narrowContent: { paddingHorizontal: THEME_SPACING_2 },
  label: { flexShrink: 1 },
  badge: { minWidth: 19, padding: 4, borderRadius: 20 },
  badgeText: { fontSize: 10, lineHeight: 11 },
})
