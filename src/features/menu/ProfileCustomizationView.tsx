/*
 * Offers the entries for customizing the app and handles the choice of a theme on the spot.
 * Notifications and preferences are passed on to the caller, whereas the theme entry opens a sheet
 * held in local state. That sheet lists the colour schemes and, if the account has a theme of its
 * own, puts a switch for it on top. The chosen values live in the theme context, so this view
 * stores nothing but whether the sheet is open.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Chip } from '#/ui/components/Chip'
import { Divider } from '#/ui/components/Divider'
import { Icon } from '#/ui/components/Icon'
import { SlideActions } from '#/ui/components/SlideActions'
import { Switch } from '#/ui/components/Switch'
import { Typography } from '#/ui/components/Typography'
import { useTheme } from '#/ui/theme/useTheme'
import { ExtraMenuSection } from './ExtraMenuSection'
import type { ExtraMenuId } from './extraMenus'
import { getThemeOptions } from './getThemeOptions'

type Props = {
  /**
   * Listing 'Theme' here also takes away the way to the sheet, which is opened by that entry
   * alone.
   */
  disabledMenuItems: readonly ExtraMenuId[]
  onNavigateExtraMenu: (id: ExtraMenuId) => void
  disabled: boolean
}

/**
 * The navigation callback is taken out of the props; what remains, disabledMenuItems and disabled,
 * is exactly what the section needs from the caller.
 */
export const ProfileCustomizationView = ({ onNavigateExtraMenu, ...props }: Props) => {
  // An account without a theme has no profileTheme, and the sheet then shows the colour schemes
  // without the switch.
  const { colorSchemeMode, onChangeApparence, profileTheme } = useTheme()
  const [isThemeOpen, setIsThemeOpen] = useState(false)
  return (
    <>
      <ExtraMenuSection
        {...props}
        title="profile.customization"
        ids={['Notifications', 'Preferences', 'Theme']}
        onPress={(id) => (id === 'Theme' ? setIsThemeOpen(true) : onNavigateExtraMenu(id))}
      />
      <SlideActions
        isOpen={isThemeOpen}
        onClose={() => setIsThemeOpen(false)}
        title={translate('profile.theme.title')}
        renderHeader={profileTheme && <AccountThemeSwitch />}
        options={getThemeOptions(colorSchemeMode, onChangeApparence)}
      />
    </>
  )
}

/** Switches to the club's own colours, unless they can hardly be read. */
const AccountThemeSwitch = () => {
  // When the colours contrast too little, the switch shows off and is disabled, but the saved
  // choice isn't touched. With profileThemeEnabled true and isUnreadable true the value is false;
  // it turns on again by itself as soon as the contrast suffices.
  const { profileThemeEnabled, alertConstrastProfileTheme: isUnreadable, onSetProfileThemeEnabled } = useTheme()
  const label = translate('profile.theme.use_account_theme')
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <View style={styles.switch}>
          <Switch
            value={profileThemeEnabled && !isUnreadable}
            label={label}
            disabled={isUnreadable}
            onPress={(isEnabled) => onSetProfileThemeEnabled(isEnabled)}
            switchProps={{ accessibilityLabel: label }}
          />
          <Chip size="xs">{translate('beta')}</Chip>
        </View>
        <AccountThemeSwatch />
      </View>
      {isUnreadable && (
        <View style={styles.warning}>
          <Icon name="alert" />
          <Typography italic textAlign="center" style={styles.shrink}>
            {translate('profile.theme.account_theme_constast')}
          </Typography>
        </View>
      )}
      <Divider />
    </View>
  )
}

/**
 * A small round preview: the main colour fills the upper half, and the lower half is split into
 * the secondary colour on the left and the paper colour on the right.
 */
const AccountThemeSwatch = () => {
  // The theme's current colours step in when the account's theme lacks one, and also when it holds
  // an empty string, because of ||.
  const { profileTheme, primary, secondary, background } = useTheme()
  return (
    <View style={[styles.swatch, { borderColor: background.default }]}>
      <View style={[styles.half, { backgroundColor: profileTheme?.mainColor || primary }]} />
      <View style={[styles.half, styles.quarters]}>
        <View style={[styles.half, { backgroundColor: profileTheme?.secondaryColor || secondary }]} />
        <View style={[styles.half, { backgroundColor: background.paper }]} />
      </View>
    </View>
  )
}

/**
 * The radius of 18 is just over half of 35, which makes the swatch a full circle, and the hidden
 * overflow cuts the square halves to that shape. The halves stack vertically, as React Native lays
 * out children in a column by default; quarters overrides this with a row.
 */
const styles = StyleSheet.create({
  header: { gap: 8, marginBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  switch: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 4 },
  warning: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  shrink: { flexShrink: 1 },
  swatch: { width: 35, height: 35, borderWidth: 1, borderRadius: 18, overflow: 'hidden' },
  half: { flex: 1 },
  quarters: { flexDirection: 'row' },
})
