/*
 * Turns a list of options into rows inside a `Slide`. `OptionRow` picks a divider, a heading or a
 * pressable `ActionRow` by the option's type. A press first asks the owner to close the sheet and
 * runs the action after a short delay, by which time the row may be gone.
 */
import { cloneElement, type ReactNode, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { getReadableColor } from '#/ui/theme/getReadableColor'
import { kvColor } from '#/ui/theme/kvColor'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { ColoredIcon } from './Button'
import { Divider } from './Divider'
import { Icon } from './Icon'
import { Slide } from './Slide'
import { Spinner } from './Spinner'
import { Touchable } from './Touchable'
import { Typography } from './Typography'

export type SlideActionOption = {
  /**
   * Serves as the React key, so it must be unique in the list, dividers and titles included.
   */
  id: string | number
  text?: string | null
  subText?: string | null
  /** Drawn in the row's icon colour; wins over `iconName`. */
  icon?: ColoredIcon | null
  iconName?: string
  /**
   * Wins over the text colour for the icon, in a disabled row too.
   */
  iconColor?: string
  /**
   * An action row passes it through `getReadableColor` first; a title uses it as given.
   */
  color?: string
  /**
   * Without a type the option is an action. Titles and dividers ignore `action`.
   */
  type?: 'title' | 'divider'
  selected?: boolean
  hidden?: boolean
  disabled?: boolean
  /**
   * Puts a spinner in the icon's place and blocks presses.
   */
  loading?: boolean
  /**
   * The sheet stays open, but the action still waits for the delay.
   */
  disabledCloseOnPress?: boolean
  action?: () => void
}

export type SlideActionsProps = {
  isOpen: boolean
  onClose: () => void
  options?: SlideActionOption[] | null
  title?: string | null
  renderHeader?: ReactNode
  renderFooter?: ReactNode
  /** Shown when there are no options. */
  renderEmpty?: ReactNode
}

/** iOS opens no other window, such as an alert, while this one still closes. */
const actionDelay = 100
/**
 * Used for the spinner and for a given `icon` element, so a row keeps its layout when loading
 * starts.
 */
const iconSize = 20

/** A list of actions in a bottom sheet. */
export const SlideActions = ({
  isOpen,
  onClose,
  options,
  title,
  renderHeader,
  renderFooter,
  renderEmpty,
}: SlideActionsProps) => (
  <Slide isOpen={isOpen} onClose={onClose} title={title} renderFooter={renderFooter} disabledKeyboardListener>
    {renderHeader}
    {options?.length
      ? options
          .filter(({ hidden }) => !hidden)
          .map((option) => <OptionRow key={option.id} option={option} onClose={onClose} />)
      : renderEmpty}
  </Slide>
)

type RowProps = { option: SlideActionOption; onClose: () => void }

const OptionRow = ({ option, onClose }: RowProps) => {
  if (option.type === 'divider') return <Divider style={styles.spaced} />
  if (option.type !== 'title') return <ActionRow option={option} onClose={onClose} />
  return (
    <View style={styles.spaced}>
      <Typography bold fontSize="lg" role="heading" color={option.color}>
        {option.text}
      </Typography>
    </View>
  )
}

const ActionRow = ({ option, onClose }: RowProps) => {
  const theme = useTheme()
  const { text, subText, selected, disabled, loading, disabledCloseOnPress, action } = option
  const ownColor = option.color && getReadableColor(option.color, theme)
  // Disabled comes first, then the option's own colour, then the theme's. An empty colour string
  // falls through to the theme's.
  const color = disabled ? theme.disabled : ownColor || theme.textColor
  // A ref, since a second tap can come before the next render and would still see the old value of
  // a state.
  const isWaiting = useRef(false)
  const onPress = () => {
    if (isWaiting.current) return
    isWaiting.current = true
    if (!disabledCloseOnPress) onClose()
    // Not cleared when the row unmounts, and that matters: `onClose` usually takes the sheet away
    // within the delay, and a cleanup would cancel the action with it. The flag is lowered before
    // the action runs, so a row that stays can be pressed again even if the action throws.
    setTimeout(() => {
      isWaiting.current = false
      action?.()
    }, actionDelay)
  }
  return (
    <Touchable
      disabled={loading || disabled}
      onPress={onPress}
      aria-selected={selected}
      style={[styles.row, selected && { backgroundColor: theme.isDark ? kvColor.grey.darker : kvColor.grey.lighter }]}
    >
      <ActionIcon option={option} color={option.iconColor || color} />
      <View style={styles.texts}>
        <Typography color={color}>{text}</Typography>
        {subText ? (
          // Grey on grey would be hard to read.
          <Typography sub color={selected ? theme.textColor : undefined}>
            {subText}
          </Typography>
        ) : null}
      </View>
    </Touchable>
  )
}

const ActionIcon = ({ option, color }: { option: SlideActionOption; color: string }) => {
  const { loading, icon, iconName } = option
  if (loading) return <Spinner size={iconSize} color={color} style={styles.icon} />
  // No empty box is kept, so the text of a row without an icon starts at the row's padding.
  if (!icon && !iconName) return null
  return (
    <View style={styles.icon}>
      {icon ? (
        cloneElement(icon, { color, size: iconSize })
      ) : (
        <Icon name={iconName as string} size="md" color={color} />
      )}
    </View>
  )
}

/**
 * Rows fill the sheet up to a width of 500 and are centred beyond that. `texts` may shrink, so
 * that long texts wrap beside the icon.
 */
const styles = StyleSheet.create({
  spaced: { marginVertical: THEME_SPACING },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 500,
    minHeight: 44,
    marginBottom: 4,
    padding: THEME_SPACING_2,
    borderRadius: 8,
  },
  icon: { marginRight: THEME_SPACING_2 },
  texts: { flexShrink: 1 },
})
