import { type RouteProp, useRoute } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { PageView } from '#/platform/pageView'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { settings } from '#/settings'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { useTheme } from '#/ui/theme/useTheme'
import { buildAnalyticsAddress } from './analyticsAddress'

/** The analysis of a game, on a page of the analytics site. */
export const GameAnalyticsRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'LegacyGameAnalytics'>>()
  const { dao } = useSdk()
  const { background } = useTheme()
  const address = buildAnalyticsAddress(params, settings.analyticsUri, dao.token)
  return (
    <ScreenWrapper>
      {address ? (
        <PageView
          url={address}
          backgroundColor={background.default}
          onMessage={noOp}
          renderLoading={() => (
            <CenterView style={[StyleSheet.absoluteFill, { backgroundColor: background.default }]}>
              <Spinner />
            </CenterView>
          )}
          renderError={() => <Unavailable />}
        />
      ) : (
        <Unavailable />
      )}
    </ScreenWrapper>
  )
}

const Unavailable = () => (
  <View style={styles.message}>
    <Typography textAlign="center">{translate('game_analytics.error_web_view')}</Typography>
  </View>
)

const styles = StyleSheet.create({ message: { padding: 16 } })
