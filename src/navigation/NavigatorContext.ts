import { createContext, useContext } from 'react'
import type { BoundActions } from '#/store/protocol'
import type { NavigatorActions, NavigatorState } from './navigatorStore'

export type NavigatorContextValue = NavigatorState & BoundActions<NavigatorActions>

/** Signals between screens: what has changed and is to be loaded anew, and values for a screen about to open. */
export const NavigatorContext = createContext<NavigatorContextValue>(null as never)

export const useNavigatorContext = () => useContext(NavigatorContext)
