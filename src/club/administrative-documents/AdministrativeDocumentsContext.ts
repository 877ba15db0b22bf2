import { createContext } from 'react'
import type { Consent, SignatureProcedure, SignatureProcedures } from '#/api/services/notes'
import type { StoreValue } from '#/store/useLocalStore'

export type AdministrativeDocumentsState = {
  /** Consents not yet accepted and electronic signatures not yet completed. */
  consentsToSign: { count: number; consentIds: string[]; signatureIds: string[] }
  /** The accepted ones too. */
  consents: Consent[]
  /** Of all loaded pages, newest first. */
  signatures: SignatureProcedure[]
  /** The last one that is loaded, from 0. */
  signaturePage: number
  signatureTotalPages: number
}

/** The loads reject on failure; the lazy ones ask only for what isn't there yet. */
export type AdministrativeDocumentsActions = {
  onGetAllConsentsToSign: () => AdministrativeDocumentsState['consentsToSign']
  onGetClassicConsents: () => { consents: Consent[] }
  onLazyGetClassicConsents: (isForced?: boolean) => void
  onGetElectronicSignatures: (page?: number) => Pick<SignatureProcedures, 'eSignatureProcedures' | 'totalPages'>
  onLazyGetElectronicSignatures: (page?: number, isForced?: boolean) => void
  onClassicConsentsAccepted: (consentId: string) => void
  onElectronicSignaturesAccepted: (signatureId: string) => void
}

export type AdministrativeDocumentsValue = StoreValue<AdministrativeDocumentsState, AdministrativeDocumentsActions>

export const noDocuments: AdministrativeDocumentsState = {
  consentsToSign: { count: 0, consentIds: [], signatureIds: [] },
  consents: [],
  signatures: [],
  signaturePage: 0,
  signatureTotalPages: 0,
}

/** What the user has to accept and to sign. Outside its provider that is nothing. */
export const AdministrativeDocumentsContext = createContext(noDocuments as AdministrativeDocumentsValue)
