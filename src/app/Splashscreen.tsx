/*
 * Fills the screen while there is nothing to navigate to. hasProfileFailed is asked first: a
 * failed profile gets an explanation with ways out, and otherwise a session at work gets the
 * loading view. ProfileFailure reads the session itself and acts on it through onInitApplication
 * and onLogout.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { translate as translateApp } from '#/i18n/app'
import { getSupportEmail, translate } from '#/i18n/toolkit'
import { PlatformStatusBanner } from '#/navigation/views/PlatformStatusBanner'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { alert } from '#/platform/alert'
import { useAppContext } from '#/session/AppContext'
import { Button } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { SafeArea } from '#/ui/components/SafeArea'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'
import { SplashscreenIcon } from './SplashscreenIcon'
import { SplashscreenLoading } from './SplashscreenLoading'
import { hasProfileFailed } from './screenGroup'

/** Shown while the session has no screens yet: at work, or stuck on a profile that it cannot use. */
export const Splashscreen = () => {
  const session = useAppContext()
  const { accountStatus, product, productVariant } = session
  const background = useTheme().background.default
  // Null means that no status is known yet. With any other status and no failure, just the
  // background is drawn.
  const isLoading = accountStatus === null || accountStatus === 'processing'
  return (
    <ScreenWrapper navigationColor={background} statusColor={background}>
      <SafeArea isFullScreen style={{ backgroundColor: background }}>
        {hasProfileFailed(session) ? (
          <ProfileFailure background={background} />
        ) : (
          isLoading && <SplashscreenLoading product={product} variant={productVariant} />
        )}
      </SafeArea>
    </ScreenWrapper>
  )
}

/**
 * Explains the failure, with a retry where one is offered, a logout in either case and the
 * technical details behind the bug button.
 */
const ProfileFailure = ({ background }: { background: string }) => {
  const { errorMap, product, productVariant, isQA, dao, onInitApplication, onLogout } = useAppContext()
  // An error from processing the profile rules out a retry. The text then speaks of the
  // configuration, and logging out turns from an underlined into an outlined button, as the main
  // way on.
  const canRetry = !errorMap.onProcessProfile
  const email = getSupportEmail(product, productVariant)
  const showDetails = () => {
    // An error from fetching comes before one from processing. Without either, the last line of
    // the alert stays blank instead of reading "undefined".
    const failure = errorMap.onGetProfile ?? errorMap.onProcessProfile ?? ''
    alert('Error info', `Env: ${isQA ? 'QA' : 'PROD'}\nDao: ${dao.baseUri}\n${failure}`)
  }
  return (
    <>
      <ScrollView contentContainerStyle={styles.column}>
        <SplashscreenIcon product={product} variant={productVariant} />
        <View style={styles.space} />
        <PlatformStatusBanner isFloating />
        <Icon name="alert-circle-outline" size={32} style={styles.icon} />
        <Typography textAlign="center" accessibilityRole="alert">
          {translateApp(canRetry ? 'app_init.error_getting_profile' : 'app_init.error_config_profile', { email })}
        </Typography>
        {canRetry && (
          <Button
            variant="contained"
            borderRadius="full"
            startIconName="sync"
            style={styles.retry}
            onPress={() => onInitApplication()}
          >
            {translate('retry')}
          </Button>
        )}
        <View style={styles.space} />
        <Button
          variant={canRetry ? 'underline' : 'outlined'}
          borderRadius="full"
          style={styles.button}
          onPress={() => onLogout()}
        >
          {translateApp('logout')}
        </Button>
      </ScrollView>
      <IconButton
        iconName="bug"
        variant="ghost"
        isSmall
        color={getContrastColor(background)}
        style={styles.details}
        accessibilityLabel="Error info"
        onPress={showDetails}
      />
    </>
  )
}

/**
 * flexGrow lets the column fill the height, so its content is centred when short and scrolls when
 * long. The details button lies outside the scroll view and stays in place.
 */
const styles = StyleSheet.create({
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  space: { height: 32 },
  icon: { marginBottom: 8 },
  button: { minWidth: 200 },
  retry: { minWidth: 200, marginTop: 12 },
  details: { alignSelf: 'center', marginBottom: 12 },
})
