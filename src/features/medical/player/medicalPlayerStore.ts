/*
 * Holds one player's consultations and allergies and keeps them in step with the server. Screens
 * call the lazy load, which passes on to the real request only when it is allowed and needed.
 * Reload signals from other screens arrive as props and trigger fresh loads, while deletions
 * remove the record from the local lists without loading them again.
 */
import type { APIClient } from '#/api/APIClient'
import * as service from '#/api/services/medical'
import type { Injury } from '#/club/medical/medicalRecords'
import { processInjuriesMap } from '#/club/medical/medicalRules'
import { translate } from '#/i18n/toolkit'
import type { NavigatorActions, ReloadStamp, ViewState } from '#/navigation/navigatorStore'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { MedicalPlayerActions, MedicalPlayerInputs, MedicalPlayerState } from './MedicalPlayerContext'

export type MedicalPlayerProps = MedicalPlayerInputs & {
  dao: APIClient
  accountSubscriptionId: string | null
  /**
   * Narrows the allergies only; consultations are loaded for all seasons at once.
   */
  seasonId: string | null
  /** Tell that other screens have changed something. */
  medicalNavigator: ViewState
  reloadAllergy: ReloadStamp
  reloadDocuments: ReloadStamp
  onSetMedicalViewState: NavigatorActions['onSetMedicalViewState']
}

/** The screens show their own error. */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

export const configMedicalPlayer: StoreConfig<MedicalPlayerState, MedicalPlayerProps, MedicalPlayerActions> = {
  name: 'MedicalPlayerCtx',
  getInitialState: () => ({ allSeasonsInjuries: [], injuriesIndisponibilityMap: {}, allergies: [] }),
  onPropsChange: [
    {
      getDeps: ({ medicalNavigator }) => [medicalNavigator],
      sideEffects: ({ p, a }) => {
        // The lazy load hands back reload: false when it is done, and this test keeps that change
        // from starting another load.
        if (p.medicalNavigator.reload) a.onLazyGetUserInjuries(true).catch(noOp)
      },
    },
    {
      getDeps: ({ reloadAllergy }) => [reloadAllergy],
      sideEffects: ({ p, a }) => {
        if (p.reloadAllergy) a.onGetUserAllergies().catch(noOp)
      },
    },
    {
      getDeps: ({ reloadDocuments }) => [reloadDocuments],
      sideEffects: ({ p, a }) => {
        // A change to the documents renews both lists. Each load catches its own failure, so one
        // can fail without stopping the other.
        if (!p.reloadDocuments) return
        a.onLazyGetUserInjuries(true).catch(noOp)
        a.onGetUserAllergies().catch(noOp)
      },
    },
  ],
  actions: {
    onGetUserInjuries: {
      ...common,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // With KEEP_LAST, when two loads overlap the answer to the later one stands, whichever
      // arrives first.
      getPromise: ({ p }) => service.onGetUserInjuries<Injury>(p.dao, p.accountSubscriptionId, p.userId ?? null),
      // Both fields come from the same answer, so the map of absences matches the list it was
      // computed from.
      effects: ({ res }) => ({ allSeasonsInjuries: res, injuriesIndisponibilityMap: processInjuriesMap(res) }),
    },

    onLazyGetUserInjuries: {
      ...common,
      // An empty list counts as not loaded, so a player without consultations is asked for again
      // at each call. Without permission the present list is returned and nothing is sent. Keeping
      // the request in a separate action means its loading flag rises only for a real request.
      getPromise: ({ s: { allSeasonsInjuries }, p, a, args: [force] }) =>
        p.canLoadInjuries && (force || allSeasonsInjuries.length === 0)
          ? a.onGetUserInjuries()
          : Promise.resolve(allSeasonsInjuries),
      sideEffects: ({ p }) => p.onSetMedicalViewState({ reload: false, data: null }),
    },

    onDeleteConsultation: {
      rejectPromiseOnError: true,
      getSuccessMessage: () => translate('medical.s_consultation_delete'),
      getErrorMessage: () => translate('medical.e_consultation_delete'),
      getPromise: ({ p, args: [consultationId] }) =>
        service.onDeleteUserInjury(p.dao, p.accountSubscriptionId, p.userId ?? null, consultationId),
      effects: ({ s, args: [consultationId] }) => ({
        allSeasonsInjuries: s.allSeasonsInjuries.filter(({ id }) => id !== consultationId),
      }),
    },

    onGetUserAllergies: {
      ...common,
      getPromise: async ({ s, p }) => {
        // Resolving with the present list makes the effect below write back the same value.
        if (!p.canLoadInjuries) return s.allergies
        const { dao, accountSubscriptionId, seasonId, userId = null } = p
        const { allergies } = await service.onGetUserAllergyList(dao, accountSubscriptionId, seasonId, userId)
        // An answer without a list becomes an empty one, so the filter in onDeleteUserAllergy can
        // rely on an array.
        return allergies ?? []
      },
      effects: ({ res: allergies }) => ({ allergies }),
    },

    onDeleteUserAllergy: {
      rejectPromiseOnError: true,
      getSuccessMessage: () => translate('medical.s_allergy_delete'),
      getErrorMessage: () => translate('medical.e_allergy_delete'),
      getPromise: ({ p: { dao, accountSubscriptionId, seasonId, userId = null }, args: [allergyId] }) =>
        service.onDeleteUserAllergy(dao, accountSubscriptionId, seasonId, userId, allergyId),
      effects: ({ s, args: [allergyId] }) => ({ allergies: s.allergies.filter(({ id }) => id !== allergyId) }),
    },
  },
}
