/*
 * Holds what the screen of administrative documents shows: which of the two lists, and which
 * consent has its window open. The documents themselves stay with the props, so the loading
 * actions only pass their arguments on and store no result here. On mount both lists are asked
 * for, whichever is in view.
 */
import type { AdministrativeDocumentsValue } from '#/club/administrative-documents/AdministrativeDocumentsContext'
import type { StoreConfig } from '#/store/useLocalStore'

export type AdministrativeDocumentsView = 'electronic-signature' | 'consent'

export type AdministrativeDocumentsScreenState = {
  /** Whose window is open. */
  modalConsentId: string | null
  viewType: AdministrativeDocumentsView
}

type Props = Pick<
  AdministrativeDocumentsValue,
  'errorMap' | 'onLazyGetClassicConsents' | 'onLazyGetElectronicSignatures' | 'onClassicConsentsAccepted'
>

export type AdministrativeDocumentsScreenActions = {
  onGetUserConsents: (isForced?: boolean) => void
  onGetUserSignatures: (page: number, isForced?: boolean) => void
  onViewConsent: (consentId: string | null) => void
  onAcceptConsentDone: (consentId: string) => void
  onViewTypeChange: (viewType: AdministrativeDocumentsView) => void
}

export const configAdministrativeDocuments: StoreConfig<
  AdministrativeDocumentsScreenState,
  Props,
  AdministrativeDocumentsScreenActions
> = {
  getInitialState: () => ({ modalConsentId: null, viewType: 'electronic-signature' }),
  onMount: ({ a, p }) => {
    // An error left from an earlier load of the consents forces a new one; without it the lazy
    // getter gets `false`. The signatures start at page 0, unforced.
    a.onGetUserConsents(Boolean(p.errorMap.onGetClassicConsents))
    a.onGetUserSignatures(0)
  },
  actions: {
    onGetUserConsents: {
      isErrorManaged: true,
      getPromise: ({ p, args: [isForced] }) => p.onLazyGetClassicConsents(isForced),
    },
    onGetUserSignatures: {
      isErrorManaged: true,
      getPromise: ({ p, args: [page, isForced] }) => p.onLazyGetElectronicSignatures(page, isForced),
    },
    onViewConsent: ({ args: [modalConsentId] }) => ({ modalConsentId }),
    onAcceptConsentDone: {
      // The window closes here, so the accepted id is taken from the argument and not from
      // `modalConsentId`.
      effects: () => ({ modalConsentId: null }),
      sideEffects: ({ p, args: [consentId] }) => p.onClassicConsentsAccepted(consentId),
    },
    onViewTypeChange: ({ args: [viewType] }) => ({ viewType }),
  },
}
