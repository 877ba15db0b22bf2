/*
 * Holds the prescriptions of one player, loading them on mount and whenever the player or the
 * reload value changes. A load replaces the list in sorted order; a deletion takes the entry out
 * locally once the request has succeeded, without loading again.
 */
import type { APIClient } from '#/api/APIClient'
import { onDeletePrescription, onGetUserPrescriptions } from '#/api/services/medical'
import { translate } from '#/i18n/toolkit'
import { compareTexts } from '#/model/compareTexts'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { Prescription } from '../prescriptionRecords'

type Props = {
  dao: APIClient
  accountSubscriptionId: string | null
  userId: string
  /**
   * Its content is never read here, only compared: a new value makes the list load again.
   */
  reloadPrescriptions: string | null
}
type Actions = { onGetPrescriptions: () => Prescription[]; onDeletePrescription: (prescriptionId: string) => void }

export const prescriptionsListConfig: StoreConfig<{ prescriptions: Prescription[] }, Props, Actions> = {
  name: 'PrescriptionsList',
  getInitialState: () => ({ prescriptions: [] }),
  initialActionsMarkedLoading: ['onGetPrescriptions'],
  // The state belongs to an account and a player together. The reload value is left out, as it
  // changes when the data is stale, not when they are another's.
  getOwner: ({ accountSubscriptionId, userId }) => [accountSubscriptionId, userId],
  onPropsChange: {
    getDeps: ({ userId, reloadPrescriptions }) => [userId, reloadPrescriptions],
    onMount: true,
    sideEffects: ({ a }) => a.onGetPrescriptions(),
  },
  actions: {
    onGetPrescriptions: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: async ({ p: { dao, accountSubscriptionId, userId } }) =>
        (await onGetUserPrescriptions<Prescription>(dao, accountSubscriptionId, userId)).treatments ?? [],
      // The arguments are swapped to reverse the order, so that the latest date comes first.
      // Sorting a copy leaves the response itself unchanged.
      effects: ({ res }) => ({
        prescriptions: [...res].sort((one, other) => compareTexts(other.prescriptionDate, one.prescriptionDate)),
      }),
    },

    onDeletePrescription: {
      getErrorMessage: () => translate('medical.e_delete_prescription'),
      getSuccessMessage: () => translate('medical.s_delete_prescription'),
      getPromise: ({ p: { dao, accountSubscriptionId }, args: [prescriptionId] }) =>
        onDeletePrescription(dao, accountSubscriptionId, prescriptionId),
      // Filters the present list by the id that the action was called with.
      effects: ({ s: { prescriptions }, args: [prescriptionId] }) => ({
        prescriptions: prescriptions.filter(({ id }) => id !== prescriptionId),
      }),
    },
  },
}
