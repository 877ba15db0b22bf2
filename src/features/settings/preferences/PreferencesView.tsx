/*
 * Lays out the preferences: account, season and language, then the sport, the first day of the
 * week and the way to the menu configuration. Values come partly from the props and partly from
 * the session hooks, and every change goes out through a callback. Choosing a season or a sport
 * changes the session under the screen, so those two callbacks are delayed, while the others are
 * called at once.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ProfileButton } from '#/club/menu/ProfileButton'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import { getDayOfWeekOptions } from '#/model/calendarDates'
import type { SportId } from '#/model/enums'
import { useAccountsCount, useClubNames, useCurrentAccountSportValues } from '#/session/accountHooks'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { Chip } from '#/ui/components/Chip'
import { Heading } from '#/ui/components/Heading'
import { Typography } from '#/ui/components/Typography'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import type { PreferencesProps } from './Preferences'
import { PreferencesLocales } from './PreferencesLocales'

type Props = PreferencesProps & {
  firstDayOfWeek: number
  onSetFirstDayOfWeek: (firstDayOfWeek: number) => void
  /**
   * Blocks the choice of the day and also that of the season, so neither can change while a save
   * is running.
   */
  isSavingFirstDay: boolean
  onSeasonChange: (seasonId: string) => void
}

/** The screen has to be gone, or the sheet closed, before the whole session changes. */
const seasonDelay = 100
/**
 * In milliseconds from the moment of choosing. Nothing is popped for a change of sport, so this
 * wait concerns the sheet alone.
 */
const sportDelay = 200

/**
 * Each block receives the whole props and takes what it needs; the session values they read for
 * themselves.
 */
export const PreferencesView = (props: Props) => (
  <ViewWrapper hasScrollView paperBackground>
    <View style={styles.blocks}>
      <AccountBlock {...props} />
      <SportBlock {...props} />
      <View style={styles.block}>
        <Title>{translate('profile.preferences.date.title')}</Title>
        <Select
          label={translate('profile.preferences.date.first_day_of_week')}
          options={getDayOfWeekOptions()}
          value={props.firstDayOfWeek}
          disabledClearable
          isDisabled={props.isSavingFirstDay}
          onChange={(day: number) => props.onSetFirstDayOfWeek(day)}
        />
      </View>
      <View style={styles.block}>
        <Title>{translate('menu_configuration.menu')}</Title>
        <ProfileButton
          item={{ title: translate('menu_configuration.title'), onPress: props.onNavigateMenuConfiguration }}
        />
      </View>
    </View>
  </ViewWrapper>
)

const Title = ({ children }: { children: ReactNode }) => <Heading color="primary">{children}</Heading>

/**
 * Shows what the account has to offer and leaves out what gives no choice: no button for a single
 * account, no season field without seasons, no club line without names.
 */
const AccountBlock = (props: Props) => {
  const { accountAvailables, profileUserType, seasonId, seasons, locale } = useSdk()
  // Decides whether the button for changing account appears at all. The button can be pressed only
  // if accountAvailables also holds more than one, so with a count of 2 and one available account
  // it is visible but disabled.
  const count = useAccountsCount()
  const clubNames = useClubNames()

  const changeSeason = (chosenId: string) => {
    // Choosing the current season again neither leaves the screen nor reloads anything.
    if (chosenId === seasonId) return
    // Leaving comes first and the change follows 100 ms later. The timer isn't tied to the
    // component, so it still fires after the screen has been unmounted, and the closure keeps the
    // chosen season.
    props.onPopView()
    setTimeout(() => props.onSeasonChange(chosenId), seasonDelay)
  }

  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Title>{translate('profile.preferences.account.title')}</Title>
        <Typography color="sub">{translate('multi_account.x_available_account', { count })}</Typography>
      </View>
      <View style={styles.row}>
        <Chip>{translate(`multi_account.type.${profileUserType === 'player' ? 'player' : 'coach'}`)}</Chip>
        {clubNames.length > 0 && <Typography style={styles.shrink}>{clubNames.join(' - ')}</Typography>}
      </View>
      {count > 1 && (
        <Button
          variant="outlined"
          borderRadius="full"
          disabled={accountAvailables.length <= 1}
          onPress={() => props.onPressChangeAccount()}
        >
          {translate('profile.preferences.account.change_club_account')}
        </Button>
      )}
      {seasons.length > 0 && (
        <Select
          label={translate('season')}
          options={seasons.map(({ id, name }) => ({ value: id, label: name }))}
          value={seasonId}
          disabledClearable
          isDisabled={props.isSavingFirstDay}
          onChange={changeSeason}
        />
      )}
      <PreferencesLocales locale={locale} loading={props.loadingLocale} onChangeLocale={props.onChangeLocale} />
    </View>
  )
}

/**
 * Takes one of three forms: nothing without sports, plain text for a single one, and a select from
 * two upwards.
 */
const SportBlock = ({ onSelectSport }: Pick<Props, 'onSelectSport'>) => {
  const { sportId } = useSdk()
  // The entries serve directly as options of the select, and the first one's label as the text
  // when it is alone.
  const sports = useCurrentAccountSportValues()
  const title = translate('profile.preferences.account.sport')
  // The hooks above have to run before this return, since React needs them in the same order on
  // each render.
  if (sports.length === 0) return null
  if (sports.length === 1) {
    return (
      <View>
        <Title>{title}</Title>
        <Typography color="sub">{sports[0].label}</Typography>
      </View>
    )
  }
  return (
    <Select
      label={title}
      options={sports}
      value={sportId}
      disabledClearable
      onChange={(chosen: SportId) => setTimeout(() => onSelectSport(chosen), sportDelay)}
    />
  )
}

/**
 * The column is centred and at most 800 wide, so a container of 1000 leaves 100 on either side.
 * The rows wrap, and shrink lets long club names break within the line.
 */
const styles = StyleSheet.create({
  blocks: { width: '100%', maxWidth: 800, alignSelf: 'center', gap: 16, paddingBottom: 16 },
  block: { gap: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  shrink: { flexShrink: 1 },
})
