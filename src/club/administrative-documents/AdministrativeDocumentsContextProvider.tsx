/*
 * Keeps the documents store for the signed-in user and hands its state, actions and maps to the
 * children as one context value. Once the account is connected, it also asks, after a delay, what
 * still waits for the user.
 */
import { type ReactNode, useEffect } from 'react'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { AdministrativeDocumentsContext } from './AdministrativeDocumentsContext'
import { administrativeDocumentsContextConfig } from './administrativeDocumentsStore'

/** The first screen loads before the count does. */
const countDelay = 1000

export const AdministrativeDocumentsContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, locale, connectedUserId, accountStatus } = useSdk()
  const { state, actions, ...maps } = useLocalStore(administrativeDocumentsContextConfig, {
    dao,
    locale,
    connectedUserId,
  })
  const { onGetAllConsentsToSign } = actions
  // Also in another language, with which the store begins anew.
  useEffect(() => {
    if (accountStatus !== 'connected') return
    // The action rejects on failure, and without the catch that would be an unhandled rejection.
    const timer = setTimeout(() => onGetAllConsentsToSign().catch(noOp), countDelay)
    // A change of status or language within the delay, or unmounting, cancels the pending count.
    return () => clearTimeout(timer)
  }, [accountStatus, locale, onGetAllConsentsToSign])
  return (
    <AdministrativeDocumentsContext value={{ ...state, ...actions, ...maps }}>
      {children}
    </AdministrativeDocumentsContext>
  )
}
