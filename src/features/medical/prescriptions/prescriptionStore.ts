/*
 * Loads and deletes the one prescription on view. It loads on mount and again when the player, the
 * prescription or the reload value changes, unless it is already deleted. Deleting sets the reload
 * value for the lists, which this store watches as well, hence the `isDeleted` flag.
 */
import type { APIClient } from '#/api/APIClient'
import { onDeletePrescription, onGetPrescription } from '#/api/services/medical'
import { translate } from '#/i18n/toolkit'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { deletion } from '../deletion'
import { prescriptionDoesNotExistCatch } from '../reportMissing'
import type { Prescription } from './prescriptionRecords'

type State = {
  prescription: Prescription | null
  /** Or about to be. */
  isDeleted: boolean
}

type Props = Pick<NavigatorContextValue, 'reloadPrescriptions' | 'onSetReloadValue'> & {
  dao: APIClient
  accountSubscriptionId: string | null
  userId: string
  prescriptionId: string
  onGoBack: () => void
}

/** Both reject on failure. */
type Actions = { onGetUserPrescription: () => Prescription; onDeleteUserPrescription: () => void }

export const playerPrescriptionConfig: StoreConfig<State, Props, Actions> = {
  name: 'PlayerPrescription',
  getInitialState: () => ({ prescription: null, isDeleted: false }),
  initialActionsMarkedLoading: ['onGetUserPrescription'],
  onPropsChange: {
    getDeps: ({ userId, prescriptionId, reloadPrescriptions }) => [userId, prescriptionId, reloadPrescriptions],
    onMount: true,
    // Without the check, the deletion's own reload signal would fetch a prescription that is gone.
    // The action rejects on failure, so the catch keeps an unhandled rejection away; the error is
    // managed by the action itself.
    sideEffects: ({ s, a }) => !s.isDeleted && a.onGetUserPrescription().catch(noOp),
  },
  actions: {
    onGetUserPrescription: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // A failure passes through a handler that is given `onGoBack`, as there is nothing to stay
      // for when the prescription doesn't exist.
      getPromise: ({ p: { dao, accountSubscriptionId, prescriptionId, onGoBack } }) =>
        onGetPrescription<Prescription>(dao, accountSubscriptionId, prescriptionId).catch((error) =>
          prescriptionDoesNotExistCatch(error, onGoBack),
        ),
      effects: ({ res }) => ({ prescription: res }),
    },

    onDeleteUserPrescription: {
      ...deletion,
      getErrorMessage: () => translate('medical.e_delete_prescription'),
      getSuccessMessage: () => translate('medical.s_delete_prescription'),
      getPromise: ({ p: { dao, accountSubscriptionId, prescriptionId, onSetReloadValue } }) =>
        onDeletePrescription(dao, accountSubscriptionId, prescriptionId).then(() => {
          // Set only after the deletion has succeeded; earlier, a list could load the prescription
          // once more.
          onSetReloadValue('reloadPrescriptions')
        }),
    },
  },
}
