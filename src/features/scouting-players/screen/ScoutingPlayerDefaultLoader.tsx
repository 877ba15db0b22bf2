import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { NotFoundError } from '#/api/errors'
import { isOfficialPlayer } from '#/club/scouting-players/scoutingPlayerRecords'
import { translatePlayer } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { useSdk } from '#/session/SdkContext'
import { IconButton } from '#/ui/components/IconButton'
import { Spinner } from '#/ui/components/Spinner'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useScoutingPlayer } from './ScoutingPlayerContext'

/** Shows the tabs once the player is there. The account may rename and edit those that it has entered itself. */
export const ScoutingPlayerDefaultLoader = ({ children }: { children: ReactNode }) => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const canEdit = useSdk().featureAccess.scouting.actions.create_player
  const { player, isLoading, error, onGetPlayer } = useScoutingPlayer((store) => ({
    player: store.rawPlayer,
    isLoading: Boolean(store.loadingMap.onGetPlayer),
    error: store.errorMap.onGetPlayer,
    onGetPlayer: store.onGetPlayer,
  }))
  // What was there before he was loaded anew can still be read without reception.
  const hasFailed = Boolean(error) && (!player || error instanceof NotFoundError)
  useEffect(() => {
    if (!player || isLoading || hasFailed || isOfficialPlayer(player)) return
    Navigation.onSetOptions(navigation, {
      title: translatePlayer(player),
      headerRight: () => (
        <NavigationHeaderWrapper numberMaxOfButtons={2}>
          {canEdit && (
            <IconButton
              variant="ghost"
              iconName="pencil-outline"
              accessibilityLabel={translate('edit')}
              onPress={() => Navigation.onNavigate('ScoutingPlayerWizard', { userId: player.korvelUserId })}
            />
          )}
        </NavigationHeaderWrapper>
      ),
    })
  }, [navigation, player, isLoading, hasFailed, canEdit])

  const failure = Boolean(error) && (
    <ErrorComponent isSmall={!hasFailed} message={translateScouting('player.e_get')} onReload={() => onGetPlayer()} />
  )
  if (isLoading || hasFailed) {
    return <CenterView style={styles.padded}>{isLoading ? <Spinner /> : failure}</CenterView>
  }
  return (
    <>
      {failure && <View style={styles.padded}>{failure}</View>}
      {children}
    </>
  )
}

const styles = StyleSheet.create({ padded: { padding: VIEW_SPACING } })
