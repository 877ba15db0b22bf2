/*
 * Accepts a consent through the API and keeps which of its statements are ticked. The ticks live
 * in this store alone: accepting neither reads nor sends them, so whoever calls `onAcceptConsent`
 * has to check them first.
 */
import type { APIClient } from '#/api/APIClient'
import { ConflictError } from '#/api/errors'
import { acceptUserConsent } from '#/api/services/notes'
import { translate } from '#/i18n/toolkit'
import type { StoreConfig } from '#/store/useLocalStore'

/** The positions of the ticked statements. */
type State = { checkboxesAccepted: Record<number, true | undefined> }
type Props = { dao: APIClient; onAccepted: () => void }
type Actions = {
  onAcceptCheckbox: (position: number) => void
  onAcceptConsent: (consentId: string) => void
}

export const actionsAcceptConsents: StoreConfig<State, Props, Actions> = {
  name: 'AcceptConsents',
  getInitialState: () => ({ checkboxesAccepted: {} }),
  actions: {
    // Unticking stores `undefined` rather than removing the key: pressing position 2 twice gives
    // `{ 2: true }`, then `{ 2: undefined }`. Count values, not keys.
    onAcceptCheckbox: ({ s: { checkboxesAccepted }, args: [position] }) => ({
      checkboxesAccepted: { ...checkboxesAccepted, [position]: checkboxesAccepted[position] ? undefined : true },
    }),
    onAcceptConsent: {
      getErrorMessage: () => translate('consent.error_accept'),
      getPromise: ({ p: { dao }, args: [consentId] }) =>
        acceptUserConsent(dao, consentId).catch((error) => {
          // Accepted already, perhaps on another device.
          if (!(error instanceof ConflictError)) throw error
        }),
      // A swallowed conflict resolves as a success does.
      sideEffects: ({ p }) => p.onAccepted(),
    },
  },
}
