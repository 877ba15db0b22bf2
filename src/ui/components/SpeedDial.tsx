/*
 * Draws a floating button that shows a spinner, runs its single option directly, or opens a menu
 * of options in a window of its own. The open state lives with the button, and the menu is mounted
 * just while it is open, so each opening fades in afresh. Choosing an option first closes the menu
 * and then runs the action after a short delay. Insets and the window height keep the menu clear
 * of the system's bars.
 */
import { cloneElement, useContext, useEffect, useState } from 'react'
import { Animated, Platform, StyleSheet, useWindowDimensions, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useReducedMotion } from '#/platform/reducedMotion'
import { getContrastColor } from '#/ui/theme/colors'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { Backdrop } from './Backdrop'
import { Button, type ColoredIcon } from './Button'
import type { NamedGlyph } from './glyphNames'
import { IconButton } from './IconButton'
import { ModalNative } from './ModalNative'
import { ScrollView } from './ScrollView'
import { SecondTapGuard } from './SecondTapGuard'
import { Spinner } from './Spinner'
import { Typography } from './Typography'
import { ClearSidesContext, type SafeAreaOptions, useSafeArea } from './useSafeArea'

export type SpeedDialOption = {
  id: string
  action: () => void
  /** The label beside the button. */
  text?: string | null
  iconName?: string
  /** Drawn when there is no `iconName`. */
  icon?: ColoredIcon | null
  color?: string | null
}

type Position = { bottom: number; right: number }

export type SpeedDialProps = {
  /** Without options nothing is drawn. */
  options?: SpeedDialOption[] | null
  iconName?: NamedGlyph
  bgColor?: string
  /** Within the screen. */
  positionFab?: Position | { bottom: number; left: number }
  /** Within the window, which the menu covers whole, tab bar included. */
  positionModal?: Position
  /** The insets that the menu keeps clear of. */
  safeAreaProps?: SafeAreaOptions
  loading?: boolean
  /** A single option runs at once. */
  noMenuIfOneOption?: boolean
}

/**
 * Shared default of the button and the menu. One is measured in the screen and the other in the
 * window, so a button above a tab bar needs a `positionModal` of its own for the two to coincide.
 */
const corner: Position = { bottom: 20, right: 20 }
const menuGlyph = 'dots-vertical'
/** iOS opens no other window while the menu still closes. */
const actionDelay = 200
const fadeDuration = 500
/**
 * Browsers have no native animation driver, so there the fade runs in JavaScript.
 */
const useNativeDriver = Platform.OS !== 'web'

/** The floating button of lists and calendars, with its menu. */
export const SpeedDial = ({ positionFab = corner, ...props }: SpeedDialProps) =>
  props.options?.length ? (
    <View style={[styles.floating, positionFab]}>
      <FloatingButton {...props} options={props.options} />
    </View>
  ) : null

/**
 * Options are required from here on, because the outer component has already turned away null and
 * empty lists.
 */
type DialProps = Omit<SpeedDialProps, 'positionFab'> & { options: SpeedDialOption[] }

const FloatingButton = (props: DialProps) => {
  const { options, iconName = menuGlyph, bgColor, loading, noMenuIfOneOption } = props
  const { primary } = useTheme()
  const [isOpen, setIsOpen] = useState(false)
  // Comes after the hooks, which have to run in the same order in every render. Loading goes
  // before the single option and the menu: neither can be pressed meanwhile, and an open menu
  // leaves the screen until loading ends.
  if (loading) {
    // Worked out once, since the spinner's contrast has to be reckoned against the very colour of
    // the disc behind it.
    const color = bgColor || primary
    return (
      <View style={[styles.busy, { backgroundColor: color }]} role="progressbar" aria-busy>
        <Spinner color={getContrastColor(color)} />
      </View>
    )
  }
  // With the flag and one option there is no window to close, so the action runs without the
  // delay. Two options, or one without the flag, open the menu.
  if (noMenuIfOneOption && options.length === 1) {
    // Here `menuGlyph` replaces a missing icon name of the option, not the `iconName` given to the
    // dial.
    const [{ iconName: glyph = menuGlyph, color, text, action }] = options
    return (
      <IconButton
        iconName={glyph}
        color={color || bgColor}
        onPress={() => action()}
        accessibilityLabel={text || undefined}
      />
    )
  }
  return (
    <>
      <IconButton iconName={iconName} color={bgColor} onPress={() => setIsOpen(true)} />
      {isOpen && <Menu {...props} onClose={() => setIsOpen(false)} />}
    </>
  )
}

