/*
 * Stands between the player's store and the tabs: a spinner while the player loads, an error with
 * retry and exit when that failed, the tabs otherwise. Apart from that, an effect writes the
 * player's name and buttons into the navigation header. The only load it starts itself is the one
 * from the retry.
 */
import type { NavigationProp } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { Spinner } from '#/ui/components/Spinner'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { isPlayerWizardAvailable } from '../wizard/playerForm'
import { HeaderButtons } from './HeaderButtons'
import { usePlayer } from './PlayerContext'

type Props = { navigation: NavigationProp<RouteParams>; children: ReactNode }

/** Shows the tabs of a player once the player is there, and names him in the header. */
export const PlayerDefaultLoader = ({ navigation, children }: Props) => {
  const { featureAccess, sportId, product } = useSdk()
  const { player, onGetPlayer, onExit, isLoading, hasFailed } = usePlayer((store) => ({
    player: store.player,
    onGetPlayer: store.onGetPlayer,
    onExit: store.onExit,
    isLoading: Boolean(store.loadingMap.onGetPlayer),
    hasFailed: Boolean(store.errorMap.onGetPlayer),
  }))
  // The right to create players also decides on editing, and the wizard must be available for the
  // sport and product.
  const canEdit = featureAccess.player.actions.create && isPlayerWizardAvailable(sportId, product)

  useEffect(() => {
    // Until there is a player, this effect leaves the header as it is.
    if (!player) return
    Navigation.onSetOptions(navigation, {
      title: translatePlayer(player),
      headerRight: () => <HeaderButtons player={player} canEdit={canEdit} />,
    })
  }, [navigation, player, canEdit])

  // A forced reload takes the tabs away too, since the loading flag counts here and not whether a
  // player is already present.
  if (!isLoading && !hasFailed) return children
  return (
    <CenterView style={styles.center}>
      {isLoading ? (
        <Spinner />
      ) : (
        <ErrorComponent
          message={translate('player.e_get')}
          onReload={() => onGetPlayer().catch(noOp)}
          onExit={() => onExit()}
        />
      )}
    </CenterView>
  )
}

const styles = StyleSheet.create({ center: { padding: VIEW_SPACING } })
