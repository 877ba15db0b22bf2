import type {
  Diagnostics,
  InjuryCauses,
  Localizations,
  OrchardEntry,
  OsiicsCode,
  RttCell,
} from '#/api/services/medical'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

/** A reason has the name of its icon too. */
export type MedicalDataEntry = { id: string; label: string; icon?: string }
export type MedicalMap = Record<string, MedicalDataEntry | undefined>

/** What consultations refer to, by id. */
export type MedicalDataMap = {
  injuryTypesMap: MedicalMap
  consultationReasonsMap: MedicalMap
  diagnosisMap: MedicalMap
  localizationsMap: MedicalMap
  /** How injuries of the sport come about. */
  actionOcurrencesMap: MedicalMap
}

/** The OSIICS lists. */
export type MedicalOrchardData = {
  regions: OrchardEntry[]
  /** By region id. */
  typesMap: Record<string, OrchardEntry[] | undefined>
  /** Of the region and type asked for last. */
  diagnosisOsiics: OsiicsCode[]
}

/** A column of the return-to-training plan. */
export type RehabCategory = { id: string; name: string; order: number; activeInAccount: boolean }

export const MedicalProviderStatus = {
  Connected: 'connected',
  Disconnected: 'disconnected',
  /** Not known yet. */
  None: 'none',
} as const
export type MedicalProviderStatus = (typeof MedicalProviderStatus)[keyof typeof MedicalProviderStatus]

export type MedicalState = {
  /** Where the user looks after the players' health. */
  medicalTeamIds: string[]
  allAccountRehabCategories: RehabCategory[]
  medicalDataMap: MedicalDataMap
  medicalOrchardData: MedicalOrchardData
  /** The users who are patients at the provider. */
  usersProviderSyncMap: Record<string, true | undefined>
  providerStatus: MedicalProviderStatus
  /** When another synchronisation of a consultation was asked for, by its id. */
  resynchConsultationDates: Record<string, string | undefined>
  /** A whole cell of a return-to-training plan, to be pasted for any player, day and category. Never stored. */
  copyContent: RttCell | null
}

export type MedicalDerivedState = { activeAccountRehabCategories: RehabCategory[] }

/** Lazy ones load what isn't there. All but the rehabilitation categories reject on failure. */
export type MedicalActions = {
  onLazyGetAccountRehabCategories: (force?: boolean) => RehabCategory[]
  /** Gives nothing when they are there. */
  onLazyGetMedicalData: (force?: boolean) => [Diagnostics, Localizations, InjuryCauses]
  onGetOrchardRegions: () => OrchardEntry[]
  onLazyGetOrchardRegions: () => OrchardEntry[] | undefined
  onGetOrchardTypes: (regionId?: string | null) => OrchardEntry[]
  onLazyGetOrchardTypes: (regionId?: string | null) => OrchardEntry[] | undefined
  onGetOrchardDiagnosisOsiics: (regionId?: string | null, typeId?: string | null) => OsiicsCode[]
  onCheckProviderConnection: () => MedicalProviderStatus
  onLazyCheckProviderConnection: () => MedicalProviderStatus | undefined
  onGetProviderSync: () => string[]
  onLazyGetProviderSync: () => string[] | undefined
  /** True when it was asked for. */
  onResyncProviderConsultation: (consultationId: string) => boolean
  onCopyContent: (cell: RttCell) => void
}

export type MedicalValue = StoreValue<MedicalState, MedicalActions, MedicalDerivedState> & {
  /** The account works with the provider. */
  havePartnerAccess: boolean
}

/** What all medical screens refer to. */
export const MedicalContext = createStoreContext<MedicalValue>()

export const useMedical = <Slice>(select: (medical: MedicalValue) => Slice): Slice =>
  useStoreSlice(MedicalContext, select)
