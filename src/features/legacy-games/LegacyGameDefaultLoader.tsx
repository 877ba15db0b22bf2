/*
 * Decides whether a game's content, a spinner or an error is shown, and keeps the screen's header
 * in step with the game. It reads the store's loading and error maps, reduces them to a few flags,
 * and lets those choose the view. The header is set from an effect because it belongs to the
 * navigator and not to this component's output.
 */
import type { NavigationProp } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { translate as translateApp } from '#/i18n/app'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { Spinner } from '#/ui/components/Spinner'
import { GameViewHeaderButtons } from './GameViewHeaderButtons'
import { useLegacyGame } from './LegacyGameContext'

type Props = {
  /** The screen whose header shows what can be done with the game. */
  navigation: NavigationProp<RouteParams>
  teamId: string
  gameId: string
  children: ReactNode
}

/** Shows the tabs of a game once it is there, and in the header what can be done with it. */
export const LegacyGameDefaultLoader = ({ navigation, teamId, gameId, children }: Props) => {
  const { featureAccess, allTeamsPermissionsMap, lockerModeEnabled } = useSdk()
  // A failed `onInit` always counts as a failure, but a failed `onGetGame` only while there is no
  // game, so a refetch that fails leaves the game on screen.
  const store = useLegacyGame(({ loadingMap, errorMap, ...value }) => ({
    hasGame: Boolean(value.game),
    isOfficial: Boolean(value.game?.officialGameId),
    gameTitle: value.gameTitle,
    isLoading: Boolean(loadingMap.onInit),
    isDeleting: Boolean(loadingMap.onDeleteGame),
    hasFailed: Boolean(errorMap.onInit || (!value.game && errorMap.onGetGame)),
    onInit: value.onInit,
    onDeleteGame: value.onDeleteGame,
  }))
  const { hasGame, isOfficial, gameTitle, isLoading, isDeleting, hasFailed, onDeleteGame } = store
  // All three must hold: the feature's action, the team's game permission and locker mode being
  // off. Otherwise the title is still set, but the header gets no buttons.
  const canChange =
    featureAccess.game.actions.create_old && Boolean(allTeamsPermissionsMap[teamId]?.game) && !lockerModeEnabled

  useEffect(() => {
    // The header stays as it was until the game is ready. Deleting isn't a reason to stop here, as
    // the effect has to run again to disable the buttons.
    if (!hasGame || isLoading || hasFailed) return
    Navigation.onSetOptions(navigation, {
      title: gameTitle || translateApp('event'),
      headerRight: () =>
        canChange ? (
          <GameViewHeaderButtons
            disabledButtons={isDeleting}
            disabledDelete={isOfficial}
            onNavigateEdit={() => Navigation.onNavigate('LegacyGameWizard', { teamId, gameId })}
            onDeleteGame={() => onDeleteGame(teamId, gameId)}
          />
        ) : null,
    })
  }, [
    navigation,
    hasGame,
    isOfficial,
    gameTitle,
    isLoading,
    isDeleting,
    hasFailed,
    canChange,
    teamId,
    gameId,
    onDeleteGame,
  ])

  // Must come before the spinner: after a failed start there is no game, and the check below would
  // then spin with no way to reload. While a reload runs, `isLoading` lets the spinner take over
  // from an old error.
  if (hasFailed && !isLoading) {
    return (
      <CenterView>
        <ErrorComponent
          title={translateApp('error')}
          message={translateApp('game.e_init')}
          onReload={() => store.onInit()}
        />
      </CenterView>
    )
  }
  // The content is also taken down during a deletion and comes back if that ends with the game
  // still held and no start-up failure.
  if (isLoading || isDeleting || !hasGame) {
    return (
      <CenterView>
        <Spinner />
      </CenterView>
    )
  }
  return children
}
