/*
 * Draws one day of a month grid as a pressable cell: a band for the period, a circle with the day
 * number on it, and a row of event dots below. The marks come in as props and are turned into
 * colours here; the cell keeps no state and hands its own `day` to `onDayPress`.
 */
import dayjs from 'dayjs'
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'
import type { Day, RangeBand } from './dateRange'

export type DayDot = { color?: string | null }

type Marks = {
  band: RangeBand | null
  isSelected: boolean
  isToday: boolean
  /** Of the month before or after. */
  isOutside: boolean
  disabled: boolean
}

type Props = Marks & {
  day: Day
  /** Null leaves no room for dots. */
  dots: DayDot[] | null
  onDayPress: (day: Day) => void
}

const greyedColor = '#737373'
const colors = {
  light: { today: '#d4d4d4', band: '#e5e5e5' },
  dark: { today: '#262626', band: '#404040' },
}
const circleSize = 24
const shownDots = 3

/** The colours of the number; the strongest mark wins. */
const useDayColors = ({ band, isSelected, isToday, isOutside, disabled }: Marks) => {
  const { isDark, primary } = useTheme()
  const { today, band: bandColor } = isDark ? colors.dark : colors.light
  // Selected beats today; a day with neither mark gets no circle fill.
  const backgroundColor = isSelected ? primary : isToday ? today : undefined
  // Counts only without a circle fill: a filled circle takes its contrast colour even on a
  // disabled or outside day. Grey wins over the band, and undefined leaves the colour to
  // `Typography`.
  const plainColor = disabled || isOutside ? greyedColor : band ? getContrastColor(bandColor) : undefined
  return { bandColor, backgroundColor, color: backgroundColor ? getContrastColor(backgroundColor) : plainColor }
}

const getBandStyle = (band: RangeBand | null, backgroundColor: string, radius: number): ViewStyle | null => {
  if (!band) return null
  // Only the outer ends of a period are round: 'start' rounds the left side, 'end' the right and
  // 'both' all four corners. Other bands stay square, so that neighbouring days join up.
  const left = band === 'start' || band === 'both' ? radius : 0
  const right = band === 'end' || band === 'both' ? radius : 0
  return {
    backgroundColor,
    borderTopLeftRadius: left,
    borderBottomLeftRadius: left,
    borderTopRightRadius: right,
    borderBottomRightRadius: right,
  }
}

/** One day of the month grid. */
export const DateRangeDay = ({ day, dots, onDayPress, ...marks }: Props) => {
  const { fontScale } = useWindowDimensions()
  const { bandColor, backgroundColor, color } = useDayColors(marks)
  // Grows with the system's text size so that the number still fits: at a font scale of 1.5 the
  // circle is 36 wide.
  const size = circleSize * fontScale
  return (
    <Touchable
      disabled={marks.disabled}
      onPress={() => onDayPress(day)}
      aria-label={dayjs(day).format('LL')}
      aria-selected={marks.isSelected || marks.band !== null}
      aria-disabled={marks.disabled}
      style={[styles.cell, { paddingVertical: dots ? 4 : 8 }]}
    >
      <View style={[styles.band, getBandStyle(marks.band, bandColor, size)]}>
        <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2, backgroundColor }]}>
          <Typography fontSize="xs" color={color}>
            {Number(day.slice(-2))}
          </Typography>
        </View>
      </View>
      {dots && <DayDots dots={dots} />}
    </Touchable>
  )
}

/**
 * Shows three dots at most. An empty list still draws one dot without a colour, so the row keeps
 * its height of 6 (4 and a margin of 1 above and below) and days with and without events line up.
 */
export const DayDots = ({ dots }: { dots: DayDot[] }) => (
  <View style={styles.dots}>
    {dots.length > 0 ? (
      dots
        .slice(0, shownDots)
        .map(({ color }, index) => <View key={index} style={[styles.dot, { backgroundColor: color ?? undefined }]} />)
    ) : (
      <View style={styles.dot} />
    )}
  </View>
)

const styles = StyleSheet.create({
  cell: { flex: 1 },
  /** Overlaps its neighbours, so that no line shows between two days. */
  band: { alignItems: 'center', marginHorizontal: -1 },
  circle: { alignItems: 'center', justifyContent: 'center' },
  dots: { flexDirection: 'row', justifyContent: 'center' },
  dot: { width: 4, height: 4, margin: 1, borderRadius: 2 },
})
