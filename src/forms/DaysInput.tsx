/*
 * Shows the days of the week as round buttons that can each be ticked, with the names of the
 * chosen days below. The first button follows the user's preferred start of the week. The chosen
 * list belongs to the owner: a press builds a new list and passes it to `onChange`, and nothing is
 * kept here.
 */
import { StyleSheet, View } from 'react-native'
import { getDayOfWeekOptions } from '#/model/calendarDates'
import { DayOfWeeks } from '#/model/enums'
import { userPreferences } from '#/session/PreferenceManager'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getTouchMargin } from '#/ui/components/touchArea'
import { getContrastColor } from '#/ui/theme/colors'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { FormControlWrapper } from './FieldFrame'
import type { FormFieldProps } from './fieldProps'

export type DaysInputProps = Pick<FormFieldProps, 'label' | 'isRequired' | 'error' | 'disabled'> & {
  /** In the order in which the days were chosen. */
  value?: DayOfWeeks[] | null
  onChange?: (days: DayOfWeeks[]) => void
  /**
   * Defaults to `disabled`; when given, it alone decides whether the days can be pressed.
   */
  readOnly?: boolean
  /** Without the names of the chosen days. */
  hideSubText?: boolean
  buttonSize?: number
}

/**
 * Has to list the days from Monday on, in the same order as `getDayOfWeekOptions`, because ids and
 * names are paired by index.
 */
const mondayFirst = Object.values(DayOfWeeks)

const getDays = (startOfWeekIso?: number | null) => {
  const days = getDayOfWeekOptions().map(({ label }, index) => ({ id: mondayFirst[index], name: label }))
  // ISO days count from 1, array places from 0. A start of 7 gives 6, so Sunday comes first,
  // followed by Monday to Saturday; without a preference the list begins with Monday.
  const first = (startOfWeekIso ?? 1) - 1
  return [...days.slice(first), ...days.slice(0, first)]
}

/** In Chinese all days begin with "week". */
const getLetter = (name: string) => name.replace('星期', '').charAt(0).toUpperCase()

/** Days of the week. */
export const DaysInput = ({
  value,
  onChange,
  label,
  isRequired,
  error,
  disabled,
  readOnly = disabled,
  hideSubText,
  buttonSize = 32,
}: DaysInputProps) => {
  const { textColor } = useTheme()
  const days = getDays(userPreferences.get<number>('web.global.isoFdow'))
  const chosen = value ?? []
  // Takes the day out or adds it at the end, in a new array either way, so the owner's list isn't
  // changed in place.
  const toggle = (day: DayOfWeeks) =>
    onChange?.(chosen.includes(day) ? chosen.filter((other) => other !== day) : [...chosen, day])
  // The names below the buttons come from filtering `days`, so they read in week order whatever
  // the order of `value`: Friday chosen before Monday still reads Monday, Friday in a week that
  // starts on Monday.
  return (
    <FormControlWrapper {...{ label, isRequired, error }}>
      <View style={styles.days}>
        {days.map(({ id, name }) => {
          const isChosen = chosen.includes(id)
          return (
            <Touchable
              key={id}
              role="checkbox"
              aria-checked={isChosen}
              aria-label={name || id}
              disabled={readOnly}
              onPress={() => toggle(id)}
              hitSlop={getTouchMargin(buttonSize)}
              style={[
                styles.day,
                { width: buttonSize, height: buttonSize, borderRadius: buttonSize / 2, borderColor: textColor },
                isChosen && { backgroundColor: textColor },
              ]}
            >
              <Typography
                allowFontScaling={false}
                fontSize={buttonSize / 2}
                color={isChosen ? getContrastColor(textColor) : textColor}
              >
                {getLetter(name || id || '-')}
              </Typography>
            </Touchable>
          )
        })}
      </View>
      {!hideSubText && chosen.length > 0 && (
        <Typography sub>
          {days
            .filter(({ id }) => chosen.includes(id))
            .map(({ name }) => name)
            .join(', ')}
        </Typography>
      )}
    </FormControlWrapper>
  )
}

const styles = StyleSheet.create({
  days: { flexDirection: 'row', flexWrap: 'wrap', gap: THEME_SPACING_2, marginBottom: THEME_SPACING },
  day: { alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
})
