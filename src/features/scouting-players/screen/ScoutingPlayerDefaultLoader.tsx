/*
 * Stands between the player store and the tabs. While a load runs or after it has failed, a cover
 * with a spinner or a retry lies over the content. The tabs are rendered as soon as there is a
 * player and stay mounted during later reloads. Once loading has succeeded, the screen header is
 * set for players who are not official.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { isOfficialPlayer } from '#/club/scouting-players/isOfficialPlayer'
import { translatePlayer } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { CoveredContent } from '#/navigation/views/CoveredContent'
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
  // The right to create players also decides whether the edit button appears.
  const canEdit = useSdk().featureAccess.scouting.actions.create_player
  // Both maps are reduced to booleans: what exactly failed does not matter here, as one message
  // covers it.
  const { player, isLoading, hasFailed, onGetPlayer } = useScoutingPlayer((store) => ({
    player: store.rawPlayer,
    isLoading: Boolean(store.loadingMap.onGetPlayer),
    hasFailed: Boolean(store.errorMap.onGetPlayer),
    onGetPlayer: store.onGetPlayer,
  }))
  useEffect(() => {
    // The header waits for a finished load, so it is not renamed from a record that is being
    // replaced. For an official player it is left untouched.
    if (!player || isLoading || hasFailed || isOfficialPlayer(player)) return
    Navigation.onSetOptions(navigation, {
      title: translatePlayer(player),
      // The button keeps the player of this run of the effect, which is why the player is among
      // the dependencies: after a reload the header is built again.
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

  // Loading is checked before failure, so a retry shows the spinner even if the old error is still
  // held. On the first load there is a cover and nothing beneath it.
  return (
    <CoveredContent
      cover={
        (isLoading || hasFailed) && (
          <CenterView style={styles.padded}>
            {isLoading ? (
              <Spinner />
            ) : (
              <ErrorComponent message={translateScouting('player.e_get')} onReload={() => onGetPlayer()} />
            )}
          </CenterView>
        )
      }
    >
      {player && children}
    </CoveredContent>
  )
}

const styles = StyleSheet.create({ padded: { padding: VIEW_SPACING } })
