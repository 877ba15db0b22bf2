/*
 * Resolves a user id from the route to a player, shows a spinner meanwhile, and then hands over to
 * the player details screen. The effect waits for the lazy list of players, and the effect event
 * does the navigation with the newest users map.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { type TeamSeasonPlayer, usePlayers } from '#/club/players/PlayersContext'
import { translatePlayer } from '#/i18n/labels'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { Spinner } from '#/ui/components/Spinner'

/** Opens a player of whom only the user is known. */
export const UserPlayerDetailsRoot = () => {
  const { userId, initialRouteName } = useRoute<RouteProp<RouteParams, 'UserPlayerDetails'>>().params
  const { usersMap, onLazyGetPlayers } = usePlayers(({ usersMap, onLazyGetPlayers }) => ({
    usersMap,
    onLazyGetPlayers,
  }))

  // As an effect event this reads the current usersMap and initialRouteName without making them
  // effect dependencies, so a changed map doesn't start the search again.
  const open = useEffectEvent((loadedPlayer?: TeamSeasonPlayer) => {
    // The freshly loaded entry wins over the map; if neither knows the user, the user id itself is
    // passed on as the player id.
    const player = loadedPlayer ?? usersMap[userId]
    Navigation.onReplace('PlayerDetails', {
      playerId: player?.playerId ?? userId,
      label: translatePlayer(player),
      initialRouteName,
    })
  })
  useEffect(() => {
    // Cleared on unmount or when the user id changes, so that a late answer doesn't navigate for a
    // screen that is gone.
    let isShown = true
    const openIfShown = (player?: TeamSeasonPlayer) => {
      if (isShown) open(player)
    }
    // A failed load still opens the details, with what usersMap holds.
    onLazyGetPlayers().then(
      (players) => openIfShown(players?.find((player) => player.userId === userId)),
      () => openIfShown(),
    )
    return () => {
      isShown = false
    }
  }, [onLazyGetPlayers, userId])

  return (
    <CenterView>
      <Spinner />
    </CenterView>
  )
}