const Menu = ({
  options,
  bgColor,
  positionModal = corner,
  safeAreaProps,
  onClose,
}: DialProps & { onClose: () => void }) => {
  // Starts anew with each mount. There is no fade out, since closing unmounts the menu at once.
  const opacity = useFadeIn()
  const { height } = useWindowDimensions()
  // Where the screen ends above the system's buttons, so does the menu that covers its floating button.
  const safeAreaBottom = useContext(ClearSidesContext).bottom || safeAreaProps?.safeAreaBottom
  // `safeAreaBottom` stands after the spread so that the value worked out above replaces the one
  // in `safeAreaProps`.
  const { right, bottom } = useSafeArea({ ...safeAreaProps, safeAreaBottom, isWindow: true })
  // Asked for apart from the other insets because it limits the height instead of adding padding.
  // In a window 800 high, with the menu 20 from the bottom and a top inset of 40, the menu may
  // grow to 740; beyond that the options scroll while the close button stays in view.
  const { top } = useSafeArea({ safeAreaTop: true, isWindow: true })
  const run = ({ action }: SpeedDialOption) => {
    // Closing comes first so that the delay below covers the time the window needs to go away, for
    // an action that may open another one.
    onClose()
    // The timer is deliberately not cleared on unmount: `onClose` unmounts this menu, and the
    // action still has to run afterwards.
    setTimeout(action, actionDelay)
  }
  return (
    <ModalNative
      transparent
      animationType="none"
      presentationStyle="overFullScreen"
      statusBarTranslucent
      hardwareAccelerated
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={onClose}
      aria-label={translate('options')}
    >
      <View style={styles.window}>
        <Backdrop opacity={0.7} onPress={onClose} />
        <Animated.View
          style={[
            styles.menu,
            positionModal,
            { opacity, maxHeight: height - positionModal.bottom - top, paddingRight: right, paddingBottom: bottom },
          ]}
        >
          <ScrollView bounces={false} style={styles.options} contentContainerStyle={styles.optionRows}>
            {options.map((option) => (
              <OptionRow key={option.id} option={option} onPress={() => run(option)} />
            ))}
          </ScrollView>
          <SecondTapGuard style={styles.close}>
            <IconButton iconName="close" color={bgColor} onPress={onClose} />
          </SecondTapGuard>
        </Animated.View>
      </View>
    </ModalNative>
  )
}

/**
 * The label and the round button share one `onPress`, so a tap on either chooses the option. With
 * a text, the button is marked as decoration beside it; with neither text nor icon name, the id
 * serves as its name.
 */
const OptionRow = ({ option, onPress }: { option: SpeedDialOption; onPress: () => void }) => {
  const { id, text, iconName, icon } = option
  // Null and an empty string fall back to black, which shows on the white button.
  const color = option.color || '#000000'
  return (
    <View style={styles.row}>
      {text ? (
        <Button variant="ghost" isSmall onPress={onPress} style={styles.label}>
          <Typography color="#ffffff">{text}</Typography>
        </Button>
      ) : null}
      <IconButton
        size={36}
        color="#ffffff"
        iconColor={color}
        iconName={iconName}
        onPress={onPress}
        accessibilityLabel={text || (iconName ? undefined : id)}
        isDecoration={Boolean(text)}
      >
        {!iconName && icon ? <OptionDrawing icon={icon} color={color} /> : null}
      </IconButton>
    </View>
  )
}

/** Icon buttons size what they are given; this one keeps its own size. */
const OptionDrawing = ({ icon, color }: { icon: ColoredIcon; color: string }) => (
  <View style={styles.drawing}>{cloneElement(icon, { color })}</View>
)

const useFadeIn = () => {
  const isMotionReduced = useReducedMotion()
  // Held in state so that later renders get the same value; a new one would put the menu back to
  // transparent.
  const [opacity] = useState(() => new Animated.Value(0))
  // With reduced motion the duration is 0, but the animation still runs, since it is what brings
  // the opacity from 0 to 1. If the setting changes halfway, the old fade stops and the new one
  // goes on from the opacity reached.
  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: 1, duration: isMotionReduced ? 0 : fadeDuration, useNativeDriver })
    fade.start()
    return () => fade.stop()
  }, [opacity, isMotionReduced])
  return opacity
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', zIndex: 9999 },
  busy: { width: 46, height: 46, borderRadius: 23, alignItems: 'center', justifyContent: 'center' },
  window: { flex: 1 },
  menu: {
    position: 'absolute',
    left: 0,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  options: { flexGrow: 0, flexShrink: 1 },
  optionRows: { alignItems: 'flex-end', marginRight: 2 },
  row: { flexDirection: 'row', alignItems: 'center', margin: THEME_SPACING, marginLeft: 0 },
  label: { flexShrink: 1, marginRight: THEME_SPACING },
  drawing: { width: 18, height: 18, alignItems: 'center', justifyContent: 'center' },
  close: { marginTop: THEME_SPACING_2 },
})
