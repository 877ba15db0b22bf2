/*
 * Loads one allergy, keeps it for the screen and can delete it. A load starts on mount and again
 * whenever the ids or the reload stamp change; saving in the wizard raises that stamp, which is
 * how an open allergy picks up its changes. Deleting raises it too, so that lists can follow.
 */
import type { APIClient } from '#/api/APIClient'
import type { Allergy } from '#/api/services/medical'
import * as service from '#/api/services/medical'
import { translate } from '#/i18n/toolkit'
import type { NavigatorActions, ReloadStamp } from '#/navigation/navigatorStore'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { deletion } from '../deletion'
import { allergyDoesNotExistCatch } from '../reportMissing'

export type AllergyInputs = { userId: string; allergyId: string; onGoBack: () => void }

export type AllergyProps = AllergyInputs & {
  dao: APIClient
  accountSubscriptionId: string | null
  seasonId: string | null
  /** Changes after somebody has changed an allergy. */
  reloadAllergy: ReloadStamp
  onSetReloadValue: NavigatorActions['onSetReloadValue']
}

export type AllergyState = {
  allergy: Allergy | null
  /** Or about to be. */
  isDeleted: boolean
}

/** Both reject on failure. */
export type AllergyActions = {
  onGetUserAllergy: () => Allergy
  onDeleteUserAllergy: () => void
}

export const playerAllergyConfig: StoreConfig<AllergyState, AllergyProps, AllergyActions> = {
  name: 'PlayerAllergy',
  // The load is marked as running from the start, so the first render shows the spinner instead of
  // an empty allergy.
  getInitialState: () => ({ allergy: null, isDeleted: false }),
  initialActionsMarkedLoading: ['onGetUserAllergy'],
  onPropsChange: {
    getDeps: ({ userId, allergyId, reloadAllergy }) => [userId, allergyId, reloadAllergy],
    onMount: true,
    // Deletion changes reloadAllergy, one of the dependencies above. Without this check the store
    // would then ask for the very allergy that is gone. The rejection is dropped because the error
    // map already records it.
    sideEffects: ({ s, a }) => {
      if (!s.isDeleted) a.onGetUserAllergy().catch(noOp)
    },
  },
  actions: {
    onGetUserAllergy: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Any failure passes through allergyDoesNotExistCatch, which receives onGoBack as the way to
      // leave the screen.
      getPromise: ({ p: { dao, accountSubscriptionId, seasonId, userId, allergyId, onGoBack } }) =>
        service
          .onGetUserAllergy(dao, accountSubscriptionId, seasonId, userId, allergyId)
          .catch((error) => allergyDoesNotExistCatch(error, onGoBack)),
      effects: ({ res: allergy }) => ({ allergy }),
    },

    onDeleteUserAllergy: {
      ...deletion,
      getErrorMessage: () => translate('medical.e_allergy_delete'),
      getSuccessMessage: () => translate('medical.s_allergy_delete'),
      getPromise: ({ p: { dao, accountSubscriptionId, seasonId, userId, allergyId, onSetReloadValue } }) =>
        service.onDeleteUserAllergy(dao, accountSubscriptionId, seasonId, userId, allergyId).then(() => {
          // Raised only after the service has succeeded; a failed deletion must not make others
          // reload.
          onSetReloadValue('reloadAllergy')
        }),
    },
  },
}
