/*
 * Holds one consultation, reads it on mount and keeps it in step with the rest of the app. The
 * shared medicalNavigator carries changes both ways: a consultation saved elsewhere arrives
 * through it and is taken over or read again, and a deletion here is announced through it so that
 * the lists reload. Actions reject on failure, so callers that don't care must catch.
 */
import type { APIClient } from '#/api/APIClient'
import { onDeleteUserInjury, onGetUserInjury } from '#/api/services/medical'
import type { MedicalValue } from '#/club/medical/MedicalContext'
import type { Injury } from '#/club/medical/medicalRecords'
import type { PlayersValue } from '#/club/players/PlayersContext'
import { translate } from '#/i18n/toolkit'
import type { NavigatorActions, ViewState } from '#/navigation/navigatorStore'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { deletion } from '../deletion'
import { consultationDoesNotExistCatch } from '../reportMissing'

export type ConsultationState = {
  consultation: Injury | null
  /** Or about to be. */
  isDeleted: boolean
}

export type ConsultationProps = Pick<MedicalValue, 'onLazyGetMedicalData'> &
  Pick<PlayersValue, 'onLazyGetPlayers'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    userId: string
    consultationId: string
    onGoBack: () => void
    /** Tells that a consultation has changed, with the changed one when it is known. */
    medicalNavigator: ViewState
    onSetMedicalViewState: NavigatorActions['onSetMedicalViewState']
  }

/** All reject on failure. */
export type ConsultationActions = {
  onInit: () => void
  onGetUserInjury: () => Injury
  onDeleteConsultation: () => void
}

/** What the wizard has saved needn't be read again. */
const getHandedOver = ({ medicalNavigator, consultationId }: ConsultationProps) => {
  // Data for another consultation is ignored: with consultationId 'c', an entry with id 'd' gives
  // null.
  const data = medicalNavigator.data as Injury | null | undefined
  return data?.id === consultationId ? data : null
}

export const medicalConsultationCtx: StoreConfig<ConsultationState, ConsultationProps, ConsultationActions> = {
  name: 'MedicalConsultationCtx',
  // The read is also marked as loading from the start, so the loader shows its spinner before
  // onMount has run instead of an empty tab.
  getInitialState: () => ({ consultation: null, isDeleted: false }),
  initialActionsMarkedLoading: ['onGetUserInjury'],
  onMount: ({ a }) => a.onInit().catch(noOp),
  onPropsChange: {
    getDeps: ({ medicalNavigator }) => [medicalNavigator],
    effects: ({ p }) => {
      // Returns null when nothing was handed over, leaving the consultation as it is.
      const consultation = getHandedOver(p)
      return consultation && { consultation }
    },
    // A reload with { id: 'c' } as data is settled by the effect above for consultation 'c', while
    // a reload without data makes a request. The isDeleted check matters because this store's own
    // deletion sets reload too, and would otherwise look for what is gone.
    sideEffects: ({ s: { isDeleted }, p, a }) => {
      if (p.medicalNavigator.reload && !isDeleted && !getHandedOver(p)) a.onGetUserInjury().catch(noOp)
    },
  },
  actions: {
    onInit: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      // Rejects only if the consultation itself can't be read.
      getPromise: ({ p, a }) =>
        // Without the others only some labels are missing.
        Promise.all([a.onGetUserInjury(), p.onLazyGetPlayers().catch(noOp), p.onLazyGetMedicalData().catch(noOp)]),
    },

    onGetUserInjury: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // The mount, a refresh and a reload can each start a read, so reads may overlap.
      getPromise: ({ p }) =>
        onGetUserInjury<Injury>(p.dao, p.accountSubscriptionId, p.userId, p.consultationId).catch((error) =>
          consultationDoesNotExistCatch(error, p.onGoBack),
        ),
      effects: ({ res }) => ({ consultation: res }),
    },

    onDeleteConsultation: {
      ...deletion,
      getErrorMessage: () => translate('medical.e_consultation_delete'),
      getSuccessMessage: () => translate('medical.s_consultation_delete'),
      // The lists are told inside the promise and not in an effect, so they hear of the deletion
      // even if the screen was left meanwhile. Nothing is told if the request fails.
      getPromise: ({ p }) =>
        onDeleteUserInjury(p.dao, p.accountSubscriptionId, p.userId, p.consultationId).then(() => {
          p.onSetMedicalViewState({ reload: true })
        }),
    },
  },
}
