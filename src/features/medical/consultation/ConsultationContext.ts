/*
 * Types and creates the context through which a consultation's store reaches the components below
 * its provider. They read it with a selector, so that each names the slice it depends on.
 */
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { ConsultationActions, ConsultationState } from './consultationStore'

export type ConsultationValue = StoreValue<ConsultationState, ConsultationActions> & {
  userId: string
  consultationId: string
}

/** The consultation whose screen is open. */
export const MedicalConsultationContext = createStoreContext<ConsultationValue>()

export const useConsultation = <Slice>(select: (consultation: ConsultationValue) => Slice): Slice =>
  useStoreSlice(MedicalConsultationContext, select)
