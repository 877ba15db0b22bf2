/*
 * Fetches the link of a signature procedure for a web view to open. The change of `signatureId`
 * drives it: the side effect calls `onGetLink`, whose response puts `url` into the state.
 */
import type { APIClient } from '#/api/APIClient'
import { getESignatureProcedureLink } from '#/api/services/notes'
import type { ESignatureProcedureEmbeddedViewAction } from '#/model/enums'
import type { StoreConfig } from '#/store/useLocalStore'

/** Where the provider's page ends. No page serves it. */
export const ELECTRONIC_SIGNATURE_WEBVIEW_CALLBACK_URL = 'korvel://electronic-signature'

type State = { url: string | null }
type Props = {
  dao: APIClient
  connectedUserId: string | null
  signatureId: string | undefined
  action: ESignatureProcedureEmbeddedViewAction
}
type Actions = { onGetLink: () => { url: string } }

export const configElectronicSignatureWebView: StoreConfig<State, Props, Actions> = {
  name: 'ElectronicSignatureWebView',
  // `url` is null until the first link has come.
  getInitialState: () => ({ url: null }),
  initialActionsMarkedLoading: ['onGetLink'],
  onPropsChange: {
    // The id alone is compared; another `action` or user with the same id asks for no new link.
    getDeps: ({ signatureId }) => [signatureId],
    onMount: true,
    // Without an id nothing is requested and `url` stays as it is.
    sideEffects: ({ p: { signatureId }, a }) => {
      if (signatureId) a.onGetLink()
    },
  },
  actions: {
    onGetLink: {
      isErrorManaged: true,
      getPromise: ({ p: { dao, connectedUserId, signatureId, action } }) =>
        getESignatureProcedureLink(
          dao,
          connectedUserId,
          signatureId,
          action,
          ELECTRONIC_SIGNATURE_WEBVIEW_CALLBACK_URL,
        ),
      effects: ({ res: { url } }) => ({ url }),
    },
  },
}
