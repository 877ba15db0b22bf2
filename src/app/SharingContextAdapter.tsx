import type { ReactNode } from 'react'
import type { APIClient } from '#/api/APIClient'
import { translateUserName } from '#/i18n/labels'
import { useSdk } from '#/session/SdkContext'
import { placeholderProvider } from './placeholderProvider'

type SharingInputs = {
  accountSubscriptionId: string | null
  connectedUserId: string | null
  dao: APIClient
  translateUser: (lastName: string, firstName: string) => string
}

const SharingContextProvider = placeholderProvider<SharingInputs>('SharingContextProvider')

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
