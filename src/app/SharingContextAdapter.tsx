/*
 * Feeds the sharing provider from the session, so that it receives its account, user, data access
 * and naming as plain props.
 */
import type { ReactNode } from 'react'
import { SharingContextProvider } from '#/club/sharing/SharingContextProvider'
import { translateUserName } from '#/i18n/labels'
import { useSdk } from '#/session/SdkContext'

/**
 * Defined outside the component, so its identity stays the same across renders. The last name
 * comes first.
 */
const translateUser = (lastName: string, firstName: string) => translateUserName({ lastName, firstName })

export const SharingContextAdapter = ({ children }: { children: ReactNode }) => {
  const { accountSubscriptionId, connectedUserId, dao } = useSdk()
  return (
    <SharingContextProvider
      accountSubscriptionId={accountSubscriptionId}
      connectedUserId={connectedUserId}
      dao={dao}
      translateUser={translateUser}
    >
      {children}
    </SharingContextProvider>
  )
}
