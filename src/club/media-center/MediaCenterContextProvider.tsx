/*
 * Runs the media center store on the session's client, account and user, and gives its state,
 * actions and status maps to the screens below, together with the list of media centers to choose
 * from.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { MediaCenterContext } from './MediaCenterContext'
import { MediaCenterConfig } from './mediaCenterStore'

export const MediaCenterContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, accountSubscriptionId, mediaCenters, connectedUserId } = useSdk()
  const { state, actions, ...maps } = useLocalStore(MediaCenterConfig, {
    dao,
    accountSubscriptionId,
    mediaCenters,
    connectedUserId,
  })
  return <MediaCenterContext value={{ ...state, ...actions, ...maps, mediaCenters }}>{children}</MediaCenterContext>
}
