/*
 * Draws the top of the profile: the club's name with season and sport, and the controls for
 * switching sport or account. Both parts read the account's sports from the same hook and share
 * them out by their number. A single sport appears as text in the header, several appear as a
 * picker in the switches. Changes are only reported to the caller, and the new selection returns
 * through the session.
 */
import { StyleSheet, View } from 'react-native'
import { Select } from '#/forms/Select'
import { translateSport } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import type { SportId } from '#/model/enums'
import { useAccountsCount, useClubNames, useCurrentAccountSportValues } from '#/session/accountHooks'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'

const headerHeight = 75

/** The sheet with the sports has to be gone before the whole session changes. */
const sportDelay = 200

type ColorProps = { textColor: string; contrastColor: string }

/** The club, the season and the sport. */
export const ProfileHeader = ({ textColor, contrastColor }: ColorProps) => {
  const { season } = useSdk()
  const clubNames = useClubNames()
  const sports = useCurrentAccountSportValues()
  // With several sports this stays null, because the picker already names the current one; with
  // none there is nothing to name. The subtitle skips missing parts together with their separator:
  // season 'A' and sport 'B' give 'A - B', and without a season just 'B'.
  const sport = sports.length === 1 ? sports[0].label : null
  // The count is used for anything but exactly one club, so an empty list gives the text for 0
  // clubs.
  return (
    <View style={styles.header}>
      <Typography bold fontSize="lg" isTruncated textAlign="center" color={textColor} role="heading">
        {clubNames.length === 1 ? clubNames[0] : translate('x_clubs', { count: clubNames.length })}
      </Typography>
      <Typography fontSize="xs" isTruncated textAlign="center" color={contrastColor}>
        {[season?.name, sport].filter(Boolean).join(' - ')}
      </Typography>
    </View>
  )
}

type SwitchProps = {
  color: string
  disabled: boolean
  onSelectSport: (sportId: SportId) => void
  /**
   * Leaving this out hides the account button, however many accounts there are.
   */
  onPressChangeAccount?: () => void
}

/**
 * Each control appears only when there is something to choose between: more than one sport, or
 * more than one account. The chosen sport is reported after sportDelay and not at once, so until
 * then the button still shows the old one from the session.
 */
export const ProfileAccountSwitches = ({ color, disabled, onSelectSport, onPressChangeAccount }: SwitchProps) => {
  const { sportId } = useSdk()
  const sports = useCurrentAccountSportValues()
  const accountsCount = useAccountsCount()
  return (
    <View style={styles.switches}>
      {sports.length > 1 && (
        <Select
          label={translate('profile.preferences.account.sport')}
          options={sports}
          value={sportId}
          disabledClearable
          isDisabled={disabled}
          onChange={(chosen: SportId) => setTimeout(() => onSelectSport(chosen), sportDelay)}
          renderSelect={(open) => (
            <Button variant="ghost" isSmall color={color} endIconName="menu-down" disabled={disabled} onPress={open}>
              {sportId ? translateSport(sportId) : ''}
            </Button>
          )}
        />
      )}
      {accountsCount > 1 && onPressChangeAccount && (
        <IconButton
          iconName="account-switch"
          variant="ghost"
          isSmall
          color={color}
          disabled={disabled}
          accessibilityLabel={translate('profile.preferences.account.change_club_account')}
          onPress={() => onPressChangeAccount()}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    height: headerHeight,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
  switches: { flexDirection: 'row', alignItems: 'center' },
})
