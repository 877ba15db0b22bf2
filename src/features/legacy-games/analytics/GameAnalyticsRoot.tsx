/*
 * Opens the analysis page of a game inside the app. The route's params are made into an address on
 * the analytics site, that address is signed, and only the signed one is loaded. Each stage has
 * its own view: a message when no address can be built, a spinner until the signature is there,
 * then the page.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { PageView } from '#/platform/pageView'
import { noOp } from '#/session/PreferenceManager'
import { useSignedAddress } from '#/session/useSignedAddress'
import { settings } from '#/settings'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { useTheme } from '#/ui/theme/useTheme'
import { type AnalyticsPage, buildAnalyticsAddress, signAnalyticsAddress } from './analyticsAddress'

/** The analysis of a game, on a page of the analytics site. */
const GameAnalytics = (page: AnalyticsPage) => {
  const { background } = useTheme()
  const address = buildAnalyticsAddress(page, settings.analyticsUri)
  // Called even when there is no address, because hooks must run in the same order on each render
  // and so can't follow the early returns.
  const signedAddress = useSignedAddress(address, signAnalyticsAddress)
  // Used both before the page exists and while it loads, so the spinner doesn't change between the
  // two.
  const renderLoading = () => (
    <CenterView style={[StyleSheet.absoluteFill, { backgroundColor: background.default }]}>
      <Spinner />
    </CenterView>
  )
  // Checked before the signature, so that an address that can't be built shows the message and not
  // a spinner.
  if (!address) return <Unavailable />
  if (!signedAddress) return renderLoading()
  return (
    <PageView
      url={signedAddress}
      backgroundColor={background.default}
      onMessage={noOp}
      renderLoading={renderLoading}
      renderError={() => <Unavailable />}
    />
  )
}

export const GameAnalyticsRoot = () => {
  // The route can name the page by a ready url or by the game's id, with a player's id beside it.
  const { url, gameId, playerId } = useRoute<RouteProp<RouteParams, 'LegacyGameAnalytics'>>().params
  return (
    <ScreenWrapper>
      <GameAnalytics url={url} gameId={gameId} playerId={playerId} />
    </ScreenWrapper>
  )
}

const Unavailable = () => (
  <View style={styles.message}>
    <Typography textAlign="center">{translate('game_analytics.error_web_view')}</Typography>
  </View>
)

const styles = StyleSheet.create({ message: { padding: 16 } })
