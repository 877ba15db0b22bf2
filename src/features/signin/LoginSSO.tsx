/*
 * Opens the organisation's sign-in page in a web view and watches the addresses it moves to. Once
 * one belongs to this app, its tokens go to the session through onLoginSso. A missing address or a
 * page that can't be loaded shows LoadFailure in place of the page, whereas refused tokens raise
 * an alert; both use the same text and lead back.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/app'
import { getSupportEmail } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { parseLink } from '#/navigation/parseLink'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { alert } from '#/platform/alert'
import { WebView } from '#/platform/webView'
import { useAppContext } from '#/session/AppContext'
import { settings } from '#/settings'
import { Button } from '#/ui/components/Button'
import { Typography } from '#/ui/components/Typography'

const goBack = () => Navigation.onGoBack()

/** Shows the sign-in page of the user's organisation, which ends on an address of this app that carries the tokens. */
export const LoginSSO = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'LoginSSO'>>()
  const { product, productVariant, onLoginSso } = useAppContext()
  const failure = translate('statusFail', { email: getSupportEmail(product, productVariant) })

  // The user returns to the login on pressing the button, after having seen the message.
  const tellFailure = () =>
    alert(translate('login_error_title'), failure, [{ text: translate('login_error_ok'), onPress: goBack }])

  const takeTokens = (address: string) => {
    // The scheme has to be at the very start: a web page that merely carries such an address in
    // its query is passed over.
    if (!address.startsWith(settings.appScheme)) return
    const { query } = parseLink(address)
    const token = query.get('token')
    // An empty or missing token is ignored. The refresh token is optional and becomes null when
    // absent.
    if (token) onLoginSso(token, query.get('refresh') ?? null).catch(tellFailure)
  }

  // Code 0 yields false, so nothing is drawn over the page for it.
  const renderError = (code: number) => code !== 0 && <LoadFailure message={failure} />
  return (
    <ScreenWrapper>
      {params?.url ? (
        <WebView url={params.url} onNavigate={takeTokens} renderError={renderError} />
      ) : (
        <LoadFailure message={failure} />
      )}
    </ScreenWrapper>
  )
}

const LoadFailure = ({ message }: { message: string }) => (
  <CenterView style={styles.failure}>
    <Typography textAlign="center" accessibilityRole="alert">
      {message}
    </Typography>
    <Button borderRadius="full" onPress={goBack}>
      {translate('login_error_ok')}
    </Button>
  </CenterView>
)

const styles = StyleSheet.create({
  failure: { padding: 16, gap: 16 },
})
