/*
 * Defines the state changes behind the user's consents and signature envelopes. The full loads
 * fetch records, store them and strike finished ids off `consentsToSign`; the lazy variants decide
 * from the held state whether to call those loads at all. Only the initial count puts ids on that
 * waiting list, and the other actions just remove them. The count is rebuilt from both id lists
 * each time, so it can't drift from them.
 */
import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
import { getMySignatureProcedures, getUserConsents, type SignatureProcedure } from '#/api/services/notes'
import { ESignatureProcedureStatus } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import {
  type AdministrativeDocumentsActions,
  type AdministrativeDocumentsState,
  noDocuments,
} from './AdministrativeDocumentsContext'

export const ELECTRONIC_SIGNATURE_PAGE_SIZE = 20

type Props = { dao: APIClient; locale: string; connectedUserId: string | null }

const getToSign = (consentIds: string[], signatureIds: string[]) => ({
  count: consentIds.length + signatureIds.length,
  consentIds,
  signatureIds,
})

const getIds = (records: Maybe<{ id: string }[]>) => (records ?? []).map(({ id }) => id)

const mergeNewestFirst = (held: SignatureProcedure[], loaded: SignatureProcedure[]) => {
  // A map keeps one entry per id and the later one wins, so a freshly loaded envelope replaces the
  // held copy, for example with a new status.
  const byId = new Map([...held, ...loaded].map((signature) => [signature.id, signature]))
  return [...byId.values()].sort((one, other) => Date.parse(other.createdAt) - Date.parse(one.createdAt))
}

/** The screens show their own error. */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

export const administrativeDocumentsContextConfig: StoreConfig<
  AdministrativeDocumentsState,
  Props,
  AdministrativeDocumentsActions
> = {
  name: 'AdministrativeDocuments',
  getInitialState: () => noDocuments,
  // The state belongs to this pair, so a change of user or language starts from the initial state.
  getOwner: ({ connectedUserId, locale }) => [connectedUserId, locale],
  actions: {
    onGetAllConsentsToSign: {
      ...common,
      // Each request has its own catch, so if one fails the other still counts: refused consents
      // and one envelope give 1. Of the envelopes just the first page is asked for, so at most
      // that page's ids enter the count.
      getPromise: ({ p: { dao, locale } }) =>
        Promise.all([
          getUserConsents(dao, locale, false).catch(() => ({ consents: [] })),
          getMySignatureProcedures(dao, 1, false, ELECTRONIC_SIGNATURE_PAGE_SIZE).catch(() => ({
            eSignatureProcedures: [],
          })),
        ]).then(([{ consents }, { eSignatureProcedures }]) =>
          getToSign(getIds(consents), getIds(eSignatureProcedures)),
        ),
      effects: ({ res: consentsToSign }) => ({ consentsToSign }),
    },

    onGetClassicConsents: {
      ...common,
      getPromise: ({ p: { dao, locale } }) => getUserConsents(dao, locale, true),
      effects: ({ s: { consentsToSign }, res }) => {
        const consents = res.consents ?? []
        const acceptedIds = getIds(consents.filter(({ acceptedAt }) => acceptedAt))
        // Ids are only taken away here. An open consent that the count didn't list stays out of it
        // until the next count.
        const consentIds = consentsToSign.consentIds.filter((id) => !acceptedIds.includes(id))
        return { consents, consentsToSign: getToSign(consentIds, consentsToSign.signatureIds) }
      },
    },

    onLazyGetClassicConsents: {
      ...common,
      // Null means that there is nothing to load. An empty list looks the same as one never
      // loaded, so it is asked for again.
      getPromise: ({ s, a, args: [isForced] }) =>
        s.consents.length > 0 && !isForced ? null : a.onGetClassicConsents(),
    },

    onGetElectronicSignatures: {
      ...common,
      // A further page is worth nothing once the list begins anew.
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Page 0 empties the list before the request, so the merge in `effects` starts from nothing;
      // further pages add to what is held.
      preEffects: ({ args: [page = 0] }) =>
        page === 0 ? { signatures: [], signaturePage: 0, signatureTotalPages: 0 } : null,
      // Pages count from 0 in the state and from 1 in the request, so page 1 here asks for page=2.
      // The null leaves out the `signed` filter, which brings completed envelopes too.
      getPromise: ({ p: { dao }, args: [page = 0] }) =>
        getMySignatureProcedures(dao, page + 1, null, ELECTRONIC_SIGNATURE_PAGE_SIZE).catch((error) => {
          // Not found is taken as an empty list with no pages; other errors go on to the caller.
          if (error instanceof NotFoundError) return { eSignatureProcedures: [], totalPages: 0 }
          throw error
        }),
      effects: ({ s, res: { eSignatureProcedures, totalPages }, args: [page = 0] }) => {
        const { consentIds, signatureIds } = s.consentsToSign
        const signatures = mergeNewestFirst(s.signatures, eSignatureProcedures ?? [])
        const completedIds = getIds(signatures.filter(({ status }) => status === ESignatureProcedureStatus.Completed))
        return {
          signatures,
          signaturePage: page,
          signatureTotalPages: totalPages,
          consentsToSign: getToSign(
            consentIds,
            signatureIds.filter((id) => !completedIds.includes(id)),
          ),
        }
      },
    },

    onLazyGetElectronicSignatures: {
      ...common,
      // With pages 0 and 1 held, `signaturePage` is 1: asking for 1 loads nothing, asking for 2
      // does. Forcing skips that check.
      getPromise: ({ s, a, args: [page = 0, isForced] }) =>
        s.signatures.length > 0 && page <= s.signaturePage && !isForced ? null : a.onGetElectronicSignatures(page),
    },

    // Updates the held records without a request. The time of acceptance is the device's own.
    onClassicConsentsAccepted: ({ s: { consents, consentsToSign }, args: [consentId] }) => ({
      consents: consents.map((consent) =>
        consent.id === consentId ? { ...consent, acceptedAt: new Date().toISOString() } : consent,
      ),
      consentsToSign: getToSign(
        consentsToSign.consentIds.filter((id) => id !== consentId),
        consentsToSign.signatureIds,
      ),
    }),

    onElectronicSignaturesAccepted: {
      effects: ({ s: { consentsToSign }, args: [signatureId] }) => ({
        consentsToSign: getToSign(
          consentsToSign.consentIds,
          consentsToSign.signatureIds.filter((id) => id !== signatureId),
        ),
      }),
      // The id is struck off at once, then the list is loaded again from page 0, which also drops
      // further pages that were held.
      sideEffects: ({ a }) => a.onGetElectronicSignatures().catch(noOp),
    },
  },
}
