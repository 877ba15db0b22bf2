/*
 * Shows either the wizard for adding licensed players or a centred refusal with a button to leave.
 * canManageLicensees decides, from the club's federation, the feature access and the sport in the
 * SDK context. The check runs again on each render, so a change in that context can swap one view
 * for the other.
 */
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { CenterView } from '#/navigation/views/CenterView'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { SafeArea } from '#/ui/components/SafeArea'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_4 } from '#/ui/theme/spacing'
import { canManageLicensees } from '../list/playerActions'
import { PlayerAddOfficialXRF } from './PlayerAddOfficialXRF'

/**
 * Serves the wizard as both its done and its back callback, so finishing and giving up both pop
 * the screen. Defined outside the component, it stays the same function across renders.
 */
const leave = () => Navigation.onPop()

/** Adds players whom the federation has licensed for the club to one of its teams. */
export const PlayerAddOfficialRoot = () => {
  // The club may be missing; the check below then gets undefined as the federation.
  const { club, featureAccess, sportId } = useSdk()
  return (
    <ScreenWrapper haveNoHeader>
      {canManageLicensees(club?.federation, featureAccess, sportId) ? (
        <PlayerAddOfficialXRF onNavigateDone={leave} onNavigateBack={leave} />
      ) : (
        <SafeArea isFullScreen>
          <CenterView style={styles.refusal}>
            <Typography textAlign="center">{translate('player_add_official.no_acl_or_federation')}</Typography>
            <Button variant="outlined" borderRadius="full" onPress={leave}>
              {translate('leave')}
            </Button>
          </CenterView>
        </SafeArea>
      )}
    </ScreenWrapper>
  )
}

const styles = StyleSheet.create({ refusal: { gap: THEME_SPACING_4, padding: THEME_SPACING_4 } })
