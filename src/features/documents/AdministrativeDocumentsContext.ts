import { createContext } from 'react'

export type AdministrativeDocumentsContextValue = {
  /** Consents not yet accepted and electronic signatures not yet completed. */
  consentsToSign: { count: number }
}

export const AdministrativeDocumentsContext = createContext<AdministrativeDocumentsContextValue>({
  consentsToSign: { count: 0 },
})
