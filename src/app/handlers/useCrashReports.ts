/*
 * Reports to the crash service who is signed in and which screens were opened. One effect sets the
 * user upon connection; another listens to the navigation container and turns its root state into
 * a breadcrumb of screen names, with a title only for games.
 */
import { NavigationContainerRefContext, type NavigationState, type PartialState } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent } from 'react'
import { decodeToken } from '#/api/decodeToken'
import { leaveBreadcrumb, setCrashReportUser } from '#/platform/crashReporting'
import { useAppContext } from '#/session/AppContext'

type State = NavigationState | PartialState<NavigationState>

/**
 * A partial state may lack its index; the last route, the top of a stack, then counts as the
 * focused one.
 */
const getFocusedRoute = ({ routes, index = routes.length - 1 }: State) => routes[index]

/** Other titles may name a person, or what somebody suffers from. */
const routesOfGames = ['Game', 'LegacyGame']

/** "2. Navigate to: Game (Harbour Town - Northshore) - Lineup" */
export const describeNavigation = (state: State) => {
  const route = getFocusedRoute(state)
  if (!route?.name) return null
  const { label } = (route.params ?? {}) as { label?: unknown }
  // Goes one level down only: a navigator nested inside the inner route isn't named.
  const inner = route.state && getFocusedRoute(route.state)
  const title = label && routesOfGames.includes(route.name) ? ` (${label})` : ''
  return `${state.index}. Navigate to: ${route.name}${title}${inner ? ` - ${inner.name}` : ''}`
}

/** Tells the crash reports who the user is and where he has been. */
export const useCrashReports = () => {
  const { accountStatus, connectedUserId, dao } = useAppContext()
  const container = useContext(NavigationContainerRefContext)

  const isConnected = accountStatus === 'connected'
  // Reads the id and the token when it is called, so a later change of either doesn't set the user
  // again while the connection lasts.
  const setUser = useEffectEvent(() =>
    setCrashReportUser({ id: connectedUserId ?? undefined, qlUsername: decodeToken(dao.token)?.qlUserName }),
  )
  useEffect(() => {
    if (isConnected) setUser()
  }, [isConnected])

  // The effect returns what `addListener` gives, so the listener is removed when the container
  // changes or the component unmounts.
  useEffect(
    () =>
      container?.addListener('state', () => {
        const state = container.getRootState()
        const message = state && describeNavigation(state)
        if (message) leaveBreadcrumb('navigation', message)
      }),
    [container],
  )
}
