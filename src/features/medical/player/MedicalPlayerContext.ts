import type { Allergy } from '#/api/services/medical'
import type { Injury } from '#/club/medical/medicalRecords'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

export type MedicalPlayerState = {
  allSeasonsInjuries: Injury[]
  /** For how many days each consultation keeps the player away, by its id. */
  injuriesIndisponibilityMap: Record<string, number | null | undefined>
  /** Of the season that the user has chosen. */
  allergies: Allergy[]
}

/** All reject on failure. */
export type MedicalPlayerActions = {
  onGetUserInjuries: () => Injury[]
  /** Loads the consultations unless they are there, or anew when forced. */
  onLazyGetUserInjuries: (force?: boolean) => Injury[] | undefined
  onDeleteConsultation: (consultationId: string) => void
  onGetUserAllergies: () => Allergy[]
  onDeleteUserAllergy: (allergyId: string) => void
}

export type MedicalPlayerInputs = {
  /** Absent while the player is loading. */
  userId?: string
  playerId?: string
  /** The user may know of the player's health; otherwise nothing is asked for. */
  canLoadInjuries: boolean
}

export type MedicalPlayerValue = Pick<MedicalPlayerInputs, 'userId' | 'playerId'> &
  StoreValue<MedicalPlayerState, MedicalPlayerActions>

/** The medical file of one player. */
export const MedicalPlayerContext = createStoreContext<MedicalPlayerValue>()

export const useMedicalPlayer = <Slice>(select: (file: MedicalPlayerValue) => Slice): Slice =>
  useStoreSlice(MedicalPlayerContext, select)
