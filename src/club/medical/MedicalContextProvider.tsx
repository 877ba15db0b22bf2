/*
 * Runs the medical store on the session's client, language, sport, account and rights, and offers
 * its state and actions to the medical screens through a store context.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { MedicalContext } from './MedicalContext'
import { medicalCtxActions } from './medicalStore'

export const MedicalContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, locale, translateLocale, sportId, accountSubscriptionId, ...user } = useSdk()
  const { connectedUserId, acls, visibleTeamIds, featureAccess } = user
  // Goes to the store as a prop and to the screens as a value, so both follow the same right.
  const havePartnerAccess = featureAccess.medical.partnerProvider
  const { state, actions, ...maps } = useLocalStore(medicalCtxActions, {
    dao,
    locale,
    translateLocale,
    sportId,
    accountSubscriptionId,
    connectedUserId,
    acls,
    visibleTeamIds,
    havePartnerAccess,
  })
  return (
    <StoreProvider context={MedicalContext} value={{ ...state, ...actions, ...maps, havePartnerAccess }}>
      {children}
    </StoreProvider>
  )
}
