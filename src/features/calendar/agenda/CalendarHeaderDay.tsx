/*
 * Draws one day as a pressable cell with its number in a circle and its dots beneath. It decides
 * nothing about the day: the flags come from the parent, and a press hands the day back.
 */
import dayjs from 'dayjs'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { CalendarDot } from '#/club/calendar/calendarRecords'
import { DayDots } from '#/forms/DateRangeDay'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

type Props = {
  day: string
  isSelected: boolean
  isToday: boolean
  /** Of the month before or after. */
  isOutside?: boolean
  disabled: boolean
  dots?: CalendarDot[]
  onDayPress: (day: string) => void
}

const CIRCLE_SIZE = 24
const todayColors = { light: '#e5e5e5', dark: '#262626' }
/**
 * One shared array, so a day without dots passes the same reference at each render.
 */
const noDots: CalendarDot[] = []

/** One day of the week strip or the month grid. */
export const CalendarHeaderDay = ({ day, isSelected, isToday, isOutside, disabled, dots, onDayPress }: Props) => {
  const { isDark, primary } = useTheme()
  // The circle grows with the text: at a font scale of 1.5 it measures 24 × 1.5 = 36.
  const size = CIRCLE_SIZE * useWindowDimensions().fontScale
  // A day of another month looks disabled but can still be pressed.
  const isGreyed = disabled || isOutside
  // Selection wins over today, so a selected today takes the primary colour.
  const markColor = isSelected ? primary : isToday ? todayColors[isDark ? 'dark' : 'light'] : undefined
  const circleColor = isGreyed ? undefined : markColor
  // A plain day has no circle and leaves this undefined, so the number keeps the default text
  // colour.
  const numberColor = isGreyed ? kvColor.disabled : circleColor && getContrastColor(circleColor)
  return (
    <Touchable
      disabled={disabled}
      onPress={() => onDayPress(day)}
      aria-label={dayjs(day).format('LL')}
      aria-selected={isSelected}
      style={styles.cell}
    >
      <View
        style={[styles.circle, { width: size, height: size, borderRadius: size / 2, backgroundColor: circleColor }]}
      >
        <Typography fontSize="xs" color={numberColor}>
          {Number(day.slice(-2))}
        </Typography>
      </View>
      <DayDots dots={dots ?? noDots} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', gap: 1, padding: THEME_SPACING },
  circle: { alignItems: 'center', justifyContent: 'center' },
})
