/*
 * Shows the session's platform status as a coloured banner with a close button. Colour, icon and
 * text are worked out from the status at each drawing, and the component's own state is just
 * whether it has been closed. Without a status it draws nothing.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { type PlatformStatus, useParseContext } from '#/session/ParseContext'
import { useSdk } from '#/session/SdkContext'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'

/**
 * A status that is missing or unknown gets the orange look, so a new kind of status still shows.
 */
const getLook = (status?: string) => {
  if (status === 'error') return { background: kvColor.red.main, icon: 'alert-outline' } as const
  if (status === 'info') return { background: kvColor.blue.main, icon: 'information-outline' } as const
  return { background: kvColor.orange.main, icon: 'alert-outline' } as const
}

/**
 * Takes the translation first, then the general message, then the app's own text. An empty string
 * counts as missing: with `fr` as the language, an empty French text and the message
 * `Maintenance`, the result is `Maintenance`.
 */
const getText = ({ translations, message }: PlatformStatus, localeShort: string) => {
  // Typed as unknown so that its type is checked before use: anything but a string is passed over
  // and never reaches the text.
  const translation: unknown = translations?.[localeShort]
  return (typeof translation === 'string' && translation) || message || translate('platform_status_warning')
}

/** An operator's notice of an incident; closing it lasts as long as the screen. */
export const PlatformStatusBanner = ({ isFloating = false }: { isFloating?: boolean }) => {
  const { platformStatus } = useParseContext()
  const { localeShort, locale } = useSdk()
  // Not tied to one notice: once closed, the banner also stays away when the status changes, until
  // it is mounted again.
  const [isClosed, setIsClosed] = useState(false)
  if (!platformStatus || isClosed) return null

  const { background, icon } = getLook(platformStatus.status)
  // Derived from the background, so that text and icons stand out on each of the three colours.
  // `pt_BR` as the locale gives `pt` below when there is no short form.
  const foreground = getContrastColor(background)
  return (
    <View
      accessibilityRole="alert"
      style={[styles.banner, { backgroundColor: background }, isFloating && styles.floating]}
    >
      <Icon name={icon} size={22} color={foreground} />
      <Typography fontSize="xs" textAlign="center" color={foreground}>
        {getText(platformStatus, localeShort || locale.replace('_', '-').split('-')[0])}
      </Typography>
      <IconButton
        iconName="close"
        variant="ghost"
        isSmall
        color={foreground}
        style={styles.close}
        accessibilityLabel={translate('close')}
        onPress={() => setIsClosed(true)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  banner: { width: '100%', alignItems: 'center', padding: 8, paddingHorizontal: 32 },
  floating: { marginVertical: 8, borderRadius: 8 },
  close: { position: 'absolute', top: 0, right: 0 },
})
