/*
 * Renders one licensee as a row: name, a line of details, chips for the teams and a checkbox. The
 * row keeps no state; whether it is selected or disabled comes from the list, and a press on the
 * texts or on the box calls the same onSwitch. The details are joined from whichever values the
 * licensee has.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import type { LicensedPlayer } from '#/api/services/players'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { useToday } from '#/session/useToday'
import { Checkbox } from '#/ui/components/Checkbox'
import { Chip } from '#/ui/components/Chip'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'

type Props = {
  licensee: LicensedPlayer
  teams?: TeamSeasonPlayer['teams']
  isSelected: boolean
  /**
   * Set by the list when the limit is reached and this licensee isn't among the chosen; it pales
   * the row and blocks both ways of switching.
   */
  isDisabled: boolean
  onSwitch: () => void
}

const describe = ({ licenseNumber, birthDate, gender }: LicensedPlayer, today: string) => {
  // Counts completed years: born on 2005-03-01, a player is still 18 on 2024-02-29. Without a
  // birth date the result is meaningless, but it goes unused, because the entry below is then
  // dropped.
  const age = translate('x_years', { count: dayjs(today).diff(birthDate, 'year') })
  // Missing values are filtered out before joining, so no stray separator remains. With nothing
  // but a gender, the line is just its label.
  return [
    licenseNumber && translate('x_license_number_short', { number: licenseNumber }),
    birthDate && `${dayjs(birthDate).format('L')} (${age})`,
    gender && translate(`gender.${gender}`),
  ]
    .filter(Boolean)
    .join(' - ')
}

export const PlayerAddOfficialXRFItem = ({ licensee, teams = [], isSelected, isDisabled, onSwitch }: Props) => {
  const name = translateUserName(licensee)
  // Passed into describe, so that the age follows the day the hook gives.
  const today = useToday()
  // The box carries the name as its accessibility label, since the texts beside it are hidden from
  // assistive technology.
  return (
    <View style={[CENTER_ROW, styles.row, isDisabled && styles.pale]}>
      {/* Screen readers and keyboards find the box alone. */}
      <Touchable
        role="none"
        accessible={false}
        focusable={false}
        disabled={isDisabled}
        onPress={onSwitch}
        style={styles.texts}
      >
        <Typography bold color={isSelected ? 'primary' : undefined}>
          {name}
        </Typography>
        <Typography sub fontSize="xs">
          {describe(licensee, today)}
        </Typography>
        {teams.length > 0 && (
          <View style={styles.teams}>
            {teams.map(({ teamId, teamName }) => (
              <Chip key={teamId} size="xs" variant="outlined">
                {teamName}
              </Chip>
            ))}
          </View>
        )}
      </Touchable>
      <View style={styles.box}>
        <Checkbox checked={isSelected} disabled={isDisabled} onValueChange={onSwitch} accessibilityLabel={name} />
      </View>
    </View>
  )
}

/**
 * The texts take the width that the fixed box leaves, which keeps the boxes of the rows in one
 * column however long a name is.
 */
const styles = StyleSheet.create({
  row: { gap: THEME_SPACING_2, paddingHorizontal: THEME_SPACING_4 },
  pale: { opacity: 0.5 },
  texts: { flex: 1, justifyContent: 'center', minHeight: 56, paddingVertical: THEME_SPACING },
  box: { width: 24 },
  teams: { flexDirection: 'row', flexWrap: 'wrap', gap: THEME_SPACING, marginTop: THEME_SPACING },
})
